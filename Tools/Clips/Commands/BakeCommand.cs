/*
 * Bakes clips and writes them as .motion files, letting StoredParts carry over the stretches where
 * a stored motion and the new one agree.
 */
using People.Animation;
using Tools.Clips.Baking;

namespace Tools.Clips.Commands;

internal sealed class BakeCommand : ClipCommand
{
    public override string Usage => "bake CLIPS OUT [NAME...]        writes for the game what has changed in the clips of a folder, or the named ones";

    public override int? Run(string[] words)
    {
        if (words is not [var clips, var output, .. var names])
        {
            return null;
        }
        Directory.CreateDirectory(output);
        foreach (var baked in Bake(clips, names))
        {
            var path = Path.Combine(output, baked.Clip.Name + ".motion");
            var stored = File.Exists(path) ? Read(path) : null;
            // A clip named on the command line is written even if its file is up to date; without
            // names, only new or changed ones are.
            if (stored is null || names.Length > 0 || !StoredParts.IsUpToDate(stored, baked.Clip))
            {
                // File.Create empties the file, so the stored clip has to be read, and its stream
                // closed, before this.
                using var file = File.Create(path);
                ClipFile.Write(stored is null ? baked.Clip : StoredParts.Keep(stored, baked.Clip), file);
            }
        }
        return 0;
    }

    private static Clip Read(string path)
    {
        using var file = File.OpenRead(path);
        return ClipFile.Read(file);
    }
}
