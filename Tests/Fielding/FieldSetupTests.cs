/*
 * Takes the bowling player through choosing a field: opening the page, stepping through the sets,
 * keeping or dropping the choice, and going on to bowl. The constructor brings a match to the
 * point where the bowling controls wait at action 0, and the tests go on from there, mostly
 * through ManualFieldPlacement, which opens the page. The chosen set lives in the static
 * CONTROLLER, while Gully reads where the man in slot 1 really stands, so number and men are
 * checked apart. Two tests leave the page aside and question LoftAnswer, GapAnswer and FieldSets
 * directly.
 */
using System.Numerics;

namespace Tests;

/// <summary>The bowling player sets his field before he bowls.</summary>
public sealed class FieldSetupTests : IDisposable
{
    private readonly HeadlessMatch match = new(playerBats: false);
    private readonly MatchPlay play;

    /// <summary>
    /// xUnit makes a new instance for each test case, so the match and this waiting point are made
    /// afresh each time. Without the wait a test could act before the controls are ready.
    /// </summary>
    public FieldSetupTests()
    {
        play = match.Ground.GameModelScript;
        play.BowlNextBall();
        match.PlayUntil(() => play.BowlingControlsScript.action == 0);
    }

    [Fact]
    public void Who_lofts_ball_after_ball_finds_men_in_the_deep_until_he_stops()
    {
        var answer = new LoftAnswer("medium");
        // Null means that the answer has no place of its own for this man, so he stays where the
        // field puts him.
        Assert.Null(answer.Place(1, "right"));

        Repeat(lofted: true, balls: 6);
        Assert.Equal(51, GroundPlan.Distance(new(0, 0, GroundPlay.creaseEdge), answer.Place(1, "right")!.Value), .1f);
        // A slower ball is not certain on each call, so twenty are asked for and one is enough.
        Assert.Contains(Enumerable.Range(0, 20), _ => answer.NextBall(5).IsSlower);

        Repeat(lofted: false, balls: 15);
        Assert.Null(answer.Place(1, "right"));
        // Once the lofts have been outweighed, the pace handed in comes back unchanged, and not as
        // a slower ball.
        Assert.Equal((false, 5), answer.NextBall(5));

        void Repeat(bool lofted, int balls)
        {
            for (var ball = 0; ball < balls; ball++)
            {
                answer.Note(lofted);
            }
        }
    }

    /// <summary>Thirty metres from the nearer wicket begins the deep. The computer sends men to where a player hits every ball.</summary>
    [Theory]
    [InlineData(true, "right", 2)]
    [InlineData(true, "left", 2)]
    [InlineData(false, "right", 5)]
    [InlineData(false, "left", 5)]
    public void No_field_has_more_men_in_the_deep_or_behind_square_than_the_rules_allow(bool isPowerPlay, string hand, int most)
    {
        for (var set = 1; set <= FieldSets.Count; set++)
        {
            var field = Enumerable.Range(1, 9).Select(man => FieldSets.Place(FieldSets.Allowed(set, isPowerPlay), man, hand, fiveDeep: true)).ToArray();
            Check(field);
            // Ten balls the same way, for 36 directions around the ground, are tried against each
            // set, since moving a man to close a gap could break a limit that the set itself
            // keeps.
            for (var way = 0; way < 360; way += 10)
            {
                // Close moves men within the array it is given, so it gets a copy and the
                // untouched field is left for the comparison.
                var (answer, places) = (new GapAnswer(), field.ToArray());
                for (var ball = 0; ball < 10; ball++)
                {
                    answer.Note(way);
                }
                answer.Close(places, hand);
                // Somebody has to have moved, or the second check would only repeat the first.
                Assert.NotEqual(field, places);
                Check(places);
            }
        }

        void Check(Vector3[] places)
        {
            // The sign turns x round for a left-hander, so the same side of the batsman is counted
            // for both hands. The .01 leaves out a man standing straight behind him.
            Assert.InRange(places.Count(place => place.Z > GroundPlay.creaseEdge && place.X * (hand == "right" ? 1 : -1) > .01f), 0, 2);
            // Clamping z gives the nearest point on the line between the wickets. A man at (0, 0,
            // 35) is measured from z 10 and is 25 m away, not deep; one at (35, 0, 4) is measured
            // from z 4 and is 35 m away, deep. At least one man must be deep as well.
            Assert.InRange(places.Count(place => GroundPlan.Distance(place, new(0, 0, Math.Clamp(place.Z, -10, 10))) > 30), 1, most);
        }
    }

    /// <summary>
    /// Read anew at each use, so it follows the man in slot 1 as he is moved.
    /// </summary>
    private Vector3 Gully => match.Ground.fielderTransform[1].Position;

    public void Dispose() => match.Dispose();

    /// <summary>A pause does not bring it back, but the next ball does.</summary>
    [Fact]
    public void The_field_has_its_name_below_the_map_until_the_pace_is_chosen()
    {
        var name = play.PreviewScreenScript.FieldStatus;
        Assert.True(name.Visible);
        play.enableBlocker();
        Assert.False(name.Visible);
        play.Pause.GamePaused(true);
        play.Pause.HideResumeGamePopup(false);
        // Resuming shows the preview again, but the name stays hidden, because the pace of this
        // ball has already been chosen.
        Assert.Equal((true, false), (play.PreviewScreenScript.Owner.Visible, name.Visible));

        play.BowlNextBall();
        match.PlayUntil(() => play.BowlingControlsScript.action == 0);
        Assert.True(name.Visible);
    }

    /// <summary>All twenty go round, in a power play only the first ten; an open field counts as the close one of its number then.</summary>
    [Theory]
    [InlineData(false, 20, "Close Field 1", 1)]
    [InlineData(false, 10, "Open Field 1", 11)]
    [InlineData(true, 10, "Close Field 1", 1)]
    [InlineData(true, 13, "Close Field 4", 4)]
    public void Fields_go_round_and_the_men_move_at_once(bool isPowerPlay, int from, string name, int set)
    {
        CONTROLLER.PowerPlay = isPowerPlay;
        // The start is set before the page opens and Next goes one on from it: 20 wraps to 1, and
        // in a power play 10 wraps to 1 while 13 counts as 3 and leads to 4.
        CONTROLLER.fielderChangeIndex = from;
        var page = play.FieldSetupScript;
        play.PreviewScreenScript.ManualFieldPlacement();

        page.NextBtnClicked();
        Assert.Equal(name, play.PreviewScreenScript.FieldStatus.Value);
        // Checked while the page is still open: the click itself moves the men, not the leaving of
        // the page.
        Assert.Equal(FieldSets.Place(set, 1, "right", fiveDeep: true), Gully);

        // One back and one on must end at the same set, so Prev has to wrap where Next does: from
        // 1 back to the last set, and on to 1 again.
        page.PrevBtnClicked();
        page.NextBtnClicked();
        page.HideMe();
        Assert.Equal(set, CONTROLLER.fielderChangeIndex);
        // The controls need not return at once, since the taking of a new field may be shown
        // first; five seconds is the limit.
        match.PlayUntil(() => play.BowlingControlsScript.Owner.Visible, withinSeconds: 5);
    }

    /// <summary>One of the men is seen on his way, once an over; a click ends that and does nothing else.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_field_is_seen_to_be_taken_and_then_the_player_goes_on_bowling(bool byMouse)
    {
        var scenes = Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;
        // Kept from before the scene, which moves the camera and has to give back both its place
        // and its field of view.
        var (eye, view) = (match.Ground.mainCamera.Owner.Position, match.Ground.mainCamera.FieldOfView);

        // Opening the page and confirming the same set shows no scene, and it does not use up the
        // one scene of the over, as the next call proves.
        SetField(changes: 0);
        Assert.Equal((null, true), (scenes.Stage.Running, play.BowlingControlsScript.Owner.Visible));

        SetField(changes: 1);
        Assert.StartsWith("FieldChange", scenes.Stage.Running?.Name);
        Assert.False(play.BowlingControlsScript.Owner.Visible);
        match.Wait(.5f);
        Press(byMouse);
        // Action still at 0 shows that the press which ended the scene was not taken by the
        // bowling controls as well.
        Assert.Equal((null, true, 0), (scenes.Stage.Running, play.BowlingControlsScript.Owner.Visible, play.BowlingControlsScript.action));
        Assert.Equal((eye, view), (match.Ground.mainCamera.Owner.Position, match.Ground.mainCamera.FieldOfView));
        Assert.True(Scene.Current.Find("Ball/Seen")!.Visible);
        Assert.Equal(FieldSets.Place(CONTROLLER.fielderChangeIndex, 1, "right", fiveDeep: true), Gully);

        // The set changes again, but in the same over, so the controls come back without a scene.
        SetField(changes: 1);
        Assert.Equal((null, true), (scenes.Stage.Running, play.BowlingControlsScript.Owner.Visible));

        void SetField(int changes)
        {
            play.PreviewScreenScript.ManualFieldPlacement();
            match.Wait(.5f);
            for (var change = 0; change < changes; change++)
            {
                play.FieldSetupScript.NextBtnClicked();
            }
            // Enter confirms the page whichever way the test is run; only the press that ends the
            // scene differs between the two cases.
            Press(byMouse: false);
        }

        void Press(bool byMouse)
        {
            if (byMouse)
            {
                Devices.Move(400, 300);
                Devices.Press();
                // Held over several steps, so that the press is seen as down before the release
                // arrives.
                match.Wait(.1f);
                Devices.Release();
            }
            else
            {
                Devices.Press(Key.Enter);
                match.Wait(.1f);
                Devices.Release(Key.Enter);
            }
            match.Wait(.1f);
        }
    }

    /// <summary>Struck twice, the key went on to pause the match.</summary>
    [Fact]
    public void Back_leaves_the_field_as_it_was()
    {
        // Ten entries let slots 1 to 9 serve as indices. Only slot 1 gets a place of its own,
        // since that is the one Gully reads back.
        var own = new Vector3[10];
        own[1] = new Vector3(-12, 0, 20);
        match.Ground.Placement.manualFieldPosition = own;
        match.Ground.Placement.ResetFielders();
        play.PreviewScreenScript.ManualFieldPlacement();

        play.FieldSetupScript.NextBtnClicked();
        // Shows that the click did move the man; otherwise finding him at his old place later
        // would prove nothing.
        Assert.NotEqual(own[1], Gully);
        for (var stroke = 0; stroke < 2; stroke++)
        {
            Devices.Press(Key.Escape);
            match.Wait(.1f);
            Devices.Release(Key.Escape);
        }

        Assert.False(play.Pause.isGamePaused);
        Assert.Equal(own[1], Gully);
        Assert.False(play.FieldSetupScript.Owner.Visible);
        Assert.Equal("Manual Field", play.PreviewScreenScript.FieldStatus.Value);
    }

    /// <summary>A key struck twice in haste does not bring him back. Arrows led to the buttons of the page, and enter then kept the old field.</summary>
    [Fact]
    public void Keys_send_the_bowler_to_the_other_side_and_set_another_field()
    {
        var side = match.Ground.bowlerSide;
        Strike(Key.C);
        match.Wait(.3f);
        Strike(Key.C);
        match.Wait(.3f);
        // Had both strokes counted, he would have gone over and come back, and the side would be
        // the old one.
        Assert.NotEqual(side, match.Ground.bowlerSide);

        Strike(Key.F);
        Assert.True(play.FieldSetupScript.Owner.Visible);

        var field = CONTROLLER.fielderChangeIndex;
        match.Wait(.5f);
        // Two to the right and one to the left make one step on, which tests both arrows at once.
        // The expected field + 1 needs a starting set that is not the last of the round.
        Strike(Key.Right);
        Strike(Key.Right);
        Strike(Key.Left);
        Strike(Key.Enter);
        match.Wait(.1f);
        Assert.Equal((field + 1, false), (CONTROLLER.fielderChangeIndex, play.FieldSetupScript.Owner.Visible));

        // Down for a single step, the shortest stroke that the game can see.
        void Strike(Key key)
        {
            Devices.Press(key);
            match.Step();
            Devices.Release(key);
        }
    }

    /// <summary>They came back after that pause, and only then.</summary>
    [Fact]
    public void Whoever_once_paused_while_he_batted_bowls_on_without_his_batting_controls()
    {
        play.BattingControlsScript.ShowMe(boost: false, onresumeBoost: false);
        play.Pause.GamePaused(true);
        play.Pause.HideResumeGamePopup(false);
        // The resume did bring the controls back here, so their absence at the end is due to
        // HideMe and not to a pause without effect.
        Assert.True(play.BattingControlsScript.Owner.On);
        play.BattingControlsScript.HideMe();

        play.PreviewScreenScript.ManualFieldPlacement();
        play.FieldSetupScript._back();

        Assert.False(play.BattingControlsScript.Owner.On);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_free_hit_to_the_same_striker_keeps_the_field(int striker, bool opens)
    {
        // Batsman 0 faced the no-ball. With him on strike again the page stays shut and the
        // free-hit notice appears; with striker 1 it opens as usual.
        match.Ground.lineFreeHit = true;
        (CONTROLLER.noBallFacedBatsmanId, CONTROLLER.StrikerIndex) = (0, striker);

        play.PreviewScreenScript.ManualFieldPlacement();

        Assert.Equal(opens, play.FieldSetupScript.Owner.Visible);
        Assert.Equal(!opens, play.FreeHitValidationScript.Owner.Visible);

        // In a match between two players the ball goes by itself after a while.
        play.enableBlocker();
        Assert.False(play.FreeHitValidationScript.Owner.Visible);
    }
}
