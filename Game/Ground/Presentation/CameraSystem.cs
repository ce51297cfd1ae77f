namespace Game;

/// <summary>
/// Places the main camera for each ball: behind the bowler's end, or behind the striker while the player bats in the
/// batting view.
/// </summary>
public sealed class CameraSystem : Component
{
    private const float GlidePart = .05f;

    private static readonly Dictionary<string, float> tilts = new() { ["fast"] = 9, ["medium"] = 9.7f, ["spin"] = 10.3f };

    private readonly SceneObject pivot = Scene.Current.Find("CamObject")!;
    private readonly SceneObject eye = Scene.Current.Find("Main Camera")!;
    private readonly SmoothLookAt pivotLook;
    private readonly SmoothLookAt eyeLook;
    private readonly Camera lens;
    private Vector3 glideTo;
    private bool glides;

    public CameraSystem()
    {
        (pivotLook, eyeLook, lens) = (pivot.Get<SmoothLookAt>()!, eye.Get<SmoothLookAt>()!, eye.Get<Camera>()!);
    }

    /// <summary>Pitch of the view from the bowler's end; a bowler of no known type keeps the last one.</summary>
    public float Tilt { get; private set; } = 9;

    private static Vector3 Ball => Scene.Current.Find("Ball")!.Position;

    /// <summary>Takes the tilt that suits a bowler's type.</summary>
    public void TiltFor(string bowlerType) => Tilt = tilts.GetValueOrDefault(bowlerType, Tilt);

    /// <summary>Hangs the main camera on the striker's crease for the batting view, or sets it free.</summary>
    public void SetCameraParent(bool battingView)
    {
        eye.PutUnder(battingView ? pivot : null, stay: !battingView);
        lens.FieldOfView = battingView ? lens.FieldOfView : 15;
    }

    /// <summary>The view in which a ball begins.</summary>
    /// <param name="start">Where the bowler wants to be seen from.</param>
    /// <param name="mirrored">He bowls from the left and the player bats.</param>
    public void ResetMainCam(bool battingView, bool rightHander, string bowlerType, Vector3 start, bool mirrored)
    {
        glides = false;
        (pivotLook.Enabled, eyeLook.Enabled) = (true, false);
        pivot.PutUnder(null, stay: true);
        (pivot.Position, pivot.Angles) = (new Vector3(0, 2, 8.8f), new Vector3(0, 180, 0));
        TiltFor(bowlerType);
        if (battingView)
        {
            var side = rightHander ? 1 : -1;
            lens.FieldOfView = 45;
            (eye.LocalPosition, eye.LocalAngles) = (new Vector3(side, -.5f, -3.75f), new Vector3(8, -10 * side, 0));
            return;
        }
        lens.FieldOfView = 8;
        (eye.Position, eye.Angles) = (mirrored ? start with { X = -start.X } : start, new Vector3(Tilt, 0, 0));
    }

    /// <summary>Keeps or stops turning the batting view towards its target.</summary>
    public void StopLookAt(bool looks) => pivotLook.Enabled = looks;

    /// <summary>Both look-at components follow the ball or the bowler.</summary>
    public void LookAtTargetChange(string target, bool rightHander = true)
    {
        if (target == "ball")
        {
            pivotLook.target = eyeLook.target = Scene.Current.Find("Ball");
        }
        else if (target == "bowler")
        {
            pivotLook.target = eyeLook.target = Scene.Current.Find("Fielders/Fielder10");
            eyeLook.Enabled = true;
            pivot.Position = new Vector3(rightHander ? -3 : 3, 4.5f, 14);
        }
    }

    /// <summary>Draws the batting view back while the ball comes.</summary>
    public void MoveCamObjectBack(bool moves)
    {
        eyeLook.Enabled = moves;
        pivot.Position += moves ? new Vector3(0, 0, 15 * Clock.Delta) : default;
    }

    /// <summary>The batting view after the hit: it glides round until a fielder goes for the ball, then follows the ball.</summary>
    public void SlerpTheMainCam(bool ballOnBoundary, float angle, SceneObject? fielder)
    {
        if (fielder is null)
        {
            glideTo = ballOnBoundary ? glideTo : CalculatePositionOfCam(angle);
            StartGlide(() => eyeLook.Enabled = true);
            eye.Position = Vector3.Lerp(eye.Position, glideTo, GlidePart);
            return;
        }
        var ball = Ball;
        var distance = ball.Length();
        StartGlide(() =>
        {
            (eye.Angles, eyeLook.damping) = (default, 5000);
            (pivot.LocalPosition, pivot.LocalAngles) = (default, new Vector3(0, 180, 0));
        });
        eyeLook.Enabled = !ballOnBoundary && (ball.Y <= 5 || distance >= 50);
        if (distance < 50)
        {
            lens.FieldOfView = 60;
            eye.LocalPosition = new Vector3(-ball.X, 3, -(ball.Z + 10));
        }
    }

    /// <summary>A place 20 m from the middle, on the far side of a stroke.</summary>
    public static Vector3 CalculatePositionOfCam(float angle)
    {
        var (sine, cosine) = MathF.SinCos((angle + 180) * MathF.PI / 180);
        return new Vector3(20 * cosine, 5, 20 * sine);
    }

    private void StartGlide(Action prepare)
    {
        if (!glides)
        {
            glides = true;
            pivotLook.Enabled = false;
            prepare();
        }
    }
}
