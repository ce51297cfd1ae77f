/*
 * Holds the fixed table of achievements and makes a new player's record from an entry. An entry's
 * place ties everything together: feats, match wins and coin toasts find their achievement by it,
 * and the fields of the saved text follow the same order. Progress itself is kept in the records,
 * never in this table.
 */
namespace Game;

/// <summary>What an achievement is called, asks for and says. Its place in the table is its id.</summary>
/// <param name="GameNotification">Said when one more step earns it; what stands from the "[" on is set apart.</param>
public sealed record TarvoAchievementData(
    Icon Sign, string Achievement, string TaskName, string GameNotification, string achievementcompletenotification, params int[] AllLevelsCount)
{
    /// <summary>The first achievement that counts coins, and how many of them there are; the last of all counts the others.</summary>
    public const int FirstOfCoins = 16, OfCoins = 3, Last = 19;

    /// <summary>
    /// Inserting or moving an entry shifts the ids after it, and saved progress would land on the
    /// wrong achievement. Each name must stand in brackets in its notification exactly as it is
    /// called, since the toast finds its sign by that, and the text is split at "[". Levels must
    /// not descend, as coins count the levels reached: 65000 coins pass 30000 and 60000 of "Rainy
    /// Day", so the player stands at level 2 and works towards 100000.
    /// </summary>
    public static readonly IReadOnlyList<TarvoAchievementData> All =
    [
        Counted(Icon.Lock, "Lights Out", "Bowl the other side out in the second innings",
            "One wicket left! Take it for [Lights Out]!", "The whole side is out!"),
        Counted(Icon.Check, "Not a Scratch", "Reach your target without losing a wicket",
            "Nearly there! Lose no wicket for [Not a Scratch]!", "Chased down without a loss!"),
        Counted(Icon.Bat, "Rope Burn", "Hit three fours in a row", "Two fours! One more for [Rope Burn]!", "Three fours in a row!"),
        Counted(Icon.Loft, "Bird Watching", "Hit three sixes in a row", "Two sixes! Hit one more for [Bird Watching]!", "Three sixes in a row!"),
        Counted(Icon.Ball, "Three Wise Balls", "Take three wickets in a row",
            "On a hat-trick! Take a wicket for [Three Wise Balls]!", "Three wickets in a row!"),
        Counted(Icon.Ball, "Domino Day", "Take six wickets in a row", "Five in a row! Take one more for [Domino Day]!", "Six wickets in a row!"),
        Counted(Icon.Bat, "Grass Cutter", "Hit six fours in a row", "Five fours! One more for [Grass Cutter]!", "Six fours in a row!"),
        Counted(Icon.Loft, "Moon Landing", "Hit six sixes in a row", "Five sixes! Hit one more for [Moon Landing]!", "Six sixes in a row!"),
        Counted(Icon.Ball, "Icing on the Cake", "Bowl a maiden over with a wicket",
            "Great bowling! Get a wicket now for [Icing on the Cake]!", "A wicket maiden!"),
        Counted(Icon.Shield, "Closed Shop", "Bowl a maiden over without a wicket",
            "Great bowling! Bowl a dot ball now for [Closed Shop]!", "Nothing came off that over!"),
        Counted(Icon.Run, "Full Steam", "Score 15 runs an over in an innings", "Keep going for [Full Steam]!", "Your side scored at"),
        Counted(Icon.Bolt, "Hot Bat", "End an innings with a strike rate above 200", "Keep going for [Hot Bat]!", "A strike rate of"),
        Counted(Icon.Star, "Round Figure", "Score a hundred with one batter", "In the nineties! Go on for [Round Figure]!", "A hundred!"),
        Counted(Icon.Bat, "Raised Bat", "Score fifty with one batter", "Almost fifty! Go on for [Raised Bat]!", "Fifty up!"),
        Counted(Icon.Trophy, "Good Habits", "Win matches", "Win this one for [Good Habits]!", "Another good result!"),
        Counted(Icon.Trophy, "Silver Polish", "Win finals", "Win this one for [Silver Polish]!", "Another trophy!"),
        new(Icon.Store, "Rainy Day", "Win coins in matches", "Your purse is filling up: soon [Rainy Day]!", "That's a fine purse!", 30_000, 60_000, 100_000),
        new(Icon.Store, "Deep Pockets", "Win coins in matches", "Your chest is filling up: soon [Deep Pockets]!",
            "That's a whole chest!", 250_000, 400_000, 500_000),
        new(Icon.Store, "Strong Room", "Win coins in matches", "Your vault is filling up: soon [Strong Room]!",
            "Nobody has a fuller vault!", 700_000, 850_000, 1_000_000),
        new(Icon.Star, "Nothing Left to Prove", "Complete all other achievements",
            "One more for [Nothing Left to Prove]!", "You have done it all!", 19, 19, 19),
    ];

    /// <summary>A new player's record of it.</summary>
    public static TarvoAchievementDataSaver Begin(int id)
    {
        // The id must be a place in the table. The record starts at the first level's goal and
        // gets its own array of levels, so a change to it does not touch the table.
        var data = All[id];
        return new TarvoAchievementDataSaver
        {
            achievementId = id,
            maxUnitCount = data.AllLevelsCount[0],
            heading = data.Achievement,
            gameNotification = data.GameNotification,
            achievementcompletenotification = data.achievementcompletenotification,
            AllLevelsCount = [.. data.AllLevelsCount],
        };
    }

    /// <summary>
    /// Gives the achievements that count feats or wins the same three goals: 25 units end the first
    /// level, 50 the second and 100 the third.
    /// </summary>
    private static TarvoAchievementData Counted(Icon sign, string name, string task, string near, string earned) =>
        new(sign, name, task, near, earned, 25, 50, 100);
}
