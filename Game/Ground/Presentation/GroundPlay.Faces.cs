namespace Game;

/// <summary>People from near: who took a wicket, among his mates, and the man who has to go, and now and then who is about to play.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which broken stumps and a raised finger are looked at first, and then who took the wicket.</summary>
    private const float StumpsHeld = 1.15f, FingerHeld = 1.5f, HeroHeld = 3;

    /// <summary>Metres from the camera to a face, and from the face down to the camera: behind his head are the stands.</summary>
    private const float FaceAway = 20, BelowTheFace = .45f;

    /// <summary>Metres from top to bottom of a picture, and from the face down to its middle: from the waist up, or with the feet.</summary>
    private static readonly (float High, float Below) waistUp = (1.2f, .25f), whole = (2.5f, .85f);

    /// <summary>The same for who is among his mates, all of whom are seen.</summary>
    private const float CrowdsPicture = 2.3f, Chests = .35f, Eyes = 1.65f;

    /// <summary>The share of his way to them by which the picture is ahead of him.</summary>
    private const float LeadsHim = .4f;

    /// <summary>Degrees a second by which the camera goes round them.</summary>
    private const float GoesRound = 1.6f;

    /// <summary>Seconds by which the camera lags behind him, and in which it comes round to a man who turns away; metres a second by which it comes closer.</summary>
    private const float HandHeld = .12f, ComesRound = 5, ComesNearer = 1.1f;

    /// <summary>Metres before him from which on somebody would cover him, if he is no farther aside, and from which on anybody would fill the picture.</summary>
    private const float BeforeHim = .75f, AsideOfHim = .65f, BeforeAll = 1.8f;

    /// <summary>Degrees from the sun.</summary>
    private const float BesideTheSun = 38;

    private readonly List<SceneObject> unseen = [];

    private Routine? faces;

    private void ShowFaces(float after)
    {
        faces?.Halt();
        faces = Run(FilmFaces(after, isWicket: true, (hero ?? fielder10Transform, HeroHeld), (batsmanTransform, float.PositiveInfinity)));
    }

    private void LeaveFaces()
    {
        faces?.Halt();
        ShowUnseen();
        GameModelScript.ShowControls(true);
    }

    private IEnumerator<Wait> FilmFaces(float after, bool isWicket, params (SceneObject Man, float Seconds)[] people)
    {
        yield return after;
        if (isWicket)
        {
            GameModelScript.HideAll();
            AnimationManager.GiveWay();
        }
        LeaveThePitch();
        foreach (var (man, seconds) in people)
        {
            var isWhole = !isWicket && !fielderTransform.Contains(man);
            var (until, face, away, isHeld) = (Clock.Now + seconds, Seen(), FaceAway, man == hero);
            ShowUnseen();
            var (way, picture) = (AheadOf(man), isWhole ? whole : waistUp);
            // A batsman has his chest to one side of where he looks.
            var aside = isWicket ? 0 : man == batsmanTransform && !IsRightHander ? -FromTheSide : FromTheSide;
            if (isHeld)
            {
                way = WithTheSun(SeenPlace(man), way);
                GatherRoundHim(way);
                face = SeenPlace(man) with { Y = Eyes };
            }
            else
            {
                way = Flat(ClearView.Of(face, face - way, away, face.Y - BelowTheFace, PeopleBeside(face)) - face);
            }
            while (Clock.Now < until && (isWicket || !IsPitchWanted))
            {
                away -= ComesNearer * Clock.Delta;
                if (isHeld)
                {
                    face = Vector3.Lerp(Vector3.Lerp(SeenPlace(man), heroesPlace, LeadsHim) with { Y = Eyes }, face, MathF.Exp(-Clock.Delta / GoesAlong));
                    way = Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, GoesRound * DEG2RAD * Clock.Delta));
                    FilmFace(face, way, away, (CrowdsPicture, Chests));
                }
                else
                {
                    face = Vector3.Lerp(Seen(), face, MathF.Exp(-Clock.Delta / HandHeld));
                    way = Flat(Vector3.Lerp(AheadOf(man), way, MathF.Exp(-Clock.Delta / ComesRound)));
                    FilmFace(face, Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, aside * DEG2RAD)), away, picture);
                }
                yield return 0;
                if (!ultraMotionCamera.Enabled)
                {
                    ShowUnseen();
                    yield break;
                }
            }

            // Who crouches or bends does not take the picture down with him.
            Vector3 Seen() => isWhole ? man.Position + Vector3.UnitY * Eyes : FaceOf(man);
        }
        BackToThePitch();
    }

    private void LeaveThePitch()
    {
        GameModelScript.ShowControls(false);
        (mainCamera.Enabled, mainCamera.Inset, umpireCamera.Enabled, ultraMotionCamera.Enabled) = (false, null, false, true);
        ShowUmpires(false);
    }

    private void BackToThePitch()
    {
        ShowUnseen();
        (mainCamera.Enabled, ultraMotionCamera.Enabled) = (true, false);
        GameModelScript.ShowControls(true);
        ShowUmpires(true);
    }

    private void FilmFace(Vector3 face, Vector3 way, float away, (float High, float Below) picture)
    {
        HideWhoStandsBefore(face, way);
        var eye = LongLens.Behind(face - Vector3.UnitY * BelowTheFace, way, away);
        ultraMotionCamera.FieldOfView = LongLens.View(picture.High * away / FaceAway, MathF.Max(GroundDistance(eye, face), 1));
        ultraMotionCamera.Owner.Position = eye;
        ultraMotionCamera.Owner.LookAt(face - Vector3.UnitY * picture.Below);
    }

    private void HideWhoStandsBefore(Vector3 face, Vector3 way)
    {
        ultraMotionCamera.Without = [.. ultraMotionCamera.Without.Union(Everybody.Where(man => IsInTheWay((SeenPlace(man) - face) with { Y = 0 })))];

        bool IsInTheWay(Vector3 beside)
        {
            var ahead = Vector3.Dot(beside, way);
            return ahead > BeforeAll || (ahead > BeforeHim && (beside - way * ahead).Length() < AsideOfHim);
        }
    }

    /// <summary>Until the next view of play.</summary>
    private void Hide(IEnumerable<SceneObject> people)
    {
        var seen = people.Where(man => man.Get<Visual>() is { Enabled: true }).ToArray();
        unseen.AddRange(seen);
        Show(seen, false);
    }

    private void ShowUnseen()
    {
        ultraMotionCamera.Without = [];
        Show(unseen, true);
        unseen.Clear();
    }

    private static Vector3 FaceOf(SceneObject man) => man.Get<Motion>()!.Bone("Head").Position;

    /// <summary>Where he looks: a batsman stands sideways to it.</summary>
    private static Vector3 AheadOf(SceneObject man)
    {
        var head = man.Get<Motion>()!.Bone("Head");
        return Flat(head.ToWorld(Vector3.UnitZ) - head.Position);
    }

    /// <summary>The way to a camera that has the sun behind it, a little on one side: faces are bright and not flat.</summary>
    /// <param name="ahead">Of the two sides it takes the one to which he looks.</param>
    private Vector3 WithTheSun(Vector3 place, Vector3 ahead)
    {
        var sun = GroundPlan.Bearing(default, SunnySide);
        var way = new[] { sun - BesideTheSun, sun + BesideTheSun }.Select(GroundPlan.Direction).MaxBy(side => Vector3.Dot(side, ahead));
        return GroundPlan.FromCentre(place + way * FaceAway) < LongLens.InsideTheBoards ? way : Flat(-place);
    }

    private Vector3 SunnySide => GameModelScript.ABDScript?.SunnySide ?? Mood.SunnySide;

    private static Vector3 Flat(Vector3 way) => Vector3.Normalize(way with { Y = 0 });
}
