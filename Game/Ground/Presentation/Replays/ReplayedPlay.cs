namespace Game;

/// <summary>The ball that is shown again. Its people and things stand as they did at the second of the tape that is on show.</summary>
public sealed class ReplayedPlay(GroundPlay play) : FilmedPlay(play)
{
    private readonly GroundPlay play = play;

    public BallTape Tape => play.Tape;

    /// <summary>The ball as it is seen, which may be beside where play has it.</summary>
    public SceneObject SeenBall => play.ballSeen;

    public SceneObject Bat => play.batCollider;

    /// <summary>The striker's stumps were hit by the bowler.</summary>
    public bool IsBowled => play.Contact.savedSummary == "bowled";

    /// <summary>One must see whether it touched the bat.</summary>
    public bool IsTouchInDoubt => play.Reviews.savedUltraEdgeAppeal || play.Appeals.lbwAppeal;

    public bool IsBallAtTheBat => Tape.Contact >= 0
        ? Tape.Now >= Tape.Contact
        : play.ballTransform.Position.Z >= play.batSeen.Position.Z || (play.Appeals.lbwAppeal && Tape.Now >= Tape.Outcome);

    /// <summary>The ball met the pads first, and one must see where it would have gone. A review asks first whether the bat was there.</summary>
    public bool IsWayInDoubt => play.Appeals.lbwAppeal && !(play.GameModelScript.Replays.askedForReview && play.Batting.IsStroke);

    /// <summary>The stumps at which somebody may be out of his ground.</summary>
    public Vector3 AppealedWicket => (play.Appeals.runOutMadeBy == "bowler" && !play.isStumpingAppeal ? play.stump2Spot : play.stump1Spot).Position;

    /// <summary>All who went for the ball.</summary>
    public IEnumerable<Fielder> Chasers => play.Fielding.ActiveFielders;

    // What play hears of the replay.

    /// <summary>The ball's way is shown in a picture of its own.</summary>
    public void BeginBallPath() => play.ReviewFilm.BeginBallPath();

    /// <summary>The same for bat and ball.</summary>
    public void BeginEdgeView() => play.ReviewFilm.BeginEdgeView(play.Reviews.isUltraEdgeOut, play.Reviews.isMildEdge);

    /// <summary>The striker is honoured, who is no part of the ball that was announced.</summary>
    public void OnStrikerShown() => play.GameModelScript.Caption.Show("");

    public void EndReplay() => play.Playback.SkipReplay();
}
