namespace Game;

/// <summary>
/// Pictures that leave play, with a camera of their own: who took a wicket, among his mates; and now and then, before a ball, who is
/// about to play or what else there is to see.
/// </summary>
public sealed class Cutaways(FilmedPlay play, Cameras cameras, Camera lens)
{
    /// <summary>Seconds for which broken stumps, and a raised finger, are looked at before who took the wicket.</summary>
    public const float StumpsSeconds = 1.15f;
    public const float FingerSeconds = 1.5f;

    /// <summary>Seconds before a ball until the bowler may run in, and of them those for which the pitch is seen before something else.</summary>
    private const float LookSeconds = 2.2f;
    private const float PitchSeconds = .6f;

    /// <summary>Metres from the camera to a face at first, and by which it comes closer in a second.</summary>
    private const float MetresAway = 20;
    private const float MetresCloser = 1.1f;

    /// <summary>Metres from a face at which it stays, however long he is looked at.</summary>
    private const float ClosestMetres = 12;

    /// <summary>Metres from a face down to the camera: behind his head are the stands.</summary>
    private const float BelowFace = .45f;

    /// <summary>Degrees from which who is about to play is seen beside his own look.</summary>
    public const float FromTheSide = 32;

    /// <summary>Degrees from the sun at which the camera has it behind it: faces are bright and not flat.</summary>
    private const float BesideTheSun = 38;

    /// <summary>Seconds by which the camera lags behind a face, and behind a man who runs to his mates.</summary>
    private const float FaceLag = .12f;
    private const float RunnerLag = .25f;

    /// <summary>Seconds in which it comes round to a man who turns away.</summary>
    private const float RoundSeconds = 5;

    /// <summary>The share of a man's way to his mates by which the picture is ahead of him, and the degrees by which it goes round them in a second.</summary>
    private const float AheadOfHim = .4f;
    private const float RoundThem = 1.6f;

    /// <summary>Metres before a face from which on somebody covers it if he is not so many metres aside, and from which on anybody fills the picture.</summary>
    private const float CoversFace = .75f;
    private const float Aside = .65f;
    private const float FillsPicture = 1.8f;

    /// <summary>Metres from top to bottom of a picture of somebody, and from his face down to its middle.</summary>
    private static readonly (float High, float Below)
        waistUp = (1.2f, .25f),
        whole = (2.5f, .85f),
        withMates = (2.3f, .35f);

    private Routine? film;

    /// <summary>Begins the picture of somebody who may change for it in this step.</summary>
    private Func<Action>? first;

    /// <summary>The last ball was a wide or a no-ball: what was shown before it would come a second time.</summary>
    private bool isBowledAgain;
    private int lastBall = -1;

    /// <summary>The bowler waits for it to end, also while the pitch is still seen.</summary>
    private bool isBeforeBall;

    /// <summary>The hero's mates can stand round him, as nobody sees them get there. Told is the way from him to the camera.</summary>
    public event Action<Vector3>? HeroIsShown;

    public bool IsOn => lens.Enabled || (isBeforeBall && film is { Running: true });

    /// <summary>The player wants to see the pitch at once.</summary>
    private static bool IsPitchWanted => Input.Touch is not null || Input.Keystrokes.Count > 0;

    /// <summary>Who took the wicket, until something else is shown.</summary>
    /// <param name="after">Seconds until then.</param>
    public void ShowWicket(float after)
    {
        if (!play.HasFielders)
        {
            // The picture stays with the batsman.
            return;
        }
        var hero = play.Hero ?? play.Bowler.Body;
        Begin(FilmWicket(after, () => hero == play.Hero ? AmongHisMates(hero) : FaceTo(hero, waistUp, 0)));
    }

    /// <summary>While the player has nothing to do yet.</summary>
    /// <param name="balls">How many have been bowled in this innings.</param>
    public void ShowBeforeBall(int balls)
    {
        (isBowledAgain, lastBall) = (balls == lastBall, balls);
        new BeforeTheBall(play, this).LookAround(balls);
    }

    /// <summary>Somebody who is about to play, for a moment.</summary>
    /// <param name="change">What he does for it.</param>
    public void LookAt(SceneObject man, Action? change = null)
    {
        // A batsman has his chest to one side of where he looks.
        var aside = man == play.Striker && !play.IsRightHander ? -FromTheSide : FromTheSide;
        var isWhole = man == play.Striker || man == play.Keeper;
        BeginBeforeBall(FilmBeforeBall(() => FaceTo(man, isWhole ? whole : waistUp, aside), change, after: 0));
    }

    /// <summary>Once everybody has moved, who has changed for his picture is in it: the one before does not show him so.</summary>
    public void LateStep()
    {
        if (first is { } cut && !IsPitchWanted)
        {
            cameras.LookAway(isWicket: false);
            cut()();
        }
        first = null;
    }

    /// <summary>Something else, for as long.</summary>
    /// <param name="picture">What is seen after so many seconds.</param>
    /// <param name="change">What somebody does for it.</param>
    /// <param name="after">Seconds until its time begins to count; without a number it does at once.</param>
    public void Show(Func<float, Shot> picture, Action? change = null, float? after = 0)
    {
        BeginBeforeBall(FilmBeforeBall(Cut, change, after));

        Action Cut()
        {
            var began = Clock.Now;
            return () => picture(Clock.Now - began).Take(lens);
        }
    }

    /// <summary>Something else is shown.</summary>
    public void Leave()
    {
        film?.Halt();
        (first, isBeforeBall) = (null, false);
        lens.Without = [];
    }

    private void Begin(IEnumerator<Wait> pictures)
    {
        film?.Halt();
        first = null;
        film = play.Run(pictures);
    }

    private void BeginBeforeBall(IEnumerator<Wait> pictures)
    {
        Begin(pictures);
        isBeforeBall = true;
    }

    /// <summary>The pitch comes first, or it would flash up between the last ball and this.</summary>
    private IEnumerator<Wait> FilmBeforeBall(Func<Action> cut, Action? change, float? after)
    {
        if (after is { } seconds)
        {
            yield return seconds;
        }
        var (until, pitchUntil) = (Clock.Now + LookSeconds, Clock.Now + (isBowledAgain ? LookSeconds : PitchSeconds));
        while (Clock.Now < pitchUntil && !IsPitchWanted)
        {
            yield return 0;
        }
        if (IsPitchWanted || isBowledAgain)
        {
            yield break;
        }
        change?.Invoke();
        first = cut;
        yield return 0;
        cameras.LookAway(isWicket: false);
        lens.Without = [];
        var film = cut();
        while (Clock.Now < until && !IsPitchWanted)
        {
            film();
            yield return 0;
        }
        lens.Without = [];
        cameras.LookBack();
    }

    private IEnumerator<Wait> FilmWicket(float after, Func<Action> cut)
    {
        yield return after;
        cameras.LookAway(isWicket: true);
        lens.Without = [];
        var film = cut();
        while (true)
        {
            film();
            yield return 0;
        }
    }

    /// <summary>The hero runs to his mates or they to him, and the camera goes round them.</summary>
    private Action AmongHisMates(SceneObject hero)
    {
        var way = WithTheSun(play.SeenPlace(hero), Facing.Ahead(hero));
        HeroIsShown?.Invoke(way);
        var (face, away) = (play.SeenPlace(hero) with { Y = Facing.EyeHeight }, MetresAway);
        return () =>
        {
            away = MathF.Max(ClosestMetres, away - MetresCloser * Clock.Delta);
            var ahead = Vector3.Lerp(play.SeenPlace(hero), play.HeroesPlace, AheadOfHim) with { Y = Facing.EyeHeight };
            face = Vector3.Lerp(ahead, face, MathF.Exp(-Clock.Delta / RunnerLag));
            way = Turned(way, RoundThem * Clock.Delta);
            Frame(face, way, away, withMates);
        };
    }

    /// <param name="aside">Degrees from which he is seen beside his own look.</param>
    private Action FaceTo(SceneObject man, (float High, float Below) picture, float aside)
    {
        var (face, away) = (Seen(), MetresAway);
        var way = Facing.Ahead(man);
        way = GroundPlan.Level(ClearView.Of(face, face - way, away, face.Y - BelowFace, play.PeopleBeside(face)) - face);
        return () =>
        {
            away = MathF.Max(ClosestMetres, away - MetresCloser * Clock.Delta);
            face = Vector3.Lerp(Seen(), face, MathF.Exp(-Clock.Delta / FaceLag));
            way = GroundPlan.Level(Vector3.Lerp(Facing.Ahead(man), way, MathF.Exp(-Clock.Delta / RoundSeconds)));
            Frame(face, Turned(way, aside), away, picture);
        };

        // Who crouches or bends does not take the picture down with him.
        Vector3 Seen() => picture == whole ? man.Position + Vector3.UnitY * Facing.EyeHeight : Facing.FaceOf(man);
    }

    private void Frame(Vector3 face, Vector3 way, float away, (float High, float Below) picture)
    {
        lens.Without = [.. lens.Without.Union(play.Everybody.Where(man => IsInTheWay((play.SeenPlace(man) - face) with { Y = 0 }))).Union(play.Umpires)];
        var eye = LongLens.Behind(face - Vector3.UnitY * BelowFace, way, away);
        lens.FieldOfView = LongLens.View(picture.High * away / MetresAway, MathF.Max(GroundPlan.Distance(eye, face), 1));
        lens.Owner.Position = eye;
        lens.Owner.LookAt(face - Vector3.UnitY * picture.Below);

        bool IsInTheWay(Vector3 beside)
        {
            var ahead = Vector3.Dot(beside, way);
            return ahead > FillsPicture || (ahead > CoversFace && (beside - way * ahead).Length() < Aside);
        }
    }

    /// <summary>The way to a camera that has the sun behind it, a little on one side.</summary>
    /// <param name="ahead">Of the two sides it takes the one to which he looks.</param>
    private Vector3 WithTheSun(Vector3 place, Vector3 ahead)
    {
        var sun = GroundPlan.Bearing(default, play.SunnySide);
        var way = new[] { sun - BesideTheSun, sun + BesideTheSun }.Select(GroundPlan.Direction).MaxBy(side => Vector3.Dot(side, ahead));
        return GroundPlan.FromCentre(place + way * MetresAway) < LongLens.InsideTheBoards ? way : GroundPlan.Level(-place);
    }

    private static Vector3 Turned(Vector3 way, float degrees) => Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * GroundPlay.DEG2RAD));
}
