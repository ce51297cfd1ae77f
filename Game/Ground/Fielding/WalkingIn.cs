namespace Game;

/// <summary>The fielders come in with the bowler, each at his own moment, and sink down as he bowls.</summary>
public sealed class WalkingIn(FieldOfPlay play, Bowling bowling, Celebrations celebrations)
{
    // Metres.
    private const float InfieldRadius = 20; // who stands nearer to the middle of the pitch stays where he is
    private const float WalkIn = 2.6f;

    /// <summary>Metres a second.</summary>
    private const float WalkInPace = 1.4f;

    /// <summary>Each sets out so much later than the man before.</summary>
    private const float SecondsBetweenMen = .07f;

    private IEnumerable<Fielder> WhoWalkIn => play.OutFielders.Where(static fielder => GroundPlan.FromCentre(fielder.Place) >= InfieldRadius);

    /// <summary>Fielders who walk in are seen as far back as they are until the bowler comes.</summary>
    public void StandBack()
    {
        foreach (var fielder in WhoWalkIn)
        {
            fielder.Bystander.StandBack(WalkIn);
        }
    }

    public void WalkInWithTheBowler()
    {
        if (celebrations.hero is not null
            || play.action is not (GroundAction.ZoomToBowler or >= GroundAction.BatsmanWaiting and <= GroundAction.BeforeContact))
        {
            return;
        }
        foreach (var fielder in WhoWalkIn)
        {
            var setsOff = bowling.currentBallStartTime + Bowling.bowlerWaitSeconds + fielder.Slot * SecondsBetweenMen;
            if (play.action < GroundAction.RunUp || Clock.Now < setsOff)
            {
                fielder.Bystander.StandBack(WalkIn);
            }
            else if (!fielder.Bystander.Go(fielder.Place, WalkInPace, play.batsmanTransform.Position))
            {
                fielder.Script.GetReady();
            }
        }
        if (play.action == GroundAction.RunUp)
        {
            foreach (var closeMan in play.OutFielders.Except(WhoWalkIn))
            {
                closeMan.Script.GetReady();
            }
        }
    }
}
