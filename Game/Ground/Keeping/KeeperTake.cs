namespace Game;

/// <summary>The clip with which the keeper takes a ball.</summary>
public static class KeeperTake
{
    // Metres that a ball passes beside him.
    private const float Straight = .18f; // it comes straight at him
    private const float InFront = .4f; // he takes it with both gloves before him
    private const float TwoSteps = 1.15f; // he gets there with his feet; farther away he dives

    private const float Any = float.PositiveInfinity;

    private static readonly (float Below, (string Front, string Aside) Clips)[] seen =
    [
        (.42f, ("LowCatch", "*LowCatch")), (.82f, ("KneeCatch", "*Catch_Spin")), (1.2f, ("HipCatch", "*Catch_High")),
        (1.72f, ("ChestCatch1", "ChestCatch*")), (Any, ("CatchAboveHead", "AboveHead*")),
    ];

    /// <summary>By height. A star stands for the side, a cross for one of three variants.</summary>
    private static readonly (float Below, string Clip)[] straight =
    [
        (.15f, "LowCatch"), (.8f, "KneeCatch"), (1.2f, "HipCatch"), (1.6f, "ChestCatch#"), (1.8f, "CatchAtFace"), (Any, "CatchAboveHead"),
    ];

    /// <summary>By height, then by reach.</summary>
    private static readonly (float Below, (float Below, string Clip)[] Clips)[] beside =
    [
        (.35f, [(.4f, "LowCatch"), (.6f, "*LowCatch"), (1, "Slip*LowCatch"), (Any, "Slip*LowDiveCatch")]),
        (.6f, [(.19f, "LowCatch"), (1, "*Catch_Spin"), (1.5f, "*Catch2"), (Any, "Slip*MedDiveCatch")]),
        (.85f, [(.3f, "KneeCatch"), (.4f, "*Catch_Spin"), (.8f, "*Catch_High"), (1.5f, "*Catch2"), (Any, "Slip*MedDiveCatch")]),
        (1.1f, [(.2f, "HipCatch"), (.4f, "*Catch_High"), (.6f, "Forward*ChestCatch"), (1.2f, "*Catch2"), (2, "Dive*"), (Any, "Slip*MedDiveCatch")]),
        (1.4f,
            [(.2f, "ChestCatch#"), (.4f, "ChestCatch*"), (.6f, "Forward*ChestCatch"),
                (.8f, "ChestCatch2*"), (1.2f, "*Catch2"), (1.5f, "Dive*"), (Any, "Slip*MedDiveCatch")]),
        (1.75f, [(.2f, "CatchAtFace"), (.4f, "AboveHead*"), (.6f, "Forward*ChestCatch"), (.8f, "ChestCatch2*"), (2, "Dive*"), (Any, "extreme*Dive")]),
        (1.82f,
            [(.2f, "CatchAtFace"), (.6f, "AboveHead*"), (1, "ChestCatch2*"),
                (1.2f, "AboveHeadSide*"), (2, "Slip*HighDiveCatch"), (Any, "Dive*")]),
        (1.89f, [(.2f, "CatchAboveHead"), (.8f, "AboveHead*2"), (1.2f, "Dive*"), (1.5f, "Slip*HighDiveCatch?"), (Any, "extreme*Dive")]),
        (Any, [(.8f, "AboveHead*2"), (1, "AboveHeadSide*"), (1.5f, "Slip*HighDiveCatch"), (Any, "extreme*Dive")]),
    ];

    public static string For(KeeperReach reach)
    {
        var clips = reach.Aside < Straight ? straight : Array.Find(beside, band => reach.Height < band.Below).Clips;
        var measure = reach.Aside < Straight ? reach.Height : reach.Aside;
        return Array.Find(clips, band => measure < band.Below).Clip
            .Replace("*", reach.Side, StringComparison.Ordinal)
            .Replace("#", Dice.UpTo(1, 3).ToString(), StringComparison.Ordinal)
            .Replace("?", Dice.UpTo(0, 5) >= 2 ? "Stand" : "", StringComparison.Ordinal);
    }

    /// <summary>What is seen of a take that succeeds: by then he stands where the ball comes, or throws himself the rest of the way.</summary>
    public static string Seen(KeeperReach reach)
    {
        var (front, aside) = Array.Find(seen, band => reach.Height < band.Below).Clips;
        return reach.Aside < InFront ? front : (reach.Aside < TwoSteps ? aside : "Dive*").Replace("*", reach.Side, StringComparison.Ordinal);
    }

    public static bool IsDive(string clip) => clip.Contains("Dive", StringComparison.Ordinal);

    /// <summary>He takes it with the left glove.</summary>
    public static bool IsLeft(string clip) => clip.Contains("Left", StringComparison.Ordinal);
}
