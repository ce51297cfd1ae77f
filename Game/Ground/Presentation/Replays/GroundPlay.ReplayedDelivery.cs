namespace Game;

/// <summary>
/// A replay begins with the ball in the bowler's hand. From behind him the picture narrows with its way until the striker
/// fills it, who looks into the camera as he plays.
/// </summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds of play before the bowler lets go, and after the ball has met the bat.</summary>
    private const float BeforeRelease = .16f, OffTheBat = .1f;

    /// <summary>Where the camera stands: so far behind the bowler's wicket, beside the pitch and above the lawn.</summary>
    private const float BehindTheBowler = 21, BesideThePitch = 2.8f, OverHeads = 2.1f;

    /// <summary>Metres from top to bottom of the picture, first at the bowler and then at the striker; and how high its middle is there.</summary>
    private const float BowlersPicture = 4.1f, StrikersPicture = 3.1f, ChestHigh = 1.25f, HipHigh = 1.05f;

    /// <summary>Share of the way on which the picture is narrow already.</summary>
    private const float NarrowFrom = .8f;

    private const float DeliveryPace = .45f;

    private void ShowTheDelivery()
    {
        FindTheBat();
        if (recordedRelease < 0 || savedUltraEdgeAppeal || lbwAppeal)
        {
            ShowTheStroke();
            return;
        }
        replaySeconds = Math.Max(0, recordedRelease - BeforeRelease);
        var bowler = fielderTransform[10];
        ballRecording!.Show(recordedRelease);
        var eye = new Vector3(bowler.Position.X < 0 ? BesideThePitch : -BesideThePitch, OverHeads, bowler.Position.Z - BehindTheBowler);
        ballRecording.Show(atTheBat);
        var striker = SeenPlace(batsmanTransform);
        Film(ReplayView.Delivery, new(eye, default, BowlersPicture));
        replayCamera.Without = [.. Everybody.Where(man => man != bowler && man != batsmanTransform && (man.Position.Z < bowler.Position.Z || Hides(SeenPlace(man), eye, striker) > 0))];
        ballRecording.Show(replaySeconds);
        FilmTheDelivery();
    }

    private void FilmTheDelivery()
    {
        if (replaySeconds > atTheBat + OffTheBat)
        {
            ShowTheStroke();
            return;
        }
        Clock.Scale = DeliveryPace;
        var near = Math.Clamp((replaySeconds - recordedRelease) / ((atTheBat - recordedRelease) * NarrowFrom), 0, 1);
        near = near * near * (3 - 2 * near);
        var (eye, bowler, striker) = (replayCamera.Owner, SeenPlace(fielderTransform[10]), SeenPlace(batsmanTransform));
        // Both are in the picture at first.
        var between = Vector3.Normalize(bowler with { Y = ChestHigh } - eye.Position) + Vector3.Normalize(striker with { Y = ChestHigh } - eye.Position);
        var to = Vector3.Normalize(striker with { Y = HipHigh } - eye.Position);
        eye.LookAt(eye.Position + Vector3.Lerp(between / 2, to, near));
        replayCamera.FieldOfView = float.Exp(float.Lerp(float.Log(ViewOf(BowlersPicture, BehindTheBowler)), float.Log(ViewOf(StrikersPicture, GroundDistance(eye.Position, striker))), near));

        static float ViewOf(float metres, float away) => 2 * MathF.Atan(metres / 2 / away) / DEG2RAD;
    }
}
