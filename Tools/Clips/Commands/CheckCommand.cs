/*
 * Bakes the clips of a folder, prints what ClipChecker finds in them and sums it up in the result.
 */
using Tools.Clips.Checking;

namespace Tools.Clips.Commands;

internal sealed class CheckCommand : ClipCommand
{
    public override string Usage => "check CLIPS [NAME...]           lists what the eye would catch in the clips of a folder";

    public override int? Run(string[] words)
    {
        if (words is not [var clips, .. var names])
        {
            return null;
        }
        var faulty = 0;
        foreach (var clip in Bake(clips, names))
        {
            var faults = ClipChecker.Check(clip);
            // Counts clips, not faults: one clip with three faults adds 1, and the result is 1
            // however many are faulty.
            faulty += faults.Count > 0 ? 1 : 0;
            foreach (var fault in faults)
            {
                Console.WriteLine($"{clip.Clip.Name}: {fault.What} ({fault.Amount:g3} at {fault.Seconds:f2} s)");
            }
        }
        return faulty > 0 ? 1 : 0;
    }
}
