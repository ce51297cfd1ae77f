namespace Game;

/// <summary>
/// Places the main camera for each ball: behind the bowler's end, or behind the striker while the player bats in the
/// batting view.
/// </summary>
public sealed class CameraSystem(Camera lens)
{
    private const float SwingTime = .6f, ClosingTime = .2f;

    /// <summary>From the rope behind the bowler a ball is watched all the way: the camera stands so far from the middle, and so high.</summary>
    private const float AtTheRope = 68, OverTheField = 8;

    /// <summary>
    /// Behind a high ball it is so far from where that comes down, and so high: ball and catcher are in one line, with lawn
    /// behind them and not the sky.
    /// </summary>
    private const float BehindTheBall = 45, OverTheBall = 8.5f;

    /// <summary>It looks out of the ground, not along the stands.</summary>
    private const float TowardsTheMiddle = .65f;

    /// <summary>Degrees round the ground between that camera and the way of the ball, which never runs beneath it.</summary>
    private const float Clear = 48;

    /// <summary>How far from the middle of the picture the score strip ends, and the keeper's cap shows, as parts of its half.</summary>
    private const float Strip = .7f, Cap = .85f;

    private const float CapHeight = 1.7f, Narrowest = 3.2f;

    private readonly SceneObject eye = lens.Owner;
    private Spring turn, distance, height, closing;

    /// <summary>Where the picture begins, along the pitch.</summary>
    private float startAt;

    /// <summary>The view in which a ball begins.</summary>
    /// <param name="start">Where the bowler is seen from.</param>
    public void ResetMainCam(bool battingView, bool rightHander, Vector3 start)
    {
        eye.StopTweens();
        turn = distance = height = closing = default;
        if (battingView)
        {
            var side = rightHander ? 1 : -1;
            lens.FieldOfView = 45;
            (eye.Position, eye.Angles) = (new Vector3(-side, 1.5f, 12.55f), new Vector3(8, 180 - 10 * side, 0));
            return;
        }
        (eye.Position, eye.Angles, startAt) = (start, default, float.NaN);
    }

    /// <summary>Closes in on the pitch.</summary>
    public void ComeCloser(Vector3 to, float seconds, float delay) => eye.MoveTo(to, seconds).Delay(delay).Ease(Ease.InOutSine);

    /// <summary>Shows all between a place on the pitch, right above the score strip, and the keeper.</summary>
    /// <param name="start">How far along the pitch that place is.</param>
    public void ShowPitch(float start, float keeper)
    {
        startAt = float.IsNaN(startAt) ? start : closing.Follow(startAt, start, ClosingTime);
        var feet = Aim.Angles(eye.Position, eye.Position with { Y = 0, Z = startAt }).X;
        var cap = Aim.Angles(eye.Position, eye.Position with { Y = CapHeight, Z = keeper }).X;
        var half = MathF.Max(Narrowest / 2, (feet - cap) / (Strip + Cap));
        lens.FieldOfView = 2 * half;
        eye.Angles = new Vector3(feet - Strip * half, MathF.Atan2(-eye.Position.X, -eye.Position.Z) * 180 / MathF.PI, 0);
    }

    /// <summary>Once the ball has passed the bat the camera swings round the middle, never across it.</summary>
    public void SlerpTheMainCam(Vector3 to)
    {
        var from = eye.Position;
        var bearing = MathF.Atan2(from.Z, from.X);
        var around = MathF.IEEERemainder(MathF.Atan2(to.Z, to.X) - bearing, MathF.Tau);
        var (sine, cosine) = MathF.SinCos(turn.Follow(bearing, bearing + around, SwingTime));
        var away = distance.Follow(new Vector2(from.X, from.Z).Length(), new Vector2(to.X, to.Z).Length(), SwingTime);
        eye.Position = new Vector3(away * cosine, height.Follow(from.Y, to.Y, SwingTime), away * sine);
    }

    /// <summary>
    /// Where the camera behind the bowler goes for a stroke. What went to the left of the picture goes on to the left: it
    /// gives way to a ball that comes towards it, on the other side, and looks past those on the pitch at one that goes away.
    /// </summary>
    public static Vector3 BehindTheBowler(float angle)
    {
        var aside = MathF.IEEERemainder(angle - 270, 360);
        var way = -MathF.CopySign(MathF.Min(Clear, (180 - MathF.Abs(aside)) / 2), aside);
        return GroundPlan.Direction(270 + way) * AtTheRope + Vector3.UnitY * OverTheField;
    }

    /// <summary>From there it flies after a high ball, to where it looks down on the place where that comes down.</summary>
    public static Vector3 Above(Vector3 landing, float angle)
    {
        var way = (BehindTheBowler(angle) * TowardsTheMiddle - landing) with { Y = 0 };
        return landing + way * MathF.Min(1, BehindTheBall / way.Length()) + Vector3.UnitY * OverTheBall;
    }

    /// <summary>One step straight on.</summary>
    /// <param name="seconds">By which the camera lags behind.</param>
    public void Fly(Vector3 to, float seconds)
    {
        var from = eye.Position;
        eye.Position = new Vector3(turn.Follow(from.X, to.X, seconds), height.Follow(from.Y, to.Y, seconds), distance.Follow(from.Z, to.Z, seconds));
    }

    /// <summary>A place 20 m from the middle, on the far side of a stroke.</summary>
    public static Vector3 CalculatePositionOfCam(float angle)
    {
        var (sine, cosine) = MathF.SinCos((angle + 180) * MathF.PI / 180);
        return new Vector3(20 * cosine, 5, 20 * sine);
    }
}
