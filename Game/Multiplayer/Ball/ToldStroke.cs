namespace Game;

/// <summary>A stroke, and the swipe that it came from.</summary>
/// <param name="Radius">How near the bat's middle a ball must pass to be hit.</param>
/// <param name="Timing">Where the needle of the meter stopped.</param>
public readonly record struct ToldStroke(ChosenStroke Chosen, float Radius, float Angle, int Side, float Timing)
{
    public static RoomForm<ToldStroke> Form { get; } = new(
        RoomProperty.shotPlayed,
        static told =>
        [
            RoomProperty.shotPlayed.Is(told.Chosen.Clip), RoomProperty.powerShot.Is(told.Chosen.IsLofted), RoomProperty.batComes.Is(told.Chosen.BatComes),
            RoomProperty.batRadius.Is(told.Radius), RoomProperty.shotAngle.Is(told.Angle), RoomProperty.shotSide.Is(told.Side),
            RoomProperty.shotTiming.Is(told.Timing),
        ],
        static text => new(
            new(RoomProperty.shotPlayed.Of(text), RoomProperty.powerShot.Of(text), RoomProperty.batComes.Of(text)),
            RoomProperty.batRadius.Of(text), RoomProperty.shotAngle.Of(text), RoomProperty.shotSide.Of(text), RoomProperty.shotTiming.Of(text)));
}
