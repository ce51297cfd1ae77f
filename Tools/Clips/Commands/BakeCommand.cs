using People.Animation;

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
            using var file = File.Create(Path.Combine(output, baked.Clip.Name + ".motion"));
            ClipFile.Write(baked.Clip, file);
        }
        return 0;
    }
}
