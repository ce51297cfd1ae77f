namespace Game;

/// <summary>Where a ball that was hit ends, seen in a replay slowly and from low down: it goes over the rope before the boards, or falls among people who reach for it.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds of play that are seen before the end, and from when on it is slow.</summary>
    private const float BeforeTheEnd = .38f, SlowBeforeTheEnd = .3f;

    private const float ComingPace = .55f, EndPace = .3f;

    /// <summary>Metres inside the rope, and along it from where the ball crosses it, at which the camera lies in wait: nobody who sits before the boards is near it.</summary>
    private const float BeforeTheRope = 4, BesideItsWay = 13, OverTheCushion = 1.1f;

    /// <summary>Metres from which the seats are seen, and degrees beside the way of the ball.</summary>
    private const float BeforeTheSeats = 40, BesideTheSix = 14;

    /// <summary>What shows from top to bottom: of the lawn where the ball is, and of the seats into which it falls.</summary>
    private const float EndPicture = 3.4f, WidestEndPicture = 7, SeatsPicture = 5;

    /// <summary>Metres above the sight screen at which the ball is seen last, and above the ball at which the picture looks at the people.</summary>
    private const float OverTheScreen = 1.5f;

    /// <summary>Whoever is farther from the ball does not belong into its picture.</summary>
    private const float AtTheBall = 7;

    /// <summary>Then who hit it is seen for so long, so slowly, and from so near and low: whole, before the stands.</summary>
    private const float StrikerSeen = 1.5f, StrikersPace = .6f, NearHimAgain = 9, WaistHigh = 1.2f, StrikersPicture = 3.1f, Waist = 1.05f;

    private Vector3 endOfTheBall;

    private float strikerUntil;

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
        var eye = ballOverTheFence ? BelowTheSeats() : ballOnboundaryLine ? BesideTheRope() : ClearView.Of(endOfTheBall, StandsBehind(endOfTheBall), NearHands, KneeHigh, PeopleBeside(endOfTheBall));
        if (ballOverTheFence && Boundary.IsAtTheScreens(eye, endOfTheBall))
        {
            end = EndInTheAir(eye, end);
        }
        replaySeconds = Math.Max(replaySeconds, end - BeforeTheEnd);
        ballRecording.Show(replaySeconds);
        if (ballOverTheFence)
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
        else
        {
            // Over the rope it rolls out of the picture, which does not go on to the boards.
            replayHand.Follow(recordedOutcome >= 0 && replaySeconds > recordedOutcome ? endOfTheBall : ballTransform.Position, WhoIsAtIt, EndPicture, WidestEndPicture);
        }
    }

    /// <summary>A replay of a boundary ends with the man who hit it, and he is no part of the ball that was announced.</summary>
    private bool LooksBackAtHim()
    {
        if (replayView == ReplayView.End && IsBoundaryOffTheBat)
        {
            replayView = ReplayView.Striker;
            strikerUntil = replaySeconds + StrikerSeen * StrikersPace;
            Clock.Scale = StrikersPace;
            ShowUmpires(false);
            GameModelScript.Caption.Show("");
            var place = batsmanTransform.Position;
            var eye = ClearView.Of(place, place - AheadOf(batsmanTransform), NearHimAgain, WaistHigh, PeopleBeside(place));
            replayHand.Cut(eye, HisWaist, null, StrikersPicture, StrikersPicture);
        }
        return replayView == ReplayView.Striker && replaySeconds < strikerUntil;
    }

    private void FilmTheStriker() => replayHand.Follow(HisWaist, null, StrikersPicture, StrikersPicture);

    private Vector3 HisWaist => batsmanTransform.Position + Vector3.UnitY * Waist;

    private bool IsBoundaryOffTheBat => ballOnboundaryLine && recordedContact >= 0;

    /// <summary>Who runs after it or dives.</summary>
    private Vector3? WhoIsAtIt => Taker is { } taker && GroundDistance(taker.Place, ballTransform.Position) < AtTheBall ? taker.Place : null;

    private Vector3 BelowTheSeats() =>
        endOfTheBall with { Y = CloseHeight } - GroundPlan.Direction(GroundPlan.Bearing(stump1Spot.Position, endOfTheBall) + BesideTheSix) * BeforeTheSeats;

    /// <summary>On the side where fewer are in the way.</summary>
    private Vector3 BesideTheRope()
    {
        var outwards = Vector3.Normalize(endOfTheBall with { Y = 0 });
        var along = new Vector3(outwards.Z, 0, -outwards.X) * BesideItsWay;
        var place = outwards * (Boundary.Rope - BeforeTheRope) + Vector3.UnitY * OverTheCushion;
        return new[] { place + along, place - along }.MaxBy(eye => ActiveFielders.Select(fielder => GroundDistance(fielder.Place, eye)).DefaultIfEmpty(0).Min());
    }
}
