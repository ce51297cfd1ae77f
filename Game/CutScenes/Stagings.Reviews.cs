/*
 * Describes how a side asks for a review, as chains of three scenes linked by Next: people talk it
 * over, one of them asks for it, and the umpire makes his sign. The batsmen's chain is written
 * out, and Confer builds both chains of the fielders. All of them end in the one referral object,
 * which must be declared above them, because a field read before it is set would leave Next null.
 */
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
        Takes = [new("Drs_3rdUmpire", 10.2f, new(101, 1.5f, 13.2f), new(99, 1.5f, 11.7f)) { At = new Vector3(0, 1.3f, 0) }],
    };

    /// <summary>The batsmen talk a review over, the striker shows it with arm and bat.</summary>
    public static readonly Staging BatsmenReview = new(
        "Striker", new Actor(Who.Striker, 0, .65f, 180, "Striker"), new Actor(Who.Runner, 0, -.65f, 0, "nonStriker"))
    {
        Place = new Vector3(.4f, 0, 4.8f),
        Until = .8f,
        Talking = [[Who.Striker, Who.Runner]],
        Takes = [new("Striker", 12, new(238, 1.9f, 16.2f), new(232, 1.6f, 13.8f)), new("Striker2", 10.2f, new(-7, 1.5f, 16.2f), new(2, 1.5f, 13.8f))],
        Next = new("Batsman1_DRSAppeal", new Actor(Who.Striker, 0, .65f, 180, "Batsman1_DRSAppeal"), new Actor(Who.Runner, -.9f, 0, 200, "NonStriker_DRS_Idle"))
        {
            Place = new Vector3(.4f, 0, 4.8f),
            Takes = [new("Batsman1_DRSAppeal", 10.2f, new(278, 1.5f, 13.8f), new(274, 1.5f, 11.4f))],
            Next = referral,
        },
    };

    /// <summary>Captain, keeper and bowler put their heads together.</summary>
    public static readonly Staging FieldersReview = Confer(Who.Captain, Who.Keeper), KeepersReview = Confer(Who.Keeper, Who.Captain);

    /// <summary>
    /// Lists only the first scene of each chain; the later ones are reached through Next.
    /// </summary>
    public static IReadOnlyList<Staging> Reviews => [BatsmenReview, FieldersReview, KeepersReview];

    /// <summary>
    /// The first argument is the one who asks, and need not be the captain. Places and clips belong
    /// to the part and not to the person: in KeepersReview the keeper stands at X -.8 and plays
    /// DRS_CaptainDiscuss, while the captain plays DRS_KeeperDiscuss. Only the name of the first
    /// scene depends on who asks.
    /// </summary>
    private static Staging Confer(string captain, string other) => new(
        captain == Who.Keeper ? "KeeperDiscuss" : "CaptainDiscuss",
        new Actor(captain, -.8f, 0, 75, "DRS_CaptainDiscuss"), new Actor(Who.Bowler, .75f, -.5f, 315, "DRS_BowlerDiscuss"),
        new Actor(other, .45f, .85f, 225, "DRS_KeeperDiscuss"))
    {
        Place = new Vector3(-7.5f, 0, -6.25f),
        Until = .6f,
        Talking = [[captain, Who.Bowler, other]],
        Takes = [new("DRS_Discuss", 11.6f, new(273, 2, 16.8f), new(265, 1.7f, 14.4f))],
        Next = new(
            "DRS_CaptainAppeal",
            new Actor(captain, 0, 0, 140, "DRS_CaptainAppeal"), new Actor(Who.Bowler, .9f, .6f, 160, "DRS_BowlerIdle"),
            new Actor(other, -1.1f, .1f, 130, "DRS_KeeperIdle"))
        {
            Place = new Vector3(-7.5f, 0, -6.25f),
            Takes = [new("DRS_CaptainAppeal", 10.2f, new(-57, 1.5f, 14.4f), new(-53, 1.5f, 12))],
            Next = referral,
        },
    };
}
