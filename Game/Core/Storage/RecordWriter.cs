/*
 * Writes the root under number 1 and works through a queue: each object writes its numbers and
 * texts in place, but a nested record, list or array only as a reference, and queues it under the
 * next number. When the queue is empty, an end mark closes the stream. The objects must form a
 * tree, since each reference is written out anew and a circle would not end. RecordReader reads
 * the result back.
 */
using System.Collections;
using System.Reflection;

namespace Game;

/// <summary>
/// Writes one record and all that it holds in the binary object format of older versions (MS-NRBF). Records are classes
/// of public fields; these hold numbers, flags, texts, further records, and lists and arrays of them.
/// </summary>
internal sealed class RecordWriter(BinaryWriter writer)
{
    // What a member is.
    private const byte Primitive = 0;
    private const byte Text = 1;
    private const byte SystemClass = 3;
    private const byte Class = 4;
    private const byte TextArray = 6;
    private const byte PrimitiveArray = 7;

    /// <summary>The number by which records name the library that they come from.</summary>
    private const int Library = 2;

    /// <summary>
    /// The format's codes for plain values. A further type needs an entry here and a case in
    /// WriteValue; with neither, it would be written as a class.
    /// </summary>
    private static readonly Dictionary<Type, byte> primitives = new() { [typeof(bool)] = 1, [typeof(int)] = 8, [typeof(long)] = 9, [typeof(float)] = 11 };

    private readonly Queue<Action> waiting = [];
    /// <summary>
    /// Number 1 is the root and 2 the library, so the first text or nested object gets 3.
    /// </summary>
    private int lastId = Library;

    public static byte[] Write(object record)
    {
        using var target = new MemoryStream();
        using var writer = new BinaryWriter(target);
        var it = new RecordWriter(writer);
        it.WriteHeader();
        it.WriteLater(record, id: 1);
        while (it.waiting.TryDequeue(out var next))
        {
            next();
        }
        writer.Write((byte)11);
        return target.ToArray();
    }

    private void WriteHeader()
    {
        writer.Write((byte)0);
        // The first number names the root and must equal the id that Write gives to the record.
        foreach (var number in (ReadOnlySpan<int>)[1, -1, 1, 0])
        {
            writer.Write(number);
        }
        writer.Write((byte)12);
        writer.Write(Library);
        writer.Write(typeof(RecordWriter).Assembly.GetName().Name!);
    }

    /// <summary>Objects follow the one that holds them, which only names them by number.</summary>
    private void WriteLater(object value, int id) => waiting.Enqueue(() =>
    {
        // An array is an IList too, so its case comes first; WriteList would look in vain for its
        // generic argument.
        switch (value)
        {
            case Array array: WriteArray(array, id); break;
            case IList list: WriteList(list, id); break;
            default: WriteRecord(value, id); break;
        }
    });

    private void WriteRecord(object record, int id)
    {
        var fields = record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance);
        writer.Write((byte)5);
        WriteMembers(id, record.GetType().FullName!, [.. fields.Select(field => (field.Name, field.FieldType))]);
        writer.Write(Library);
        // Values carry no names: they must follow in the same order in which WriteMembers has
        // listed the fields.
        Array.ForEach(fields, field => WriteValue(field.GetValue(record)));
    }

    private void WriteMembers(int id, string name, (string Name, Type Type)[] members)
    {
        writer.Write(id);
        writer.Write(name);
        writer.Write(members.Length);
        // The format wants all names, then all kinds, then the details of those kinds that need
        // some, so three passes cannot become one.
        Array.ForEach(members, member => writer.Write(member.Name));
        Array.ForEach(members, member => writer.Write(KindOf(member.Type)));
        Array.ForEach(members, member => WriteTypeOf(member.Type));
    }

    private void WriteValue(object? value)
    {
        switch (value)
        {
            case null: writer.Write((byte)10); break;
            case bool flag: writer.Write(flag); break;
            case int number: writer.Write(number); break;
            case long number: writer.Write(number); break;
            case float number: writer.Write(number); break;
            case string text:
                writer.Write((byte)6);
                writer.Write(++lastId);
                writer.Write(text);
                break;
            // Only the number goes here; the object itself follows later. In a record with a text
            // and then a list, the text gets 3 and the list 4; when the list's turn comes, its
            // array of items gets 5.
            default:
                writer.Write((byte)9);
                writer.Write(++lastId);
                WriteLater(value, lastId);
                break;
        }
    }

    private void WriteArray(Array array, int id)
    {
        var element = array.GetType().GetElementType()!;
        var isPrimitive = primitives.TryGetValue(element, out var code);
        writer.Write((byte)(isPrimitive ? 15 : element == typeof(string) ? 17 : 7));
        writer.Write(id);
        // Arrays of numbers and of texts have short forms of their own. The general form must
        // state its shape before the length: a single dimension, counted from zero.
        if (!isPrimitive && element != typeof(string))
        {
            writer.Write((byte)0);
            writer.Write(1);
        }
        writer.Write(array.Length);
        if (isPrimitive)
        {
            writer.Write(code);
        }
        else if (element != typeof(string))
        {
            writer.Write(KindOf(element));
            WriteTypeOf(element);
        }
        foreach (var item in array)
        {
            WriteValue(item);
        }
    }

    private void WriteList(IList list, int id)
    {
        var element = list.GetType().GetGenericArguments()[0];
        // A copy of exactly Count items, without the spare room of the list, so that _items and
        // _size agree: three numbers give an array of 3 and a _size of 3.
        var items = Array.CreateInstance(element, list.Count);
        list.CopyTo(items, 0);
        writer.Write((byte)4);
        WriteMembers(id, NameOf(list.GetType()), [("_items", items.GetType()), ("_size", typeof(int)), ("_version", typeof(int))]);
        WriteValue(items);
        writer.Write(list.Count);
        writer.Write(0);
    }

    /// <summary>
    /// Arrays of records fall through to Class; their full name, which ends in [], tells them from
    /// a single record.
    /// </summary>
    private static byte KindOf(Type type) => type switch
    {
        _ when primitives.ContainsKey(type) => Primitive,
        _ when type == typeof(string) => Text,
        _ when type == typeof(string[]) => TextArray,
        { IsArray: true } when primitives.ContainsKey(type.GetElementType()!) => PrimitiveArray,
        { IsGenericType: true } => SystemClass,
        _ => Class,
    };

    private void WriteTypeOf(Type type)
    {
        // Text and TextArray say all by their kind, so nothing follows for them.
        switch (KindOf(type))
        {
            case Primitive: writer.Write(primitives[type]); break;
            case PrimitiveArray: writer.Write(primitives[type.GetElementType()!]); break;
            case SystemClass: writer.Write(NameOf(type)); break;
            case Class:
                writer.Write(type.FullName!);
                writer.Write(Library);
                break;
        }
    }

    private static string NameOf(Type list)
    {
        var element = list.GetGenericArguments()[0];
        // The format knows the basic types by their old home, mscorlib, not by the assembly that
        // holds them at run time. A list of int thus names System.Int32, mscorlib; a list of
        // records names their own assembly.
        var home = element.Namespace == nameof(System) ? "mscorlib" : element.Assembly.GetName().Name;
        return $"System.Collections.Generic.List`1[[{element.FullName}, {home}]]";
    }
}
