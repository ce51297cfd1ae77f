namespace Tests;

/// <summary>The ball of the other player's innings, as this machine plays it later.</summary>
public sealed class FollowedBallTests : IDisposable
{
    private readonly MultiplayerManager[] rooms;
    private readonly Host host;
    private readonly MP_GroundController ground;

    public FollowedBallTests()
    {
        var lines = new Queue<byte[]>[] { new(), new() };
        rooms = [.. Enumerable.Range(0, 2).Select(side => new MultiplayerManager(
            new QueueLink(lot: 1, () => lines[side].TryDequeue(out var packet) ? packet : null, lines[1 - side].Enqueue, static () => 0), isHost: side == 0))];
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
        var (mark, striker) = (ground.bowlingSpotTransform.Position, ground.Batting.StrikerAcross);
        Devices.Press(Key.Right);
        host.RunSteps(30);

        Assert.Equal(mark, ground.bowlingSpotTransform.Position);
        Assert.InRange(ground.Batting.StrikerAcross, striker + .2f, striker + .5f);
    }

    private void Tell(int moment, RoomChange what) =>
        rooms[1].Tell(RoomProperty.ball.Is(rooms[0].Agreement.Number), RoomProperty.moment.Is(moment), what);
}
