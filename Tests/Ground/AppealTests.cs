using System.Numerics;

namespace Tests;

public sealed class AppealTests
{
    /// <summary>Both run; the ball comes back to the bowler while a man's bat is close to the crease.</summary>
    [Theory]
    [InlineData(false, 8.6f, true)]
    [InlineData(true, 8.6f, true)]
    [InlineData(true, 8.9f, false)]
    public void The_third_umpire_looks_at_close_run_outs(bool replays, float batZ, bool isOut)
    {
        CONTROLLER.ActionReplayToggle = replays ? 1 : 0;
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        var board = Scene.Current.Find("ThirdUmpireBoard")!.Get<ThirdUmpireBoard>()!;
        var answers = new List<bool?>();
        for (var ball = 0; ball < 30 && answers.Count == 0; ball++)
        {
            match.Bowl();
            match.Hit(HitFlight.Arc(255 + ball, 16, 6, .8f, .5f));
            match.PlayUntil(() => ground.report is not null, withinSeconds: 90, eachStep: () =>
            {
                if (ground.action == GroundAction.AfterContact)
                {
                    StandShort(ground, batZ);
                }
                if (board.Owner.On && board.IsOut is { } answer && !answers.Contains(answer))
                {
                    answers.Add(answer);
                }
            });
        }

        Assert.Equal([isOut], answers);
        Assert.Equal(isOut ? WicketType.RunOut : WicketType.None, ground.report!.Wicket);
        Assert.False(board.Owner.On);
    }

    private static void StandShort(GroundPlay ground, float batZ)
    {
        ground.takingRun = true;
        ground.strikerScript.status = ground.runnerScript.status = "run";
        Put(ground.batsmanTransform, ground.batEdgeGO, -batZ);
        Put(ground.runnerTransform, ground.runnerBatEdgeGO, batZ);
    }

    /// <summary>Puts a man so that his bat reaches a place along the pitch; his feet stay behind it.</summary>
    private static void Put(SceneObject man, SceneObject bat, float z) =>
        man.Position = new Vector3(1.5f, 0, man.Position.Z + z - bat.Position.Z);
}
