namespace Game;

/// <summary>The ball that is shown again. Its people and things stand as they did at the second of the tape that is on show.</summary>
public interface IReplayedPlay : IFilmedPlay
{
    BallTape Tape { get; }

    /// <summary>The ball as it is seen, which may be beside where play has it.</summary>
    SceneObject SeenBall { get; }

    SceneObject Bat { get; }

    /// <summary>The striker's stumps were hit by the bowler.</summary>
    bool IsBowled { get; }

    /// <summary>One must see whether it touched the bat.</summary>
    bool IsTouchInDoubt { get; }

    bool IsBallAtTheBat { get; }

    /// <summary>It was stopped by the pads before anything else, and one must see where it would have gone.</summary>
    bool IsWayInDoubt { get; }

    /// <summary>The stumps at which somebody may be out of his ground.</summary>
    Vector3 AppealedWicket { get; }

    /// <summary>All who went for the ball.</summary>
    IEnumerable<Fielder> Chasers { get; }

    // What play hears of the replay.

    /// <summary>The ball's way is shown in a picture of its own.</summary>
    void BeginBallPath();

    /// <summary>The same for bat and ball.</summary>
    void BeginEdgeView();

    /// <summary>The striker is honoured, who is no part of the ball that was announced.</summary>
    void OnStrikerShown();

    void EndReplay();
}
