using System.Numerics;

namespace Tests;

/// <summary>One of two machines, which hears the other one: what it makes of his field and his balls.</summary>
public sealed class FollowedBallTests : IDisposable
{
    private readonly MultiplayerManager[] rooms;
    private readonly Host host;
    private readonly MP_GroundController ground;

    /// <summary>Seconds on the wall, for both machines.</summary>
    private double time;

    public FollowedBallTests()
    {
        var lines = new Queue<byte[]>[] { new(), new() };
        rooms = [.. Enumerable.Range(0, 2).Select(side => new MultiplayerManager(
            new QueueLink(lot: 1, () => lines[side].TryDequeue(out var packet) ? packet : null, lines[1 - side].Enqueue, () => time), isHost: side == 0))];
        QuickMatch.Enter();
        CONTROLLER.gameMode = CONTROLLER.GameMode.LocalMultiplayer;
        host = new Host("", seed: 1, window: false, ("Ground", () => new MP_GroundScene(rooms[0])));
        host.RunSteps(30);
        ground = (MP_GroundController)GroundPlay.Live!;
        CONTROLLER.meFirstBatting = 0;
        ground.GameModelScript.SetTeamIndex();
        ground.BowlNextBall("computer", "user");
    }

    public void Dispose() => host.Dispose();

    /// <summary>He is heard of no more: the last steps pass more slowly, and play stands still only when there are none.</summary>
    [Fact]
    public void All_that_is_known_of_a_ball_is_played_before_it_stands_still()
    {
        const int Known = 30;
        rooms[1].Step(rooms[0].Agreement.Number, Known);
        ground.StartBowling();
        var began = Clock.Now;
        host.RunSteps(60);

        Assert.Equal(Known, (Clock.Now - began) / Clock.Step, 1f);
        Assert.InRange(ground.SecondsHeld, .3f, .5f);
    }

    /// <summary>Else the bowler stood there for good, and nobody was told for whom. Each ball begins a little later here.</summary>
    [Theory]
    [InlineData(20, false)]
    [InlineData(60, true)]
    public void Whose_ball_never_begins_is_waited_for(int steps, bool isWaitedFor)
    {
        ground.StartBowling();
        host.RunSteps(steps);
        Assert.Equal(isWaitedFor, ground.IsWaiting);
    }

    [Fact]
    public void A_mark_that_its_player_settles_stays_there_while_the_striker_still_steps()
    {
        Tell(50, RoomProperty.isSpotOpen.Is(true));
        Tell(70, RoomProperty.batsmanAnimation.Is(1));
        rooms[1].Step(rooms[0].Agreement.Number, 200);
        ground.StartBowling();
        host.RunSteps(60);
        Devices.Press(Key.S);
        host.RunSteps(2);
        var (mark, striker) = (ground.bowlingSpotTransform.Position, ground.StrikerAcross);
        Devices.Press(Key.Right);
        host.RunSteps(30);

        Assert.Equal(mark, ground.bowlingSpotTransform.Position);
        Assert.InRange(ground.StrikerAcross, striker + .2f, striker + .5f);
    }

    /// <summary>After a stall the batting player's machine may be so far ahead that the mark lies still there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_mark_that_can_still_be_moved_is_asked_for(bool isOpen)
    {
        var controls = ground.GameModelScript.BowlingControlsScript;
        var isAsked = false;
        Tell(50, RoomProperty.isSpotOpen.Is(true));
        Tell(200, RoomProperty.isSpotOpen.Is(isOpen));
        rooms[1].Step(rooms[0].Agreement.Number, 200);
        controls.ShowMe();
        ground.StartBowling();
        for (var step = 0; step < 60; step++)
        {
            host.RunSteps(1);
            isAsked |= Notice.Texts(controls.Tree).Contains("Pick the spot");
        }

        Assert.Equal(GroundAction.RunUp, ground.action);
        Assert.Equal(isOpen, isAsked);
    }

    /// <summary>Else his bowler would set off by himself, and he would not know why. It is always the same ball.</summary>
    [Fact]
    public void Whose_ball_is_bowled_for_him_reads_it_while_the_bowler_runs_in()
    {
        var match = ground.GameModelScript;
        match.ShowBowlingInterface(true);
        Assert.DoesNotContain("Auto ball", Notice.Texts(match.BowlingControlsScript.Tree));
        for (; time < 25 && match.BowlingControlsScript.action < 2; time += Clock.Step)
        {
            rooms[1].Step();
            host.RunSteps(1);
        }

        rooms[1].Step(rooms[0].Agreement.Number, 200);
        ground.StartBowling();
        host.RunSteps(60);
        var mark = ground.bowlingSpotTransform.Position;
        Assert.Contains("Auto ball", Notice.Texts(match.BowlingControlsScript.Tree));
        Assert.Equal((GroundAction.RunUp, ground.ToLeg(-.652f), 7.997f), (ground.action, mark.X, mark.Z));
        match.ShowBowlingInterface(true);
        Assert.DoesNotContain("Auto ball", Notice.Texts(match.BowlingControlsScript.Tree));
    }

    /// <summary>Else his bat would be seen to swerve from a ball that it hits.</summary>
    [Fact]
    public void The_other_players_stroke_is_timed_as_he_timed_it()
    {
        Tell(1, ToldStroke.Form.Write(new(new("OffDrive", IsLofted: false, BatComes: 0), Radius: 1, Angle: 300, Side: 3, Timing: 10)));
        rooms[1].Step(rooms[0].Agreement.Number, 1000);
        ground.StartBowling();
        for (var step = 0; step < 600 && ground.ballTransform.Position.Z < 8; step++)
        {
            host.RunSteps(1);
        }

        Assert.True(ground.Batting.IsPlayedWell);
    }

    /// <summary>Else his partner would hang his head and go.</summary>
    [Fact]
    public void Who_is_run_out_by_the_other_machine_is_the_one_who_goes()
    {
        Tell(1, RoomProperty.isRunOut.Is(CONTROLLER.StrikerIndex));
        rooms[1].Step(rooms[0].Agreement.Number, 200);
        ground.StartBowling();
        host.RunSteps(20);
        ground.Appeals.BreakWicket(ground.stump1, "keeper");

        Assert.True(ground.Appeals.isRunOut);
        Assert.Equal(CONTROLLER.StrikerIndex, ground.Appeals.runOutScenario());
    }

    /// <summary>Else his machine would make something else of the ball, such as a wicket, until it hears the score.</summary>
    [Theory]
    [InlineData("left", 1.33f)]
    [InlineData("right", -1.33f)]
    public void The_other_player_hears_of_a_stroke_at_the_widest_ball(string side, float across)
    {
        var (match, isHeard) = (ground.GameModelScript, false);
        rooms[1].On(RoomProperty.ball, text => isHeard |= text.Has(RoomProperty.ballHitPosition));
        CONTROLLER.meFirstBatting = 1;
        match.SetTeamIndex();
        ground.BowlNextBall("user", "computer");
        ground.Bowling.RestartBowlerSide(side);
        ground.StartBowling();
        for (var step = 0; step < 600 && ground.ballStatus != BallStatus.Hit; step++)
        {
            if (ground.action == GroundAction.RunUp)
            {
                ground.bowlingSpotTransform.Position = new(across, .02f, 0);
            }
            if (ground.PlayerBatting.userAction == UserAction.Striking && !ground.Batting.touchDeviceShotInput && TimingBands.At(ground.ballTransform.Position.Z) >= 0)
            {
                ground.Batting.ShotSelected(false, 1, 270);
            }
            host.RunSteps(1);
        }
        host.RunSteps(2);
        rooms[1].Step();

        Assert.Equal((BallStatus.Hit, true), (ground.ballStatus, isHeard));
    }

    /// <summary>His men would hop to their places as soon as he is heard.</summary>
    [Fact]
    public void The_other_players_men_stand_where_he_has_them_before_he_tells_it()
    {
        var match = ground.GameModelScript;
        CONTROLLER.meFirstBatting = 1;
        match.SetTeamIndex();
        match.ResetBowlingCard();
        // Until an innings begins both machines draw otherwise.
        var (his, seen) = Assert.Single(Enumerable.Range(0, 9).Select(seed =>
        {
            Dice.Begin(seed);
            match.SetFieldForMinimalOvers();
            return (CONTROLLER.fielderChangeIndex, CONTROLLER.computerFielderChangeIndex);
        }).Distinct());
        match.NewOver();

        Assert.Equal(his, seen);
        Assert.Equal(his, CONTROLLER.computerFielderChangeIndex);
    }

    /// <summary>Until then they would stand as the scene has left them, and hop.</summary>
    [Fact]
    public void Nobody_moves_when_the_other_machine_comes_after_a_scene()
    {
        ground.Park();
        ground.GameModelScript.CutScenesScript.ResetBatsmenPosition();
        ground.fielderTransform[1].Position += new Vector3(3, 0, 0);
        ground.BowlNextBall("computer", "user");
        host.RunSteps(10);
        var places = Places();
        Assert.Equal(GroundAction.Waiting, ground.action);

        BringOther(static _ => { });
        Assert.Equal(MatchAction.Bowling, ground.GameModelScript.action);
        Assert.All(places.Zip(Places()), static man => Assert.InRange(Vector3.Distance(man.First, man.Second), 0, .5f));

        Vector3[] Places() => [.. ground.Everybody.Select(static man => man.ToWorld(Hips(man.Get<Motion>()!.Player)))];

        static Vector3 Hips(IClipPlayer player) => player.PoseOf(player.FindBone("hips")).Place;
    }

    /// <summary>His strip would come back with the seconds that were left for the field.</summary>
    [Fact]
    public void The_time_to_bowl_is_told_before_the_page_of_fields_closes()
    {
        var heard = new List<string>();
        rooms[1].On(RoomProperty.SendTimeToOppRPC, _ => heard.Add("time"));
        BringOther(field => heard.Add(field > 0 ? "opens" : "closes"));
        rooms[1].Step();
        heard.Clear();
        ground.GameModelScript.FieldSetupScript.ShowMe();
        ground.GameModelScript.FieldSetupScript.HideMe();
        host.RunSteps(2);
        rooms[1].Step();

        Assert.Equal(["time", "opens", "time", "closes"], heard);
    }

    [Fact]
    public void Nobody_hurries_who_cannot_bowl_before_the_other_machine_comes()
    {
        using var recorder = new Recorder();
        var heard = new List<string>();
        recorder.Began += heard.Add;
        new SceneObject("Sound").Add(new SoundController());
        CONTROLLER.meFirstBatting = 0;
        host.RunSteps(15 * 60);
        Assert.Equal(GroundAction.Waiting, ground.action);
        Assert.DoesNotContain(heard, IsCall);

        ground.GameModelScript.ShowBowlingInterface(true);
        host.RunSteps(9 * 60);
        Assert.DoesNotContain(heard, IsCall);
        host.RunSteps(2 * 60);
        Assert.Single(heard, IsCall);

        static bool IsCall(string sound) => sound.Contains("Come_on", StringComparison.Ordinal);
    }

    /// <summary>The other machine comes to the ball.</summary>
    /// <param name="look">Sees the fields that are looked through here.</param>
    private void BringOther(Action<int> look)
    {
        var other = rooms[1].Agreement;
        other.Begin();
        while (other.Number < rooms[0].Agreement.Number)
        {
            other.Ask(new(RoomProperty.bowlingSpeed, Standing.Sum, IsMine: false) { Open = static () => { }, Look = look, Take = static _ => { } });
        }
        rooms[1].Step();
        host.RunSteps(20);
    }

    private void Tell(int moment, params RoomChange[] what) =>
        rooms[1].Tell([RoomProperty.ball.Is(rooms[0].Agreement.Number), RoomProperty.moment.Is(moment), .. what]);
}
