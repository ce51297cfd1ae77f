namespace Game;

/// <summary>How far a ball has come. It gets on by these steps alone: whoever plays tells what has happened.</summary>
public abstract partial class FieldOfPlay
{
    /// <summary>What play does in each step; see <see cref="GroundAction"/>.</summary>
    public int action { get; private set; } = GroundAction.Parked;

    /// <summary>The ground is shown until a ball is called.</summary>
    public void StandBy() => action = GroundAction.Waiting;

    // Each ball goes this way.

    /// <summary>The picture comes to the bowler, whose delivery is asked for.</summary>
    public void BeginBall() => action = GroundAction.ZoomToBowler;

    public void OnDeliveryChosen() => action = GroundAction.BatsmanWaiting;

    public void OnStrikerReady() => action = GroundAction.BowlerWaiting;

    public void OnRunUp() => action = GroundAction.RunUp;

    public void OnRelease() => action = GroundAction.BeforeContact;

    /// <summary>The ball has met the bat, or got past the keeper: now they field it.</summary>
    public void OnFielding() => action = GroundAction.AfterContact;

    // What else is shown of the ground: a ball that was in play does not go on behind it.

    /// <summary>A scene, a review or another picture moves people as it likes.</summary>
    public void Park() => action = GroundAction.Parked;

    public void OnMilestone() => action = GroundAction.BatsmanCelebrates;

    public void ShowBarChart() => action = GroundAction.BarChart;
}
