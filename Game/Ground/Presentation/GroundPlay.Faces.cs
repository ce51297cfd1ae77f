namespace Game;

/// <summary>What a wicket means to them: the face of the bowler who runs for joy, and then of the man who has to go.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which broken stumps and a raised finger are looked at first, and then the bowler.</summary>
    private const float StumpsHeld = 1.15f, FingerHeld = 1.5f, BowlerHeld = 1.7f;

    /// <summary>Metres from the camera to a face, from top to bottom of its picture, and from the face down to the middle of that.</summary>
    private const float FaceAway = 6.5f, FacePicture = 1.45f, Chest = .3f;

    /// <summary>Seconds by which the camera lags behind him, and metres a second by which it comes closer.</summary>
    private const float HandHeld = .12f, ComesNearer = .35f;

    /// <summary>The part of the picture's height by which a face stands left of the banner.</summary>
    private const float LeftOfTheBanner = .38f;

    private Routine? faces;

    private void ShowFaces(float after)
    {
        faces?.Halt();
        faces = Run(FilmFaces(after));
    }

    private IEnumerator<Wait> FilmFaces(float after)
    {
        yield return after;
        GameModelScript.HideAll();
        (mainCamera.Enabled, mainCamera.Inset, umpireCamera.Enabled, ultraMotionCamera.Enabled) = (false, null, false, true);
        ShowUmpires(false);
        foreach (var (man, seconds) in new[] { (fielder10Transform, BowlerHeld), (batsmanTransform, float.PositiveInfinity) })
        {
            var (until, face) = (Clock.Now + seconds, FaceOf(man));
            var eye = ClearView.Of(face, face * 2 - Before(man, face), FaceAway, face.Y - .1f, PeopleBeside(face)) - face;
            ultraMotionCamera.Owner.Position = face + eye;
            while (Clock.Now < until)
            {
                face = Vector3.Lerp(FaceOf(man), face, MathF.Exp(-Clock.Delta / HandHeld));
                eye -= Vector3.Normalize(eye) * ComesNearer * Clock.Delta;
                FilmFace(face, eye);
                yield return 0;
                if (!ultraMotionCamera.Enabled)
                {
                    yield break;
                }
            }
        }
    }

    private void FilmFace(Vector3 face, Vector3 eye)
    {
        var (camera, away) = (ultraMotionCamera, eye.Length());
        camera.FieldOfView = 2 * MathF.Atan(FacePicture / 2 / FaceAway) / DEG2RAD;
        camera.Owner.Position = face + eye;
        var right = Vector3.Normalize(new Vector3(-eye.Z, 0, eye.X));
        camera.Owner.LookAt(face - Vector3.UnitY * Chest + right * (FacePicture * LeftOfTheBanner * away / FaceAway));
    }

    private static Vector3 FaceOf(SceneObject man) => man.Get<Motion>()!.Bone("Head").Position;

    private static Vector3 Before(SceneObject man, Vector3 face) => face + GroundPlan.Direction(90 - man.Angles.Y);
}
