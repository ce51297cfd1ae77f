using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>The shared state of the game as it is before anything has run: a test that begins with it owes nothing to others.</summary>
internal static class Defaults
{
    private static readonly List<Action> restorers = [];

    /// <summary>Gives every public field of the game's static classes the value with which the program starts.</summary>
    public static void Restore() => restorers.ForEach(restore => restore());

    [ModuleInitializer]
    internal static void Keep()
    {
        foreach (var field in typeof(CONTROLLER).Assembly.GetTypes()
            .Where(type => type is { IsAbstract: true, IsSealed: true, ContainsGenericParameters: false })
            .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static))
            .Where(field => !field.IsInitOnly && !field.IsLiteral))
        {
            var value = field.GetValue(null);
            restorers.Add(() => field.SetValue(null, Fresh(value)));
        }
    }

    /// <summary>Arrays and records may have been changed in place.</summary>
    private static object? Fresh(object? value) => value switch
    {
        Array array => array.Clone(),
        string or ValueType or Delegate or null => value,
        _ when value.GetType().GetConstructor(Type.EmptyTypes) is { } make && value is not System.Collections.IEnumerable => make.Invoke(null),
        _ => value,
    };
}
