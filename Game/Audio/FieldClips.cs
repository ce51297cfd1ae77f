/*
 * Turns a code, a noise or a call into the paths of the clips that fit it, from which FieldSound
 * then plays one. Blows are found by their place in a table, calls by name in a dictionary whose
 * rows are spelled out by Takes. An unknown code or call gives an empty array, which FieldSound
 * passes over in silence. All goes through the same methods, so a new table entry shows up there
 * by itself.
 */
namespace Game;

/// <summary>Which clips belong to what happens on the field. One of a row is drawn.</summary>
public static class FieldClips
{
    private const string Blows = "Sound/OnFieldSoundFX/", Calls = "In_Ground_Sounds/", WomensCalls = Calls + "Women/";

    /// <summary>By the codes of <see cref="BatSound"/> and <see cref="StumpsRule"/>.</summary>
    private static readonly string[][] blows =
    [
        ["Middled_01", "Middled_02", "Middled_03"],
        ["Drive_01", "Drive_02"],
        ["StraightDrive_01"],
        ["Pulled_01"],
        ["Hooked_01", "Hooked_02"],
        ["Glanced_01"],
        ["Swept_01"],
        ["Switched_01"],
        ["Cut_01"],
        ["Guided_01"],
        ["Hammered_01"],
        ["StoppedFast_01"],
        ["StoppedSpin_01"],
        ["PoorlyTimed_01", "PoorlyTimed_02", "PoorlyTimed_03"],
        ["EdgedFast_01"],
        ["EdgedSpin_01"],
        ["Stumps/BowledFastBowler"],
        ["Stumps/BowledSpinBowler"],
    ];

    /// <summary>
    /// Takes puts 1 up to Takes in place of {0}: "four" gives In_Ground_Sounds/Four/1_Four and
    /// 2_Four.
    /// </summary>
    private static readonly Dictionary<string, (string Clip, int Takes)[]> umpire = new()
    {
        ["four"] = [("Four/{0}_Four", 2)],
        ["six"] = [("Six/{0}_Six", 3)],
        ["out"] = [("Out/{0}_Out", 3)],
        ["notOut"] = [("NotOut/{0}_NotOut", 4)],
        ["wide"] = [("Wide/{0}_Wide", 1)],
        ["noBall"] = [("NoBall/{0}_NoBall", 3)],
        ["byes"] = [("Byes/{0}_Byes", 2)],
        ["freeHit"] = [("FreeHit/{0}_FreeHit", 2)],
    };

    /// <summary>
    /// Rows of one call are pooled: "CatchIt" offers 3 + 6 + 2 = 11 clips. A row without {0} names
    /// a single clip, so its count stays 1. Men and women share these rows, so both folders need
    /// the same names and takes.
    /// </summary>
    private static readonly Dictionary<string, (string Clip, int Takes)[]> players = new()
    {
        ["Howzaat"] = [("Hawzaat/{0}_Howzaat", 5)],
        ["HowzaatHalfHearted"] = [("Hawzaat_half_hearted/{0}_Howzaat_half_hearted", 6)],
        ["sureOutAppeal"] = [("Group/3_Group_Howzaat", 1)],
        ["CatchIt"] = [("Catch/{0}_Catch", 3), ("Catch_it/{0}_Catch_it", 6), ("Group/{0}_Catch", 2)],
        ["ComeOn"] = [("Come_on/{0}_Come_on", 1)],
        ["WicketComeOn"] = [("Wicket_ComeOn/{0}_Wicket_ComeOn", 2)],
        ["MissFieldComeOn"] = [("MissField_ComeOn/{0}_MissField_ComeOn", 1)],
        ["disappointment"] = [("Group/4_Group_Ohh", 1)],
        ["BowlersEnd"] =
            [("Bowler_bowler/{0}_Bowler_bowler", 6), ("Bowlers/{0}_Bowlers", 6), ("Bowlers_end/{0}_Bowlers_end", 3)],
        ["KeepersEnd"] =
            [("Keepers/{0}_Keepers", 6), ("Keepers_end/{0}_Keepers_end", 4), ("Keepers_keepers/{0}_Keepers_keepers", 6)],
    };

    /// <summary>Every clip that can be asked for.</summary>
    public static IEnumerable<string> All =>
    [
        .. Enumerable.Range(0, blows.Length).SelectMany(OfBlow),
        .. Enum.GetValues<FieldNoise>().SelectMany(OfNoise),
        .. umpire.Keys.SelectMany(OfUmpire),
        .. players.Keys.SelectMany(static call => OfPlayers(call, areWomen: false).Concat(OfPlayers(call, areWomen: true))),
    ];

    public static string[] OfBlow(int code) =>
        code >= 0 && code < blows.Length ? [.. blows[code].Select(clip => Blows + clip)] : [];

    /// <summary>
    /// The enum member's name is part of the path, so renaming Pad would look for other clips than
    /// Noises/Pad_01 and Pad_02. FieldSound.Noise divides by the length of this array, which must
    /// therefore not be empty.
    /// </summary>
    public static string[] OfNoise(FieldNoise noise) => [.. Enumerable.Range(1, 2).Select(take => $"{Blows}Noises/{noise}_0{take}")];

    public static string[] OfUmpire(string call) => Takes(umpire, call, Calls);

    public static string[] OfPlayers(string call, bool areWomen) => Takes(players, call, areWomen ? WomensCalls : Calls);

    /// <summary>
    /// Keys are matched with their case, and a missing one falls back to no rows instead of
    /// throwing.
    /// </summary>
    private static string[] Takes(Dictionary<string, (string Clip, int Takes)[]> calls, string call, string folder) =>
        [.. calls.GetValueOrDefault(call, []).SelectMany(row =>
            Enumerable.Range(1, row.Takes).Select(take => folder + row.Clip.Replace("{0}", PlainNumber.Write(take), StringComparison.Ordinal)))];
}

/// <summary>What the ball and the players' boots meet, besides the bat and the stumps.</summary>
public enum FieldNoise { Pitch, Pad, Hands, Boards, Footfall }
