using static Game.Staging;

namespace Game;

/// <summary>All scenes that are played on a stage.</summary>
public static partial class Stagings
{
    /// <summary>Every one, for who tries them all.</summary>
    public static IReadOnlyList<Staging> All => [Fists, Gloves];

    /// <summary>Metres from where each batsman starts to the middle between them, when they have come together.</summary>
    private const float Meet = 1.62f;

    public static readonly Staging
        Fists = new(
            "FourOrSixFist",
            new Actor(Who.StandIn, 0, -Meet, 0, "BatsmanFourOrSix"),
            new Actor(Who.SecondStandIn, 0, Meet, 180, "RunnerFourOrSix"))
        {
            Takes =
            [
                new("FourOrSixFist1", 30, new(20, 1.5f, 6), new(8, 1.45f, 3.8f), Share: 4),
                new("FourOrSixFist2", 30, new(-35, .7f, 4.6f), new(25, 1.5f, 4.2f), Share: 3),
                new("FourOrSixFist3", 26, new(165, 1.6f, 5), new(200, 1.5f, 5), Share: 3),
            ],
            Meetings = [new(Who.StandIn, Who.SecondStandIn, Grip.Fists, 1.2f, 1.75f)],
        },
        Gloves = new(
            "FourOrSixBat",
            new Actor(Who.Striker, 0, -Meet, 0, "BatsmanFourSix"),
            new Actor(Who.Runner, 0, Meet, 180, "RunnerFourSix"))
        {
            Takes =
            [
                new("FourOrSixBat1", 30, new(-30, 1.6f, 4.8f), new(30, 1.4f, 4.8f), Share: 4),
                new("FourOrSixBat2", 28, new(180, 1.5f, 7), new(176, 1.4f, 4.2f), Share: 3),
                new("FourOrSixBat3", 34, new(215, .8f, 4), new(160, 1.7f, 4), Share: 3),
            ],
            Meetings = [new(Who.Striker, Who.Runner, Grip.Fists, 1.2f, 1.75f)],
        };
}
