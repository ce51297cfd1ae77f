using Tools.Clips.Drawing;

namespace Tools.Clips.Commands;

internal sealed class SheetCommand : ClipCommand
{
    public override string Usage => "sheet CLIP... --out FILE        draws clips of Content/Clips from the side and from the front";

    public override int? Run(string[] words)
    {
        if (words is not [.. var names, "--out", var file] || names.Length == 0)
        {
            return null;
        }
        ContactSheet.Save([.. Bake("Content/Clips", names).Select(baked => baked.Clip)], file);
        return 0;
    }
}
