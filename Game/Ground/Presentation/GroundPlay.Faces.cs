namespace Game;

/// <summary>What a wicket means to them: the face of the bowler who runs for joy, and then of the man who has to go.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which broken stumps and a raised finger are looked at first, and then the bowler.</summary>
    private const float StumpsHeld = 1.15f, FingerHeld = 1.5f, BowlerHeld = 1.7f;

    /// <summary>Metres from the camera to a face, from top to bottom of its picture, from the face down to the middle of that, and down to the camera: behind his head are the stands.</summary>
    private const float FaceAway = 8, FacePicture = 1.2f, Chest = .2f, BelowTheFace = .45f;

    /// <summary>Seconds by which the camera lags behind him, and in which it comes round to a man who turns away; metres a second by which it comes closer.</summary>
    private const float HandHeld = .12f, ComesRound = 2, ComesNearer = .5f;

    /// <summary>The part of the picture's height by which a face stands left of the banner.</summary>
    private const float LeftOfTheBanner = .33f;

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
            var (until, face, away) = (Clock.Now + seconds, FaceOf(man), FaceAway);
            var way = Flat(ClearView.Of(face, face - AheadOf(man), away, face.Y - BelowTheFace, PeopleBeside(face)) - face);
            while (Clock.Now < until)
            {
                face = Vector3.Lerp(FaceOf(man), face, MathF.Exp(-Clock.Delta / HandHeld));
                way = Flat(Vector3.Lerp(AheadOf(man), way, MathF.Exp(-Clock.Delta / ComesRound)));
                away -= ComesNearer * Clock.Delta;
                FilmFace(face, way, away);
                yield return 0;
                if (!ultraMotionCamera.Enabled)
                {
                    yield break;
                }
            }
        }
    }

    private void FilmFace(Vector3 face, Vector3 way, float away)
    {
        var aside = new Vector3(-way.Z, 0, way.X) * (FacePicture * LeftOfTheBanner * away / FaceAway);
        ultraMotionCamera.FieldOfView = 2 * MathF.Atan(FacePicture / 2 / FaceAway) / DEG2RAD;
        ultraMotionCamera.Owner.Position = face + way * away - Vector3.UnitY * BelowTheFace;
        ultraMotionCamera.Owner.LookAt(face - Vector3.UnitY * Chest + aside);
    }

    private static Vector3 FaceOf(SceneObject man) => man.Get<Motion>()!.Bone("Head").Position;

    /// <summary>Where he looks: a batsman stands sideways to it.</summary>
    private static Vector3 AheadOf(SceneObject man)
    {
        var head = man.Get<Motion>()!.Bone("Head");
        return Flat(head.ToWorld(Vector3.UnitZ) - head.Position);
    }

    private static Vector3 Flat(Vector3 way) => Vector3.Normalize(way with { Y = 0 });
}
