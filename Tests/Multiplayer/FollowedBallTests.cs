namespace Tests;

/// <summary>The ball of the other player's innings, as this machine plays it later.</summary>
public sealed class FollowedBallTests
{
    /// <summary>He is heard of no more: the last steps pass more slowly, and play stands still only when there are none.</summary>
    [Fact]
    public void All_that_is_known_of_a_ball_is_played_before_it_stands_still()
    {
        const int Known = 30;
        var lines = new Queue<byte[]>[] { new(), new() };
        MultiplayerManager[] rooms = [.. Enumerable.Range(0, 2).Select(side => new MultiplayerManager(
            new QueueLink(lot: 1, () => lines[side].TryDequeue(out var packet) ? packet : null, lines[1 - side].Enqueue, static () => 0), isHost: side == 0))];
        QuickMatch.Enter();
        CONTROLLER.gameMode = CONTROLLER.GameMode.LocalMultiplayer;
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new MP_GroundScene(rooms[0])));
        host.RunSteps(30);
        var ground = (MP_GroundController)GroundPlay.Live!;
        CONTROLLER.meFirstBatting = 0;
        ground.GameModelScript.SetTeamIndex();
        ground.BowlNextBall("computer", "user");
        rooms[1].Step(rooms[0].Agreement.Number, Known);
        ground.StartBowling();
        var began = Clock.Now;
        host.RunSteps(60);

        Assert.Equal(Known, (Clock.Now - began) / Clock.Step, 1f);
        Assert.InRange(ground.SecondsHeld, .3f, .5f);
    }
}
