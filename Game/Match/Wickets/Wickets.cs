namespace Game;

/// <summary>A wicket falls: who is out and how, and who comes in.</summary>
public partial class Wickets(MatchDay match, MatchCues matchCues, MatchRewards matchRewards)
{
    /// <summary>The next batsman is in, or nobody comes in any more.</summary>
    public event Action? NextBallIsDue;

    /// <summary>The fielding side, keeper first and bowler last. Who of the others stands in which slot, only <see cref="FieldingPlaces"/> tells.</summary>
    private int[] FieldersArray = [];

    /// <summary>The batsman who came in last, by his place in the side.</summary>
    public int NewBatsmanIndex;

    /// <summary>The batsman who was out on the last ball, by his place in the side, or -1.</summary>
    public int batsmanOutIndex = -1;

    public bool IsWicketBall;

    public void BeginInnings() => (NewBatsmanIndex, batsmanOutIndex, IsWicketBall, AutoSave.isBatsmanDue) = (1, -1, false, false);

    public void BeginBall()
    {
        if (!IsWicketBall)
        {
            CONTROLLER.HattrickBall = false;
            Sides.CurrentBowler.WicketsInBallCount %= 3;
        }
        (batsmanOutIndex, IsWicketBall) = (-1, false);
    }

    /// <summary>Goes on with the batsmen of the saved match.</summary>
    public void GoOn()
    {
        NewBatsmanIndex = Sides.BattingClub.currentMatchWickets + 1;
        if (NewBatsmanIndex >= Sides.Batting.PlayerList.Length)
        {
            NewBatsmanIndex = CONTROLLER.totalWickets;
        }
        SetFielders();
    }

    /// <summary>The keeper first, the bowler last, and everybody else between them.</summary>
    public void SetFielders()
    {
        var (keeper, bowler) = (Sides.Bowling.KeeperIndex, CONTROLLER.CurrentBowlerIndex);
        var others = Enumerable.Range(0, Sides.Bowling.PlayerList.Length).Where(player => player != keeper && player != bowler);
        FieldersArray = [keeper, .. others.Take(9), bowler];
    }

    public void WicketBall(ScoredBall ball)
    {
        CONTROLLER.wicketType = ball.WicketType;
        matchRewards.UpdateInningsCompleteResult();
        matchRewards.ForgetPartnership();
        match.ScoreBoardScript.HidePause(true);
        SendInNext(ball.Out);

        var (club, dismissed, bowler) = (Sides.BattingClub, Sides.Batter(ball.Out), Sides.Bowler(ball.Bowler));
        (batsmanOutIndex, IsWicketBall, AutoSave.isBatsmanDue) = (ball.Out, true, true);
        club.currentMatchWickets++;
        dismissed.FOW = club.currentMatchScores;
        if (Tell(ball) is { } told)
        {
            (dismissed.Status, dismissed.Status1) = (told.Status, told.Status1);
        }
        if (ball.WicketType == WicketType.RunOut)
        {
            bowler.WicketsInBallCount = 0;
        }
        else
        {
            bowler.Wicket++;
            bowler.WicketsInBallCount++;
        }
        PlaceBatsmen(ball);
        match.ScoreBoardScript.setBatsmanndex();
        matchCues.DetermineFollowUpCommentary(ball);
    }

    /// <summary>The batsman who comes in after a wicket, unless the player sends another one.</summary>
    protected virtual int ChooseBatsman() => Math.Min(NewBatsmanIndex + 1, Sides.Batting.PlayerList.Length - 1);

    /// <summary>The next in the order is not out yet, and a new partnership begins.</summary>
    private void SendInNext(int dismissed)
    {
        NewBatsmanIndex = ChooseBatsman();
        if (Sides.BattingClub.currentMatchWickets + 1 < CONTROLLER.totalWickets)
        {
            Sides.Batter(NewBatsmanIndex).Status = "NOT OUT";
        }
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
            NewBatsmanIndex = ball.Out;
        }
        var before = new Ends(CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex);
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
        return string.IsNullOrEmpty(facts.Fielder)
            ? Dismissal.Of(ball.WicketType, bowler, keeper, breaker, thrownTo: null)
            : Dismissal.Of(ball.WicketType, bowler, keeper, isCaughtByBowler ? bowler : facts.Fielder, facts.DirectHitRanOut ? null : breaker);
    }
}
