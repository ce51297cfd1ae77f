namespace Game;

/// <summary>
/// Where a figure is seen, in the space of the place that it has in play: it may be shown beside that, and is seen to brake
/// and turn by and by where play stops and turns it at once.
/// </summary>
internal sealed class SeenPlace
{
    /// <summary>Who gets so many metres further in one step has been put somewhere else.</summary>
    private const float MetresElsewhere = .8f;

    /// <summary>Who is shown nearer to his place in play than this turns as play turns him.</summary>
    private const float MetresBeside = .05f;

    /// <summary>His steps follow his pace within this time.</summary>
    private const float SecondsOfPace = .05f;

    private SceneObject? figure;
    private Momentum? momentum;

    /// <summary>Where play had him in the last step, and where he was seen then.</summary>
    private Vector3 stood, passed;

    /// <summary>Metres a second that he is seen to go the way that he faces.</summary>
    private float pace;

    /// <summary>Degrees by which he was told to face farther right, and how play had turned him then.</summary>
    private float yaw, toldAt;

    private (Vector3 Place, Quaternion Turn) now;
    private (Vector3, float, Vector3, float)? nowFrom;

    /// <summary>Where he was told to be seen, whatever weight he has.</summary>
    public (Vector3 Place, Quaternion Turn) Told { get; private set; } = (default, Quaternion.Identity);

    public bool IsAside => Told.Place != default;

    /// <summary>Metres a second at which he is seen to go; null where that is the pace of play.</summary>
    public float? Pace => momentum is null ? null : pace;

    /// <summary>
    /// Where he is seen and how he is turned there. What play does with him after his body has moved shows only in the next step.
    /// </summary>
    public (Vector3 Place, Quaternion Turn) Now
    {
        get
        {
            if (figure is null)
            {
                return Told;
            }
            var from = (figure.Position, figure.Angles.Y, Told.Place, yaw);
            if (from != nowFrom)
            {
                nowFrom = from;
                var (place, facing) = Shown;
                now = momentum is null || IsElsewhere(figure)
                    ? (place, YawOf(facing))
                    : (figure.ToLocal(momentum.Place + momentum.Way), YawOf(momentum.Facing + momentum.Turn - figure.Angles.Y));
            }
            return now;
        }
    }

    /// <summary>The same, but for his weight: he goes on facing as he was told, also if play has turned him since.</summary>
    private (Vector3 Place, float Yaw) Shown
    {
        get
        {
            var turned = Told.Place.Length() < MetresBeside || figure is null ? 0 : MathF.IEEERemainder(figure.Angles.Y - toldAt, 360);
            return turned == 0 ? (Told.Place, yaw) : (Vector3.Transform(Told.Place, YawOf(-turned)), yaw - turned);
        }
    }

    /// <summary>Play has put him in his place for this step.</summary>
    public void Stand(SceneObject figure)
    {
        if (IsElsewhere(figure))
        {
            ShowAt(default, 0);
        }
        stood = figure.Position;
        this.figure = figure;
        momentum?.Advance(figure.ToWorld(Shown.Place), figure.Angles.Y + Shown.Yaw, Clock.Delta);
        nowFrom = null;
        FollowPace(figure);
    }

    /// <param name="place">In the figure's own space.</param>
    /// <param name="yaw">Degrees by which he is seen to face farther right.</param>
    public void ShowAt(Vector3 place, float yaw)
    {
        Told = (place, YawOf(yaw));
        this.yaw = yaw;
        toldAt = figure?.Angles.Y ?? 0;
    }

    public void GiveWeight() => momentum ??= new Momentum();

    public void LoseWeight() => momentum = null;

    /// <summary>A cut: he was not on his way before it.</summary>
    public void ForgetWay() => momentum?.Forget();

    /// <summary>A change of motion turns his body by and by as it is; that needs no more weight.</summary>
    public void LeaveOut(float degrees) => momentum?.LeaveOut(degrees);

    /// <summary>By how much his weight will still keep him from his place in so many seconds.</summary>
    public Vector3 LagAfter(float seconds) =>
        momentum is null || figure is null ? default : figure.ToLocal(figure.Position + momentum.After(seconds));

    /// <summary>Where a place is for him as he is seen.</summary>
    public Vector3 ForHim(Vector3 place) => Vector3.Transform(place - Now.Place, Quaternion.Conjugate(Now.Turn));

    private bool IsElsewhere(SceneObject figure) => Vector3.Distance(stood, figure.Position) > MetresElsewhere;

    private void FollowPace(SceneObject figure)
    {
        var place = figure.ToWorld(Now.Place);
        var way = place - passed;
        passed = place;
        if (Clock.Delta > 0 && way.Length() < MetresElsewhere)
        {
            var ahead = Vector3.Transform(Vector3.UnitZ, YawOf(figure.Angles.Y) * Now.Turn);
            pace += (Math.Max(0, Vector3.Dot(way, ahead) / Clock.Delta) - pace) * Math.Min(1, Clock.Delta / SecondsOfPace);
        }
    }

    private static Quaternion YawOf(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees));
}
