using System.Globalization;
using Engine;
using Game;

namespace Tools.Watching;

/// <summary>Whether each replay shows the ball from the bat to its end.</summary>
internal sealed class ReplayWatch : IWatch
{
    /// <summary>Seconds for which an eye does not miss it.</summary>
    private const float Blink = .1f;

    private readonly SortedDictionary<string, (int Seen, List<string> Lost)> kinds = [];
    private string kind = "";
    private float without, longest, at, shownUntil, start, end;
    private int replays;

    public void Look(GroundPlay ground)
    {
        if (!ground.replayModeValue || Camera.Current is not { } camera || ground.Wipe.transitionStart)
        {
            End();
            return;
        }
        var (play, tape, view) = (ground.Replayed, ground.Tape, ground.Playback.Director.View);
        if (view == ReplayView.Foot)
        {
            return;
        }
        if (kind.Length == 0)
        {
            kind = KindOf(ground, play);
            (without, longest, at, shownUntil) = (0, 0, 0, -1);
            // A ball that was missed has no bat to begin at.
            start = tape.Contact >= 0 ? tape.Contact : play.IsBowled ? tape.Outcome - Blink : tape.Release;
            end = view == ReplayView.Crease ? tape.Bails : tape.Outcome >= 0 ? tape.Outcome : tape.Seconds;
        }
        var isOn = tape.Now <= end && tape.Now >= start && view != ReplayView.Striker;
        var place = camera.OnScreen(play.SeenBall.Position);
        var isSeen = place is { Z: > 0, X: > 0, Y: > 0 } && place.X < App.Size.X && place.Y < App.Size.Y;
        without = isOn && !isSeen ? without + Clock.Step : 0;
        (longest, at) = without > longest ? (without, tape.Now) : (longest, at);
        shownUntil = isOn && isSeen ? tape.Now : shownUntil;
    }

    /// <summary>How many replays of each kind lose it, and for how long.</summary>
    public void Tell(bool everyOne)
    {
        End();
        if (replays == 0)
        {
            return;
        }
        Console.WriteLine($"{replays} replays, {kinds.Values.Sum(static each => each.Lost.Count)} of them lose the ball between the bat and its end");
        foreach (var (name, (seen, lost)) in kinds)
        {
            Console.WriteLine($"  {name}: {lost.Count} of {seen}");
            foreach (var line in everyOne ? lost : [])
            {
                Console.WriteLine($"    {line}");
            }
        }
    }

    private void End()
    {
        if (kind.Length == 0)
        {
            return;
        }
        replays++;
        var (seen, lost) = kinds.GetValueOrDefault(kind, (0, []));
        kinds[kind] = (seen + 1, lost);
        if (longest > Blink || shownUntil < end - Blink)
        {
            lost.Add(string.Create(CultureInfo.InvariantCulture, $"replay {replays}: not seen for {longest:0.00} s until second {at:0.0} of the tape, last seen at {shownUntil:0.0} of {end:0.0}"));
        }
        kind = "";
    }

    private static string KindOf(GroundPlay ground, ReplayedPlay play)
    {
        var what = ground.Playback.Director.View == ReplayView.Crease ? CONTROLLER.stumpingAttempted ? "stumped" : "run out"
            : play.IsWayInDoubt ? "leg before"
            : play.IsBowled ? "bowled"
            : play.IsCaught ? "caught"
            : play.IsOverTheBoards ? "six"
            : play.IsOverTheRope ? "four" : "other";
        return $"{what}, {CONTROLLER.StrikerHand}-hander";
    }
}
