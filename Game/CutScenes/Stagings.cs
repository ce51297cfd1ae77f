using static Game.Staging;

namespace Game;

/// <summary>All scenes that are played on a stage.</summary>
public static partial class Stagings
{
    /// <summary>Every one, for who tries them all.</summary>
    public static IReadOnlyList<Staging> All => [.. Openings, Huddle, Fists, Gloves, Cup, Award, JoyCrowd, .. Joys, .. Reviews, .. Interludes, .. AfterMatch];

    public static Staging Of(string name) => All.Single(scene => scene.Name == name);

    /// <summary>Metres from where each batsman starts to the middle between them, when they have come together.</summary>
    private const float Meet = 1.62f;

    /// <summary>The share of their clips after which batsmen have met and shown it to the stands.</summary>
    private const float HaveMet = .76f;

    private static Staging.Take[] WithTheirBats(params Staging.Take[] takes) => [.. takes.Select(static take => take with { At = new Vector3(0, 1.45f, 0) })];

    public static readonly Staging
        Fists = new(
            "FourOrSixFist",
            new Actor(Who.StandIn, 0, -Meet, 0, "BatsmanFourOrSix"),
            new Actor(Who.SecondStandIn, 0, Meet, 180, "RunnerFourOrSix"))
        {
            Takes = WithTheirBats(
                new("FourOrSixFist1", 27, new(204, 1.1f, 4.8f), new(188, 1.4f, 3.8f), Share: 4),
                new("FourOrSixFist2", 27, new(148, .8f, 4.8f), new(194, 1.4f, 4), Share: 3),
                new("FourOrSixFist3", 25, new(165, 1.2f, 5), new(200, 1.4f, 4.6f), Share: 3)),
            Together = [[Who.StandIn, Who.SecondStandIn]],
            Until = HaveMet,
        },
        Gloves = new(
            "FourOrSixBat",
            new Actor(Who.Striker, 0, -Meet, 0, "BatsmanFourSix"),
            new Actor(Who.Runner, 0, Meet, 180, "RunnerFourSix"))
        {
            Takes = WithTheirBats(
                new("FourOrSixBat1", 27, new(154, 1.1f, 4.8f), new(202, 1.4f, 4), Share: 4),
                new("FourOrSixBat2", 26, new(186, 1.1f, 5.4f), new(172, 1.4f, 4.2f), Share: 3),
                new("FourOrSixBat3", 28, new(206, .8f, 4.6f), new(168, 1.4f, 4.3f), Share: 3)),
            Together = [[Who.Striker, Who.Runner]],
            Until = HaveMet,
        };

    /// <summary>The best man of the match shakes hands with who gives him the cup, and takes it.</summary>
    public static readonly Staging Award = new(
        "MoM_Fielder", new Actor(Who.Guest, 2.5f, 2.7f, 270, "MoM_Fielder"), new Actor(Who.SideUmpire, 1.5f, 2.7f, 90, "MoM_Official"))
    {
        Place = new Vector3(0, 0, -50),
        Together = [[Who.Guest, Who.SideUmpire]],
        Takes = [new("Cam_MoTM", 25, new(252, 1.45f, 5.2f), new(268, 1.5f, 4.7f)) { At = new Vector3(2.25f, 1.5f, 2.7f) }],
        Next = new("MoM_Cup", new Actor(Who.Guest, 3.25f, 2.97f, 180, "Captain"), new Actor(Who.SideUmpire, 1.7f, 3.3f, 140, "MoS_Official"))
        {
            Place = new Vector3(0, 0, -50),
            Until = .58f,
            Takes = [new("Cam_MoTM2", 25, new(284, 1.3f, 4.9f), new(264, 1.5f, 5.3f)) { At = new Vector3(2.9f, 1.6f, 2.9f) }],
        },
    };
}
