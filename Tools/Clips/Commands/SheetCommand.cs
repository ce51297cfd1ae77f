/*
 * Bakes the named clips of Content/Clips and has ContactSheet draw them to the file given by
 * --out.
 */
using Tools.Clips.Drawing;

namespace Tools.Clips.Commands;

internal sealed class SheetCommand : ClipCommand
{
    public override string Usage =>
        "sheet CLIP... --out FILE [--from SECONDS] [--to SECONDS]        draws clips of Content/Clips from the side and from the front";

    public override int? Run(string[] words)
    {
        var names = words.TakeWhile(word => !word.StartsWith("--", StringComparison.Ordinal)).ToArray();
        // Bake takes an empty list of names for the whole folder, so a call without names stops
        // here.
        if (names.Length == 0 || Option(words, "--out") is not { } file)
        {
            return null;
        }
        ContactSheet.Save([.. Bake("Content/Clips", names).Select(baked => baked.Clip)],
            file, Number(words, "--from", 0f), Number(words, "--to", float.MaxValue));
        return 0;
    }
}
