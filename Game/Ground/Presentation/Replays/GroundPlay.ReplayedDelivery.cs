namespace Game;

/// <summary>
/// A replay begins with the ball in the bowler's hand. It is seen from the other end, through a long lens: he bowls
/// towards the viewer, and both he and the striker stay whole in the picture.
/// </summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds of play before the bowler lets go, and after the ball has met the bat.</summary>
    private const float BeforeRelease = .16f, OffTheBat = .1f;

    /// <summary>Metres beside the pitch, on the bowler's side, and above the lawn at which the camera stands.</summary>
    private const float BesideThePitch = 3, OverHeads = 3.6f;

    /// <summary>The picture reaches from so many metres behind the stumps up to so many above the bowler's feet, and closes in by this share in a second of play.</summary>
    private const float BehindTheStriker = 3.6f, OverHisHand = 2.8f, ClosesIn = .05f;

    /// <summary>Metres from the middle of the pitch from which on nobody behind the bowler is in it.</summary>
    private const float BehindTheBowler = 24;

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
        var eye = new Vector3(MathF.CopySign(BesideThePitch, bowler.Position.X), OverHeads, LongLens.InsideTheBoards);
        var nearest = stump1Spot.Position with { Y = 0 } + Vector3.UnitZ * BehindTheStriker;
        var (foot, top) = (Aim.Angles(eye, nearest), Aim.Angles(eye, bowler.Position with { X = 0, Y = OverHisHand }));
        Film(ReplayView.Delivery, new(eye, (foot + top) / 2, foot.X - top.X));
        replayCamera.Focus = GroundDistance(eye, bowler.Position);
        replayCamera.Without = [.. Everybody.Where(man => SeenPlace(man).Z > nearest.Z - 1 || SeenPlace(man).Z < -BehindTheBowler)];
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
        replayCamera.FieldOfView *= 1 - ClosesIn * Clock.Delta;
    }
}
