/*
 * Tests the player's side of bowling: the taps on the meter, the warnings and buttons around it,
 * the bowler's side, and the mark where the ball will pitch. Most tests start a match in which the
 * player bowls, call BowlNextBall and wait until the controls reach action 0. The first choice,
 * the pace, takes action to 1, and the second, swing or angle, takes it to 2; the delivery
 * follows. Choices are left in the static CONTROLLER, so each test sets what it depends on after
 * the match is made.
 */
using System.Numerics;

namespace Tests;

public sealed class BowlingControlsTests
{
    /// <summary>
    /// The meter rises from .02 to 1 in 1.25 s and falls again; the arrow changes every .2 s from the middle on, the dial swings in .5 s.
    /// A click counts as it is pressed, however long it lasts; one that comes with the meter was meant for the scene before.
    /// </summary>
    [Theory]
    [InlineData(0, .6f, .5f, 5, 4, 0, false)]
    [InlineData(3, 1.1f, .1f, 10, 2, 0, false)]
    [InlineData(0, 1.22f, .9f, 10, 1, 0, true)]
    [InlineData(1, .3f, .25f, 3, 2, 6.25f, false)]
    [InlineData(2, 2.4f, 1, 1, 2, 0, false)]
    public void Two_taps_make_the_delivery(int kind, float tap, float second, int pace, int arrow, float angle, bool isNoBall)
    {
        using var match = new HeadlessMatch(playerBats: false);
        CONTROLLER.BowlerType = kind;
        match.Ground.GameModelScript.BowlNextBall();
        var controls = Scene.Current.Find("BowlingControls")!.Get<BowlingControls>()!;
        match.PlayUntil(() => controls.action == 0);

        Devices.Move(640, 300);
        // This click comes together with the meter and must not count; the two after it choose.
        Click();
        // Click itself lasts .1, so the wait is shortened by that much and tap measures from press
        // to press. With .6 the meter stands at .02 + .98 * .6 / 1.25, about .49, for which pace 5
        // is expected.
        match.Wait(tap - .1f);
        Click();
        match.Wait(second - .1f);
        Click();

        Assert.Equal(pace, CONTROLLER.BowlingSpeed);
        // Only kinds 1 and 2 are bowled with an angle. For the others a tolerance of 100 switches
        // the check off, and the swing is compared below instead.
        Assert.Equal(angle, CONTROLLER.BowlingAngle, kind is 1 or 2 ? .5f : 100);
        if (kind is 0 or 3)
        {
            Assert.Equal(arrow, CONTROLLER.BowlingSwing);
        }
        Assert.Equal(isNoBall, match.Ground.overStepBall);
        // The chosen ball must really be bowled; if it never is, the test fails here.
        match.PlayUntil(() => match.Ground.ballStatus == "bowling");

        void Click()
        {
            Devices.Press();
            match.Wait(.1f);
            Devices.Release();
        }
    }

    /// <summary>The display may go dark while something waits for a player who has gone, and not before a ball that he looks at.</summary>
    [Fact]
    public void The_bowler_waits_for_his_player_until_the_delivery_is_chosen()
    {
        using var match = new HeadlessMatch(playerBats: false);
        var play = match.Ground.GameModelScript;
        play.BowlNextBall();
        match.PlayUntil(() => play.BowlingControlsScript.action == 0);
        Assert.True(IsPlayerAwaited());

        // The first call makes one of the two choices, so the game still waits for the player.
        // Only the second ends the waiting.
        play.enableBlocker();
        Assert.True(IsPlayerAwaited());
        play.enableBlocker();
        // The assertion stands inside the condition, so it is repeated at each check until the
        // ball is bowled.
        match.PlayUntil(() =>
        {
            Assert.False(IsPlayerAwaited());
            return match.Ground.ballStatus == "bowling";
        });

        // One visible page that waits for the player is enough; hidden pages don't count.
        bool IsPlayerAwaited() => play.GameUIGO.Children.Any(static page => page.Visible && page.Get<Screen>()!.AwaitsPlayer);
    }

    /// <summary>After so many seconds the meter would stand at its foot: his friend knew that the slowest ball came.</summary>
    [Theory]
    [InlineData(false, 6)]
    [InlineData(true, 1)]
    public void A_ball_that_is_bowled_for_an_idle_player_has_a_middling_pace_or_the_one_that_he_chose(bool hasChosen, int pace)
    {
        using var match = new HeadlessMatch(playerBats: false);
        match.Ground.GameModelScript.BowlNextBall();
        var controls = match.Ground.GameModelScript.BowlingControlsScript;
        match.PlayUntil(() => controls.action == 0);
        // After 2.5 seconds the meter has gone up and down once and is back at its foot, where a
        // choice gives pace 1.
        match.Wait(2.5f);
        for (var tap = 0; tap < 2; tap++)
        {
            // The automatic ball sets in before the first choice for a player who did nothing, and
            // between the two for one who has chosen his pace. The first gets pace 6; the second
            // must keep his 1.
            if (tap == (hasChosen ? 1 : 0))
            {
                controls.ShowAfkAutoBallUI();
            }
            controls.SelectSpeedAndAngle();
        }

        Assert.Equal((2, pace), (controls.action, CONTROLLER.BowlingSpeed));
    }

    /// <summary>He clicks on while the match is counted down to play.</summary>
    [Fact]
    public void Whoever_comes_back_from_a_pause_sees_the_meter_before_he_chooses()
    {
        using var match = new HeadlessMatch(playerBats: false);
        var play = match.Ground.GameModelScript;
        play.BowlNextBall();
        match.PlayUntil(() => play.BowlingControlsScript.action == 0);
        match.Wait(1);
        play.Pause.GamePaused(true);
        match.Wait(.5f);
        play.Pause.GamePaused(false);
        Devices.Move(640, 300);
        // The clicks go on through the countdown, and none may reach the hidden meter. The limit
        // of 40 keeps the loop from running forever if the meter never returns.
        for (var clicks = 0; !play.BowlingControlsScript.Owner.Visible; clicks++)
        {
            Assert.InRange(clicks, 0, 40);
            Click();
        }
        // The meter has only just appeared, so this click still belongs to the countdown and must
        // leave action at 0. After a further .2 seconds a click counts.
        Click();
        Assert.Equal(0, play.BowlingControlsScript.action);

        match.Wait(.2f);
        Click();
        Assert.Equal(1, play.BowlingControlsScript.action);

        void Click()
        {
            Devices.Press();
            match.Wait(.05f);
            Devices.Release();
            match.Wait(.1f);
        }
    }

    [Fact]
    public void Whoever_clicks_between_two_effects_has_chosen_no_pace()
    {
        using var match = new HeadlessMatch(playerBats: false);
        var play = match.Ground.GameModelScript;
        play.BowlNextBall();
        // HasBeenSeen is awaited as well, because before that the meter ignores clicks and the
        // test would pass without proving anything.
        match.PlayUntil(() => play.BowlingControlsScript is { action: 0, HasBeenSeen: true });
        Click(Place("Effects"));
        match.Wait(1.1f);

        // The middle between two neighbouring effects belongs to neither of them, and the click
        // there must not fall through to the meter.
        Click((Place(Effects.TrailNames[1]) + Place(Effects.TrailNames[2])) / 2);
        Assert.Equal(0, play.BowlingControlsScript.action);

        // Offered controls and the pointer count their height from opposite edges, so Y is turned
        // over. Single throws if the name is missing or offered twice.
        static Vector2 Place(string name) => InputScript.Offered.Where(each => each.Control.Name == name).Select(static each => new Vector2(each.X, App.Size.Y - each.Y)).Single();

        void Click(Vector2 place)
        {
            Devices.Move(place.X, place.Y);
            Devices.Press();
            match.Wait(.05f);
            Devices.Release();
            match.Step();
        }
    }

    /// <summary>Only who owned special deliveries had their button over the warnings, or over his bowler.</summary>
    [Theory]
    [InlineData("left")]
    [InlineData("right")]
    public void The_button_of_a_special_delivery_leaves_meter_and_warnings_free(string side)
    {
        using var match = new HeadlessMatch(playerBats: false);
        // Without any special deliveries in hand, there might be no button to test.
        CONTROLLER.SpecialDeliveryCount = 5;
        var (play, ground) = (match.Ground.GameModelScript, match.Ground);
        var controls = play.BowlingControlsScript;
        play.BowlNextBall();
        match.PlayUntil(() => controls.action == 0);
        ground.Bowling.RestartBowlerSide(side);
        // The pace is locked while the meter is in the no-ball range, so that this warning is
        // there as well when the boxes are compared.
        match.PlayUntil(() => controls.IsNoBall);
        controls.LockSpeed();
        controls.LockAngle();
        match.PlayUntil(() => ground.Bowling.userBowlerCanMoveBowlingSpot);
        for (var step = 0; step < 30; step++)
        {
            // The mark is put back at each step, so that nothing else can move it before the
            // warning of a wide has come up.
            ground.bowlingSpotTransform.Position = new Vector3(-1.3f, 0, 4);
            match.Step();
        }
        Assert.True(ground.Bowling.IsSpotWide);

        Assert.NotEmpty(InputScript.Offered);
        var button = play.BoosterScript.Tree.Children.OfType<CallButton>().Single().Box;
        Assert.All(controls.Tree.Children.OfType<Still>(), part => Assert.False(part.Box.IntersectsWith(button)));
        // The button goes to the half of the screen opposite the bowler: left when he comes from
        // the right.
        Assert.Equal(side == "right", button.MidX < App.Size.X / 2);
    }

    /// <summary>In its first picture it stood where it had been for the ball before, and leapt across.</summary>
    [Theory]
    [InlineData("left")]
    [InlineData("right")]
    public void The_meter_comes_beside_the_bowler(string side)
    {
        using var match = new HeadlessMatch(playerBats: false);
        var controls = match.Ground.GameModelScript.BowlingControlsScript;
        // The controls already have their parts from the setup, placed for the earlier side. Only
        // then does the side change, which is what could leave them in the wrong place.
        Assert.NotEmpty(controls.Tree.Children);
        match.Ground.bowlerSide = side;
        match.Ground.GameModelScript.BowlNextBall();
        // Play stops at the first step in which the meter is visible, so a later move to the right
        // place would come too late.
        match.PlayUntil(() => controls.Owner.Visible);

        Assert.NotEmpty(InputScript.Offered);
        Assert.Equal(side == "right", controls.Tree.Children.OfType<Still>().First().Box.MidX < App.Size.X / 2);
    }

    /// <summary>The other player's machine has been told by then from which side he comes.</summary>
    [Theory]
    [InlineData(.1f, "left")]
    [InlineData(.3f, "right")]
    public void A_bowler_whose_pace_is_chosen_stays_on_his_side(float later, string side)
    {
        using var match = new HeadlessMatch(playerBats: false);
        match.Ground.GameModelScript.BowlNextBall();
        var controls = Scene.Current.Find("BowlingControls")!.Get<BowlingControls>()!;
        match.PlayUntil(() => controls.action == 0);
        match.Ground.Bowling.RestartBowlerSide("left");

        match.Ground.Bowling.ActivateBowlerSideChangeViaUI();
        // The change of side takes effect somewhere between .1 and .3 seconds. A pace chosen after
        // .1 has to cancel it, and one chosen after .3 finds the bowler already on the right.
        match.Wait(later);
        controls.SelectSpeedAndAngle();
        // A second more gives a change that was not cancelled time to show.
        match.Wait(1);
        Assert.Equal(side, match.Ground.bowlerSide);
    }

    [Theory]
    [InlineData("left")]
    [InlineData("right")]
    public void The_non_striker_has_his_bat_on_the_side_of_the_stumps(string side)
    {
        using var match = new HeadlessMatch(playerBats: false);
        var (ground, runner) = (match.Ground, match.Ground.runnerTransform);
        ground.GameModelScript.BowlNextBall();
        match.PlayUntil(() => ground.Bowling.bowlerIsWaiting);
        // The bowler starts on the other side, so that reaching the wanted one takes a real change
        // and the non-striker has to follow it.
        ground.Bowling.RestartBowlerSide(side == "left" ? "right" : "left");
        match.Wait(.5f);

        ground.Bowling.ActivateBowlerSideChangeViaUI();
        match.Wait(.5f);
        Assert.Equal(side, ground.bowlerSide);
        // The stumps stand at X 0, so the bat must be nearer to 0 than the man himself, whichever
        // side he stands on.
        Assert.InRange(Math.Abs(runner.Get<Motion>()!.Bone("Bat").Position.X), 0, Math.Abs(runner.Position.X));
    }

    /// <summary>Also where the ball only turns away from the striker after it has pitched.</summary>
    [Theory]
    [InlineData(-.3f, 0, false)]
    [InlineData(-1.3f, 0, true)]
    [InlineData(.9f, 0, true)]
    [InlineData(-.7f, 1, false)]
    [InlineData(-.7f, 2, true)]
    public void The_mark_warns_of_the_wide_that_the_umpire_will_call(float across, int kind, bool isWide)
    {
        using var match = new HeadlessMatch(playerBats: false);
        CONTROLLER.BowlerType = kind;
        // The mark is held in place at each step of the run-up. At -.7 only the kind decides: kind
        // 1 stays fair, while kind 2 turns the ball wide.
        match.Bowl(new Vector3(across, 0, 4), spin: 12, eachStep: () => match.Ground.bowlingSpotTransform.Position = new Vector3(across, 0, 4));
        Assert.Equal(isWide, match.Ground.Bowling.IsSpotWide);

        // The umpire judges only once the ball has passed, and a touch by the bat ends the
        // question, so either one stops the wait.
        match.PlayUntil(() => match.Ground.Umpiring.wideBallChecked || match.Ground.ballHitTheBall);
        Assert.Equal(isWide, match.Ground.Umpiring.wideBall);
    }

    /// <summary>Whoever does not touch the mark bowls a fair ball, however much it turns, wherever the run-up ends and though the over has had its bouncers.</summary>
    [Theory]
    [InlineData(0, "left", "left", 4, 0)]
    [InlineData(1, "right", "right", 2, 0)]
    [InlineData(1, "right", "left", 2, 25)]
    [InlineData(2, "right", "right", 2, 25)]
    [InlineData(3, "left", "right", 0, 0)]
    public void The_mark_begins_where_no_ball_is_wide(int kind, string bowler, string striker, float swing, float angle)
    {
        using var match = new HeadlessMatch(playerBats: false);
        for (var ball = 0; ball < 20; ball++)
        {
            (CONTROLLER.BowlerType, CONTROLLER.BowlerHand, CONTROLLER.StrikerHand) = (kind, bowler, striker);
            // The over has had all its bouncers, so the height of the ball is checked below as
            // well as its line.
            CONTROLLER.bouncerNo = WideRule.maxBouncerBallCount;
            match.Ground.bowlerSide = ball % 2 == 0 ? "left" : "right";
            // The side changes with every ball and the action with every second one, so six balls
            // go through all pairs of two sides and three actions.
            CONTROLLER.PlayingTeamList[CONTROLLER.BowlTeamIndex].PlayerList[CONTROLLER.CurrentBowlerIndex].BowlerList.bowlAction = ball / 2 % 3;
            match.Ground.BowlNextBall("computer", "user");
            (CONTROLLER.BowlingSwing, CONTROLLER.BowlingAngle) = (swing, angle);
            match.Ground.StartBowling();
            match.PlayUntil(() => match.Ground.ballStatus == "bowling");
            // For a left-handed striker X is mirrored, so one range serves both. It is lopsided:
            // .88 on one side of the middle and only .14 on the other.
            Assert.InRange(match.Ground.ballSpotAtCreaseLine.Position.X * (striker == "right" ? 1 : -1), -.88f, .14f);
            Assert.InRange(match.Ground.Bowling.ballSpotHeight, 0, WideRule.BouncerHeight);
        }
    }

    [Fact]
    public void A_left_armer_polishes_the_ball_with_the_hand_in_which_he_has_it()
    {
        var (right, left) = (HandOf("right"), HandOf("left"));
        // Mirrored in X, the right-armer's place for the ball must be the left-armer's, within
        // .05.
        Assert.Equal(0, Vector3.Distance(right with { X = -right.X }, left), .05f);

        static Vector3 HandOf(string arm)
        {
            using var match = new HeadlessMatch(playerBats: false);
            CONTROLLER.BowlerHand = arm;
            match.Ground.BowlNextBall("computer", "user");
            match.Wait(1);
            // The place is taken relative to the fielder's own body, so it doesn't matter where he
            // stands or which way he faces.
            return match.Ground.fielder10Transform.ToLocal(
                (arm == "left" ? match.Ground.FielderBallLeftReleasePointGOTransform : match.Ground.FielderBallReleasePointGOTransform)[10].Position);
        }
    }

    [Fact]
    public void While_the_player_thinks_everybody_else_fidgets_in_known_ways()
    {
        using var match = new HeadlessMatch(playerBats: false);
        match.Ground.GameModelScript.BowlNextBall();
        // In 40 seconds the idle players go through many of their motions, and a single line in
        // the log fails the test.
        match.Wait(40);
        Assert.Empty(Log.Lines);
    }

    [Fact]
    public void The_computer_oversteps_seldom_and_a_weak_bowler_more_often()
    {
        using var match = new HeadlessMatch();
        var (steady, weak) = (0, 0);
        for (var ball = 0; ball < 10_000; ball++)
        {
            steady += DeliveryChoice.OfComputer(80, 2).IsNoBall ? 1 : 0;
            weak += DeliveryChoice.OfComputer(40, 2).IsNoBall ? 1 : 0;
        }
        // The bounds allow about 1 no-ball in 100 for a skill of 80 and 2 in 100 for 40. Chance
        // moves the counts by only some 10 to 14, and as the ranges don't overlap, the weaker
        // bowler must always come out higher.
        Assert.InRange(steady, 60, 140);
        Assert.InRange(weak, 150, 250);
    }
}
