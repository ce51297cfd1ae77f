using System.Globalization;
using System.Numerics;
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Views;

/// <summary>Finds pictures that only flash up, whichever camera shows them, in play, between balls and in replays; not behind the club's crest.</summary>
internal sealed class FlashWatch
{
    /// <summary>A camera that moves, turns or zooms farther in a step has cut: metres, degrees and times.</summary>
    private const float Leap = 2, Whirl = 12, Zoom = 1.3f;

    /// <summary>Seconds that a picture should stand at least.</summary>
    private const float Shortest = .6f;

    private readonly BallCount count = new();
    private readonly List<string> flashes = [];
    private (Camera? Lens, Vector3 Place, Vector3 Ahead, float View) last;
    private string name = "", before = "";
    private float time, began;
    private int pictures;

    /// <summary>One step.</summary>
    public void Look(GroundPlay ground)
    {
        time += Clock.Step;
        count.Look(ground);
        var lens = Camera.Current;
        var eye = lens?.Owner;
        var now = (lens, eye?.Position ?? default, eye is null ? default : eye.ToWorld(Vector3.UnitZ) - eye.Position, lens?.FieldOfView ?? 0);
        if (HasCut(last, now))
        {
            pictures++;
            if (time - began < Shortest && Scene.Current.Find("PictureWipe") is not { On: true })
            {
                flashes.Add(string.Create(CultureInfo.InvariantCulture, $"ball {count.Balls}: {time - began:0.00} s of {name} between {before} and {NameOf(ground, lens)}"));
            }
            (before, began) = (name, time);
        }
        (last, name) = (now, NameOf(ground, lens));
    }

    /// <summary>How many there were, and which.</summary>
    public void Tell(bool everyOne)
    {
        Console.WriteLine($"{flashes.Count} of {pictures} pictures last less than {Shortest} s");
        flashes.ForEach(flash => { if (everyOne) { Console.WriteLine($"  {flash}"); } });
    }

    private static bool HasCut((Camera? Lens, Vector3 Place, Vector3 Ahead, float View) from, (Camera? Lens, Vector3 Place, Vector3 Ahead, float View) to) =>
        from.Lens != to.Lens || Vector3.Distance(from.Place, to.Place) > Leap
        || float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(from.Ahead, to.Ahead), -1, 1))) > Whirl
        || MathF.Max(from.View / to.View, to.View / from.View) > Zoom;

    private static string NameOf(GroundPlay ground, Camera? lens) => lens is null ? "nothing"
        : lens == ground.mainCamera ? $"{Moment.Now} ({ground.Director.Shot})"
        : ground.replayModeValue ? $"{Moment.Now} ({ground.Replay.View})"
        : $"{Moment.Now} ({lens.Owner.Name})";
}
