namespace Game;

/// <summary>Towns and works on the horizon.</summary>
internal sealed partial class FarLand
{
    private void Houses(int count, float away, float least, float most, Vector3[] colours, float window)
    {
        brush.Away = away;
        for (var house = 0; house < count; house++)
        {
            var (at, tall) = (brush.Draw(0, FarWidth), brush.Draw(least, most));
            brush.House(at, MathF.Min(Horizon, brush.TopAt(at) + brush.Draw(4, 34)), brush.Draw(.8f, 1.5f) * tall,
                tall, colours[house % colours.Length], Masonry.Tiles * brush.Draw(.85f, 1.15f), tall * .42f, window);
        }
    }

    private void Towers(int count, float away, float least, float most, float floor)
    {
        brush.Away = away;
        Vector3[] walls =
        [
            new(.40f, .46f, .54f), new(.74f, .68f, .60f), new(.30f, .36f, .44f), new(.62f, .48f, .40f), new(.56f, .58f, .60f), new(.80f, .78f, .74f),
            new(.36f, .33f, .36f),
        ];
        for (var tower = 0; tower < count; tower++)
        {
            // High ones stand together in a few places.
            var at = brush.Draw(0, FarWidth);
            var centre = MathF.Pow(Noise.At(at / FarWidth * 7, away * 3, 7, 33), 1.6f);
            var tall = float.Lerp(least, most, Math.Clamp(centre * brush.Draw(.5f, 1.6f), 0, 1));
            var (wide, wall) = (brush.Draw(44, 100), walls[tower % walls.Length] * brush.Draw(.85f, 1.08f));
            var (glass, open) = (new Vector3(.17f, .23f, .31f) * brush.Draw(.8f, 1.3f), brush.Draw(.5f, .94f));
            // Some grow narrower towards the top, in one or two steps.
            for (var (step, low) = (tower % 3, 0f); step >= 0; step--)
            {
                var high = step == 0 ? tall : low + (tall - low) * .62f;
                brush.Office(at, Horizon - low, wide, high - low, wall, glass, open, floor);
                (low, wide) = (high, wide * .82f);
            }
            if (tower % 5 == 0)
            {
                brush.Line(new(.4f, .42f, .5f), 1.2f, at, Horizon - tall, at, Horizon - tall - 34);
            }
        }
        brush.Mist(Horizon - most * .8f, Horizon, .62f);
    }

    private void Spires(int count, float away)
    {
        brush.Away = away;
        for (var spire = 0; spire < count; spire++)
        {
            var (x, tall) = (brush.Draw(0, FarWidth), brush.Draw(90, 150));
            brush.House(x, Horizon, tall * .24f, tall * .7f, Masonry.Stone, Masonry.Slate, 0, 5);
            brush.Block(Masonry.Slate, new(x - tall * .13f, Horizon - tall * .7f), new(x, Horizon - tall * 1.35f), new(x + tall * .13f, Horizon - tall * .7f));
        }
    }

    private void Sheds(int count, float away)
    {
        brush.Away = away;
        for (var shed = 0; shed < count; shed++)
        {
            var (at, tall, teeth) = (brush.Draw(0, FarWidth), brush.Draw(24, 52), (int)brush.Draw(3, 7));
            var wide = tall * brush.Draw(.7f, 1.1f);
            for (var tooth = 0; tooth < teeth; tooth++)
            {
                var left = at + tooth * wide;
                brush.House(left + wide / 2, Horizon, wide, tall, Masonry.Brick * brush.Draw(.85f, 1.1f), Masonry.Slate, 0, 4);
                brush.Block(Masonry.Slate * 1.2f, new(left, Horizon - tall), new(left + wide, Horizon - tall * 1.4f), new(left + wide, Horizon - tall));
            }
        }
    }

    private void Chimneys(int count, float away, float least, float most)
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

    private void CoolingTower(float x, float tall)
    {
        for (var ring = 0; ring < 12; ring++)
        {
            var (low, high) = (ring / 12f, (ring + 1) / 12f);
            brush.Tower(x, Horizon - tall * low, tall * Waist(low), Horizon - tall * high - 1, new(.80f, .77f, .72f), Waist(high) / Waist(low));
        }
        Smoke(x, Horizon - tall, tall * .2f);

        static float Waist(float up) => .46f + .9f * (up - .68f) * (up - .68f);
    }

    private void Smoke(float x, float y, float size)
    {
        var tone = brush.Draw(.78f, .95f);
        for (var puff = 0; puff < 26; puff++)
        {
            var age = puff / 26f;
            brush.Puff(x + age * size * 22 + brush.Draw(-1, 1) * size * age * 2, y - MathF.Sqrt(age) * size * 9 + brush.Draw(-1, 1) * size * age * 2,
                size * (1 + age * 5), new Vector3(tone, tone * .96f, tone * .92f), .34f * (1 - age));
        }
    }
}
