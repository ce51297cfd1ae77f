namespace Game;

/// <summary>
/// Who matters in a replay is seen large and slowly, from where his face and what he does are on the near side: the striker
/// as the ball meets his bat or his stumps, who catches it, and the striker again.
/// </summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds of play before the ball is at the bat and after it, by when the bat is over his shoulder; and before it is caught.</summary>
    private const float BeforeTheBat = .3f, AfterTheBat = .5f, BeforeHands = .3f;

    /// <summary>How slowly the ball comes and the bat swings on, how slowly both meet, and the seconds around that in which time slows down.</summary>
    private const float StrokePace = .35f, MeetingPace = .055f, Slowing = .16f, HandsPace = .25f;

    /// <summary>For so many seconds of play before and after they meet the ball is on the blade, and the picture all but stands.</summary>
    private const float OnTheBlade = .001f, StandingPace = .003f;

    /// <summary>Who hit a boundary is seen for so many seconds at the end, so slowly.</summary>
    private const float StrikerSeen = 1.9f, StrikersPace = .6f;

    /// <summary>Metres from a man to the camera, and how high it stands.</summary>
    private const float FromHim = 34, WaistHigh = .85f;

    /// <summary>Whoever is so many metres nearer to it than he would stand before him, or be cut by the edge.</summary>
    private const float InTheForeground = 3;

    /// <summary>Seconds in which the camera comes round to a man who moves.</summary>
    private const float GoesAlong = .25f;

    /// <summary>Metres behind him within which somebody else would stick out of him, and how much that counts.</summary>
    private const float CloseBehind = 25, Crowded = .6f;

    /// <summary>How much it counts that the sun is behind the camera.</summary>
    private const float Sunlit = .4f;

    /// <summary>Who is so near to the striker while he is honoured is not seen at all: the long lens would put him at his side.</summary>
    private const float ElbowRoom = 25;

    /// <summary>How many moments of a shot are looked at before a camera is chosen.</summary>
    private const int Moments = 5;

    /// <summary>Metres from top to bottom of a picture, and how high its middle is.</summary>
    private static readonly (float High, float Middle) strokesPicture = (2.7f, 1.18f), handsPicture = (2.3f, 1.03f), strikersPicture = (1.8f, 1.48f);

    /// <summary>Degrees from where he looks to the places from which he may be seen.</summary>
    private static readonly float[] roundHim = [0, 14, -14, 28, -28, 42, -42, 56, -56, 70, -70, 84, -84];

    /// <summary>When the ball is at the bat, or passes it.</summary>
    private float atTheBat;

    /// <summary>Who is shown, and where the picture has its middle.</summary>
    private (SceneObject Man, Vector3 Middle, float High) shown;

    private float strikerUntil;

    private bool IsBowled => savedSummary == "bowled" && recordedOutcome >= 0;

    private void FindTheBat() => atTheBat = IsBowled ? recordedOutcome : recordedContact >= 0 ? recordedContact : PassesTheBat();

    private void ShowTheStroke()
    {
        ballRecording!.Show(atTheBat + BeforeHands);
        var later = ballTransform.Position;
        ballRecording.Show(atTheBat - BeforeHands);
        var earlier = ballTransform.Position;
        ballRecording.Show(atTheBat);
        var (striker, ball) = (batsmanTransform.Position, ballTransform.Position);
        var (comes, leaves) = (GroundPlan.Level(ball - earlier), GroundPlan.Level(later - ball));
        // The blade has turned it that way, and hides it from the other side.
        var face = recordedContact >= 0 ? GroundPlan.Level(leaves - comes * 1.01f) : default;
        var bat = FrontOf(batsmanTransform) + ((ballSeen.Position - Gaze.FaceOf(batsmanTransform)) with { Y = 0 });
        ShowHim(ReplayView.Stroke, batsmanTransform, strokesPicture, Math.Max(0, atTheBat - BeforeTheBat), BeforeTheBat + AfterTheBat, IsBowled
            ? way => -2 * Hides(striker, striker + way * FromHim, stump1Spot.Position)
            // He has his front to it then, and the ball goes across the picture and not behind his back.
            : way => Vector3.Dot(way, bat + face) + MathF.Abs(Vector3.Cross(way, leaves).Y));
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
        Clock.Scale = MathF.Abs(since) < OnTheBlade ? StandingPace : float.Lerp(MeetingPace, StrokePace, MathF.Min(1, MathF.Abs(since) / Slowing));
        KeepHim();
    }

    private void ShowTheHands()
    {
        ballRecording!.Show(recordedOutcome);
        var ball = ballTransform.Position;
        var catcher = fielderTransform[1..].Append(wicketKeeperTransform).MinBy(man => GroundDistance(SeenPlace(man), ball))!;
        ShowHim(ReplayView.Hands, catcher, handsPicture, Math.Max(replaySeconds, recordedOutcome - BeforeHands), 2 * BeforeHands, static _ => 0);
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
            ShowHim(ReplayView.Striker, batsmanTransform, strikersPicture, replaySeconds, StrikerSeen * StrikersPace, static _ => 0, ElbowRoom);
            // Only their tops would show beside him.
            replayCamera.Without = [.. replayCamera.Without, stump1, stump2];
        }
        return replayView == ReplayView.Striker && replaySeconds < strikerUntil;
    }

    /// <param name="from">Seconds of the recording, and how many of them are seen.</param>
    /// <param name="worth">What else speaks for a camera on this side of him.</param>
    /// <param name="room">Metres round him in which he is alone.</param>
    private void ShowHim(ReplayView next, SceneObject man, (float High, float Middle) picture, float from, float seconds, Func<Vector3, float> worth, float room = 0)
    {
        var others = Everybody.Where(other => other != man).ToArray();
        var moments = Enumerable.Range(0, Moments).Select(moment =>
        {
            ballRecording!.Show(from + seconds * moment / (Moments - 1));
            return (man.Position, Tall: Gaze.FaceOf(man).Y / Gaze.EyeHeight, Looks: FrontOf(man), Others: others.Select(SeenPlace).ToArray());
        }).ToArray();
        var (place, ahead) = (moments[Moments / 2].Position, GroundPlan.Bearing(default, moments.Aggregate(Vector3.Zero, static (sum, moment) => sum + moment.Looks)));
        var side = roundHim.Select(turn => GroundPlan.Direction(ahead + turn)).MaxBy(way => worth(way) + Sunlit * Vector3.Dot(way, GroundPlan.Level(SunnySide)) + moments.Average(moment =>
            Vector3.Dot(way, moment.Looks) - Crowded * moment.Others.Count(other => GroundDistance(other, moment.Position) < CloseBehind && Hides(moment.Position, moment.Position + way * FromHim, other) > 0)));
        var tall = moments.Max(static moment => moment.Tall);
        replaySeconds = from;
        ballRecording!.Show(from);
        shown = (man, man.Position + Vector3.UnitY * picture.Middle * tall, picture.Middle * tall);
        var eye = LongLens.Behind(place with { Y = WaistHigh }, side, FromHim);
        Film(next, new(eye, default, LongLens.View(picture.High * tall, GroundDistance(eye, place))));
        // Whoever comes before him is never there: he would not vanish unseen.
        replayCamera.Without = [.. others.Where((_, other) => moments.Any(moment =>
            GroundDistance(moment.Others[other], moment.Position) < room || Hides(moment.Others[other], eye, moment.Position) > 0
            || Vector3.Dot(moment.Others[other] - moment.Position, side) > InTheForeground))];
        KeepHim();
    }

    /// <summary>Where one sees his face and his chest.</summary>
    private static Vector3 FrontOf(SceneObject man)
    {
        var chest = man.Get<Motion>()!.Bone("Spine2");
        return GroundPlan.Level(Gaze.Ahead(man) + GroundPlan.Level(chest.ToWorld(Vector3.UnitZ) - chest.Position));
    }

    /// <summary>He stays in the middle.</summary>
    private void KeepHim()
    {
        var (man, middle, high) = shown;
        shown.Middle = Vector3.Lerp(man.Position + Vector3.UnitY * high, middle, MathF.Exp(-Clock.Delta / GoesAlong));
        replayCamera.Owner.LookAt(shown.Middle);
    }
}
