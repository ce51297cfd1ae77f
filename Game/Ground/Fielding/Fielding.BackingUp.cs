namespace Game;

/// <summary>Somebody runs behind either wicket, in case a throw gets past it.</summary>
public sealed partial class Fielding
{
    /// <summary>Metres behind a wicket to which the ball is thrown, and how far away somebody still goes there.</summary>
    private const float BehindWicket = 7, FarthestBackUp = 42;

    /// <summary>Seconds after the stroke.</summary>
    private const float SeesWhereItGoes = .4f;

    private const float QuickestBackUp = 6.3f, SlowestBackUp = 1.8f;

    /// <summary>Seconds from a pick-up to the throw, and metres a second of the ball then.</summary>
    public const float SecondsToThrow = 1.2f, ThrowPace = 28;

    /// <summary>Metres beside the line from the camera to what it films that stay free.</summary>
    private const float RoomToSee = 4;

    /// <summary>Who goes behind the keeper's and behind the bowler's wicket: -1 for nobody, 0 before they are chosen.</summary>
    public (int Keepers, int Bowlers) backUp;

    /// <summary>Where the ball was picked up.</summary>
    private Vector3 thrownFrom;

    /// <summary>At either end whoever is nearest to where the ball would go if nobody held it.</summary>
    public void ChooseBackUp(Vector3 ball)
    {
        thrownFrom = play.Throwing.isFielderthrown ? thrownFrom : ballCollected ? ball : fielder10FocusGObjToCollectTheBall;
        if (backUp == default && play.ballStatus == BallStatus.Hit && play.IsBallLive && Clock.Now > play.Batting.ballConnectedTiming + SeesWhereItGoes)
        {
            var keepers = Nearest(Behind(play.stump1Spot), except: 0);
            backUp = (keepers, Nearest(Behind(play.stump2Spot), keepers));
        }

        int Nearest(Vector3 place, int except) => OutFielders
            .Where(fielder => fielder.Slot != except && !activeFielderNumber.Contains(fielder.Slot) && GroundPlan.Distance(fielder.Bystander.Place, place) < FarthestBackUp)
            .MinBy(fielder => GroundPlan.Distance(fielder.Bystander.Place, place))?.Slot ?? -1;
    }

    public SceneObject? WicketToBackUp(Fielder fielder) =>
        fielder.Slot == backUp.Keepers ? play.stump1Spot : fielder.Slot == backUp.Bowlers ? play.stump2Spot : null;

    /// <summary>He is there as the ball comes.</summary>
    public (Vector3 Place, float Pace) BackUp(Fielder fielder, SceneObject wicket)
    {
        var from = fielder.Bystander.Place;
        var place = Behind(wicket);
        var seconds = GroundPlan.Distance(thrownFrom, wicket.Position) / ThrowPace + (play.Throwing.isFielderthrown ? 0 : SecondsToThrow);
        return (place, Math.Clamp(GroundPlan.Distance(from, place) / Math.Max(seconds, .1f), SlowestBackUp, QuickestBackUp));
    }

    /// <summary>Beside the line from the ball, behind which the camera goes, to what it films, on the side from which he comes.</summary>
    public Vector3 ClearOfTheLens(Vector3 place, Vector3 filmed, Vector3 from)
    {
        var sight = GroundPlan.Direction(GroundPlan.Bearing(play.ballTransform.Position, filmed));
        var aside = new Vector3(sight.Z, 0, -sight.X);
        aside *= Vector3.Dot(from - filmed, aside) < 0 ? -1 : 1;
        var isBeyond = Vector3.Dot(place - filmed, sight) > 0;
        return isBeyond ? place : place + aside * Math.Max(0, RoomToSee - Vector3.Dot(place - filmed, aside));
    }

    private Vector3 Behind(SceneObject wicket) =>
        wicket.Position with { Y = 0 } + GroundPlan.Direction(GroundPlan.Bearing(thrownFrom, wicket.Position)) * BehindWicket;
}
