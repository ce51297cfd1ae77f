namespace Game;

/// <summary>
/// The land round a ground as paintings: far hills and towers for the sky to show, a strip of trees and houses that stands in
/// rings behind the stands, and the ground below them as a map.
/// </summary>
internal static class Backdrop
{
    // Sines of the highest and the lowest angle that the far painting shows.
    public const float Top = .40f;
    public const float Bottom = -.05f;

    // Pixels.
    public const int NearWidth = 4096;
    public const int NearHeight = 128;
    public const int FarWidth = 8192;
    private const int FarHeight = 512;

    /// <summary>The row of the far painting where land ends and sky begins.</summary>
    public const float Horizon = FarHeight * Top / (Top - Bottom);

    /// <summary>Towers stand close to the ground and rise above its roofs, so their painting is drawn out upwards.</summary>
    public static float Stretch(Country country) => country switch { Country.City => 1.5f, Country.Mountains => 1.12f, _ => 1 };

    public static Texture Far(Country country, bool isNight) =>
        Painting(FarWidth, FarHeight, 40, country, isNight, brush => new FarLand(brush, country).Paint());

    public static Texture Near(Country country, bool isNight) =>
        Painting(NearWidth, NearHeight, 80, country, isNight, brush => new NearLand(brush, country).Paint());

    /// <summary>Fields, streets or water from above, 1240 m wide.</summary>
    public static Texture Map(Country country) => new(LandMap.Size, LandMap.Size, () => LandMap.Paint(country)) { Repeats = true };

    private static Texture Painting(int width, int height, int seed, Country country, bool isNight, Action<SceneryBrush> paint) => new(width, height, () =>
    {
        var climate = Climate.Of(country);
        using var brush = new SceneryBrush(width, height, seed + (int)country, isNight, isNight ? climate.Glow * .95f : climate.Haze);
        paint(brush);
        return brush.Finish();
    })
    { Repeats = true, KeepsSize = width == FarWidth };
}
