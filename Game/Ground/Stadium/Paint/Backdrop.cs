using SkiaSharp;

namespace Game;

/// <summary>
/// The land round a ground as paintings: far hills and towers for the sky to show, a strip of trees and houses that stands in
/// rings behind the stands, and the ground below them as a map.
/// </summary>
internal static class Backdrop
{
    /// <summary>Sines of the highest and the lowest angle that the far painting shows.</summary>
    public const float Top = .40f, Bottom = -.05f;

    /// <summary>Towers stand close to the ground and rise above its roofs, so their painting is drawn out upwards.</summary>
    public static float Stretch(Country country) => country switch { Country.City => 1.5f, Country.Mountains => 1.12f, _ => 1 };

    public const int NearWidth = 4096, NearHeight = 128;

    private const int FarWidth = 8192, FarHeight = 512, MapSize = 512;

    private const float Horizon = FarHeight * Top / (Top - Bottom);

    private static readonly Vector3 stone = new(.80f, .74f, .63f), brick = new(.62f, .38f, .30f), tiles = new(.58f, .33f, .25f), slate = new(.36f, .38f, .43f);

    public static Texture Far(Country country, bool isNight) => new(FarWidth, FarHeight, () =>
    {
        using var brush = new SceneryBrush(FarWidth, FarHeight, 40 + (int)country, isNight, HazeOf(country, isNight));
        PaintFar(brush, country);
        return brush.Finish();
    })
    { Repeats = true, ShrinksEarly = true };

    public static Texture Near(Country country, bool isNight) => new(NearWidth, NearHeight, () =>
    {
        using var brush = new SceneryBrush(NearWidth, NearHeight, 80 + (int)country, isNight, HazeOf(country, isNight));
        PaintNear(brush, country);
        return brush.Finish();
    })
    { Repeats = true, ShrinksEarly = true };

    /// <summary>Fields, streets or water from above, 1240 m wide.</summary>
    public static Texture Map(Country country) => new(MapSize, MapSize, () =>
    {
        var (one, other, line) = country switch
        {
            Country.Harbour => (new Vector3(.20f, .40f, .50f), new Vector3(.26f, .48f, .56f), new Vector3(.24f, .44f, .53f)),
            Country.Works => (new(.44f, .42f, .37f), new(.50f, .47f, .42f), new Vector3(.36f, .35f, .34f)),
            Country.City => (new(.42f, .42f, .44f), new(.50f, .49f, .50f), new Vector3(.34f, .34f, .37f)),
            Country.Marsh => (new(.42f, .47f, .26f), new(.52f, .52f, .32f), new Vector3(.42f, .52f, .54f)),
            Country.Mountains => (new(.34f, .42f, .30f), new(.44f, .50f, .36f), new Vector3(.28f, .35f, .28f)),
            Country.Forest => (new(.20f, .30f, .17f), new(.27f, .37f, .21f), new Vector3(.36f, .36f, .26f)),
            _ => (new(.36f, .46f, .22f), new(.55f, .56f, .30f), new Vector3(.24f, .34f, .17f)),
        };
        var texels = new byte[MapSize * MapSize * 4];
        Parallel.For(0, MapSize, y =>
        {
            for (var x = 0; x < MapSize; x++)
            {
                var (u, v) = (x / (float)MapSize * 14, y / (float)MapSize * 14);
                var bend = Noise.Layers(u, v, 14, 3, 7) * .8f;
                var edge = Noise.Cracks(u + bend, v + bend, 5 + (int)country);
                var field = Noise.Random((int)(u + bend), (int)(v - bend), 17);
                var angle = MathF.Atan2(x - MapSize / 2, y - MapSize / 2) / MathF.Tau;
                var isQuay = country == Country.Harbour && (MathF.Abs(angle) > .27f || new Vector2(x - MapSize / 2, y - MapSize / 2).Length() < MapSize * .105f);
                var tone = isQuay ? new Vector3(.52f, .51f, .48f) : Vector3.Lerp(one, other, country == Country.Harbour ? Noise.Layers(u, v * 6, 14, 4, 3) : .25f + .5f * field);
                tone = Vector3.Lerp(isQuay ? tone : line, tone, Math.Clamp((edge - .03f) * 22, 0, 1)) * (.84f + .32f * Noise.Layers(u * 6, v * 6, 84, 4, 9));
                var texel = texels.AsSpan((y * MapSize + x) * 4, 4);
                (texel[0], texel[1], texel[2], texel[3]) = (Byte(tone.X), Byte(tone.Y), Byte(tone.Z), 255);
            }
        });
        return texels;

        static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255);
    });

    private static Vector3 HazeOf(Country country, bool isNight) => isNight ? Mood.Of(country).Glow * .95f : Mood.Of(country).Haze;

    private static void PaintFar(SceneryBrush brush, Country country)
    {
        switch (country)
        {
            case Country.Harbour:
                Ridge(1, .78f, 20, 95, 9, new(.42f, .52f, .58f));
                Ridge(2, .52f, 4, 70, 7, new(.36f, .46f, .44f));
                Houses(150, .50f, 8, 22, [new(.95f, .93f, .88f), new(.90f, .80f, .68f), new(.74f, .84f, .88f)], 2.4f);
                Cranes(9, .34f);
                Lighthouse();
                break;
            case Country.Works:
                Ridge(1, .80f, 20, 110, 8, new(.42f, .42f, .36f));
                Chimneys(16, .62f, 130, 230);
                Sheds(46, .55f);
                Chimneys(9, .34f, 210, 360);
                Sheds(34, .32f);
                break;
            case Country.City:
                Towers(150, .74f, 130, 330, 3);
                Towers(130, .50f, 80, 350, 4);
                Towers(90, .26f, 50, 240, 5);
                break;
            case Country.Downs:
                Ridge(1, .70f, 40, 170, 6, new(.38f, .50f, .34f), relief: .5f);
                Ridge(2, .46f, 25, 130, 5, new(.42f, .54f, .28f), relief: .6f);
                Trees(260, .42f, 8, 20, new(.25f, .36f, .16f));
                Ridge(3, .22f, 5, 74, 4, new(.46f, .58f, .27f), relief: .6f);
                Trees(230, .18f, 12, 30, new(.25f, .38f, .15f));
                break;
            case Country.Marsh:
                Ridge(1, .82f, 8, 36, 7, new(.40f, .46f, .32f));
                Trees(300, .72f, 10, 30, new(.32f, .40f, .22f));
                Mills(7, .50f);
                brush.Mist(Horizon - 60, Horizon, .8f);
                Poplars(130, .40f);
                brush.Mist(Horizon - 40, Horizon, .7f);
                break;
            case Country.Castle:
                Ridge(1, .74f, 30, 150, 6, new(.40f, .46f, .34f), relief: .6f);
                Ridge(2, .50f, 10, 90, 5, new(.40f, .48f, .26f), relief: .6f);
                Trees(180, .46f, 10, 24, new(.30f, .38f, .17f));
                Keep();
                Houses(230, .34f, 18, 46, [stone, stone * .92f, new(.88f, .80f, .68f), new(.80f, .62f, .50f)], 3.4f);
                Spires(7, .30f);
                break;
            case Country.Forest:
                for (var row = 0; row < 4; row++)
                {
                    Ridge(row, .80f - row * .19f, 40 - row * 10, 230 - row * 46, 6 - row, new(.17f, .29f, .20f), relief: .35f);
                    Firs(420 - row * 40, .78f - row * .19f, 14 + row * 7, 30 + row * 12);
                    brush.Mist(Horizon - 150 + row * 30, Horizon, .42f);
                }
                break;
            default:
                Ridge(1, .42f, 150, 440, 11, new(.36f, .42f, .54f), peaks: true, snow: .34f, relief: 1.5f);
                Ridge(2, .24f, 60, 320, 9, new(.28f, .34f, .43f), peaks: true, snow: .50f, relief: 1.7f);
                brush.Mist(Horizon - 150, Horizon, .5f);
                Ridge(3, .26f, 20, 110, 6, new(.20f, .30f, .25f), relief: .4f);
                Firs(520, .24f, 14, 34);
                brush.Mist(Horizon - 70, Horizon, .5f);
                break;
        }
        if (brush.IsNight)
        {
            for (var lamp = 0; lamp < 12; lamp++)
            {
                brush.Glow(brush.Draw(0, FarWidth), Horizon, brush.Draw(500, 1200), brush.Draw(90, 260), Mood.Of(country).Glow * brush.Draw(.35f, .8f));
            }
        }
        brush.Mist(Horizon - 26, Horizon + 4, .92f);

        void Ridge(int layer, float away, float least, float most, int period, Vector3 colour, bool peaks = false, float snow = 2, float relief = 1)
        {
            brush.Away = away;
            brush.Ridge(layer, Horizon, least, most, period, colour, peaks, snow, relief);
        }

        void Trees(int count, float away, float least, float most, Vector3 colour)
        {
            brush.Away = away;
            for (var group = 0; group < count / 5; group++)
            {
                var (x, spread) = (brush.Draw(0, FarWidth), brush.Draw(20, 120));
                for (var tree = 0; tree < 5; tree++)
                {
                    var at = x + brush.Draw(-spread, spread);
                    brush.Tree(at, MathF.Min(Horizon, brush.TopAt(at) + brush.Draw(2, 30)), brush.Draw(least, most), colour * brush.Draw(.85f, 1.15f));
                }
            }
        }

        void Firs(int count, float away, float least, float most)
        {
            brush.Away = away;
            for (var fir = 0; fir < count; fir++)
            {
                var at = brush.Draw(0, FarWidth);
                brush.Conifer(at, MathF.Min(Horizon, brush.TopAt(at) + brush.Draw(3, 20)), brush.Draw(least, most), new Vector3(.18f, .31f, .21f) * brush.Draw(.8f, 1.1f));
            }
        }

        void Poplars(int count, float away)
        {
            brush.Away = away;
            for (var row = 0; row < count / 10; row++)
            {
                var (x, gap) = (brush.Draw(0, FarWidth), brush.Draw(12, 26));
                for (var tree = 0; tree < 10; tree++)
                {
                    var (at, tall) = (x + tree * gap, brush.Draw(46, 74));
                    for (var part = 0; part < 9; part++)
                    {
                        brush.Tree(at + brush.Draw(-2, 2), Horizon - tall * part / 11, 17, new Vector3(.34f, .42f, .20f) * (.9f + part * .03f));
                    }
                }
            }
        }

        void Houses(int count, float away, float least, float most, Vector3[] colours, float window)
        {
            brush.Away = away;
            for (var house = 0; house < count; house++)
            {
                var (at, tall) = (brush.Draw(0, FarWidth), brush.Draw(least, most));
                brush.House(at, MathF.Min(Horizon, brush.TopAt(at) + brush.Draw(4, 34)), brush.Draw(.8f, 1.5f) * tall, tall, colours[house % colours.Length], tiles * brush.Draw(.85f, 1.15f), tall * .42f, window);
            }
        }

        void Towers(int count, float away, float least, float most, float window)
        {
            brush.Away = away;
            Vector3[] colours = [new(.62f, .66f, .76f), new(.74f, .70f, .72f), new(.50f, .56f, .70f), new(.80f, .72f, .66f), new(.56f, .50f, .62f)];
            for (var tower = 0; tower < count; tower++)
            {
                // High ones stand together in a few places.
                var at = brush.Draw(0, FarWidth);
                var centre = MathF.Pow(Noise.At(at / FarWidth * 7, away * 3, 7, 33), 1.6f);
                var tall = float.Lerp(least, most, Math.Clamp(centre * brush.Draw(.6f, 1.5f), 0, 1));
                var wide = brush.Draw(34, 76);
                var colour = colours[tower % colours.Length] * brush.Draw(.85f, 1.05f);
                brush.House(at, Horizon, wide, tall, colour, slate, 0, window);
                if (tower % 3 == 0)
                {
                    brush.House(at + wide * .05f, Horizon - tall, wide * .55f, tall * .13f, colour, slate, 0, window);
                }
                if (tower % 5 == 0)
                {
                    brush.Line(new(.4f, .42f, .5f), 1.6f, at, Horizon - tall * 1.12f, at, Horizon - tall * 1.12f - 34);
                }
            }
        }

        void Sheds(int count, float away)
        {
            brush.Away = away;
            for (var shed = 0; shed < count; shed++)
            {
                var (at, tall, teeth) = (brush.Draw(0, FarWidth), brush.Draw(24, 52), (int)brush.Draw(3, 7));
                var wide = tall * brush.Draw(.7f, 1.1f);
                for (var tooth = 0; tooth < teeth; tooth++)
                {
                    var left = at + tooth * wide;
                    brush.House(left + wide / 2, Horizon, wide, tall, brick * brush.Draw(.85f, 1.1f), slate, 0, 4);
                    brush.Block(slate * 1.2f, new(left, Horizon - tall), new(left + wide, Horizon - tall * 1.4f), new(left + wide, Horizon - tall));
                }
            }
        }

        void Chimneys(int count, float away, float least, float most)
        {
            brush.Away = away;
            for (var chimney = 0; chimney < count; chimney++)
            {
                var (at, tall) = (brush.Draw(0, FarWidth), brush.Draw(least, most));
                if (chimney % 4 == 3)
                {
                    CoolingTower(at, tall * .62f);
                    continue;
                }
                brush.Tower(at, Horizon, tall * .085f, Horizon - tall, new(.66f, .40f, .31f), .6f);
                brush.Tower(at, Horizon - tall * .93f, tall * .058f, Horizon - tall * .97f, new(.93f, .89f, .83f));
                if (brush.IsNight)
                {
                    brush.Glow(at, Horizon - tall, 9, 9, new(.8f, .16f, .08f));
                }
                Smoke(at, Horizon - tall, tall * .05f);
            }
        }

        void CoolingTower(float x, float tall)
        {
            for (var ring = 0; ring < 12; ring++)
            {
                var (low, high) = (ring / 12f, (ring + 1) / 12f);
                brush.Tower(x, Horizon - tall * low, tall * Waist(low), Horizon - tall * high - 1, new(.80f, .77f, .72f), Waist(high) / Waist(low));
            }
            Smoke(x, Horizon - tall, tall * .2f);

            static float Waist(float up) => .46f + .9f * (up - .68f) * (up - .68f);
        }

        void Smoke(float x, float y, float size)
        {
            var tone = brush.Draw(.78f, .95f);
            for (var puff = 0; puff < 26; puff++)
            {
                var age = puff / 26f;
                brush.Puff(x + age * size * 22 + brush.Draw(-1, 1) * size * age * 2, y - MathF.Sqrt(age) * size * 9 + brush.Draw(-1, 1) * size * age * 2, size * (1 + age * 5), new Vector3(tone, tone * .96f, tone * .92f), .34f * (1 - age));
            }
        }

        void Cranes(int count, float away)
        {
            brush.Away = away;
            for (var crane = 0; crane < count; crane++)
            {
                var (x, tall, side) = (FarWidth * (.92f + crane * .021f + (crane > 4 ? .28f : 0)), brush.Draw(120, 190), crane % 2 == 0 ? 1 : -1);
                var (red, y) = (new Vector3(.80f, .34f, .24f) * brush.Draw(.8f, 1.1f), Horizon - tall);
                brush.Line(red, 5, x - tall * .12f, Horizon, x - tall * .06f, y);
                brush.Line(red * .7f, 5, x + tall * .12f, Horizon, x + tall * .06f, y);
                brush.Line(red * .85f, 3, x - tall * .1f, Horizon - tall * .4f, x + tall * .1f, Horizon - tall * .4f);
                brush.Line(red, 6, x - side * tall * .25f, y, x + side * tall * .75f, y - tall * .2f);
                brush.Line(red * .8f, 2, x, y - tall * .34f, x + side * tall * .75f, y - tall * .2f);
                brush.Line(red * .8f, 2, x, y - tall * .34f, x - side * tall * .25f, y);
                brush.Line(red, 4, x, y, x, y - tall * .34f);
                if (brush.IsNight)
                {
                    brush.Glow(x, y - tall * .34f, 18, 18, new(.8f, .16f, .08f));
                }
            }
        }

        void Lighthouse()
        {
            brush.Away = .24f;
            const float x = FarWidth * .31f;
            for (var band = 0; band < 6; band++)
            {
                brush.Tower(x, Horizon - 30 * band, 26 - band * 2.2f, Horizon - 30 * band - 31, band % 2 == 0 ? new(.95f, .94f, .92f) : new(.78f, .24f, .20f));
            }
            brush.Tower(x, Horizon - 180, 18, Horizon - 196, new(1, .92f, .62f));
            brush.Glow(x, Horizon - 188, 60, 60, brush.IsNight ? new(.9f, .8f, .5f) : new(.1f, .1f, .06f));
        }

        void Mills(int count, float away)
        {
            brush.Away = away;
            for (var mill = 0; mill < count; mill++)
            {
                var (x, tall, turn) = (FarWidth * (mill + brush.Draw(.2f, .8f)) / count, brush.Draw(90, 150), brush.Draw(0, 1.5f));
                brush.Tower(x, Horizon, tall * .32f, Horizon - tall * .8f, new(.88f, .84f, .74f), .62f);
                brush.Tower(x, Horizon - tall * .8f, tall * .2f, Horizon - tall * .9f, new(.34f, .34f, .32f), .5f);
                for (var sail = 0; sail < 4; sail++)
                {
                    var (sin, cos) = MathF.SinCos(turn + sail * MathF.PI / 2);
                    var (hub, reach) = (new SKPoint(x, Horizon - tall * .8f), tall * .56f);
                    brush.Block(new Vector3(.80f, .78f, .72f) * (sail % 2 == 0 ? 1 : .8f), new(hub.X + cos * reach * .15f, hub.Y + sin * reach * .15f), new(hub.X + cos * reach, hub.Y + sin * reach),
                        new(hub.X + cos * reach - sin * 11, hub.Y + sin * reach + cos * 11), new(hub.X + cos * reach * .15f - sin * 9, hub.Y + sin * reach * .15f + cos * 9));
                }
            }
        }

        void Keep()
        {
            brush.Away = .40f;
            foreach (var x in new[] { FarWidth * .54f, FarWidth * .06f })
            {
                for (var fold = 0; fold < 40; fold++)
                {
                    brush.Tree(x + brush.Draw(-1, 1) * 260, Horizon - 10 - 120 * brush.Draw(0, .5f), 60, new Vector3(.34f, .42f, .22f));
                }
                brush.Block(new(.42f, .48f, .28f), new(x - 420, Horizon), new(x - 190, Horizon - 130), new(x + 170, Horizon - 138), new(x + 400, Horizon));
                brush.House(x, Horizon - 110, 300, 74, stone, slate, 0, 7);
                foreach (var (aside, wide, tall) in new[] { (-150f, 46f, 150f), (140f, 50f, 140f), (-30f, 70f, 220f), (62f, 34f, 180f), (-92f, 30f, 170f) })
                {
                    brush.Tower(x + aside, Horizon - 105, wide, Horizon - 105 - tall, stone * brush.Draw(.92f, 1.05f));
                    for (var tooth = -2; tooth <= 2; tooth++)
                    {
                        brush.Tower(x + aside + tooth * wide * .23f, Horizon - 104 - tall, wide * .13f, Horizon - 114 - tall, stone);
                    }
                    if (wide < 40)
                    {
                        brush.Block(tiles, new(x + aside - wide * .6f, Horizon - 105 - tall), new(x + aside, Horizon - 160 - tall), new(x + aside + wide * .6f, Horizon - 105 - tall));
                    }
                }
                brush.Line(new(.75f, .2f, .2f), 2, x - 30, Horizon - 325, x - 30, Horizon - 372);
                brush.Block(new(.75f, .16f, .2f), new(x - 30, Horizon - 372), new(x + 6, Horizon - 362), new(x - 30, Horizon - 350));
            }
        }

        void Spires(int count, float away)
        {
            brush.Away = away;
            for (var spire = 0; spire < count; spire++)
            {
                var (x, tall) = (brush.Draw(0, FarWidth), brush.Draw(90, 150));
                brush.House(x, Horizon, tall * .24f, tall * .7f, stone, slate, 0, 5);
                brush.Block(slate, new(x - tall * .13f, Horizon - tall * .7f), new(x, Horizon - tall * 1.35f), new(x + tall * .13f, Horizon - tall * .7f));
            }
        }
    }

    /// <summary>A texel is about a quarter of a metre.</summary>
    private static void PaintNear(SceneryBrush brush, Country country)
    {
        const float foot = NearHeight - 1;
        Vector3 leaf = country switch
        {
            Country.Marsh => new(.42f, .48f, .24f),
            Country.Forest => new(.21f, .33f, .17f),
            Country.Castle => new(.40f, .44f, .19f),
            Country.Works or Country.City => new(.32f, .40f, .22f),
            _ => new(.30f, .43f, .18f),
        };
        var (houses, trees, firs, low, high) = country switch
        {
            Country.Harbour => (62, 70, 0, 30, 58),
            Country.Works => (70, 90, 0, 34, 62),
            Country.City => (110, 80, 0, 50, 112),
            Country.Castle => (95, 120, 0, 30, 52),
            Country.Downs => (8, 190, 0, 20, 28),
            Country.Marsh => (7, 170, 0, 18, 26),
            Country.Forest => (4, 170, 260, 20, 30),
            _ => (16, 30, 300, 22, 32),
        };
        Vector3[] walls = country switch
        {
            Country.Works => [brick, brick * .85f, new(.56f, .54f, .50f)],
            Country.City => [new(.70f, .68f, .70f), new(.58f, .60f, .68f), new(.78f, .68f, .60f)],
            Country.Harbour => [new(.94f, .92f, .88f), new(.86f, .66f, .52f), new(.60f, .74f, .80f), new(.88f, .80f, .62f)],
            Country.Mountains => [new(.48f, .34f, .24f), new(.86f, .82f, .76f)],
            _ => [stone, new(.88f, .82f, .72f), new(.74f, .56f, .46f)],
        };
        Plant(trees / 2, firs / 2, .7f);
        for (var house = 0; house < houses; house++)
        {
            var tall = brush.Draw(low, high);
            brush.House(Somewhere(), foot, tall * brush.Draw(.8f, 1.7f), tall * .78f, walls[house % walls.Length] * brush.Draw(.88f, 1.05f),
                country is Country.Mountains or Country.Works ? slate : tiles * brush.Draw(.85f, 1.15f), country == Country.City ? 0 : tall * .30f, 5);
        }
        if (country == Country.Harbour)
        {
            for (var boat = 0; boat < 60; boat++)
            {
                var (x, tall) = (brush.Draw(-.24f, .27f) * NearWidth, brush.Draw(34, 74));
                brush.Block(new(.93f, .94f, .95f), new(x - 16, foot - 7), new(x + 18, foot - 7), new(x + 13, foot + 1), new(x - 12, foot + 1));
                brush.Line(new(.90f, .91f, .94f), 2, x, foot, x, foot - tall);
                brush.Line(boat % 3 == 0 ? new(.24f, .40f, .62f) : new(.90f, .88f, .82f), 3.5f, x, foot - 14, x + tall * .34f, foot - 13);
            }
        }
        Plant(trees / 2, firs / 2, .5f);
        // Bushes hide where trunks end: a long lens sees them from near.
        for (var bush = 0; bush < trees * 4; bush++)
        {
            brush.Puff(Somewhere(), foot - 2, brush.Draw(9, 20), leaf * brush.Draw(.55f, .95f), 1);
        }

        // Towards the sea stand no houses.
        float Somewhere() => country == Country.Harbour ? brush.Draw(.28f, .72f) * NearWidth : brush.Draw(0, NearWidth);

        void Plant(int leafy, int pointed, float size)
        {
            for (var tree = 0; tree < leafy; tree++)
            {
                brush.Tree(Somewhere(), foot, brush.Draw(44, 88) * size * 1.3f, leaf * brush.Draw(.8f, 1.2f));
            }
            for (var tree = 0; tree < pointed; tree++)
            {
                brush.Conifer(brush.Draw(0, NearWidth), foot, brush.Draw(60, 118) * size * 1.3f, new Vector3(.17f, .30f, .20f) * brush.Draw(.8f, 1.2f));
            }
        }
    }
}
