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

    /// <summary>Halls of a works with saw-toothed roofs and high windows.</summary>
    private void Sheds()
    {
        const int teeth = 6;
        const float length = Width / (float)teeth;
        for (var tooth = 0; tooth < teeth; tooth++)
        {
            var (x, top, brick) = (tooth * length, Upper - 6.6f * Metre, new Vector3(.50f, .35f, .29f) * (tooth / 2 % 2 == 0 ? 1 : .84f));
            Corners(new(.42f, .44f, .47f), new(x, top), new(x + length, top - 2.5f * Metre), new(x + length, top));
            Corners(brick * .9f, new(x + 14, top + 2), new(x + length, top - 2.2f * Metre), new(x + length, top + 2));
            Sheet(x, top, length, 6.6f * Metre, brick);
            Surface(x, top, length, 6.6f * Metre, brick, kind: 0);
            Shade(x, top, length, 1.2f * Metre, .30f, 0);
            Shade(x, Upper - 3.4f * Metre, length, 3.4f * Metre, 0, .38f);
            Sheet(x, top, .5f * Metre, 6.6f * Metre, brick * 1.14f);
            Sheet(x + .5f * Metre, top, 5, 6.6f * Metre, brick * .6f);
            for (var window = 0; window < 2; window++)
            {
                var left = x + (1.15f + window * 2.7f) * Metre;
                Shade(left + 10, top + 3.6f * Metre, 1.7f * Metre, 2.4f * Metre, .26f, 0);
                Sheet(left - 4, top + .9f * Metre, 2 * Metre + 8, 2.6f * Metre, brick * .62f);
                for (var pane = 0; pane < 12; pane++)
                {
                    var isLit = isNight && Draw(0, 1) < .5f;
                    Sheet(left + pane % 4 * .5f * Metre, top + (1 + pane / 4 * .8f) * Metre, .5f * Metre - 3,
                        .8f * Metre - 3, isLit ? new(1, .78f, .44f) : new Vector3(.36f, .43f, .47f) * Draw(.75f, 1.15f));
                }
            }
        }
    }
}
