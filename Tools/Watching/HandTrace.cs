using System.Numerics;
using Engine;
using Game;

namespace Tools.Watching;

/// <summary>Looks how far the ball, as it is seen, is from the hands that have just taken it, and how far it rises into them.</summary>
internal sealed class HandTrace(GroundPlay ground)
{
    /// <summary>Steps that it may fly on once play has it in the hand.</summary>
    private const int Arriving = 3;

    /// <summary>Steps before it is in the hands in which they may draw it there.</summary>
    private const int Drawing = 16;

    /// <summary>Metres above the lawn below which a ball rolls or just hops.</summary>
    private const float Low = .2f;

    private readonly SceneObject ball = Scene.Current.Find("Ball/Seen")!;
    private readonly Queue<(Vector3 Seen, float Free)> steps = [];
    private int held;
    private bool wasIn;

    public List<(string What, float Metres)> Takes { get; } = [];

    /// <summary>How far balls that come along the lawn rise into the hands, and in which motion.</summary>
    public List<(string What, float Metres)> Rises { get; } = [];

    public void Step()
    {
        held = ground.Ball.Hand is null ? 0 : held + 1;
        if (held == Arriving)
        {
            var holder = ground.Ball.Hand!.Parent!.Parent!;
            var motion = holder.Get<Motion>()!;
            var palm = holder.ToWorld(((FigurePlayer)motion.Player).PalmAt(holder.ToLocal(ball.Position)));
            Takes.Add(($"{holder.Name}: {motion.State}", Vector3.Distance(ball.Position, palm)));
        }
        var isIn = ground.seenBall.IsInHand;
        steps.Enqueue((ball.Position, ground.ballTransform.Position.Y));
        if (steps.Count > Drawing)
        {
            steps.Dequeue();
        }
        if (isIn && !wasIn && ground.ballHitTheBall)
        {
            Judge();
        }
        wasIn = isIn;
    }

    private void Judge()
    {
        var way = steps.ToArray();
        if (way[..^1].All(static step => step.Free < Low))
        {
            var taker = ground.Fielders.Skip(1).MinBy(fielder => GroundPlan.Distance(fielder.Place, ball.Position))!;
            Rises.Add((taker.Body.Get<Motion>()!.State, way[^1].Seen.Y - way[^2].Free));
        }
    }
}
