using System.Globalization;
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Watching;

/// <summary>
/// Looks at each step of a match as it would be drawn, and tells what a player would take for a fault of the picture: what
/// flashes up, who leaps, and a ball that nobody sees coming.
/// </summary>
public sealed class Viewer
{
    private readonly BlinkWatch blinks = new();
    private readonly Sight sight = new();
    private readonly LeapWatch leaps;
    private readonly ReleaseWatch releases;
    private int step, balls, paused;
    private bool wasBowled;

    public Viewer() => (leaps, releases) = (new(sight), new(sight));

    /// <summary>Each with its ball and the step in which it begins, counted from the start of the match; "--film" draws those round it.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>To be called after each step.</summary>
    public void Look()
    {
        step++;
        if (Clock.Scale == 0)
        {
            // The match will go on in the same picture.
            paused = step;
            return;
        }
        Overlay.LayOut();
        sight.Look();
        var isBowled = GroundPlay.Live is { ballStatus: BallStatus.Bowling };
        balls += isBowled && !wasBowled ? 1 : 0;
        wasBowled = isBowled;
        foreach (var (ago, what) in blinks.Look().Where(flash => step - flash.Ago > paused + 1).Concat(leaps.Look()).Concat(releases.Look()))
        {
            Faults.Add(string.Create(CultureInfo.InvariantCulture, $"ball {balls}, step {step - ago}, {MatchMoment.Now}: {what}"));
        }
    }

    public void Tell(int seed) => Faults.ForEach(fault => Console.WriteLine($"seed {seed}, {fault}"));
}
