using System.Numerics;
using Engine;
using Game;

namespace Tools.Views;

/// <summary>Looks how far the ball, as it is seen, is from the hands that have just taken it.</summary>
internal sealed class HandTrace(GroundPlay ground)
{
    /// <summary>Steps that it may fly on once play has it in the hand.</summary>
    private const int Arriving = 3;

    private readonly SceneObject ball = Scene.Current.Find("Ball/Seen")!;
    private int held;

    public List<float> Takes { get; } = [];

    public void Step()
    {
        held = ground.Ball.Hand is null ? 0 : held + 1;
        if (held == Arriving)
        {
            var hand = ground.Ball.Hand!.Parent!;
            var holder = hand.Parent!;
            Takes.Add(
                Vector3.Distance(ball.Position, holder.ToWorld(((FigurePlayer)holder.Get<Motion>()!.Player).PalmAt(holder.ToLocal(ball.Position), hand.Name))));
        }
    }
}
