/*
 * Carries a fallen wicket through the match's state: the next batsman is picked, the dismissal is
 * written to the scorecard, the bowler is credited and the ends are filled. WicketBall runs these
 * steps in a fixed order, because the helpers read the club's wicket count and the striker indexes
 * while these change. SendInNext needs both as they were before the wicket, and PlaceBatsmen needs
 * the new count.
 */
namespace Game;

/// <summary>A wicket falls, and the next batsman comes in.</summary>
public abstract partial class MatchPlay
{
    public void WicketBall(ScoredBall ball)
    {
        CONTROLLER.wicketType = ball.WicketType;
        MatchRewards.UpdateInningsCompleteResult();
        MatchRewards.ForgetPartnership();
        Pause.CanPauseGame = false;
        ScoreBoardScript.HidePause(true);
        SendInNext(ball.Out);

        var (club, dismissed, bowler) = (Sides.BattingClub, Sides.Batter(ball.Out), Sides.Bowler(ball.Bowler));
        (batsmanOutIndex, IsWicketBall) = (ball.Out, true);
        club.currentMatchWickets++;
        dismissed.FOW = club.currentMatchScores;
        // Without a text for this kind of wicket, the batsman's status stays as it is.
        if (Tell(ball) is { } told)
        {
            (dismissed.Status, dismissed.Status1) = (told.Status, told.Status1);
        }
        if (ball.WicketType == WicketType.RunOut)
        {
            // A run-out is not credited to the bowler and ends his row of wickets.
            bowler.WicketsInBallCount = 0;
        }
        else
        {
            MatchCues.prevOverWickets = ++Scorer.WicketsInOver;
            bowler.Wicket++;
            bowler.WicketsInBallCount++;
        }
        PlaceBatsmen(ball);
        if (MatchRewards.IsHatTrick(bowler) && Rules.HasMilestones)
        {
            Replays.InitAnimation(AnimationScreen.HatTrick);
        }
        else if (!ball.IsOverStepped)
        {
            Replays.InitAnimation(-1);
        }
        ScoreBoardScript.setBatsmanndex();
        Scorer.WriteScore();
        MatchCues.DetermineFollowUpCommentary(ball);
    }

    /// <summary>The batsman who comes in after a wicket, unless the player sends another one.</summary>
    protected virtual int ChooseBatsman() => Math.Min(NewBatsmanIndex + 1, Sides.Batting.PlayerList.Length - 1);

    /// <summary>The next in the order is not out yet, and a new partnership begins.</summary>
    private void SendInNext(int dismissed)
    {
        // Stops at the last place of the side: with eleven players the index stays at 10.
        NewBatsmanIndex = ChooseBatsman();
        // This wicket is not counted yet, hence the + 1. With totalWickets at 10 and 9 down,
        // nobody is marked as batting.
        if (Sides.BattingClub.currentMatchWickets + 1 < CONTROLLER.totalWickets)
        {
            Sides.Batter(NewBatsmanIndex).Status = "NOT OUT";
        }
        // The ends are not yet refilled, so this clears the pair whose partnership has just ended.
        foreach (var player in new[] { Sides.Striker, Sides.NonStriker, Sides.Batter(dismissed) })
        {
            player.currPatnerShipRuns = player.currPatnerShipBalls = 0;
        }
    }

    /// <summary>When all are out, the last man stays where he was.</summary>
    private void PlaceBatsmen(ScoredBall ball)
    {
        if (Sides.BattingClub.currentMatchWickets >= CONTROLLER.totalWickets)
        {
            // The dismissed man then fills the newcomer's place below, so no further player is
            // brought in.
            NewBatsmanIndex = ball.Out;
        }
        var before = new Ends(CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex);
        // With 3 on strike, 4 at the other end and 5 coming in, a catch after crossing gives 4 and
        // 5, and one before it 5 and 4.
        var after = before.After(ball, NewBatsmanIndex, ball.StrikerWhenCaught);
        (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (after.Striker, after.NonStriker);
    }

    private Dismissal? Tell(ScoredBall ball)
    {
        var (facts, players) = (ball.Facts, Sides.Bowling.PlayerList);
        var bowler = players[ball.Bowler].ScoreboardName;
        var keeper = players[Sides.Bowling.KeeperIndex].ScoreboardName;
        var isCaughtByBowler = ball.WicketType == WicketType.Caught && FieldersArray.ElementAtOrDefault(ball.Catcher) == ball.Bowler;
        var breaker = facts.IsThrownToKeeper ? keeper : bowler;
        // Without a named fielder, whoever broke the wicket stands in his place, as in "run out
        // (keeper)". Otherwise a run-out names both, unless the throw hit directly.
        return string.IsNullOrEmpty(facts.Fielder)
            ? Dismissal.Of(ball.WicketType, bowler, keeper, breaker, thrownTo: null)
            : Dismissal.Of(ball.WicketType, bowler, keeper, isCaughtByBowler ? bowler : facts.Fielder, facts.DirectHitRanOut ? null : breaker);
    }
}
