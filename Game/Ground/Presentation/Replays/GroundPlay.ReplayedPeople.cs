namespace Game;

/// <summary>
/// Who matters in a replay is seen large and slowly, from where his face and what he does are on the near side: the striker
/// as the ball meets his bat or his stumps, who catches it, and the striker again.
/// </summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds of play before the ball is at the bat and after it, by when the bat is over his shoulder; and before it is caught.</summary>
    private const float BeforeTheBat = .42f, AfterTheBat = .5f, BeforeHands = .3f;

    /// <summary>How slowly the ball comes and the bat swings on, how slowly both meet, and the seconds around that in which time slows down.</summary>
    private const float StrokePace = .42f, MeetingPace = .09f, Slowing = .13f, HandsPace = .25f;

    /// <summary>Who hit a boundary is seen for so many seconds at the end, so slowly.</summary>
    private const float StrikerSeen = 1.9f, StrikersPace = .6f;

    /// <summary>Metres from a man to the camera, and how high it stands.</summary>
    private const float FromHim = 10, ChestHigh = 1.3f;

    /// <summary>Seconds in which the camera comes round to a man who moves.</summary>
    private const float GoesAlong = .25f;

    /// <summary>Metres behind him within which somebody else would stick out of him, and how much that counts.</summary>
    private const float CloseBehind = 25, Crowded = .6f;

    /// <summary>Metres from top to bottom of a picture, and how high its middle is.</summary>
    private static readonly (float High, float Middle) strokesPicture = (2.5f, 1), handsPicture = (2.3f, 1.03f), strikersPicture = (1.7f, 1.37f);

    /// <summary>Degrees from where he looks to the places from which he may be seen.</summary>
    private static readonly float[] roundHim = [0, 14, -14, 28, -28, 42, -42, 56, -56, 70, -70, 84, -84];

    /// <summary>When the ball is at the bat, or passes it.</summary>
    private float atTheBat;

    /// <summary>Who is shown, and where the picture has its middle.</summary>
    private (SceneObject Man, Vector3 Middle, float High) shown;

    private float strikerUntil;

    private void ShowTheStroke()
    {
        var isBowled = savedSummary == "bowled" && recordedOutcome >= 0;
        atTheBat = isBowled ? recordedOutcome : recordedContact >= 0 ? recordedContact : PassesTheBat();
        ballRecording!.Show(atTheBat + BeforeHands);
        var later = ballTransform.Position;
        ballRecording.Show(atTheBat);
        var (striker, leaves) = (batsmanTransform.Position, Flat(later - ballTransform.Position));
        var bat = Flat(ballSeen.Position - striker);
        ShowHim(ReplayView.Stroke, batsmanTransform, strokesPicture, isBowled
            ? way => -2 * Hides(striker, striker + way * FromHim, stump1Spot.Position)
            // The ball goes across the picture and not behind his back.
            : way => Vector3.Dot(way, bat) + MathF.Abs(Vector3.Cross(way, leaves).Y));
        replaySeconds = Math.Max(0, atTheBat - BeforeTheBat);
        ballRecording.Show(replaySeconds);
    }

    private float PassesTheBat()
    {
        var seconds = recordedRelease;
        do
        {
            seconds += Clock.Step;
            ballRecording!.Show(seconds);
        }
        while (ballTransform.Position.Z < batCollider.Position.Z && seconds < ballRecording.Seconds);
        return seconds;
    }

    private void FilmTheStroke()
    {
        var since = replaySeconds - atTheBat;
        if ((savedUltraEdgeAppeal || lbwAppeal) && IsBallAtTheBat)
        {
            // Whether bat or pads were first is seen from nearer.
            BeginEdgeView();
            return;
        }
        if (savedSummary != "bowled" && (since > AfterTheBat || (recordedOutcome > atTheBat && replaySeconds > recordedOutcome - BeforeHands)))
        {
            if (ballResult == "wicket")
            {
                ShowTheHands();
            }
            else
            {
                TurnToTheEnd();
            }
            return;
        }
        Clock.Scale = float.Lerp(MeetingPace, StrokePace, MathF.Min(1, MathF.Pow(since / Slowing, 2)));
        KeepHim();
    }

    private void ShowTheHands()
    {
        ballRecording!.Show(recordedOutcome);
        var ball = ballTransform.Position;
        var catcher = fielderTransform[1..].Append(wicketKeeperTransform).MinBy(man => GroundDistance(SeenPlace(man), ball))!;
        ShowHim(ReplayView.Hands, catcher, handsPicture, way => Vector3.Dot(way, Flat(ball - catcher.Position)) / 2);
        replaySeconds = Math.Max(replaySeconds, recordedOutcome - BeforeHands);
        ballRecording.Show(replaySeconds);
        Clock.Scale = HandsPace;
    }

    /// <summary>A replay of a boundary ends with the man who hit it, and he is no part of the ball that was announced.</summary>
    private bool LooksBackAtHim()
    {
        if (replayView == ReplayView.End && IsBoundaryOffTheBat)
        {
            strikerUntil = replaySeconds + StrikerSeen * StrikersPace;
            Clock.Scale = StrikersPace;
            GameModelScript.Caption.Show("");
            ShowHim(ReplayView.Striker, batsmanTransform, strikersPicture, static _ => 0);
        }
        return replayView == ReplayView.Striker && replaySeconds < strikerUntil;
    }

    /// <param name="worth">What else speaks for a camera on this side of him.</param>
    private void ShowHim(ReplayView next, SceneObject man, (float High, float Middle) picture, Func<Vector3, float> worth)
    {
        var (place, looks, people) = (man.Position, AheadOf(man), PeopleBeside(man.Position).Where(other => GroundDistance(other, man.Position) < CloseBehind).ToArray());
        var ahead = GroundPlan.Bearing(default, looks);
        var side = roundHim.Select(turn => GroundPlan.Direction(ahead + turn)).MaxBy(way => Vector3.Dot(way, looks) + worth(way) - Crowded * people.Count(other => Hides(place, place + way * FromHim, other) > 0));
        shown = (man, place + Vector3.UnitY * picture.Middle, picture.Middle);
        Film(next, new(place with { Y = ChestHigh } + side * FromHim, default, 2 * MathF.Atan(picture.High / 2 / FromHim) / DEG2RAD));
        KeepHim();
    }

    /// <summary>He stays in the middle, and nobody comes before him.</summary>
    private void KeepHim()
    {
        var (man, middle, high) = shown;
        shown.Middle = Vector3.Lerp(man.Position + Vector3.UnitY * high, middle, MathF.Exp(-Clock.Delta / GoesAlong));
        var eye = replayCamera.Owner;
        eye.LookAt(shown.Middle);
        replayCamera.Without = [.. Everybody.Where(other => other != man && Hides(SeenPlace(other), eye.Position, man.Position) > 0)];
    }
}
