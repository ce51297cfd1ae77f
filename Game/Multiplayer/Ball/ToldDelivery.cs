/*
 * Carries the bowling player's whole decision between the machines as one text:
 * MP_GroundController builds it in Plan from the delivery, the bowler's side and the field, and
 * Prepare stands the men by it.
 */
namespace Game;

/// <summary>All that the bowling player decides before his bowler sets off.</summary>
/// <param name="Side">Of the stumps.</param>
/// <param name="Field">See <see cref="FieldSets"/>.</param>
public readonly record struct ToldDelivery(DeliveryChoice Choice, string Side, int Field)
{
    /// <summary>
    /// The values are read back by position, so a row added to the writer needs its counterpart in
    /// the same place below.
    /// </summary>
    public static RoomForm<ToldDelivery> Form { get; } = new(
        RoomProperty.bowlingSpeed,
        static told =>
        [
            RoomProperty.bowlingSpeed.Is(told.Choice.Pace), RoomProperty.bowlingSwing.Is(told.Choice.Arrow),
            RoomProperty.bowlingSwingSpin.Is(told.Choice.Angle), RoomProperty.fillMeterValue.Is(told.Choice.IsNoBall),
            RoomProperty.SetBowlerSide.Is(told.Side), RoomProperty.fieldIndex.Is(told.Field),
        ],
        static text => new(
            new(RoomProperty.bowlingSpeed.Of(text), RoomProperty.bowlingSwing.Of(text),
                RoomProperty.bowlingSwingSpin.Of(text), RoomProperty.fillMeterValue.Of(text)),
            RoomProperty.SetBowlerSide.Of(text), RoomProperty.fieldIndex.Of(text)));
}
