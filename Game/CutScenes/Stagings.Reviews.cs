using static Game.Staging;

namespace Game;

/// <summary>A side asks for a review.</summary>
public static partial class Stagings
{
    /// <summary>The umpire draws the screen on which it will be looked at.</summary>
    private static readonly Staging referral = new("Drs_3rdUmpire", new Actor(Who.Umpire, 0, 0, 0, "Drs_3rdUmpire"))
    {
        Place = new Vector3(0, 0, -16),
        Room = 6,
        Until = .85f,
        Takes = [new("Drs_3rdUmpire", 30, new(102, 1.5f, 4.4f), new(98, 1.5f, 3.9f)) { At = new Vector3(0, 1.3f, 0) }],
    };

    /// <summary>They talk it over, the striker shows it with arm and bat.</summary>
    public static readonly Staging BatsmenReview = new(
        "Striker", new Actor(Who.Striker, 0, .65f, 180, "Striker"), new Actor(Who.Runner, 0, -.65f, 0, "nonStriker"))
    {
        Place = new Vector3(.4f, 0, 4.8f),
        Until = .8f,
        Talking = [[Who.Striker, Who.Runner]],
        Takes = [new("Striker", 35, new(245, 1.9f, 5.4f), new(225, 1.6f, 4.6f)), new("Striker2", 30, new(-15, 1.5f, 5.4f), new(10, 1.5f, 4.6f))],
        Next = new("Batsman1_DRSAppeal", new Actor(Who.Striker, 0, .65f, 180, "Batsman1_DRSAppeal"), new Actor(Who.Runner, -.9f, 0, 200, "NonStriker_DRS_Idle"))
        {
            Place = new Vector3(.4f, 0, 4.8f),
            Takes = [new("Batsman1_DRSAppeal", 30, new(282, 1.5f, 4.6f), new(270, 1.5f, 3.8f))],
            Next = referral,
        },
    };

    /// <summary>Captain, keeper and bowler put their heads together.</summary>
    public static readonly Staging FieldersReview = Confer(Who.Captain, Who.Keeper), KeepersReview = Confer(Who.Keeper, Who.Captain);

    public static IReadOnlyList<Staging> Reviews => [BatsmenReview, FieldersReview, KeepersReview];

    private static Staging Confer(string captain, string other) => new(
        captain == Who.Keeper ? "KeeperDiscuss" : "CaptainDiscuss",
        new Actor(captain, -.8f, 0, 75, "DRS_CaptainDiscuss"), new Actor(Who.Bowler, .75f, -.5f, 315, "DRS_BowlerDiscuss"), new Actor(other, .45f, .85f, 225, "DRS_KeeperDiscuss"))
    {
        Place = new Vector3(-7.5f, 0, -6.25f),
        Until = .6f,
        Talking = [[captain, Who.Bowler, other]],
        Takes = [new("DRS_Discuss", 34, new(280, 2, 5.6f), new(258, 1.7f, 4.8f))],
        Next = new(
            "DRS_CaptainAppeal",
            new Actor(captain, 0, 0, 140, "DRS_CaptainAppeal"), new Actor(Who.Bowler, .9f, .6f, 160, "DRS_BowlerIdle"), new Actor(other, -1.1f, .1f, 130, "DRS_KeeperIdle"))
        {
            Place = new Vector3(-7.5f, 0, -6.25f),
            Takes = [new("DRS_CaptainAppeal", 30, new(-62, 1.5f, 4.8f), new(-48, 1.5f, 4))],
            Next = referral,
        },
    };
}
