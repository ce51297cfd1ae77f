using System.Numerics;

namespace Tests;

public sealed class SeenMatchTests
{
    /// <summary>On that rest matches between two machines, and whatever a trace proves.</summary>
    [Fact]
    public void A_match_is_the_same_whether_or_not_anybody_looks() => Assert.Equal(Play(viewer: null), Play(new Viewer()));

    /// <summary>Where the ball is, and what it can meet or an umpire judges, at each turn of the first balls.</summary>
    private static List<(int Step, string Ball, Vector3 Place, Vector3 Leg, Vector3 Foot)> Play(Viewer? viewer)
    {
        const int steps = 6000;
        QuickMatch.Enter();
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting, CONTROLLER.ActionReplayToggle) = (true, 1, 0);
        using var host = new Host("", seed: 5, window: false, ("Ground", () => new GroundScene()));
        new SceneObject("Player").Add(new SteadyPlayer());
        var ground = GroundController.instance!;
        var turns = new List<(int, string Ball, Vector3, Vector3, Vector3)>();
        for (var step = 0; step < steps; step++)
        {
            host.RunSteps(1);
            viewer?.Look();
            if (turns.Count == 0 || turns[^1].Ball != ground.ballStatus)
            {
                var leg = ground.Contact.contactTargets[2];
                turns.Add((step, ground.ballStatus, ground.ballTransform.Position, leg.Position, ground.runnerLeftLegEdge.Position));
            }
        }
        Assert.True(turns.Count > 10);
        return turns;
    }
}
