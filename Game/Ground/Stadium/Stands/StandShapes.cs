namespace Game;

/// <summary>The kinds of stands that grounds are put together from.</summary>
public static class StandShapes
{
    /// <summary>A slope of grass where people sit as they like.</summary>
    public static readonly StandShape Bank = new([new(0, .9f, 14, 1.7f, .46f)], IsBank: true);

    /// <summary>Open rows without a roof.</summary>
    public static readonly StandShape Terrace = new([new(0, 1.5f, 16)]);

    public static readonly StandShape Covered = new([new(0, 1.5f, 20)], new(RoofKind.Flat, 5, 14.5f, 21, 17));

    public static readonly StandShape Barn = new([new(0, 1.5f, 18)], new(RoofKind.Gable, 4, 12.5f, 20, 13.5f));

    public static readonly StandShape Works = new([new(0, 1.5f, 22)], new(RoofKind.Teeth, 5, 14.5f, 22, 16));

    public static readonly StandShape Tent = new([new(0, 1.5f, 20)], new(RoofKind.Sails, 4, 13.5f, 21, 16.5f));

    public static readonly StandShape TwoStorey = new([new(0, 1.5f, 18), new(13, 12.8f, 17, .84f, .58f)], new(RoofKind.Flat, 15, 27, 31, 30));

    public static readonly StandShape TwoStoreyTent = new([new(0, 1.5f, 18), new(13, 12.8f, 16, .84f, .58f)], new(RoofKind.Sails, 14, 26, 30, 29));

    public static readonly StandShape ThreeStorey = new(
        [new(0, 1.5f, 16), new(11, 11.2f, 12, .84f, .55f), new(19, 20.5f, 16, .84f, .62f)], new(RoofKind.Flat, 18, 35, 36, 38));
}
