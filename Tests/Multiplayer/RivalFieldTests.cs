/*
 * Checks what the ground does otherwise when two players meet in LocalMultiplayer: how sure the
 * fielders are, what chance may still decide and what each player gets to see. Begin starts a host
 * without a window, with a room whose line carries nothing, and the tests reach the ground through
 * the static GroundPlay.Live. They set its state by hand and then call one choice or run steps.
 * Where luck could hide a wrong answer, the choice is made many times over.
 */
using System.Numerics;

namespace Tests;

public sealed class RivalFieldTests
{
    /// <summary>It pitches at his feet. Against the computer such a ball gets through.</summary>
    [Fact]
    public void Between_two_players_a_fielder_who_is_in_time_has_the_ball()
    {
        using var host = Begin();
        var ground = GroundPlay.Live!;
        var fielder = ground.Fielders[1];
        // He already stands on his chase point and so is in time. The ball leaves z = 8.8 and
        // comes down 38.7 farther on, at about z = -29.9, right before him at -30.
        fielder.Body.Position = fielder.ChasePoint = new Vector3(0, 0, -30);
        fielder.activeFielderAction = FielderAction.WaitToPick;
        ground.Fielding.activeFielderNumber.Add(fielder.Slot);
        ground.OnFielding();
        ground.ballHitTheBall = true;
        ground.BallInPlay.SendOff(BallFlight.Arc(270, 22, 38.7f, 2, .5f), new Vector3(0, .5f, 8.8f));
        for (var step = 0; step < 180 && !ground.Holding.ballCollected; step++)
        {
            host.RunSteps(1);
        }

        Assert.False(ground.Taking.missFieldHappened);
        Assert.True(ground.Holding.ballCollected);
    }

    [Fact]
    public void Between_two_players_the_keeper_has_every_ball_that_he_reaches()
    {
        using var host = Begin();
        // One catch could be luck, 200 in a row hardly. The ball at 1.8 shows that there is still
        // a reach beyond which he holds nothing.
        Assert.All(Enumerable.Range(0, 200), static _ => Assert.True(GroundPlay.Live!.ChooseHold(new KeeperReach(.5f, 1, "Left"))));
        Assert.False(GroundPlay.Live!.ChooseHold(new KeeperReach(1.8f, 1, "Left")));
    }

    /// <summary>Against the computer some run on for leg byes.</summary>
    [Fact]
    public void Between_two_players_a_ball_off_the_pads_is_dead()
    {
        using var host = Begin();
        GroundPlay.Live!.Batting.shotPlayed = "OffDrive";
        Assert.All(Enumerable.Range(0, 200), static _ => Assert.Null(GroundPlay.Live!.ChooseGlance()));
    }

    /// <summary>Against the computer their share follows the level.</summary>
    [Theory]
    [InlineData("easy")]
    [InlineData("hard")]
    public void Between_two_players_two_balls_of_three_are_dived_after_in_vain(string difficulty)
    {
        using var host = Begin();
        CONTROLLER.difficultyMode = difficulty;
        // Two of three would be about 667. The same range has to hold for both levels, which shows
        // that the level has no say here.
        Assert.InRange(Enumerable.Range(0, 1000).Count(static _ => GroundPlay.Live!.ChooseVainDives()), 610, 690);
    }

    /// <summary>Against the computer chance puts him there.</summary>
    [Theory]
    [InlineData("left")]
    [InlineData("right")]
    public void Between_two_players_an_innings_begins_from_the_side_on_which_the_last_one_ended(string side)
    {
        using var host = Begin();
        var ground = GroundPlay.Live!;
        ground.Bowling.RestartBowlerSide(side);
        // If an even chance chose the side, it would come out right 20 times running only once in
        // about a million (2 to the 20th).
        Assert.All(Enumerable.Range(0, 20), _ =>
        {
            ground.NewInnings();
            Assert.Equal(side, ground.bowlerSide);
        });
    }

    /// <summary>He would be without them until the bowler sets off.</summary>
    [Fact]
    public void Who_has_looked_on_as_the_other_one_set_his_field_has_his_controls_again()
    {
        using var host = Begin();
        var match = GroundPlay.Live!.GameModelScript;
        CONTROLLER.meFirstBatting = 1;
        match.SetTeamIndex();
        match.BattingControlsScript.ShowMe(true, false);
        Assert.Equal((true, true), Shown());

        var watch = match.GameUIGO.Children.Select(static page => page.Get<FieldWatch>()).First(static page => page is not null)!;
        // Looking at the field takes away the controls and the effects together, and Look(0) has
        // to bring back both; hence Shown reads them as a pair.
        watch.Look(3);
        Assert.Equal((false, false), Shown());
        watch.Look(0);
        Assert.Equal((true, true), Shown());

        (bool Controls, bool Effect) Shown() => (match.BattingControlsScript.Owner.On, match.InGameSFXScript.Owner.On);
    }

    /// <summary>Alone one ends these scenes when one likes; here somebody else may want to see them.</summary>
    [Theory]
    [InlineData(0, 7)]
    [InlineData(1, 13.1f)]
    public void Two_players_do_not_wait_long_for_the_openers(int innings, float seconds)
    {
        using var host = Begin();
        var match = GroundPlay.Live!.GameModelScript;
        CONTROLLER.currentInnings = innings;
        match.setBatsmanIntro();
        var steps = 0;
        for (; match.action is MatchAction.OpenersWalk or MatchAction.StrikerIntro; steps++)
        {
            host.RunSteps(1);
        }

        // The time is counted in steps of the game, not by a real clock: 7 to 7.2 s in the first
        // innings, 13.1 to 13.3 s in the second.
        Assert.InRange(steps * Clock.Step, seconds, seconds + .2f);
    }

    /// <summary>
    /// The mode is set after QuickMatch.Enter and before the scene is made. The link hears nothing,
    /// drops what it is given, and its clock stands at 0. The 30 steps let the ground come up
    /// before a test asks for GroundPlay.Live. The caller has to dispose of the host.
    /// </summary>
    private static Host Begin()
    {
        QuickMatch.Enter();
        CONTROLLER.gameMode = CONTROLLER.GameMode.LocalMultiplayer;
        var room = new MultiplayerManager(new QueueLink(lot: 1, static () => null, static _ => { }, static () => 0), isHost: true);
        var host = new Host("", seed: 1, window: false, ("Ground", () => new MP_GroundScene(room)));
        host.RunSteps(30);
        return host;
    }
}
