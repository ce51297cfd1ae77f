/*
 * Turns scored balls into profile counts, coins and experience points. CountForUser runs for each
 * scored ball and sends it to the batting or bowling count, which also raises the flags of the
 * over. UpdateOverCompleteResult reads those flags and runsScoredInOver, so it has to run before
 * they are cleared for the next over. UpdateInningsCompleteResult pays for currentPartnership in
 * the same way and leaves it as it is.
 */
namespace Game;

/// <summary>What the player earns and what his profile counts.</summary>
public abstract partial class MatchPlay
{
    /// <summary>Runs of an over that earn a point with the bat, and the most that still earn one with the ball.</summary>
    private const int RichOver = 30, TightOver = 6;

    private void CountForUser(ScoredBall ball, BowlerInfo bowler)
    {
        if (Sides.UserBats)
        {
            CountBatting(ball);
            currentPartnership += ball.Total;
            // The partnership already includes this ball: 20 runs and a six make 26, which is
            // enough.
            if (ball.Runs >= 6 && currentPartnership >= 25 && currentBall <= 4)
            {
                CutScenesScript.showBatsmenSpeakingCutscene = true;
            }
        }
        if (Sides.UserBowls)
        {
            CountBowling(ball, bowler);
        }
    }

    private void CountBatting(ScoredBall ball)
    {
        UserProfileList.RunsScored += ball.Total;
        UserProfileList.BallsFaced += ball.IsLegal ? 1 : 0;
        UserProfileList.Fours += ball.Runs == 4 || ball is { Runs: 6, HasDirectHit: true } ? 1 : 0;
        UserProfileList.Sixes += ball.Runs == 6 ? 1 : 0;
        // A wide stops here: it has changed the profile above but earns no coins.
        if (!ball.IsLegal && !ball.IsOverStepped)
        {
            return;
        }
        if (!ball.IsBoundary)
        {
            CurrencyCoins.RunCoins += ball.Runs;
        }
        else if (ball.Runs == 4 || ball.HasDirectHit)
        {
            // Tested before the six, because two runs and four overthrows also make Runs 6; with a
            // direct hit they earn a four.
            CurrencyCoins.FourCoins++;
            fourInOver = true;
        }
        else if (ball.Runs == 6)
        {
            CurrencyCoins.SixCoins++;
            sixInOver = true;
        }
    }

    private void CountBowling(ScoredBall ball, BowlerInfo bowler)
    {
        UserProfileList.RunsGiven += ball.Total;
        UserProfileList.BallsBowled += ball.IsLegal ? 1 : 0;
        UserProfileList.ExtrasBowled += ball.IsLegal ? 0 : ball.Extras;
        // A wicket is not also counted as a dot, so the point for both in one over takes two
        // different balls.
        if (ball.IsWicket)
        {
            UserProfileList.WicketsTaken++;
            CurrencyCoins.WicketCoins++;
            wicketInOver = true;
            // Has to be asked before Score sets WicketsInBallCount back to 0 at every third
            // wicket.
            CurrencyCoins.HattrickCoins += IsHatTrick(bowler) ? 1 : 0;
        }
        else if (ball.IsDot)
        {
            CurrencyCoins.DotBallCoins++;
            dotBallInOver = true;
        }
    }

    /// <summary>An over is complete, or the innings.</summary>
    public void UpdateOverCompleteResult()
    {
        // False when the innings ends within an over, which then can be neither a maiden nor a
        // tight over.
        var isWhole = currentBall >= RunRate.BallsOfAnOver - 1;
        if (isWhole && runsScoredInOver == 0)
        {
            Sides.CurrentBowler.Maiden++;
            CurrencyCoins.MaidenCoins += Sides.UserBowls ? 1 : 0;
        }
        WicketsInOver = 0;
        Reward(ref UserXPs.FourAndSixInOver, Sides.UserBats && fourInOver && sixInOver);
        Reward(ref UserXPs.MaxRunsInOver, Sides.UserBats && runsScoredInOver >= RichOver);
        Reward(ref UserXPs.DotBallAndWicketInOver, Sides.UserBowls && dotBallInOver && wicketInOver);
        Reward(ref UserXPs.LessRunsConcededInOver, Sides.UserBowls && isWhole && runsScoredInOver <= TightOver);
    }

    /// <summary>A partnership has ended, by a wicket or with the innings: a point for each fifty.</summary>
    public void UpdateInningsCompleteResult()
    {
        if (Sides.UserBats)
        {
            // Whole fifties only: 49 runs give 0 points, 120 give 2.
            UserXPs.PartnerShipXPs += currentPartnership / 50;
            UserXPs.inMatchXPs += currentPartnership / 50;
        }
    }

    /// <summary>
    /// Adds to the single counter and to the match's sum together, so both grow by the same point.
    /// </summary>
    private static void Reward(ref int points, bool earned)
    {
        points += earned ? 1 : 0;
        UserXPs.inMatchXPs += earned ? 1 : 0;
    }

    /// <summary>Three wickets with three balls.</summary>
    private static bool IsHatTrick(BowlerInfo bowler) => bowler.WicketsInBallCount > 0 && bowler.WicketsInBallCount % 3 == 0;
}
