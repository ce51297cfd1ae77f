using static Game.StateClip;

namespace Game;

/// <summary>What winners do before the cameras. Who pumps a fist has the other arm for the man beside him.</summary>
internal static class TriumphStates
{
    public const string Row = "TriumphRow", RightFist = "TriumphRight", LeftFist = "TriumphLeft", Arms = "TriumphArms", LaughsLeft = "TriumphLaughLeft",
        LaughsRight = "TriumphLaughRight", Hug = "TriumphHug", Meets = "JoyMeets", Answers = "JoyAnswers",
        Turns = "JoyTurns", Behind = "JoyBehind", BehindLeft = "JoyBehindLeft", Beside = "JoyBeside", BesideLeft = "JoyBesideLeft", Walks = "JoyWalks";

    /// <summary>Ways to run to the others.</summary>
    public static readonly string[] Runs = ["TriumphRunWide", "TriumphRunFist", "TriumphRunFists"];

    public static readonly StateClip[] All =
    [
        .. Loop("celebrate_sprint_wide", Runs[0]), .. Loop("celebrate_sprint_fist", Runs[1]), .. Loop("celebrate_sprint", Runs[2]),
        .. Loop("triumph_arms", Arms),
        .. Loop("triumph_laugh", LaughsLeft), .. Loop("triumph_laugh", LaughsRight).Select(static laugh => laugh with { Mirrored = true }),
        // Who hold each other jump at the same time.
        .. Answering("triumph_hug", Hug), .. Answering("triumph_row", Row),
        .. Loop("triumph_fist", RightFist), .. Loop("triumph_fist", LeftFist).Select(static fist => fist with { Mirrored = true }),
        Slapping(Meets, "joy_meet"), Slapping(Turns, "joy_turn"), Slapping(Answers, "joy_answer").At(Together + .45f, "ClapsHim"),
        .. InTurn(["joy_behind", "joy_beside"], Behind, Beside, BehindLeft, BesideLeft).Select(static comes => comes.At(Arrives, "ClapsHim")),
        .. Once("joy_walk", Walks),
    ];

    /// <summary>Seconds until two who run to each other are together, and in which one hand flies to the other.</summary>
    private const float Together = .7f, Slap = .35f;

    /// <summary>Seconds until one who comes from behind is there.</summary>
    private const float Arrives = 1.15f;

    private static StateClip Slapping(string name, string motion) =>
        new StateClip(name, motion, Motions.Of(motion).Length, Travel: WayOf(motion)).At(Together - Slap, "StartRight1").At(Together + .1f, "Stop");
}
