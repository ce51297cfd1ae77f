namespace Game;

/// <summary>The ground of a contest in an online room: all members face the bowling of its plan.</summary>
public sealed class RoomGround : GroundController
{
    protected override void OnNextBall()
    {
        base.OnNextBall();
        if (Multiplayer.CurrentOver is { } over)
        {
            (CONTROLLER.BowlerHand, CONTROLLER.BowlerType) = (over.bowlerHand, over.BowlerType);
        }
    }

    protected override string ChooseBowlerSide() => Multiplayer.CurrentOver?.bowlerSide ?? base.ChooseBowlerSide();

    public override Vector3 ChooseSpot() =>
        Multiplayer.CurrentOver?.SpotOf(Sides.BattingClub.currentMatchBalls, currentBatsmanHand) ?? base.ChooseSpot();

    public override BallTurn ChooseTurn() => BallTurn.OfRoomContest;
}
