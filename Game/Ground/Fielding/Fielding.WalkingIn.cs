namespace Game;

/// <summary>The fielders come in with the bowler, each at his own moment, and sink down as he bowls.</summary>
public sealed partial class Fielding
{
    /// <summary>Metres from the middle of the pitch: who stands nearer stays where he is.</summary>
    private const float Infield = 20;

    /// <summary>Metres that they come in, and metres a second.</summary>
    private const float StepsIn = 2.6f, SteppingPace = 1.4f;

    /// <summary>Seconds by which each of them sets out later than the one before.</summary>
    private const float OneByOne = .14f;

    public void WalkInWithTheBowler()
    {
        if (play.Celebrations.hero is not null || play.action is not (GroundAction.ZoomToBowler or >= GroundAction.BatsmanWaiting and <= GroundAction.BeforeContact))
        {
            return;
        }
        foreach (var fielder in OutFielders)
        {
            if (GroundPlan.FromCentre(fielder.Place) < Infield)
            {
                continue;
            }
            if (play.action < GroundAction.RunUp || Clock.Now < play.Bowling.currentBallStartTime + Bowling.bowlerWaitSeconds + fielder.Slot * OneByOne)
            {
                fielder.Bystander.StandBack(StepsIn);
            }
            else if (!fielder.Bystander.Go(fielder.Place, SteppingPace, play.batsmanTransform.Position))
            {
                fielder.Script.GetReady();
            }
        }
    }
}
