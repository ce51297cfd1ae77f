namespace Game;

/// <summary>What ceremonies have chosen.</summary>
public static partial class CONTROLLER
{
    /// <summary>How the winners celebrate: in the same way again if the match was left meanwhile.</summary>
    public static int CelebrationId;

    /// <summary>By player: his points for the man of the series.</summary>
    public static int[] ManOfTheSeriesArray = [], ManOfTheSeriesOppArray = [];
}
