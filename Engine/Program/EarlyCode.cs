using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Methods are compiled when they are first called, and the first hit of a match calls more of them than a picture has time for.</summary>
internal static class EarlyCode
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    private static readonly QuietThreads thread = new(1);
    private static readonly HashSet<Type> known = [];

    /// <summary>Compiles the methods of these types beside whatever else goes on, with what they inherit and their lambdas.</summary>
    public static void Compile(IEnumerable<Type> types)
    {
        Type[] fresh = [.. types.SelectMany(Family).Where(known.Add)];
        _ = Task.Factory.StartNew(() => Array.ForEach(fresh, Compile), CancellationToken.None, TaskCreationOptions.None, thread);
    }

    private static IEnumerable<Type> Family(Type type) =>
        type == typeof(object) ? [] : [type, .. type.GetNestedTypes(Own), .. Family(type.BaseType!)];

    private static void Compile(Type type)
    {
        foreach (var method in type.GetMethods(Own).Where(static method => !method.ContainsGenericParameters && method.GetMethodBody() is not null))
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }
}
