using System.Runtime.CompilerServices;
using System.Runtime.Loader;

namespace Tests;

/// <summary>The two games of <see cref="TwoWorlds"/> stay loaded, each with static fields of its own.</summary>
internal static class LoadedGames
{
    public static void Restore()
    {
        RuntimeHelpers.RunClassConstructor(typeof(TwoWorlds).TypeHandle);
        var tools = typeof(TwoWorlds).Assembly;
        foreach (var game in AssemblyLoadContext.All
            .Where(game => game.Assemblies.Any(each => each != tools && each.GetName().Name == tools.GetName().Name)).ToArray())
        {
            game.LoadFromAssemblyPath(typeof(Defaults).Assembly.Location).GetType(typeof(Defaults).FullName!)!
                .GetMethod(nameof(Defaults.Restore))!.Invoke(null, null);
        }
    }
}
