using People.Animation;
using Tools.Clips.Baking;

namespace Tools.Clips.Commands;

internal sealed class BakeCommand : ClipCommand
{
    public override string Usage => "bake CLIPS OUT                  writes every clip of a folder for the game";

    public override int? Run(string[] words)
    {
        if (words is not [var clips, var output])
        {
            return null;
        }
        Directory.CreateDirectory(output);
        foreach (var baked in Bake(clips))
        {
            var path = Path.Combine(output, baked.Clip.Name + ".motion");
            var stored = File.Exists(path) ? Read(path) : null;
            var clip = stored is null ? baked.Clip : StoredParts.Keep(stored, baked.Clip);
            if (clip != stored)
            {
                using var file = File.Create(path);
                ClipFile.Write(clip, file);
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
