namespace Game;

/// <summary>Small services that many parts of the game share.</summary>
public static partial class CONTROLLER
{
    /// <summary>Reads from the player's record which grounds are his and how many overs he has played on each.</summary>
    public static void GetStadiumData()
    {
        (stadiumsOwned, oversPlayed) = (new bool[Sides.Clubs], new int[Sides.Clubs]);
        var (owned, overs) = (totalUserData.userData.Stadiums.Split('-'), totalUserData.userData.Overs.Split('-'));
        for (var ground = 0; ground < stadiumsOwned.Length; ground++)
        {
            stadiumsOwned[ground] = owned.ElementAtOrDefault(ground) == "1";
            oversPlayed[ground] = PlainNumber.ReadInt(overs.ElementAtOrDefault(ground) ?? "") ?? 0;
        }
    }

    /// <summary>Draws one of the player's grounds. His home ground is always among them.</summary>
    public static void SetRandomStadium()
    {
        GetStadiumData();
        var grounds = Enumerable.Range(0, stadiumsOwned.Length).Where(ground => stadiumsOwned[ground] || ground == myTeamIndex).ToArray();
        selectedGround = PlainNumber.Write(Dice.OneOf(grounds));
    }

    public static void ResetOvers() => NewMatch.Lengths.CopyTo(Overs, 0);

    /// <summary>No super over is played or due any more.</summary>
    public static void EndSuperOver() => isSuperOver = isSuperOverStarted = false;

    /// <summary>Whether a scene of that name holds a match.</summary>
    internal static bool IsGround(string? scene) => scene is "Ground" or "W_Ground" or "MP_Ground" or "MP_W_Ground";

    /// <summary>What the player calls the match that is saved under a key.</summary>
    public static string GetSavedMatchType(string key) => key switch
    {
        "Exhi_WTarvo" => "Women's Quick Play",
        "Exhi_Tarvo" => "Men's Quick Play",
        "Tour_Tarvo" => "Men's Tournament",
        "Tour_WTarvo" => "Women's Tournament",
        "Tour_U11Tarvo" => "Men's Zezodadu 11 Tournament",
        "Tour_U11WTarvo" => "Women's Zezodadu 11 Tournament",
        "SO_Tarvo" or "SO_WTarvo" => "Mini Game",
        _ => "Quick Play",
    };

    /// <summary>The place of a club's code, or -1.</summary>
    public static int GetTeamAbbrIndex(string code) => Array.IndexOf(teamAbbrList, code);

    /// <summary>Groups digits as lakhs do: 12,34,567.</summary>
    public static string NumberSystem(int number)
    {
        var digits = PlainNumber.Write(number);
        for (var at = digits.Length - 3; at > (number < 0 ? 1 : 0); at -= 2)
        {
            digits = digits.Insert(at, ",");
        }
        return digits;
    }

    /// <summary>Begins each word with a capital and writes the rest small.</summary>
    public static string FirstLetterCaps(string text) => string.Join(' ', text
        .Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .Select(word => char.ToUpperInvariant(word[0]) + word[1..].ToLowerInvariant()));

    /// <summary>0 easy, 1 medium, 2 hard; any other word asks for the difficulty in force.</summary>
    public static int GetDifficultyIndex(string difficulty = "")
    {
        string[] names = ["easy", "medium", "hard"];
        var index = Array.IndexOf(names, difficulty);
        return index >= 0 ? index : Math.Max(0, Array.IndexOf(names, difficultyMode));
    }

    public static Action? superOverSaveDataAction;

    /// <summary>One match saves at a time: the latest.</summary>
    public static void AddSuperOverSaveDataAction(Action save) => superOverSaveDataAction = save;

    public static void TriggerSuperOverSaveDataAction() => superOverSaveDataAction?.Invoke();
}
