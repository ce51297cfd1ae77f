/*
 * Translates the decisions of a ball into room properties and back, for MP_GroundController to
 * pass to told.Once. Each form names a property that its writer also writes, then the writer, then
 * the reader that rebuilds the value. Hit and Deflection share Write and ReadFlight for the path
 * of the ball. RunOut sends -1 for nobody and reads a negative number as null, so player 0 can
 * still be run out.
 */
namespace Game;

/// <summary>How the ground's own decisions travel.</summary>
public static class BallForms
{
    /// <summary>
    /// The reader fills constructor arguments by position, so a new value needs its place there as
    /// well as in the writer. Spin and swing go back into their own inner value, ahead of the
    /// bounce.
    /// </summary>
    public static RoomForm<ChosenDelivery> Release { get; } = new(
        RoomProperty.releaseHand,
        static let =>
        [
            RoomProperty.releaseHand.Is(let.Hand), RoomProperty.releaseSpot.Is(let.Spot), RoomProperty.releaseSpeed.Is(let.Speed),
            RoomProperty.releaseSpin.Is(let.Turn.Spin), RoomProperty.releaseSwing.Is(let.Turn.Swing), RoomProperty.releaseBounce.Is(let.Bounce),
            RoomProperty.overStep.Is(let.OverStep),
        ],
        static text => new(
            RoomProperty.releaseHand.Of(text), RoomProperty.releaseSpot.Of(text), RoomProperty.releaseSpeed.Of(text),
            new(RoomProperty.releaseSpin.Of(text), RoomProperty.releaseSwing.Of(text)), RoomProperty.releaseBounce.Of(text), RoomProperty.overStep.Of(text)));

    /// <summary>
    /// The kind travels as its number and is cast back unchecked, so both machines must number
    /// HitKind alike.
    /// </summary>
    public static RoomForm<BatHit> Hit { get; } = new(
        RoomProperty.ballHitPosition,
        static hit =>
        [
            RoomProperty.ballHitPosition.Is(hit.Place), .. Write(hit.Flight, RoomProperty.battingBallAngle),
            RoomProperty.hitKind.Is((int)hit.Kind), RoomProperty.slipShot.Is(hit.ToSlips), RoomProperty.edgeCatch.Is(hit.ToKeeper),
        ],
        static text => new(
            RoomProperty.ballHitPosition.Of(text), ReadFlight(text, RoomProperty.battingBallAngle),
            (HitKind)RoomProperty.hitKind.Of(text), RoomProperty.slipShot.Of(text), RoomProperty.edgeCatch.Of(text)));

    /// <summary>
    /// Only the angle has a property of its own; the other five are the ones that Hit writes too.
    /// </summary>
    public static RoomForm<BallFlight> Deflection { get; } = new(
        RoomProperty.ballDeflectionAngleFromPads, static flight => Write(flight, RoomProperty.ballDeflectionAngleFromPads),
        static text => ReadFlight(text, RoomProperty.ballDeflectionAngleFromPads));

    /// <summary>Who is run out, if anybody is.</summary>
    public static RoomForm<int?> RunOut { get; } = new(
        RoomProperty.isRunOut, static player => [RoomProperty.isRunOut.Is(player ?? -1)],
        static text => RoomProperty.isRunOut.Of(text) is >= 0 and var player ? player : null);

    private static RoomChange[] Write(BallFlight flight, RoomProperty<float> angle) =>
    [
        angle.Is(flight.Angle), RoomProperty.horizontalSpeed.Is(flight.Speed), RoomProperty.ballTimingFirstBounceDistance.Is(flight.Distance),
        RoomProperty.ballProjectileHeight.Is(flight.Height), RoomProperty.ballProjectileAngle.Is(flight.Phase),
        RoomProperty.ballProjectileAnglePerSecond.Is(flight.PhaseRate),
    ];

    /// <summary>
    /// Needs the same angle property that Write was given, or the flight comes back with another
    /// ball's direction.
    /// </summary>
    private static BallFlight ReadFlight(RoomText text, RoomProperty<float> angle) => new(
        angle.Of(text), RoomProperty.horizontalSpeed.Of(text), RoomProperty.ballTimingFirstBounceDistance.Of(text),
        RoomProperty.ballProjectileHeight.Of(text), RoomProperty.ballProjectileAngle.Of(text), RoomProperty.ballProjectileAnglePerSecond.Of(text));
}
