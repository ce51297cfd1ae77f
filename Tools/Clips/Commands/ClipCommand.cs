using System.Diagnostics;
using Tools.Clips.Baking;
using Tools.Clips.Text;

namespace Tools.Clips.Commands;

/// <summary>A command that begins with baked clips of a folder.</summary>
internal abstract class ClipCommand : Command
{
    /// <summary>Bakes the named clips of a folder, or all of them.</summary>
    protected static List<BakedClip> Bake(string folder, params string[] names)
    {
        var watch = Stopwatch.StartNew();
        var reader = new ClipReader(folder);
        var scripts = (names.Length > 0 ? names : reader.ClipNames).Select(reader.Read).ToList();
        var clips = scripts.AsParallel().AsOrdered().Select(ClipBaker.Bake).ToList();
        Console.WriteLine($"{clips.Count} clips baked in {watch.Elapsed.TotalSeconds:f2} s");
        return clips;
    }
}
