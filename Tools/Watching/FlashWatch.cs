using System.Globalization;
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Watching;

/// <summary>Finds pictures that only flash up, whichever camera shows them, in play, between balls and in replays; not behind the club's crest.</summary>
internal sealed class FlashWatch : IWatch
{
    /// <summary>Seconds that a picture should stand at least.</summary>
    private const float Shortest = .6f;

    private readonly BallCount count = new();
    private readonly List<string> flashes = [];
    private Viewpoint last;
    private string name = "", before = "";
    private float time, began;
    private int pictures;

    public void Look(GroundPlay ground)
    {
        time += Clock.Step;
        count.Look(ground);
        var now = Viewpoint.Now;
        if (now.HasCutSince(last))
        {
            pictures++;
            if (time - began < Shortest && Scene.Current.Find("PictureWipe") is not { On: true })
            {
                flashes.Add(string.Create(CultureInfo.InvariantCulture, $"ball {count.Balls}: {time - began:0.00} s of {name} between {before} and {NameOf(ground, now.Lens)}"));
            }
            (before, began) = (name, time);
        }
        (last, name) = (now, NameOf(ground, now.Lens));
    }

    /// <summary>How many there were, and which.</summary>
    public void Tell(bool everyOne)
    {
        Console.WriteLine($"{flashes.Count} of {pictures} pictures last less than {Shortest} s");
        foreach (var flash in everyOne ? flashes : [])
        {
            Console.WriteLine($"  {flash}");
        }
    }

    private static string NameOf(GroundPlay ground, Camera? lens) => lens is null ? "nothing"
        : lens == ground.mainCamera ? $"{MatchMoment.Now} ({ground.Director.Shot})"
        : ground.replayModeValue ? $"{MatchMoment.Now} ({ground.Playback.Director.View})"
        : $"{MatchMoment.Now} ({lens.Owner.Name})";
}
