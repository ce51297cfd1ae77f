namespace Game;

/// <summary>Where the fielders stand, as seen from the bat: who chooses a stroke or a fielder reads it here.</summary>
public sealed class FieldScan(FieldOfPlay play, BallInPlay ballInPlay)
{
    /// <summary>Metres from the middle.</summary>
    private const float InnerRing = 45;

    public readonly float[] fielderAngle = new float[FieldOfPlay.noOfFielders + 1], fielderDistance = new float[FieldOfPlay.noOfFielders + 1];

    /// <summary>1 where a fielder stands in one of the ten sectors, inside or outside the circle.</summary>
    public readonly int[] innerCircleSegmentFielderAvailableStatus = new int[11], outerCircleSegmentFielderAvailableStatus = new int[11];

    public readonly List<SceneObject> getSlipArray = [], aiFielderScanArray = [];

    public FieldPlace PlaceOf(Fielder fielder) =>
        new(fielder.Slot, fielder.Place, fielderAngle[fielder.Slot], fielderDistance[fielder.Slot]);

    /// <summary>Notes in which direction from the bat everybody stands.</summary>
    public void GetFieldersAngle()
    {
        var bat = ballInPlay.ballTimingOriginTransform.Position;
        for (var slot = 1; slot <= FieldOfPlay.noOfFielders; slot++)
        {
            fielderAngle[slot] = GroundPlan.Bearing(bat, play.fielderTransform[slot].Position);
        }
    }

    /// <summary>Notes how far from the bat everybody stands, and which sectors somebody guards.</summary>
    public void GetFieldersDistance()
    {
        Array.Clear(innerCircleSegmentFielderAvailableStatus);
        Array.Clear(outerCircleSegmentFielderAvailableStatus);
        var bat = ballInPlay.ballTimingOriginTransform.Position;
        for (var slot = 1; slot <= FieldOfPlay.noOfFielders; slot++)
        {
            fielderDistance[slot] = GroundPlan.Distance(bat, play.fielderTransform[slot].Position);
            var circle = fielderDistance[slot] < InnerRing
                ? innerCircleSegmentFielderAvailableStatus
                : outerCircleSegmentFielderAvailableStatus;
            circle[GetGroundSegment(fielderAngle[slot])] = 1;
        }
    }

    public static int GetGroundSegment(float angleVar) => GroundPlan.Segment(angleVar);

    /// <summary>The fielders inside the circle, for a computer that looks for gaps.</summary>
    public void AiFieldScan()
    {
        aiFielderScanArray.Clear();
        aiFielderScanArray.AddRange(play.OutFielders
            .Where(static fielder => GroundPlan.FromCentre(fielder.Place) < InnerRing).Select(static fielder => fielder.Body));
    }

    /// <summary>Fielders on the striker's leg side.</summary>
    public int GetLegSideFieldersCount() => play.OutFielders.Count(fielder => fielder.Place.X > 0 == play.IsRightHander);

    /// <summary>Notes who stands in the slips or close to the wicket.</summary>
    public void getSlipFielders()
    {
        var keeper = play.wicketKeeperTransform.Position;
        var offSide = play.IsRightHander ? -1 : 1;
        foreach (var fielder in play.OutFielders)
        {
            fielder.Script.slipFielder = GroundPlan.FromCentre(fielder.Place) < 20
                || (fielder.Place.X - keeper.X) * offSide > 0 && GroundPlan.Distance(fielder.Place, keeper) < 16;
        }
        getSlipArray.Clear();
        getSlipArray.AddRange(play.OutFielders.Where(static fielder => fielder.Script.slipFielder).Select(static fielder => fielder.Body));
    }
}
