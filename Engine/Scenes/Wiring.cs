using System.Reflection;

namespace Engine;

/// <summary>Finds references that a scene forgot, before play trips over them.</summary>
internal static class Wiring
{
    private static readonly Dictionary<Type, FieldInfo[]> needed = [];

    public static void Check(Component component)
    {
        foreach (var field in Needed(component.GetType()))
        {
            if (field.GetValue(component) is null)
            {
                Log.Fault($"{component.GetType().Name}.{field.Name} of {component.Owner.Name} is not wired");
            }
        }
    }

    /// <summary>The public fields of a type that may not be null.</summary>
    private static FieldInfo[] Needed(Type type)
    {
        if (!needed.TryGetValue(type, out var fields))
        {
            var nullability = new NullabilityInfoContext();
            fields = type.GetFields(BindingFlags.Public | BindingFlags.Instance)
                .Where(field => !field.FieldType.IsValueType && nullability.Create(field).ReadState == NullabilityState.NotNull)
                .ToArray();
            needed[type] = fields;
        }
        return fields;
    }
}
