using Game;

namespace Tools.Watching;

/// <summary>Counts the balls of a match from step to step.</summary>
internal sealed class BallCount
{
    private bool wasOver = true;

    public int Balls { get; private set; }

    public void Look(GroundPlay ground)
    {
        var isOver = ground.report is not null;
        Balls += wasOver && !isOver ? 1 : 0;
        wasOver = isOver;
    }
}
