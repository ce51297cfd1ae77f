/*
 * Decodes the bytes into a tree of neutral records and rebuilds from it the type that the caller
 * wants. Make chooses the way by wanted type and stored value, and the three methods below call it
 * again for their parts. A part that does not fit throws, which Read turns into a log line and
 * null, so no half-filled record gets out.
 */
using System.Collections;
using System.Formats.Nrbf;
using System.Reflection;

namespace Game;

/// <summary>
/// Reads records in the binary object format. It makes only the classes that the wanted record declares, whatever the
/// bytes name; fields that they lack keep their defaults.
/// </summary>
internal static class RecordReader
{
    /// <summary>The record, or null where the bytes hold another one or none.</summary>
    public static T? Read<T>(byte[] bytes)
        where T : class
    {
        try
        {
            using var source = new MemoryStream(bytes);
            return (T?)Make(typeof(T), NrbfDecoder.Decode(source));
        }
        // Changed bytes can go wrong in every way that a decoder knows.
        catch (Exception damage) when (damage is not OutOfMemoryException)
        {
            Log.Write($"A stored {typeof(T).Name} cannot be read: {damage.Message}");
            return null;
        }
    }

    /// <summary>
    /// The order counts: List keeps its items in private fields, so MakeRecord, which sets public
    /// ones, would return it empty. Texts pass whatever the type; a wrong one fails when it is set.
    /// </summary>
    private static object? Make(Type type, object? value) => value switch
    {
        ClassRecord record when type.IsGenericType => MakeList(type, record),
        ClassRecord record => MakeRecord(type, record),
        ArrayRecord array when type.IsArray => MakeArray(type.GetElementType()!, array),
        null or string => value,
        _ when value.GetType() == type => value,
        PrimitiveTypeRecord primitive => Make(type, primitive.Value),
        _ => throw new InvalidDataException($"{value.GetType().Name} stands for a {type.Name}."),
    };

    private static object MakeRecord(Type type, ClassRecord record)
    {
        // Namespaces are not compared, so a class may change its namespace but not its name.
        if (record.TypeName.Name != type.Name)
        {
            throw new InvalidDataException($"{record.TypeName.Name} stands for a {type.Name}.");
        }
        var made = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(field => record.HasMember(field.Name)))
        {
            if (Make(field.FieldType, record.GetRawValue(field.Name)) is { } value)
            {
                field.SetValue(made, value);
            }
        }
        return made;
    }

    private static object MakeList(Type type, ClassRecord record)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        // The stored array may be longer than the list: with 4 slots and a _size of 3, the last
        // slot is dropped.
        var items = MakeArray(type.GetGenericArguments()[0], (ArrayRecord)record.GetRawValue("_items")!);
        foreach (var item in items.Cast<object?>().Take(record.GetInt32("_size")))
        {
            list.Add(item);
        }
        return list;
    }

    private static Array MakeArray(Type element, ArrayRecord record)
    {
        // Numbers and texts come out as plain values, anything else as records that Make must
        // still turn into the element type.
        var items = element.IsPrimitive || element == typeof(string)
            ? record.GetArray(element.MakeArrayType())
            : ((SZArrayRecord<SerializationRecord>)record).GetArray();
        var made = Array.CreateInstance(element, items.Length);
        for (var i = 0; i < items.Length; i++)
        {
            made.SetValue(Make(element, items.GetValue(i)), i);
        }
        return made;
    }
}
