namespace Game;

/// <summary>
/// A whole sky, painted once: round the horizon from left to right, and from the horizon up to the top, where rows are as far
/// apart as the square root of their height. What is stored is the root of a colour, as a share of the brightest.
/// </summary>
public static class SkyPaint
{
    /// <summary>The brightest colour that fits into a texel.</summary>
    public const float Brightest = 3;

    /// <summary>What a material's offset tells of its sky: this for each number.</summary>
    public const float Step = -.306f;

    // Pixels.
    private const int Width = 5120;
    private const int Height = 576;

    // Of a drifting layer of clouds.
    private const float Spread = .95f; // metres over one of height
    private const float LowestHeight = .14f; // over the horizon, where it still shows

    private static readonly string[] weathers = ["sunny", "cloudy", "overcast"];

    private static readonly Sky[] day =
    [
        new(new(.46f, .76f, 1.22f), new(.05f, .20f, .70f), .22f),
        new(new(.78f, .86f, .98f), new(.24f, .38f, .62f), .62f),
        new(new(.86f, .90f, .95f), new(.46f, .53f, .62f), 1),
    ];

    private static readonly Sky[] night =
    [
        new(new(.034f, .050f, .088f), new(.006f, .013f, .034f), .30f),
        new(new(.030f, .044f, .078f), new(.005f, .011f, .029f), .42f),
        new(new(.026f, .040f, .074f), new(.005f, .011f, .029f), .22f),
    ];

    /// <summary>By day there are a clear sky, one with clouds and a grey one; nights are late in long matches.</summary>
    public static int NumberNow =>
        CONTROLLER.weatherCondition switch { "cloudy" => 1, "overcast" => 2, "night" when CONTROLLER.ChosenOvers > 20 => 2, _ => 0 };

    /// <summary>The sky over the chosen ground, such as "Day/Harbour/0".</summary>
    public static string NameNow =>
        $"{(Weather.Now.IsNight ? "Night" : "Day")}/{StadiumPlans.Now.Country}/{NumberNow}";

    public static Texture Texture(string name) => name.Split('/') is [var time, var place, var number] && Enum.TryParse<Country>(place, out var country)
        ? new(Width, Height,
            () => Paint(country, time == "Night", PlainNumber.ReadInt(number) is { } found and >= 0 and < 3 ? found : 0))
        { Repeats = true, KeepsSize = true }
        : throw new ArgumentException($"There is no sky \"{name}\".");

    private static byte[] Paint(Country country, bool isNight, int number)
    {
        var weather = Weather.Of(isNight ? "night" : weathers[number]);
        var (climate, texels) = (Climate.Of(country), new byte[Width * Height * 4]);
        var (sky, tint) = isNight ? (night[number], climate.NightSky) : (day[number], climate.Sky);
        var (mist, sun) = (weather.Mist(country).AsVector3(), weather.Sun * climate.Sun);
        var edge = .69f - sky.Clouds * .34f - climate.Clouds;
        Parallel.For(0, Height, y =>
        {
            var root = (y + .5f) / Height;
            var (high, flat) = (root * root, MathF.Sqrt(1 - root * root * root * root));
            var air = Vector3.Lerp(sky.Rim, sky.Top, MathF.Pow(root, sky.Fall)) * tint;
            for (var x = 0; x < Width; x++)
            {
                var (sin, cos) = MathF.SinCos((x + .5f) / Width * MathF.Tau - MathF.PI);
                var way = new Vector3(sin * flat, high, cos * flat);
                var colour = isNight ? Dark(air, way, x, y) : Bright(air, way);
                colour = Vector3.Lerp(colour, mist, MathF.Exp(-high * 10.4f) * .9f);
                colour = Vector3.SquareRoot(Vector3.Clamp(colour / Brightest, Vector3.Zero, Vector3.One)) * 255;
                var texel = texels.AsSpan((y * Width + x) * 4, 4);
                (texel[0], texel[1], texel[2], texel[3]) = ((byte)(colour.X + .5f), (byte)(colour.Y + .5f), (byte)(colour.Z + .5f), 255);
            }
        });
        return texels;

        Vector3 Bright(Vector3 air, Vector3 way)
        {
            var towards = MathF.Max(0, Vector3.Dot(way, climate.TowardsSun));
            air += sun * .3f * (1 - sky.Clouds) * (.25f * MathF.Pow(towards, 6) + 3 * MathF.Pow(towards, 500));
            // Thin veils high above, drawn out by the wind.
            var at = On(way) + new Vector2((int)country * 23.7f, 0);
            var swirl = Noise.Layers(at.X * 1.1f + 90, at.Y * 1.1f + 90, 4096, 2, 27) * 3.4f;
            var veil =
                Math.Clamp(Noise.Layers(at.X * 1.9f + swirl + 90, at.Y * 4 + at.X * 1.6f + swirl + 90, 4096, 6, 23) * 3.2f - 1.65f, 0, 1) * Fade(way.Y) * .22f;
            air = Vector3.Lerp(air, sun * .22f + new Vector3(.75f, .80f, .86f), veil);
            // Clouds are white where the sun comes in, and grey below where they are thick.
            var thick = Thickness(at, 6) - edge;
            var cover = Math.Clamp(thick * 11 + .35f, 0, 1);
            if (cover == 0)
            {
                return air;
            }
            var lit =
                Math.Clamp(.66f + (Thickness(at, 4) - Thickness(at + new Vector2(climate.TowardsSun.X, climate.TowardsSun.Z) * .10f, 4)) * 4.2f - thick * 1.9f, 0, 1);
            var cloud = Vector3.Lerp(air * .42f + new Vector3(.34f, .38f, .45f), sun * .42f + new Vector3(.56f, .60f, .66f), lit * (1 - sky.Clouds * .4f));
            return Vector3.Lerp(air, cloud, cover * cover * (3 - 2 * cover) * .94f * Fade(way.Y));
        }

        Vector3 Dark(Vector3 air, Vector3 way, int x, int y)
        {
            // The lamps of the ground light the air above it.
            air += new Vector3(.030f, .046f, .074f) * MathF.Exp(-way.Y * 4.5f);
            var thick = Thickness(On(way) + new Vector2((int)country * 23.7f, 0), 3) - edge;
            var cover = Math.Clamp(thick * 5 + .5f, 0, 1) * Fade(way.Y) * .7f;
            var star = MathF.Max(0, Noise.Random(x, y, 29) - .9985f) * 660;
            return Vector3.Lerp(air + new Vector3(.62f, .66f, .74f) * (star * star * star * Math.Clamp(way.Y * 3, 0, 1)),
                air + mist * (.08f + .20f * Math.Clamp(thick * 3, 0, 1)), cover);
        }

        static float Fade(float high) => Math.Clamp(high * 12 - .1f, 0, 1);
    }

    private static Vector2 On(Vector3 way) => new Vector2(way.X, way.Z) / (way.Y + LowestHeight) * Spread;

    /// <summary>Wide banks, on which heaps swell with creases between them.</summary>
    private static float Thickness(Vector2 at, int layers)
    {
        var (sum, weight) = ((Noise.Layers(at.X + 64, at.Y + 64, 4096, 2, 11) - .5f) * 1.5f + .5f, .17f);
        for (var layer = 0; layer < layers; layer++)
        {
            var finer = 2.3f * (1 << layer);
            // Turned each time, or rows of the noise would show.
            at = new Vector2(at.X * .8f - at.Y * .6f, at.X * .6f + at.Y * .8f);
            sum += weight * (MathF.Abs(Noise.At(at.X * finer + 512, at.Y * finer + 512, 1 << 15, 13 + layer) * 2 - 1) - .42f);
            weight *= .56f;
        }
        return sum;
    }

    /// <param name="Fall">Below 1 the colour of the rim stays close to it, as after sunset.</param>
    private sealed record Sky(Vector3 Rim, Vector3 Top, float Clouds, float Fall = 1);
}
