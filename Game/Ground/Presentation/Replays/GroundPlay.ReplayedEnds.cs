namespace Game;

/// <summary>Where a ball that was hit ends, seen in a replay slowly and from low down: it goes over the rope before the boards, or falls among people who reach for it.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds of play that are seen before the end, and from when on it is slow.</summary>
    private const float BeforeTheEnd = .38f, BeforeTheCushion = .2f, SlowBeforeTheEnd = .3f;

    private const float ComingPace = .55f, EndPace = .3f;

    /// <summary>Metres inside the rope, and along it from where the ball crosses it, at which a still camera lies in wait for it, and how high it stands and looks.</summary>
    private const float BeforeTheRope = 2.4f, BesideItsWay = 7, OverTheGrass = .7f, AtTheCushion = .85f;

    /// <summary>What it shows there from top to bottom: also who runs after the ball.</summary>
    private const float RopePicture = 3;

    /// <summary>Metres to the camera that sees a ball lie or be picked up, and its height.</summary>
    private const float NearTheBall = 13, KneeHigh = .75f;

    /// <summary>Metres from which the seats are seen, and degrees beside the way of the ball.</summary>
    private const float BeforeTheSeats = 40, BesideTheSix = 14;

    /// <summary>What shows from top to bottom: of the lawn where the ball is, and of the seats into which it falls.</summary>
    private const float EndPicture = 3.4f, WidestEndPicture = 7, SeatsPicture = 5;

    /// <summary>Metres above the sight screen at which the ball is seen last, and above the ball at which the picture looks at the people.</summary>
    private const float OverTheScreen = 1.5f;

    /// <summary>Whoever is farther from the ball does not belong into its picture.</summary>
    private const float AtTheBall = 7;

    private Vector3 endOfTheBall;

    private void TurnToTheEnd()
    {
        replayView = ReplayView.End;
        var end = recordedOutcome < 0 ? ballRecording!.Seconds : recordedOutcome;
        ballRecording!.Show(end);
        endOfTheBall = ballTransform.Position;
        if (ballOverTheFence && GroundPlan.FromCentre(endOfTheBall) - BeforeTheSeats > Boundary.Rope)
        {
            // It leaves the ground, and nothing there is worth a look: who hit it sees it go.
            replaySeconds = Math.Max(replaySeconds, Math.Min(end, ballRecording.Seconds - StrikerSeen * StrikersPace));
            ballRecording.Show(replaySeconds);
            LooksBackAtHim();
            return;
        }
        var eye = ballOverTheFence ? BelowTheSeats() : ballOnboundaryLine ? AtTheRope() : ClearView.Of(endOfTheBall, StandsBehind(endOfTheBall), NearTheBall, KneeHigh, PeopleBeside(endOfTheBall));
        if (ballOverTheFence && Boundary.IsAtTheScreens(eye, endOfTheBall))
        {
            end = EndInTheAir(eye, end);
        }
        replaySeconds = Math.Max(replaySeconds, end - (IsFour ? BeforeTheCushion : BeforeTheEnd));
        ballRecording.Show(replaySeconds);
        replayCamera.Without = [];
        if (IsFour)
        {
            // It flies into the picture and out of it, over the cushion.
            Film(ReplayView.End, new(eye, Aim.Angles(eye, endOfTheBall with { Y = AtTheCushion }), 2 * MathF.Atan(RopePicture / 2 / BesideItsWay) / DEG2RAD));
        }
        else if (ballOverTheFence)
        {
            replayHand.CutToBoth(eye, ballTransform.Position, endOfTheBall, SeatsPicture);
        }
        else
        {
            replayHand.Cut(eye, ballTransform.Position, WhoIsAtIt, EndPicture, WidestEndPicture);
        }
    }

    /// <summary>A straight six comes down at the sight screen: its picture ends before that, on the ball and the people above the screen.</summary>
    private float EndInTheAir(Vector3 eye, float end)
    {
        while (Boundary.IsAtTheScreens(eye, ballTransform.Position - Vector3.UnitY * OverTheScreen) && end > replaySeconds)
        {
            end -= Clock.Step;
            ballRecording!.Show(end);
        }
        endOfTheBall = ballTransform.Position + Vector3.UnitY * OverTheScreen;
        recordedOutcome = end - AfterBoundary * EndPace;
        return end;
    }

    private void FilmTheEnd()
    {
        Clock.Scale = recordedOutcome >= 0 && replaySeconds > recordedOutcome - SlowBeforeTheEnd ? EndPace : ComingPace;
        if (ballOverTheFence)
        {
            replayHand.FollowBoth(ballTransform.Position, endOfTheBall, SeatsPicture);
        }
        else if (!IsFour)
        {
            replayHand.Follow(ballTransform.Position, WhoIsAtIt, EndPicture, WidestEndPicture);
        }
    }

    private bool IsBoundaryOffTheBat => ballOnboundaryLine && recordedContact >= 0;

    /// <summary>Who runs after it or dives.</summary>
    private Vector3? WhoIsAtIt => Taker is { } taker && GroundDistance(taker.Place, ballTransform.Position) < AtTheBall ? taker.Place : null;

    private Vector3 BelowTheSeats() =>
        endOfTheBall with { Y = CloseHeight } - GroundPlan.Direction(GroundPlan.Bearing(stump1Spot.Position, endOfTheBall) + BesideTheSix) * BeforeTheSeats;

    private bool IsFour => ballOnboundaryLine && !ballOverTheFence;

    /// <summary>On the side where fewer are in the way.</summary>
    private Vector3 AtTheRope()
    {
        var outwards = Flat(endOfTheBall);
        var along = new Vector3(outwards.Z, 0, -outwards.X) * BesideItsWay;
        var place = outwards * (Boundary.Rope - BeforeTheRope) + Vector3.UnitY * OverTheGrass;
        return new[] { place + along, place - along }.MaxBy(eye => ActiveFielders.Select(fielder => GroundDistance(fielder.Place, eye)).DefaultIfEmpty(0).Min());
    }
}
