namespace Game;

/// <summary>The houses and halls between the stands.</summary>
internal sealed partial class EdgePaint
{
    /// <summary>Side by side from end to end, or a few with gaps; sizes are in metres.</summary>
    private void Houses(Vector3[] walls, Vector3 tiles, float narrow, float wide, float low, float high, int count = 0)
    {
        var x = 0f;
        for (var house = 0; x < Width && (count == 0 || house < count); house++)
        {
            var length = Draw(narrow, wide) * Metre;
            length = count == 0 && x + length * 1.5f > Width ? Width - x : length;
            House(x, length, Draw(low, high) * Metre, walls[house % walls.Length] * Draw(.92f, 1.04f), tiles * Draw(.86f, 1.14f));
            x += length + (count == 0 ? 0 : Draw(5, 8) * Metre);
        }
    }

    private void House(float x, float length, float tall, Vector3 wall, Vector3 tiles)
    {
        var top = Upper - tall;
        Sheet(x, top, length, tall, wall);
        // Plaster was mended here and there, and rain ran down it.
        for (var patch = 0; patch < 70; patch++)
        {
            var (wide, high) = (Draw(.15f, .9f) * Metre, Draw(.1f, 1.1f) * Metre);
            Sheet(x + Draw(0, length - wide), top + Draw(0, tall - high), wide, high, wall * Draw(.95f, 1.025f));
        }
        Sheet(x, top, length, .5f * Metre, wall * .80f);
        Sheet(x + length - Metre * .22f, top, Metre * .22f, tall, wall * .70f);
        Sheet(x, Upper - 1.1f * Metre, length, 1.1f * Metre, wall * .72f);
        Roof(x, top, length, Draw(1.9f, 2.9f) * Metre, tiles);
        Sheet(x - 9, top + 4, length + 18, 8, wall * .42f);
        var (columns, rows) = (Math.Max(2, (int)(length / Metre / 2)), Math.Max(1, (int)(tall / Metre / 2.6f)));
        for (var window = 0; window < columns * rows; window++)
        {
            Window(x + (window % columns + .5f) * length / columns - .5f * Metre, top + (window / columns + .22f) * tall / rows, wall);
        }
    }

    /// <summary>Courses of tiles, paler towards the ridge, and a chimney behind them.</summary>
    private void Roof(float x, float top, float length, float tall, Vector3 tiles)
    {
        var (chimney, head) = (x + length * Draw(.25f, .7f), top - tall - .75f * Metre);
        Sheet(chimney, head, .55f * Metre, 1.3f * Metre, new(.55f, .36f, .29f));
        Sheet(chimney + .36f * Metre, head, .19f * Metre, 1.3f * Metre, new(.36f, .23f, .19f));
        Sheet(chimney - 4, head - .05f * Metre, .55f * Metre + 8, 6, new(.40f, .36f, .33f));
        const int courses = 12;
        for (var row = 0; row < courses; row++)
        {
            var (from, to) = (row / (float)courses, (row + 1) / (float)courses);
            var (left, right) = (x - 9, x + length + 9);
            Corners(
                tiles * (.80f + .28f * from + (row % 2 == 0 ? .03f : 0)), new(left + from * 34, top + 6 - from * tall), new(right - from * 34, top + 6 - from * tall),
                new(right - to * 34, top + 4 - to * tall), new(left + to * 34, top + 4 - to * tall));
            for (var tile = left + 40; tile < right - 60; tile += 22)
            {
                Sheet(tile + row % 2 * 11, top + 5 - to * tall, 20, tall / courses - 2, tiles * (.80f + .28f * from) * Draw(.86f, 1.10f));
            }
        }
    }

    private void Window(float left, float top, Vector3 wall)
    {
        const float tall = 1.45f * Metre;
        Sheet(left - 5, top - 5, Metre + 10, tall + 10, wall * 1.16f);
        Sheet(left, top, Metre, tall, isNight && Draw(0, 1) < .5f ? new(1, .82f, .50f) : new(.25f, .31f, .37f));
        Sheet(left + Metre / 2 - 2, top, 4, tall, wall * 1.1f);
        Sheet(left, top + .6f * Metre, Metre, 4, wall * 1.1f);
        Sheet(left - 8, top + tall + 4, Metre + 16, 6, wall * .6f);
    }

    /// <summary>Halls of a works with saw-toothed roofs and high windows.</summary>
    private void Sheds()
    {
        const int teeth = 6;
        const float length = Width / (float)teeth;
        for (var tooth = 0; tooth < teeth; tooth++)
        {
            var (x, top, brick) = (tooth * length, Upper - 6.6f * Metre, new Vector3(.58f, .35f, .27f) * (tooth / 2 % 2 == 0 ? 1 : .88f));
            Corners(new(.42f, .44f, .47f), new(x, top), new(x + length, top - 2.5f * Metre), new(x + length, top));
            Corners(brick * .9f, new(x + 14, top + 2), new(x + length, top - 2.2f * Metre), new(x + length, top + 2));
            Sheet(x, top, length, 6.6f * Metre, brick);
            for (var course = 0; course < 40; course++)
            {
                Sheet(x, top + course * 8.4f, length, 1.5f, brick * .84f);
            }
            Sheet(x, top, .5f * Metre, 6.6f * Metre, brick * 1.14f);
            Sheet(x + .5f * Metre, top, 5, 6.6f * Metre, brick * .6f);
            for (var window = 0; window < 2; window++)
            {
                var left = x + (1.15f + window * 2.7f) * Metre;
                Sheet(left - 4, top + .9f * Metre, 2 * Metre + 8, 2.6f * Metre, brick * .62f);
                for (var pane = 0; pane < 12; pane++)
                {
                    var isLit = isNight && Draw(0, 1) < .5f;
                    Sheet(left + pane % 4 * .5f * Metre, top + (1 + pane / 4 * .8f) * Metre, .5f * Metre - 3, .8f * Metre - 3, isLit ? new(1, .78f, .44f) : new Vector3(.36f, .43f, .47f) * Draw(.75f, 1.15f));
                }
            }
        }
    }
}
