namespace Game;

/// <summary>Where a ball that was hit ends, slowly and from low down: it goes over the rope before the boards, or comes to somebody.</summary>
internal sealed class OutcomeReplay(ReplayedPlay play, ReplayCamera camera)
{
    /// <summary>Seconds of play that are seen before somebody has it, and before it crosses the rope.</summary>
    private const float SecondsBefore = .38f;
    private const float SecondsBeforeRope = .2f;

    /// <summary>Seconds before the end from which on it is slower.</summary>
    private const float SlowSeconds = .3f;
    private const float ComingPace = .55f;
    private const float EndPace = .3f;

    /// <summary>Metres inside the rope, and along it from where the ball crosses it, at which a still camera lies in wait for it.</summary>
    private const float InsideRope = 2.4f;
    private const float AlongRope = 7;

    /// <summary>How high it lies there, and how high it looks.</summary>
    private const float OverTheGrass = .7f;
    private const float CushionHeight = .85f;

    /// <summary>Metres from top to bottom of its picture.</summary>
    private const float RopePicture = 3;

    /// <summary>Metres to the camera that sees somebody pick the ball up, and its height.</summary>
    private const float MetresAway = 26;
    private const float KneeHeight = .75f;

    /// <summary>Metres from top to bottom of its picture where the ball is.</summary>
    private const float LeastPicture = 3.4f;
    private const float MostPicture = 7;

    /// <summary>Metres from the ball within which somebody belongs into its picture, and within which he still runs after a four.</summary>
    private const float AtTheBall = 7;
    private const float ChasesIt = 12;

    /// <summary>So many times as far away counts whoever the ball has passed.</summary>
    private const float PassedBy = 2;

    /// <summary>What the still camera shows.</summary>
    private Shot atTheRope;

    private Vector3 Ball => play.Ball.Place;

    private bool IsFour => play is { IsOverTheRope: true, IsOverTheBoards: false };

    /// <summary>Who runs after it or dives.</summary>
    private Vector3? WhoIsAtIt => WhoIsWithin(AtTheBall);

    /// <returns>Whether there is anybody to see: nobody goes after a six, nor after many a four.</returns>
    public bool Cut(float end)
    {
        play.Tape.Show(end);
        camera.Lens.Without = [];
        if (play.IsOverTheBoards)
        {
            return false;
        }
        if (IsFour)
        {
            return WaitAtTheRope(end);
        }
        var eye = ClearView.BeforeTheStands(Ball, MetresAway, KneeHeight, play.PeopleBeside(Ball));
        GoOnAt(end - SecondsBefore);
        camera.Hand.Cut(eye, Ball, WhoIsAtIt, LeastPicture, MostPicture);
        return true;
    }

    public void Follow()
    {
        Clock.Scale = play.Tape.Outcome >= 0 && play.Tape.Now > play.Tape.Outcome - SlowSeconds ? EndPace : ComingPace;
        if (!IsFour)
        {
            camera.Hand.Follow(Ball, WhoIsAtIt, LeastPicture, MostPicture);
            return;
        }
        (camera.Lens.Owner.Angles, camera.Lens.FieldOfView) = (atTheRope.Angles, atTheRope.View);
        if (play.Tape.Now <= play.Tape.Outcome)
        {
            camera.TakeIn(play.SeenBall.Position);
        }
    }

    /// <summary>Goes on from there, but never back.</summary>
    private void GoOnAt(float second) => play.Tape.GoTo(MathF.Max(play.Tape.Now, second));

    /// <summary>The ball flies into the picture and out of it, over the cushion, with who runs after it.</summary>
    private bool WaitAtTheRope(float end)
    {
        var (eye, cushion) = (AtTheRope(), Ball with { Y = CushionHeight });
        camera.Cut(new(eye, Aim.Angles(eye, cushion), LongLens.View(RopePicture, AlongRope)));
        var isChased = false;
        if (WhoIsWithin(ChasesIt) is { } chaser)
        {
            camera.Hand.CutToBoth(eye, cushion, chaser, RopePicture);
            isChased = camera.Hand.Holds(chaser + Vector3.UnitY);
        }
        if (!isChased && play.Tape.Contact >= 0)
        {
            return false;
        }
        atTheRope = new(eye, camera.Lens.Owner.Angles, camera.Lens.FieldOfView);
        GoOnAt(end - SecondsBeforeRope);
        Follow();
        return true;
    }

    /// <summary>On the side where fewer are in the way.</summary>
    private Vector3 AtTheRope()
    {
        var outwards = GroundPlan.Level(Ball);
        var along = new Vector3(outwards.Z, 0, -outwards.X) * AlongRope;
        var place = outwards * (Boundary.Rope - InsideRope) + Vector3.UnitY * OverTheGrass;
        return new[] { place + along, place - along }.MaxBy(eye => play.Chasers.Select(fielder => GroundPlan.Distance(fielder.Place, eye)).DefaultIfEmpty(0).Min());
    }

    /// <summary>Who goes for the ball and is nearest to it; soon after it has passed him, the next one whom it comes to.</summary>
    private Vector3? WhoIsWithin(float metres)
    {
        var taker = play.Chasers.MinBy(fielder => GroundPlan.Distance(fielder.Place, Ball) * (play.Ball.HasPassed(fielder.Place) ? PassedBy : 1));
        return taker is not null && GroundPlan.Distance(taker.Place, Ball) < metres ? taker.Place : null;
    }
}
