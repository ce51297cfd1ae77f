using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Loader;

namespace Tests;

/// <summary>
/// All that the game shares, as it is when the program starts. Each test begins with that, whatever was tested before it, and
/// whoever adds a static field need not think of it.
/// </summary>
internal static class Defaults
{
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>People and tools keep nothing that changes play.</summary>
    private static readonly Assembly[] game = [.. new[] { "Engine", "Game" }
        .Where(static name => File.Exists(Path.Combine(AppContext.BaseDirectory, name + ".dll")))
        .Select(static name => AssemblyLoadContext.GetLoadContext(typeof(Defaults).Assembly)!.LoadFromAssemblyName(new(name)))];

    private static readonly HashSet<object> kept = new(ReferenceEqualityComparer.Instance);
    private static readonly List<Action> restorers = [];

    /// <summary>Gives every static field its first value, and so everything that it leads to. A game that still runs loses its world.</summary>
    public static void Restore() => restorers.ForEach(static restore => restore());

    [ModuleInitializer]
    internal static void Keep()
    {
        var types = game.SelectMany(static assembly => assembly.GetTypes()).SelectMany(Known).Distinct()
            .Where(static type => !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute))).ToArray();
        // All of them before the first is kept: some enter something with others.
        Array.ForEach(types, static type => RuntimeHelpers.RunClassConstructor(type.TypeHandle));
        foreach (var field in types.SelectMany(static type => type.GetFields(BindingFlags.Static | Declared)).Where(static field => !field.IsLiteral))
        {
            Keep(null, field);
        }
    }

    private static void Keep(object? owner, FieldInfo field)
    {
        var value = field.GetValue(owner);
        if (!field.IsInitOnly && owner is not ValueType)
        {
            restorers.Add(() => field.SetValue(owner, value));
        }
        KeepInside(value);
    }

    private static void KeepInside(object? value)
    {
        if (value is null or string or Delegate || (value is not ValueType && !kept.Add(value)))
        {
            return;
        }
        if (value is Array array)
        {
            var start = (Array)array.Clone();
            restorers.Add(() => Array.Copy(start, array, start.Length));
            KeepAll(start);
        }
        else if (value is IDictionary table)
        {
            var start = table.Keys.Cast<object>().ToHashSet();
            restorers.Add(() => TakeOut(table, start));
            KeepAll(table.Values);
        }
        else if (value is IEnumerable all && !all.Cast<object>().Any() && value.GetType().GetMethod("Clear", []) is { } clear)
        {
            restorers.Add(() => Empty(value, clear));
        }
        else
        {
            foreach (var field in Known(value.GetType()).SelectMany(static type => type.GetFields(BindingFlags.Instance | Declared)))
            {
                Keep(value, field);
            }
            KeepAll(value as ICollection ?? Array.Empty<object>());
        }
    }

    private static void KeepAll(ICollection values)
    {
        foreach (var each in values)
        {
            KeepInside(each);
        }
    }

    /// <summary>A type and those that it derives from, as far as they are the game's own or hold its draws.</summary>
    private static IEnumerable<Type> Known(Type type)
    {
        for (var each = type; each is not null && (game.Contains(each.Assembly) || each == typeof(Random) || each.DeclaringType == typeof(Random)); each = each.BaseType)
        {
            yield return each;
        }
    }

    /// <summary>Takes out what has come since the start. Work beside play may still use the table, and locks it too.</summary>
    private static void TakeOut(IDictionary table, HashSet<object> start)
    {
        lock (table)
        {
            foreach (var key in table.Count == start.Count ? [] : table.Keys.Cast<object>().Where(key => !start.Contains(key)).ToArray())
            {
                table.Remove(key);
            }
        }
    }

    private static void Empty(object collection, MethodInfo clear)
    {
        lock (collection)
        {
            clear.Invoke(collection, null);
        }
    }
}
