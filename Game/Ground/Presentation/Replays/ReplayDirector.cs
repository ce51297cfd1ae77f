namespace Game;

/// <summary>
/// Directs a replay: who matters is seen large and slowly, one after the other, with the moments in which nothing happens left out.
/// <see cref="ReplayView"/> names all that it may show.
/// </summary>
public sealed class ReplayDirector
{
    // Seconds of play.

    /// <summary>The delivery is seen until so long after the ball has met the bat, and then the striker from before it does.</summary>
    private const float OffTheBat = .1f;
    private const float BeforeTheBat = .3f;

    /// <summary>By then the bat has swung through, and later it is over his shoulder.</summary>
    private const float ThroughTheBall = .26f;
    private const float AfterTheBat = .5f;

    /// <summary>Who catches the ball is seen so long before he does: it comes to him, and is near enough to see both.</summary>
    private const float BeforeHands = .2f;

    /// <summary>Time slows down so long before bat and ball meet.</summary>
    private const float Slowing = .16f;

    /// <summary>The ball is on the blade for so long before and after they meet.</summary>
    private const float OnTheBlade = .001f;

    /// <summary>Seconds for which who hit a boundary is seen at the end.</summary>
    private const float StrikerSeconds = 1.9f;

    // How fast time goes, 1 in play.

    /// <summary>The ball comes and the bat swings on.</summary>
    private const float StrokePace = .35f;

    /// <summary>Bat and ball are about to meet.</summary>
    private const float MeetingPace = .055f;

    /// <summary>The ball is on the blade: the picture all but stands.</summary>
    private const float BladePace = .003f;

    private const float HandsPace = .25f;
    private const float StrikerPace = .6f;

    /// <summary>Metres round the striker in which nobody else is seen while he is honoured: the long lens would put him at his side.</summary>
    private const float ElbowRoom = 25;

    /// <summary>Metres from top to bottom of a picture, and how high its middle is.</summary>
    private static readonly (float High, float Middle)
        strokesPicture = (2.7f, 1.18f),
        handsPicture = (2.3f, 1.03f),
        strikersPicture = (1.8f, 1.48f);

    private readonly ReplayedPlay play;
    private readonly ReplayCamera camera;
    private readonly FootReplay foot;
    private readonly CreaseReplay crease;
    private readonly DeliveryReplay delivery;
    private readonly PersonReplay person;
    private readonly OutcomeReplay outcome;
    private readonly FlightReplay flight;

    /// <summary>The second at which the ball is at the bat, or passes it.</summary>
    private float atTheBat;

    private float strikerUntil;

    public ReplayDirector(ReplayedPlay play, Camera lens, SceneObject litCrease)
    {
        this.play = play;
        camera = new(lens);
        foot = new(play, camera, litCrease);
        crease = new(play, camera);
        delivery = new(play, camera);
        person = new(play, camera);
        outcome = new(play, camera);
        flight = new(play, camera);
    }

    public ReplayView View { get; private set; }

    private BallTape Tape => play.Tape;

    private bool IsBoundaryOffTheBat => play.IsOverTheRope && Tape.Contact >= 0;

    /// <summary>Shows something that is filmed elsewhere.</summary>
    public void Show(ReplayView view, Shot? picture = null)
    {
        View = view;
        if (picture is { } shot)
        {
            camera.Cut(shot);
        }
    }

    public void ShowTheCrease()
    {
        View = ReplayView.Crease;
        crease.Cut();
    }

    public void ShowTheFoot()
    {
        View = ReplayView.Foot;
        foot.Cut();
    }

    /// <summary>Where the pads were hit the way of the ball, else what it met.</summary>
    public void ShowTheBall()
    {
        if (play.IsWayInDoubt)
        {
            play.BeginBallPath();
            return;
        }
        atTheBat = play.IsBowled ? Tape.Outcome : Tape.Contact >= 0 ? Tape.Contact : PassesTheBat();
        if (Tape.Release < 0 || play.IsTouchInDoubt)
        {
            ShowTheStroke();
            return;
        }
        View = ReplayView.Delivery;
        delivery.Cut();
        Film();
    }

    /// <summary>One step.</summary>
    public void Film()
    {
        switch (View)
        {
            case ReplayView.Foot: FilmTheFoot(); break;
            case ReplayView.Delivery when Tape.Now > atTheBat + OffTheBat: ShowTheStroke(); break;
            case ReplayView.Delivery: delivery.Follow(); break;
            case ReplayView.Stroke: FilmTheStroke(); break;
            case ReplayView.Outcome: outcome.Follow(); break;
            case ReplayView.Flight: flight.Follow(); break;
            case ReplayView.Hands: person.Follow(withBall: true); break;
            case ReplayView.Striker: person.Follow(); break;
        }
    }

    /// <summary>The bails fall: one step.</summary>
    public void FilmTheCrease()
    {
        if (!crease.Follow())
        {
            play.EndReplay();
        }
    }

    /// <summary>A replay of a boundary ends with the man who hit it.</summary>
    public bool LooksBackAtStriker()
    {
        if (View is ReplayView.Outcome or ReplayView.Flight && IsBoundaryOffTheBat)
        {
            strikerUntil = Tape.Now + StrikerSeconds * StrikerPace;
            Clock.Scale = StrikerPace;
            play.OnStrikerShown();
            View = ReplayView.Striker;
            person.Cut(play.Striker, strikersPicture, Tape.Now, StrikerSeconds * StrikerPace, static _ => 0, ElbowRoom);
            // Only their tops would show beside him.
            camera.Lens.Without = [.. camera.Lens.Without, .. play.Wickets];
        }
        return View == ReplayView.Striker && Tape.Now < strikerUntil;
    }

    public void End() => foot.End();

    /// <summary>Where nothing else came of a no-ball, the foot was all there is to see.</summary>
    private void FilmTheFoot()
    {
        if (foot.Follow())
        {
            return;
        }
        if (play.IsOverTheRope || play.IsBowled || play.IsCaught)
        {
            ShowTheBall();
        }
        else
        {
            play.EndReplay();
        }
    }

    /// <summary>The pads may stop it before.</summary>
    private float PassesTheBat()
    {
        var (second, last) = (Tape.Release, Tape.Outcome < 0 ? Tape.Seconds : Tape.Outcome);
        do
        {
            second += Clock.Step;
            Tape.Show(second);
        }
        while (play.Ball.Place.Z < play.Bat.Position.Z && second < last);
        return second;
    }

    private void ShowTheStroke()
    {
        Tape.Show(atTheBat + BeforeHands);
        var later = play.SeenBall.Position;
        Tape.Show(atTheBat - BeforeHands);
        var earlier = play.SeenBall.Position;
        Tape.Show(atTheBat);
        var (striker, ball) = (play.Striker.Position, play.SeenBall.Position);
        var (comes, leaves) = (GroundPlan.Level(ball - earlier), GroundPlan.Level(later - ball));
        // The blade has turned it that way, and hides it from the other side.
        var blade = Tape.Contact >= 0 ? GroundPlan.Level(leaves - comes * 1.01f) : default;
        var bat = Facing.Front(play.Striker) + ((play.SeenBall.Position - Facing.FaceOf(play.Striker)) with { Y = 0 });
        View = ReplayView.Stroke;
        person.Cut(play.Striker, strokesPicture, Math.Max(0, atTheBat - BeforeTheBat), BeforeTheBat + AfterTheBat, play.IsBowled
            ? way => -2 * ClearView.Hides(striker, striker + way * PersonReplay.MetresAway, play.Wickets[0].Position)
            // The striker has his front to the camera then, and the ball goes across the picture and not behind his back.
            : way => Vector3.Dot(way, bat + blade) + MathF.Abs(Vector3.Cross(way, leaves).Y));
    }

    private void FilmTheStroke()
    {
        var since = Tape.Now - atTheBat;
        if (play.IsTouchInDoubt && play.IsBallAtTheBat)
        {
            // Whether bat or pads were first is seen from nearer.
            play.BeginEdgeView();
        }
        else if (!play.IsBowled && !play.IsTouchInDoubt && (since > AfterTheBat || (since > ThroughTheBall && person.IsWide)
            || (Tape.Outcome > atTheBat && Tape.Now > Tape.Outcome - BeforeHands)))
        {
            ShowTheOutcome();
        }
        else
        {
            Clock.Scale = MathF.Abs(since) < OnTheBlade ? BladePace : float.Lerp(MeetingPace, StrokePace, MathF.Min(1, MathF.Abs(since) / Slowing));
            person.Follow(withBall: since > 0);
        }
    }

    private void ShowTheOutcome()
    {
        if (play.IsCaught)
        {
            ShowTheHands();
            return;
        }
        View = ReplayView.Outcome;
        var end = Tape.Outcome < 0 ? Tape.Seconds : Tape.Outcome;
        if (!outcome.Cut(end))
        {
            View = ReplayView.Flight;
            flight.Cut(end);
        }
    }

    private void ShowTheHands()
    {
        Tape.Show(Tape.Outcome);
        var ball = play.Ball.Place;
        var catcher = play.Everybody.Except([play.Striker, play.Partner, .. play.Umpires]).MinBy(man => GroundPlan.Distance(play.SeenPlace(man), ball))!;
        View = ReplayView.Hands;
        person.Cut(catcher, handsPicture, Math.Max(Tape.Now, Tape.Outcome - BeforeHands), 2 * BeforeHands, static _ => 0, withBall: true);
        Clock.Scale = HandsPace;
    }
}
