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

    /// <summary>The second batsman has half a step behind him as the other sets off, or they would look like one man and his mirror image.</summary>
    private static Actor Coming(string partner, string clip) => new(partner, 0, Meet - .15f, 180, clip) { Ahead = .05f };

    /// <summary>The camera draws back while one of them raises his bat to the stands.</summary>
    private static Staging.Take[] WithTheirBats(params Staging.Take[] takes) => [.. takes.Select(static take => take with { At = new Vector3(0, 1.55f, 0) })];

    public static readonly Staging
        Fists = new(
            "FourOrSixFist",
            new Actor(Who.StandIn, 0, -Meet, 0, "BatsmanFourOrSix"),
            Coming(Who.SecondStandIn, "RunnerFourOrSix"))
        {
            Takes = WithTheirBats(
                new("FourOrSixFist1", 9.2f, new(199, 1.1f, 14.4f), new(193, 1.4f, 16.5f), Share: 4),
                new("FourOrSixFist2", 9.2f, new(163, .8f, 14.4f), new(179, 1.4f, 16.5f), Share: 3),
                new("FourOrSixFist3", 8.5f, new(177, 1.2f, 15), new(188, 1.4f, 18), Share: 3)),
            Together = [[Who.StandIn, Who.SecondStandIn]],
            Until = HaveMet,
        },
        Gloves = new(
            "FourOrSixBat",
            new Actor(Who.Striker, 0, -Meet, 0, "BatsmanFourSix"),
            Coming(Who.Runner, "RunnerFourSix"))
        {
            Takes = WithTheirBats(
                new("FourOrSixBat1", 9.2f, new(170, 1.1f, 14.4f), new(186, 1.4f, 16.5f), Share: 4),
                new("FourOrSixBat2", 8.8f, new(181, 1.1f, 16.2f), new(177, 1.4f, 17.5f), Share: 3),
                new("FourOrSixBat3", 9.5f, new(193, .8f, 13.8f), new(181, 1.4f, 16), Share: 3)),
            Together = [[Who.Striker, Who.Runner]],
            Until = HaveMet,
        };

    /// <summary>The best man of the match shakes hands with who gives him the cup, and takes it.</summary>
    public static readonly Staging Award = new(
        "MoM_Fielder", new Actor(Who.Guest, 2.5f, 2.7f, 270, "MoM_Fielder"), new Actor(Who.SideUmpire, 1.5f, 2.7f, 90, "MoM_Official"))
    {
        Place = new Vector3(0, 0, -50),
        Together = [[Who.Guest, Who.SideUmpire]],
        Takes = [new("Cam_MoTM", 5.5f, new(257, 1.4f, 15.6f), new(263, 1.5f, 14.1f)) { At = new Vector3(1.65f, 1.4f, 2.7f) }],
        Next = new("MoM_Cup", new Actor(Who.Guest, 3.25f, 2.97f, 180, "Captain"), new Actor(Who.SideUmpire, 1.7f, 3.3f, 140, "MoS_Official"))
        {
            Place = new Vector3(0, 0, -50),
            Until = .58f,
            Takes = [new("Cam_MoTM2", 8.5f, new(277, 1.3f, 14.7f), new(271, 1.5f, 15.9f)) { At = new Vector3(2.9f, 1.6f, 2.9f) }],
        },
    };
}
