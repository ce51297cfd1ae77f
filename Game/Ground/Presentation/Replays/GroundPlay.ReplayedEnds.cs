namespace Game;

/// <summary>Where a ball that was hit ends, seen in a replay slowly and from low down: it goes over the rope before the boards, or comes to somebody.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds of play that are seen before the end, and from when on it is slow.</summary>
    private const float BeforeTheEnd = .38f, BeforeTheCushion = .2f, SlowBeforeTheEnd = .3f;

    private const float ComingPace = .55f, EndPace = .3f;

    /// <summary>Metres inside the rope, and along it from where the ball crosses it, at which a still camera lies in wait for it, and how high it stands and looks.</summary>
    private const float BeforeTheRope = 2.4f, BesideItsWay = 7, OverTheGrass = .7f, AtTheCushion = .85f;

    /// <summary>What it shows there at least from top to bottom.</summary>
    private const float RopePicture = 3;

    /// <summary>Metres to the camera that sees a ball lie or be picked up, and its height.</summary>
    private const float NearTheBall = 26, KneeHigh = .75f;

    /// <summary>What shows from top to bottom of the lawn where the ball is.</summary>
    private const float EndPicture = 3.4f, WidestEndPicture = 7;

    /// <summary>Whoever is farther from the ball does not belong into its picture.</summary>
    private const float AtTheBall = 7;

    /// <summary>Metres behind a four within which somebody still runs after it.</summary>
    private const float ChasesIt = 12;

    /// <summary>So many times as far away counts whoever the ball has passed.</summary>
    private const float PassedBy = 2;

    private Vector3 endOfTheBall;

    private void TurnToTheEnd()
    {
        replayView = ReplayView.End;
        var end = recordedOutcome < 0 ? ballRecording!.Seconds : recordedOutcome;
        ballRecording!.Show(end);
        endOfTheBall = ballTransform.Position;
        replayCamera.Without = [];
        if (ballOverTheFence)
        {
            SeeHim(end);
        }
        else if (IsFour)
        {
            WaitAtTheRope(end);
        }
        else
        {
            var eye = ClearView.BeforeTheStands(endOfTheBall, NearTheBall, KneeHigh, PeopleBeside(endOfTheBall));
            GoOnAt(end - BeforeTheEnd);
            replayHand.Cut(eye, ballTransform.Position, WhoIsAtIt, EndPicture, WidestEndPicture);
        }
    }

    /// <summary>It flies into the picture and out of it, over the cushion, with who runs after it. Without him there is nothing to see but who hit it.</summary>
    private void WaitAtTheRope(float end)
    {
        var (eye, cushion) = (AtTheRope(), endOfTheBall with { Y = AtTheCushion });
        Film(ReplayView.End, new(eye, Aim.Angles(eye, cushion), LongLens.View(RopePicture, BesideItsWay)));
        var isChased = false;
        if (WhoIsWithin(ChasesIt) is { } chaser)
        {
            replayHand.CutToBoth(eye, cushion, chaser, RopePicture);
            isChased = replayHand.Holds(chaser + Vector3.UnitY);
        }
        if (isChased || !IsBoundaryOffTheBat)
        {
            GoOnAt(end - BeforeTheCushion);
            return;
        }
        SeeHim(end);
    }

    /// <summary>The ball is far away: who has hit it watches it, and is glad.</summary>
    private void SeeHim(float end)
    {
        GoOnAt(MathF.Min(end, ballRecording!.Seconds - StrikerSeen * StrikersPace));
        LooksBackAtHim();
    }

    private void GoOnAt(float seconds)
    {
        replaySeconds = MathF.Max(replaySeconds, seconds);
        ballRecording!.Show(replaySeconds);
    }

    private void FilmTheEnd()
    {
        Clock.Scale = recordedOutcome >= 0 && replaySeconds > recordedOutcome - SlowBeforeTheEnd ? EndPace : ComingPace;
        if (!IsFour)
        {
            replayHand.Follow(ballTransform.Position, WhoIsAtIt, EndPicture, WidestEndPicture);
        }
    }

    private bool IsBoundaryOffTheBat => ballOnboundaryLine && recordedContact >= 0;

    /// <summary>Who goes for the ball and is nearest to it; soon after it has passed him, the next one whom it comes to.</summary>
    private Fielder? Taker => ActiveFielders.MinBy(fielder => GroundDistance(fielder.Place, ballTransform.Position) * (Ball.HasPassed(fielder.Place) ? PassedBy : 1));

    /// <summary>Who runs after it or dives.</summary>
    private Vector3? WhoIsAtIt => WhoIsWithin(AtTheBall);

    private Vector3? WhoIsWithin(float metres) => Taker is { } taker && GroundDistance(taker.Place, ballTransform.Position) < metres ? taker.Place : null;

    private bool IsFour => ballOnboundaryLine && !ballOverTheFence;

    /// <summary>On the side where fewer are in the way.</summary>
    private Vector3 AtTheRope()
    {
        var outwards = GroundPlan.Level(endOfTheBall);
        var along = new Vector3(outwards.Z, 0, -outwards.X) * BesideItsWay;
        var place = outwards * (Boundary.Rope - BeforeTheRope) + Vector3.UnitY * OverTheGrass;
        return new[] { place + along, place - along }.MaxBy(eye => ActiveFielders.Select(fielder => GroundDistance(fielder.Place, eye)).DefaultIfEmpty(0).Min());
    }
}
