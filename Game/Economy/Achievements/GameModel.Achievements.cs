/*
 * Feeds a match into the achievements: coins and wins when it has paid, rows of boundaries and
 * wickets ball by ball, and a snapshot of the moment for Feat.Check. The records are looked up by
 * id, so BeginAchievements must have seen to the list before anything else here runs. The rows are
 * kept in CONTROLLER and go into the snapshot, so a ball has to be counted before the conditions
 * are checked, or they would lag one ball behind.
 */
namespace Game;

/// <summary>What the player's side does for his achievements.</summary>
public partial class GameModel
{
    /// <summary>
    /// A batter with fewer than six balls is passed over, as one six from one ball would already be
    /// a rate of 600. The rate must lie above 200: 12 runs from 6 balls are not enough, 13 are.
    /// </summary>
    private const int FewestBallsForStrikeRate = 6, FastStrikeRate = 200;

    /// <summary>The match has brought coins, for a win or a shared result.</summary>
    public static void AddMatchLootCoinsForAchievements(int coins, bool isFinal = false)
    {
        CONTROLLER.achievementEarnedCoins += coins;
        // Ids are places in TarvoAchievementData.All: 14 counts won matches and 15 won finals, so
        // a final adds to both.
        CheckMatchWon(14);
        if (isFinal)
        {
            CheckMatchWon(15);
        }
    }

    /// <summary>A match that goes on, also with its super over, has its achievements behind it.</summary>
    private static void BeginAchievements()
    {
        if (CONTROLLER.achievementsDataFile.allAchievements.Count == 0)
        {
            AchievementBook.InitTrophy();
        }
        if (AchievementBook.Counts && !CONTROLLER.GameStartsFromSave && !CONTROLLER.isSuperOver)
        {
            AchievementBook.ResetAchievementBeforeEveryMatch();
        }
    }

    /// <summary>Counts boundaries and wickets in a row, by the sign of the ball.</summary>
    private static void UpdateAchievementBoundariesCount(string code)
    {
        var isExtra = code.StartsWith("Wd", StringComparison.Ordinal) || code.StartsWith("Nb", StringComparison.Ordinal);
        if (BallCode.IsFour(code))
        {
            CheckForContinuous_Four_Six_Wicket(four: true, six: false, wicket: false);
        }
        else if (BallCode.IsSix(code))
        {
            CheckForContinuous_Four_Six_Wicket(four: false, six: true, wicket: false);
        }
        else if (!isExtra || Sides.UserBowls)
        {
            // A wide or no-ball while the player bats gets to no branch, so his row outlives it;
            // when he bowls, it ends the row of wickets. "Wd" also begins with W, hence the test
            // for extras first.
            CheckForContinuous_Four_Six_Wicket(four: false, six: false, wicket: !isExtra && code[0] == 'W');
        }
    }

    /// <summary>One kind of success ends the row of the others; those of the computer's side are not counted.</summary>
    private static void CheckForContinuous_Four_Six_Wicket(bool four, bool six, bool wicket)
    {
        if (AchievementBook.Counts)
        {
            var (bats, bowls) = (Sides.UserBats ? 1 : 0, Sides.UserBowls ? 1 : 0);
            CONTROLLER.AchievementsConsecutiveFourCount = four ? CONTROLLER.AchievementsConsecutiveFourCount + bats : 0;
            CONTROLLER.AchievementsConsecutiveSixCount = six ? CONTROLLER.AchievementsConsecutiveSixCount + bats : 0;
            CONTROLLER.AchievementsConsecutiveWicketCount = wicket ? CONTROLLER.AchievementsConsecutiveWicketCount + bowls : 0;
        }
    }

    private static void CheckMatchWon(int id)
    {
        var record = CONTROLLER.achievementsDataFile.allAchievements[id];
        if (AchievementBook.Counts && !record.completed && !record.completedOnceInCurrentMatch[1])
        {
            // Set before the unit is earned, so that a second call in the same match finds it and
            // adds nothing.
            record.completedOnceInCurrentMatch[1] = true;
            AchievementBook.Earn(id);
        }
    }

    private void CheckAllAchievementCondition()
    {
        if (!AchievementBook.Counts)
        {
            return;
        }
        var (club, over) = (Sides.BattingClub, OverTally.Of(Sides.BattingClub.ballByBallUpdate));
        // Both batters are looked at because an odd run swaps striker and non-striker. The strike
        // rate is the first that qualifies in the order of the list, not the highest, and 0 if
        // there is none.
        Feat.Check(new FeatMoment(
            Sides.UserBats, CONTROLLER.currentInnings == 1, inningsCompleted, club.currentMatchScores, club.currentMatchWickets,
            CONTROLLER.TargetToChase, Math.Max(Sides.Striker.RunsScored, Sides.NonStriker.RunsScored))
        {
            Over = (Scorer.runsScoredInOver, CONTROLLER.DotInAOver, over.Wides + over.NoBalls, over.Wickets),
            Streak = (CONTROLLER.AchievementsConsecutiveFourCount, CONTROLLER.AchievementsConsecutiveSixCount, CONTROLLER.AchievementsConsecutiveWicketCount),
            RunRate = CONTROLLER.RunRate,
            FastStrikeRate = Enumerable.Range(0, Sides.Batting.PlayerList.Length)
                .Where(player => Sides.Batter(player).BallsPlayed >= FewestBallsForStrikeRate)
                .Select(Scorer.GetStrikeRate).FirstOrDefault(rate => rate > FastStrikeRate),
        });
    }
}
