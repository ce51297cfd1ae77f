using System.Reflection;
using System.Runtime.Loader;

namespace Tools.Duel;

/// <summary>The program once more in the same process, with static fields of its own.</summary>
internal sealed class SecondGame() : AssemblyLoadContext(null, isCollectible: false)
{
    private static readonly string folder = Path.GetDirectoryName(typeof(SecondGame).Assembly.Location)!;

    /// <summary>This program's class of the tools, as the other game knows it.</summary>
    public Type Find(Type type) => LoadFromAssemblyPath(typeof(SecondGame).Assembly.Location).GetType(type.FullName!)!;

    protected override Assembly? Load(AssemblyName name) =>
        name.Name is "Engine" or "Game" or "People" or "Tools" ? LoadFromAssemblyPath(Path.Combine(folder, name.Name + ".dll")) : null;
}
