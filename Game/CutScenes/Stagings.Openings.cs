using static Game.Staging;

namespace Game;

/// <summary>What comes before the first ball of an innings.</summary>
public static partial class Stagings
{
    /// <summary>Both openers come out, and then each of them makes ready at his end, above the card with his career.</summary>
    public static readonly Staging
        Openers = new(
            "BatTeamEntry04",
            new Actor(Who.StandIn, 0, -.55f, 270, "StrikerEntry"),
            new Actor(Who.SecondStandIn, .6f, .6f, 270, "nonStrikerEntry") { Ahead = .07f, Speed = .95f })
        {
            // The walk starts far out on the +X side, and yaw 270 leads both along -X, towards the
            // middle.
            Place = new Vector3(38.66f, 0, -10.39f),
            Seconds = 6.1f,
            IsFollowed = true,
            Takes = [new("BatTeamEntry04", 7.4f, new(186, 1.1f, 18), new(176, 1.4f, 15)) { At = new Vector3(0, 1.15f, 0) }],
        },
        StrikerReady = new("TarvoStrikerIntro", new Actor(Who.StandIn, 0, 0, 240, "BatsmanCreaseMark"))
        {
            Place = new Vector3(0, 0, 8.8f),
            Room = 13,
            Seconds = MatchRules.Plain.SecondsOfAnOpener,
            Takes = [new("TarvoStrikerIntro", 7.2f, new(203, 1.2f, 17), new(219, 1.5f, 15.6f)) { At = new Vector3(0, .95f, 0) }],
        },
        RunnerReady = new("TarvoNonStrikerIntro", new Actor(Who.SecondStandIn, 0, 0, 270, "BatsmanWarmUp"))
        {
            Place = new Vector3(2.5f, 0, -9.25f),
            Room = 13,
            Seconds = MatchRules.Plain.SecondsOfAnOpener,
            Takes = [new("TarvoNonStrikerIntro", 7.1f, new(197, 1.5f, 17), new(180, 1.2f, 15.9f)) { At = new Vector3(0, .95f, 0) }],
        };

    /// <summary>
    /// The order is that of the story, with the entry first. Each read makes a new list around the
    /// same three stagings.
    /// </summary>
    public static IReadOnlyList<Staging> Openings => [Openers, StrikerReady, RunnerReady];
}
