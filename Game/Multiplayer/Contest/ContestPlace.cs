namespace Game;

/// <summary>Places of a contest, as one says them.</summary>
public static class ContestPlace
{
    private static readonly string[] words = ["First", "Second", "Third", "Fourth", "Fifth"];

    public static string Suffix(int rank) => rank switch { 1 => "ST", 2 => "ND", 3 => "RD", _ => "TH" };

    /// <param name="players">Those who have played to the end.</param>
    public static string InWords(int rank, int players) => players > 1 ? $"{words[rank - 1]} of {LadderGoal.InWords(players)}" : "The last one standing";
}
