using System.Globalization;
using Engine;
using Game;

namespace Tools.Watching;

/// <summary>Finds balls that are bowled before whoever faces them can see it.</summary>
internal sealed class ReleaseWatch(Sight sight)
{
    /// <summary>Seconds for which the picture stands before the ball leaves the hand.</summary>
    private const float SecondsToFind = .5f;

    /// <summary>Seconds from the hand to where the bat is swung.</summary>
    private const float SecondsToAnswer = .35f;

    private float released;
    private bool wasBowled, hasPassed;

    /// <summary>One step.</summary>
    public List<(int Ago, string What)> Look()
    {
        var faults = new List<(int, string)>();
        if (GroundPlay.Live is not { } ground)
        {
            return faults;
        }
        var isBowled = ground is { replayModeValue: false, action: GroundAction.BeforeContact };
        if (isBowled && !wasBowled)
        {
            (released, hasPassed) = (Clock.Now, false);
            if (!sight.Shows(ground.ballSkin.Position))
            {
                faults.Add((0, $"the ball is bowled unseen, {Camera.Current?.Owner.Name}"));
            }
            else if (sight.Seconds < SecondsToFind)
            {
                faults.Add((0, string.Create(CultureInfo.InvariantCulture, $"the ball is bowled {sight.Seconds:0.00} s after a cut")));
            }
        }
        if (isBowled && !hasPassed && TimingBands.At(ground.ballTransform.Position.Z) >= 0)
        {
            hasPassed = true;
            if (Clock.Now - released < SecondsToAnswer)
            {
                faults.Add((0, string.Create(CultureInfo.InvariantCulture, $"the ball comes {Clock.Now - released:0.00} s after its release")));
            }
        }
        wasBowled = isBowled;
        return faults;
    }
}
