using SkiaSharp;

namespace Game;

/// <summary>One house of a row: walls of plaster, brick or boards, a roof or a gable, and what people have hung on it.</summary>
internal sealed partial class EdgePaint
{
    private static readonly Vector3 brick = new(.58f, .37f, .29f), paintwork = new(.90f, .89f, .85f), lead = new(.34f, .36f, .38f);

    private static readonly Vector3[] shutters = [new(.22f, .34f, .30f), new(.24f, .32f, .44f), new(.46f, .24f, .20f), new(.36f, .40f, .42f)];

    private void House(float x, float length, float tall, Vector3 wall, Vector3 tiles)
    {
        var (top, kind, hasGable) = (Upper - tall, Draw(0, 1), length < 8.5f * Metre && Draw(0, 1) < .34f);
        wall = kind < .3f ? Vector3.Lerp(wall, brick, .8f) * Draw(.85f, 1.1f) : wall;
        var roof = Draw(2.0f, 3.0f) * Metre;
        Chimney(x + length * Draw(.12f, .3f), top - roof * .72f);
        if (hasGable)
        {
            Corners(tiles * .55f, new(x - 12, top + 10), new(x + length / 2, top - roof - 12), new(x + length + 12, top + 10));
            Corners(wall * 1.02f, new(x, top + 4), new(x + length / 2, top - roof), new(x + length, top + 4));
        }
        else
        {
            Chimney(x + length * Draw(.6f, .85f), top - roof * .95f);
            Roof(x, top, length, roof, tiles);
        }
        Sheet(x, top, length, tall, wall);
        Surface(x, top, length, tall, wall, kind);
        Shade(x, top, length, 1.5f * Metre, .46f, 0);
        Shade(x, Upper - 3 * Metre, length, 3 * Metre, 0, .34f);
        Shade(x + length - .5f * Metre, top, .5f * Metre, tall, .16f, .16f);
        if (hasGable)
        {
            Limb(x - 14, top + 14, x + length / 2, top - roof - 6, 9, 9, paintwork);
            Limb(x + length + 14, top + 14, x + length / 2, top - roof - 6, 9, 9, paintwork * .8f);
            Window(x + length / 2 - .35f * Metre, top - roof * .52f, .7f, .95f, wall, null);
        }
        else
        {
            Sheet(x - 9, top - 3, length + 18, 8, lead * 1.3f);
            Sheet(x - 9, top + 4, length + 18, 4, lead * .6f);
        }
        var (columns, rows) = (Math.Max(2, (int)(length / Metre / 2.1f)), Math.Max(1, (int)(tall / Metre / 2.6f)));
        Vector3? wings = kind is > .45f and < .75f ? shutters[(int)(Draw(0, 1) * 3.99f)] : null;
        var balcony = Draw(0, 1) < .45f ? (int)Draw(0, columns - .01f) : -1;
        for (var window = 0; window < columns * rows; window++)
        {
            var (middle, sill) = (x + (window % columns + .5f) * length / columns, top + (window / columns + .24f) * tall / rows);
            if (window == balcony)
            {
                Window(middle - .65f * Metre, sill, 1.3f, 1.95f, wall, null);
                Balcony(middle, sill + 1.95f * Metre);
            }
            else
            {
                Window(middle - .48f * Metre, sill, .96f, 1.45f, wall, wings);
            }
        }
        Sheet(x + length - .16f * Metre, top, 6, tall, lead * 1.1f);
        Sheet(x + length - .16f * Metre + 6, top, 4, tall, wall * .55f);
    }

    /// <summary>Bricks, boards or mended plaster, and what the rain has left under each sill.</summary>
    private void Surface(float x, float top, float length, float tall, Vector3 wall, float kind)
    {
        if (kind < .3f)
        {
            const float high = .15f * Metre;
            const float wide = .44f * Metre;
            for (var row = 0; row * high < tall; row++)
            {
                for (var left = row % 2 * wide / 2; left + wide < length; left += wide)
                {
                    Sheet(x + left, top + row * high, wide - 1.5f, high - 1.5f, wall * Draw(.86f, 1.10f));
                }
            }
            return;
        }
        if (kind > .8f)
        {
            for (var y = top; y < Upper; y += .2f * Metre)
            {
                Sheet(x, y, length, 2, wall * .70f);
                Sheet(x, y + 2, length, 3, wall * 1.06f);
            }
            return;
        }
        for (var patch = 0; patch < 110; patch++)
        {
            var (wide, high) = (Draw(.1f, .8f) * Metre, Draw(.2f, 1.6f) * Metre);
            Sheet(x + Draw(0, length - wide), top + Draw(0, tall - high), wide, high, wall * Draw(.955f, 1.02f));
        }
    }

    /// <summary>Courses of tiles, grey and mossy here and there, with skylights or dormers.</summary>
    private void Roof(float x, float top, float length, float tall, Vector3 tiles)
    {
        const int courses = 20;
        const float lean = 34;
        var seed = draws++;
        for (var row = 0; row < courses; row++)
        {
            var (from, to) = (row / (float)courses, (row + 1) / (float)courses);
            var (left, right) = (x - 9 + from * lean, x + length + 9 - from * lean);
            var (y, high) = (top + 4 - to * tall, tall / courses);
            Sheet(left, y, right - left, high + 1, tiles * (.60f + .2f * from));
            for (var tile = left + row % 2 * 5.5f; tile < right - 9; tile += 11)
            {
                var moss = Math.Clamp((Noise.Layers(tile / 60 + seed, row * .3f, 512, 3, 62) - .48f) * 3, 0, .55f);
                Sheet(tile, y, 10, high - 1.2f, Vector3.Lerp(tiles * (.80f + .24f * from) * Draw(.90f, 1.08f), new(.36f, .36f, .30f), moss));
            }
        }
        Sheet(x - 9 + lean, top - tall, length + 18 - lean * 2, 7, tiles * 1.12f);
        for (var count = (int)Draw(0, 2.99f); count > 0; count--)
        {
            var (left, low) = (x + length * (count * .33f - Draw(.02f, .1f)), top - tall * .22f);
            if (Draw(0, 1) < .5f)
            {
                Sheet(left - 3, low - .95f * Metre - 3, .7f * Metre + 6, .95f * Metre + 6, lead * .7f);
                Sheet(left, low - .95f * Metre, .7f * Metre, .95f * Metre, isNight ? new(1, .82f, .50f) : new(.52f, .62f, .70f));
                continue;
            }
            Corners(tiles * .62f, new(left - 12, low - 1.15f * Metre),
                new(left + .6f * Metre, low - 1.75f * Metre), new(left + 1.2f * Metre + 12, low - 1.15f * Metre));
            Sheet(left, low - 1.15f * Metre, 1.2f * Metre, 1.2f * Metre, paintwork * .86f);
            Window(left + .25f * Metre, low - 1.02f * Metre, .7f, .85f, paintwork, null);
        }
    }

    private void Chimney(float x, float head)
    {
        head -= .9f * Metre;
        Sheet(x, head, .62f * Metre, 2.6f * Metre, brick * .95f);
        Sheet(x + .40f * Metre, head, .22f * Metre, 2.6f * Metre, brick * .62f);
        Sheet(x - 4, head, .62f * Metre + 8, 7, brick * 1.15f);
        foreach (var pot in new[] { .08f, .36f })
        {
            Sheet(x + pot * Metre, head - .34f * Metre, .18f * Metre, .34f * Metre, new(.62f, .42f, .31f));
        }
    }

    /// <summary>Glass lies deep in the wall, in the shade of the lintel; behind it hang curtains.</summary>
    /// <param name="wings">The colour of its shutters.</param>
    private void Window(float left, float top, float wide, float high, Vector3 wall, Vector3? wings)
    {
        var (width, tall, isLit) = (wide * Metre, high * Metre, isNight && Draw(0, 1) < .5f);
        Sheet(left - 7, top - 9, width + 14, tall + 14, Vector3.Lerp(wall, paintwork, .45f) * .96f);
        Sheet(left, top, width, tall, isLit ? new(1, .82f, .50f) : new(.17f, .21f, .26f));
        if (!isLit)
        {
            // The sky in the panes, and curtains that are half drawn.
            Corners(new(.44f, .53f, .62f), new(left, top + tall * .75f), new(left, top + tall * .3f),
                new(left + width, top + tall * .1f), new(left + width, top + tall * .42f));
            var drawn = Draw(.08f, .34f) * width;
            Sheet(left, top, drawn, tall, new(.70f, .69f, .65f));
            Sheet(left + width - drawn, top, drawn, tall, new(.60f, .59f, .56f));
            Shade(left, top, width, tall * .5f, .75f, 0);
            Shade(left, top, 6, tall, .6f, .6f);
        }
        Sheet(left + width / 2 - 2, top, 4, tall, paintwork * .92f);
        Sheet(left, top + tall * .4f, width, 4, paintwork * .92f);
        Sheet(left - 10, top + tall, width + 20, 7, Vector3.Lerp(wall, paintwork, .6f) * 1.05f);
        Shade(left - 10, top + tall + 7, width + 20, 16, .5f, 0);
        if (wings is { } colour)
        {
            foreach (var side in new[] { left - 7 - width * .46f, left + width + 7 })
            {
                Sheet(side, top - 3, width * .46f, tall + 6, colour);
                for (var slat = top + 3; slat < top + tall - 4; slat += 7)
                {
                    Sheet(side + 4, slat, width * .46f - 8, 2.5f, colour * .66f);
                }
                Shade(side + width * .46f, top, 5, tall + 6, .5f, .3f);
            }
        }
        else if (Draw(0, 1) < .28f)
        {
            Sheet(left - 4, top + tall - 9, width + 8, 12, new(.36f, .25f, .19f));
            for (var flower = 0; flower < 26; flower++)
            {
                Dab(left + Draw(0, width), top + tall - Draw(8, 20), Draw(2.5f, 5), Draw(0, 1) < .5f ? new(.28f, .42f, .18f) : new(.78f, .24f, .28f));
            }
        }
    }

    /// <summary>The balcony's floor throws a shadow on the wall below.</summary>
    private void Balcony(float middle, float floor)
    {
        var (left, width, high) = (middle - 1.2f * Metre, 2.4f * Metre, .95f * Metre);
        Shade(left + 8, floor + 8, width, 1.1f * Metre, .5f, 0);
        Sheet(left, floor, width, 10, paintwork * .8f);
        for (var bar = left; bar <= left + width; bar += 9)
        {
            Sheet(bar, floor - high, 2.5f, high, lead * .7f);
        }
        Sheet(left, floor - high, width + 2, 5, lead);
    }

    /// <summary>Darkens what is already painted, more or less from its top to its foot.</summary>
    private void Shade(float x, float y, float wide, float tall, float upper, float lower)
    {
        using var shade =
            SKShader.CreateLinearGradient(new(0, y), new(0, y + tall),
                [SKColors.Black.WithAlpha((byte)(upper * 255)), SKColors.Black.WithAlpha((byte)(lower * 255))], SKShaderTileMode.Clamp);
        (paint.Shader, paint.Color) = (shade, SKColors.Black);
        Wrapped(x, x + wide, shift => surface.Canvas.DrawRect(x + shift, y, wide, tall, paint));
        paint.Shader = null;
    }
}
