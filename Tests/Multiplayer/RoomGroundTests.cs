/*
 * Plays balls without a window as the members of a room do, who all bat against the bowling of one
 * plan. The plan, the balls called for and the scores lie in static fields of Multiplayer, which
 * the tests fill, mostly in the choose callback. Contest hands over a RoomScene with RoomMatch and
 * RoomGround; the other contests set BattingMultiplayer as the mode and leave the scene to
 * HeadlessMatch. The tests then bowl, end a ball or wait, and read the outcome from the ground,
 * from Sides or from the board of MultiplayerGroundController.
 */
using System.Numerics;

namespace Tests;

public sealed class RoomGroundTests
{
    /// <summary>The second ball of the second over.</summary>
    [Theory]
    [InlineData("right", 1.5f)]
    [InlineData("left", 2.5f)]
    public void All_members_face_the_bowling_of_the_plan(string batsmanHand, float spotZ)
    {
        using var match = Contest(() =>
        {
            CONTROLLER.StrikerHand = batsmanHand;
            // The plan has an entry for each over and in it a spot for each ball. The first over
            // and the first spot are left empty, so the expected spot can come only from the
            // second ball of the second over. A right-handed batsman gets his from bowlingSpotR, a
            // left-handed one from bowlingSpotL.
            Multiplayer.oversData = [new(), new()
            {
                bowlerType = "legspin", bowlerSide = "right", bowlerHand = "left",
                bowlingSpotR = [default, new Vector3(.3f, 0, 1.5f)], bowlingSpotL = [default, new Vector3(.3f, 0, 2.5f)],
            }];
        });
        // Seven balls are one over of six and one more: 7 / 6 = 1 and 7 % 6 = 1, both counted from
        // 0.
        Sides.BattingClub.currentMatchBalls = 7;

        match.Bowl();
        var ground = match.Ground;
        // Hand and side are those of the plan. The type stays medium, though the plan names
        // legspin.
        Assert.Equal(("medium", "left", "right"), (ground.currentBowlerType, ground.currentBowlerHand, ground.bowlerSide));

        match.PlayUntil(() => ground.ballNoOfBounce == 1);
        Assert.Equal(.3f, match.Ball.X, .08f);
        Assert.Equal(spotZ, match.Ball.Z, .08f);
    }

    /// <summary>Of six bowlers two are fast; nobody of the others is left where the plan asks for medium pace and there is none.</summary>
    [Theory]
    [InlineData("fast", false)]
    [InlineData("medium", true)]
    public void The_plan_names_the_kind_of_bowler_and_somebody_else_tries_it_where_a_side_has_none(string kind, bool isMakeshift)
    {
        using var match = Contest(() => Multiplayer.oversData = [new() { bowlerType = kind }]);
        // In bowlType 0 is fast and 3 is medium, the numbers that the plan's words are compared
        // with below.
        var type = kind == "fast" ? 0 : 3;
        var bowlers = Sides.Bowling.PlayerList.Where(player => player.isBowler).Select(player => player.BowlerList).ToArray();
        // Whoever bowls medium becomes a 1, so that nobody is left for the plan that asks for it.
        // The count before is taken only after this and is 0 in that case.
        foreach (var bowler in bowlers.Where(bowler => bowler.bowlType == 3))
        {
            bowler.bowlType = 1;
        }
        var before = bowlers.Count(bowler => bowler.bowlType == type);

        var play = match.Ground.GameModelScript;
        play.ResetBowlingCard();
        play.OverCompleted();

        Assert.Equal(type, Sides.Bowler(play.BowlingTurns.CurrentPlayer).bowlType);
        // Exactly one bowler has been turned into the kind that was missing. Where the side has
        // the kind, the count stays as it was, so nobody was changed.
        Assert.Equal(isMakeshift ? 1 : before, bowlers.Count(bowler => bowler.bowlType == type));
    }

    [Fact]
    public void Nobody_bowls_both_overs_though_no_other_is_of_the_kind_that_the_plan_asks_for()
    {
        using var match = Contest(() => Multiplayer.oversData = [new() { bowlerType = "medium" }, new() { bowlerType = "medium" }]);
        var (players, play) = (Sides.Bowling.PlayerList, match.Ground.GameModelScript);
        // First nobody is medium, then just the one who counts as the current bowler. With six
        // balls played the second over is due, and the only man of the right kind is the one who
        // may not bowl it.
        foreach (var bowler in players.Where(player => player.isBowler))
        {
            bowler.BowlerList.bowlType = 1;
        }
        var only = CONTROLLER.CurrentBowlerIndex = Array.FindIndex(players, player => player.isBowler);
        (players[only].BowlerList.bowlType, Sides.BattingClub.currentMatchBalls) = (3, 6);

        play.ResetBowlingCard();
        play.OverCompleted();

        Assert.NotEqual(only, play.BowlingTurns.CurrentPlayer);
        // Somebody else has been made medium for it, as in the test above.
        Assert.Equal(3, Sides.Bowler(play.BowlingTurns.CurrentPlayer).bowlType);
    }

    /// <summary>A bouncer is counted because the next one is a wide.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Bouncers_are_counted_only_where_there_are_wides(bool isContest, bool isCounted)
    {
        using var match = isContest ? Contest(static () => { }) : new HeadlessMatch();
        match.Bowl(new Vector3(-.3f, 0, -2));
        match.PlayUntil(() => match.Ground.Umpiring.wideBallChecked);

        // The ball must really have come as high as a bouncer; otherwise a count that stays away
        // would prove nothing.
        Assert.InRange(match.Ball.Y, WideRule.BouncerHeight, 3);
        Assert.Equal(isCounted, match.Ground.Umpiring.bouncerBall);
    }

    /// <summary>Somebody runs out of time while his ball is dead: its score and the next ball are yet to come.</summary>
    [Fact]
    public void Nothing_covers_the_result_of_a_contest_that_ends_during_a_ball()
    {
        using var match = new HeadlessMatch(choose: static () =>
            (CONTROLLER.gameMode, Multiplayer.oversData, Multiplayer.ballsCalled) = (CONTROLLER.GameMode.BattingMultiplayer, [new()], 1));
        match.PlayUntil(() => match.Ground.ballStatus == "bowling", withinSeconds: 60);
        // The ball is dead, but what follows it has not come yet when the reward is set. In the 10
        // s after that neither the board may show nor the ball be counted.
        match.Ground.BallEnd.EndWith(match.Ground.BallEnd.EndBall(1));
        Multiplayer.reward = 0;
        match.Wait(10);

        Assert.False(MultiplayerGroundController.instance!.Owner.On);
        Assert.Equal(0, Sides.BattingClub.currentMatchBalls);
    }

    /// <summary>The others may bat on for minutes. His own line need not wait for the server.</summary>
    [Theory]
    [InlineData(1, WicketType.None)]
    [InlineData(6, WicketType.None)]
    [InlineData(0, WicketType.Bowled)]
    public void Whoever_has_played_his_last_ball_sees_how_the_others_stand(int runs, int wicket)
    {
        using var match = new HeadlessMatch(choose: static () =>
            (CONTROLLER.gameMode, Multiplayer.oversData, Multiplayer.ballsCalled) = (CONTROLLER.GameMode.BattingMultiplayer, [new()], 1));
        match.PlayUntil(() => match.Ground.ballStatus == "bowling", withinSeconds: 60);
        // With five balls played the one reported below is the sixth, and the plan has a single
        // over. So it is his last, whether it brings runs or a wicket.
        Sides.BattingClub.currentMatchBalls = 5;
        Multiplayer.playerScores = [new(Multiplayer.OwnId, "Ann")];
        // The ball is put away and its result handed in directly, so no flight has to be played
        // for it.
        match.Ground.Park();
        match.Ground.BallEnd.ReportBall(new BallReport(Runs: runs, Wicket: wicket, IsBoundary: runs == 6));
        match.Wait(10);

        Assert.True(MultiplayerGroundController.instance!.Owner.Visible);
        // No server answers here: the score in his own entry can come only from ReportBall.
        Assert.Equal(runs, Assert.Single(Multiplayer.playerScores).Score);
    }

    /// <summary>The server calls for the next ball within a few pictures, and the word would flash up.</summary>
    [Fact]
    public void Whoever_ends_his_ball_last_is_not_told_to_wait_for_the_others()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.BattingMultiplayer);
        var board = MultiplayerGroundController.instance!;
        // The word comes with a delay of more than .5 s and at most 1 s. HideWait has to call it
        // off and not just hide it: 1.5 s after the first ShowWait it would be there otherwise.
        // The last part shows that it does come when nobody calls it off.
        board.ShowWait(isAllOut: false);
        match.Wait(.5f);
        Assert.DoesNotContain("Waiting for the others", Notice.Texts(board.Tree));
        board.HideWait();
        match.Wait(1);
        Assert.DoesNotContain("Waiting for the others", Notice.Texts(board.Tree));

        board.ShowWait(isAllOut: false);
        match.Wait(1);
        Assert.Contains("Waiting for the others", Notice.Texts(board.Tree));
    }

    /// <summary>The table and the faces lie in the same corner.</summary>
    [Fact]
    public void Nothing_covers_the_small_picture_of_the_runners()
    {
        using var match = Contest(static () => Multiplayer.playerScores = [new(Multiplayer.OwnId, "Ann")]);
        var (ground, board) = (match.Ground, MultiplayerGroundController.instance!);
        board.ShowMe();
        match.Bowl(new Vector3(-.2f, 0, 5));
        match.Hit(BallFlight.Down(200, 20, 4, .5f));
        // The run is begun by hand, so that the picture of the runners is sure to have something
        // to show.
        ground.Running.InitRun(true);

        match.PlayUntil(() => ground.Director.ShowsRunning);
        Assert.DoesNotContain("Ann", Notice.Texts(board.Tree));
        // The table must give way only while the picture is there, and come back by itself.
        match.PlayUntil(() => !ground.Director.ShowsRunning);
        Assert.Contains("Ann", Notice.Texts(board.Tree));
    }

    [Fact]
    public void The_mode_brings_its_own_match_and_ground()
    {
        // No scene is given, so the mode alone has to lead to the right classes.
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.BattingMultiplayer);
        Assert.IsType<RoomGround>(match.Ground);
        Assert.IsType<RoomMatch>(match.Ground.GameModelScript);
    }

    /// <summary>
    /// Gives the scene outright. None of its callers sets the mode, so what they see comes from
    /// RoomMatch and RoomGround themselves.
    /// </summary>
    private static HeadlessMatch Contest(Action choose) => new(choose: choose, scene: () => new RoomScene());

    private sealed class RoomScene : GroundScene
    {
        protected override MatchPlay MakeMatch() => new RoomMatch();

        protected override GroundPlay MakeGround() => new RoomGround();
    }
}
