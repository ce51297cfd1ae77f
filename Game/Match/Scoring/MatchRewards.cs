namespace Game;

/// <summary>What the player earns and what his profile counts.</summary>
public sealed class MatchRewards(MatchDay match, Scorer scorer)
{
    /// <summary>So many runs of an over earn a point with the bat.</summary>
    private const int RunsOfRichOver = 30;

    /// <summary>No more runs than these earn one with the ball.</summary>
    private const int RunsOfTightOver = 6;

    /// <summary>What has happened in this over. Only matches of earlier versions have reached one of the last three.</summary>
    public bool fourInOver, sixInOver, dotBallInOver, wicketInOver, maxRunsReached, maxWidesReached, maxSixes;

    /// <summary>Runs since the last wicket, where the player bats.</summary>
    public int currentPartnership;

    /// <summary>Nothing has been earned in this match yet.</summary>
    public void ResetUserProfile()
    {
        CurrencyCoins.RunCoins = CurrencyCoins.FourCoins = CurrencyCoins.SixCoins = CurrencyCoins.DotBallCoins = 0;
        CurrencyCoins.WicketCoins = CurrencyCoins.MaidenCoins = CurrencyCoins.HattrickCoins = CurrencyCoins.HOFCoins = 0;
        CurrencyCoins.AchievementsCoins = 0;
        UserXPs.inMatchXPs = UserXPs.FourAndSixInOver = UserXPs.PartnerShipXPs = UserXPs.MaxRunsInOver = 0;
        UserXPs.DotBallAndWicketInOver = UserXPs.LessRunsConcededInOver = 0;
        UserXPs.AchievementXPs = 0;
    }

    public void BeginInnings() =>
        fourInOver = sixInOver = dotBallInOver = wicketInOver = maxSixes = maxWidesReached = false;

    public void BeginOver() =>
        maxRunsReached = fourInOver = sixInOver = dotBallInOver = wicketInOver = false;

    /// <summary>Hands the over to the saved match.</summary>
    public void Keep()
    {
        (AutoSave.maxRunsReached, AutoSave.maxWidesReached, AutoSave.maxSixes) = (maxRunsReached, maxWidesReached, maxSixes);
        (AutoSave.fourInOver, AutoSave.sixInOver) = (fourInOver, sixInOver);
        (AutoSave.dotBallInOver, AutoSave.wicketInOver) = (dotBallInOver, wicketInOver);
        AutoSave.currentPartnership = currentPartnership;
    }

    /// <summary>Goes on with the over of the saved match.</summary>
    public void GoOn()
    {
        (maxRunsReached, maxWidesReached, maxSixes) = (AutoSave.maxRunsReached, AutoSave.maxWidesReached, AutoSave.maxSixes);
        (fourInOver, sixInOver) = (AutoSave.fourInOver, AutoSave.sixInOver);
        (dotBallInOver, wicketInOver) = (AutoSave.dotBallInOver, AutoSave.wicketInOver);
        currentPartnership = AutoSave.currentPartnership;
    }

    /// <summary>Once the ball is scored.</summary>
    public void CountForUser(ScoredBall ball)
    {
        if (Sides.UserBats)
        {
            CountBatting(ball);
            currentPartnership += ball.Total;
            if (ball.Runs >= 6 && currentPartnership >= 25 && scorer.currentBall <= 4)
            {
                match.CutScenesScript.Occasions.showBatsmenSpeakingCutscene = true;
            }
        }
        if (Sides.UserBowls)
        {
            CountBowling(ball);
        }
    }

    private void CountBatting(ScoredBall ball)
    {
        UserProfileList.RunsScored += ball.Total;
        UserProfileList.BallsFaced += ball.IsLegal ? 1 : 0;
        UserProfileList.Fours += ball.IsFour ? 1 : 0;
        UserProfileList.Sixes += ball.IsSix ? 1 : 0;
        if (!ball.IsLegal && !ball.IsOverStepped)
        {
            return;
        }
        if (ball.IsSix)
        {
            CurrencyCoins.SixCoins++;
            sixInOver = true;
        }
        else if (ball.IsFour)
        {
            CurrencyCoins.FourCoins++;
            fourInOver = true;
        }
        else
        {
            CurrencyCoins.RunCoins += ball.Runs;
        }
    }

    private void CountBowling(ScoredBall ball)
    {
        UserProfileList.RunsGiven += ball.Total;
        UserProfileList.BallsBowled += ball.IsLegal ? 1 : 0;
        UserProfileList.ExtrasBowled += ball.IsLegal ? 0 : ball.Extras;
        if (ball.IsWicket)
        {
            UserProfileList.WicketsTaken++;
            CurrencyCoins.WicketCoins++;
            wicketInOver = true;
            CurrencyCoins.HattrickCoins += scorer.IsHatTrick ? 1 : 0;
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
        var isWhole = scorer.currentBall >= RunRate.BallsOfAnOver - 1;
        if (isWhole && scorer.runsScoredInOver == 0)
        {
            Sides.CurrentBowler.Maiden++;
            CurrencyCoins.MaidenCoins += Sides.UserBowls ? 1 : 0;
        }
        Reward(ref UserXPs.FourAndSixInOver, Sides.UserBats && fourInOver && sixInOver);
        Reward(ref UserXPs.MaxRunsInOver, Sides.UserBats && scorer.runsScoredInOver >= RunsOfRichOver);
        Reward(ref UserXPs.DotBallAndWicketInOver, Sides.UserBowls && dotBallInOver && wicketInOver);
        Reward(ref UserXPs.LessRunsConcededInOver, Sides.UserBowls && isWhole && scorer.runsScoredInOver <= RunsOfTightOver);
    }

    /// <summary>A partnership has ended, by a wicket or with the innings: a point for each fifty.</summary>
    public void UpdateInningsCompleteResult()
    {
        if (Sides.UserBats)
        {
            UserXPs.PartnerShipXPs += currentPartnership / 50;
            UserXPs.inMatchXPs += currentPartnership / 50;
        }
    }

    public void ForgetPartnership()
    {
        currentPartnership = 0;
        CONTROLLER.PartnershipCommentaryIndex = CONTROLLER.Partnership50CommentaryIndex = CONTROLLER.Partnership100CommentaryIndex = 0;
        match.CutScenesScript.Occasions.showBatsmenSpeakingCutscene = match.CutScenesScript.Occasions.batsmenSpeakingCutScenePlayedOnce = false;
    }

    private static void Reward(ref int points, bool earned)
    {
        points += earned ? 1 : 0;
        UserXPs.inMatchXPs += earned ? 1 : 0;
    }
}
