using SkiaSharp;

namespace Game;

/// <summary>Trees and buildings, lit from the left.</summary>
internal sealed partial class SceneryBrush
{
    /// <summary>What a tree throws on the slope where it stands.</summary>
    public void Shadow(float x, float foot, float reach, Vector3 colour) => Twice(x, reach, at =>
    {
        Fill(colour);
        paint.Color = paint.Color.WithAlpha(150);
        surface.Canvas.DrawOval(at, foot, reach, reach * .26f, paint);
    });

    /// <summary>One that is near enough to show its boughs.</summary>
    public void NearTree(float x, float foot, float tall, Vector3 colour)
    {
        var parts = TreeGrowth.Grow(Draw, colour, leaves: 9, size: .016f).ToArray();
        Twice(x, tall * .6f, at =>
        {
            foreach (var (from, to, thick, part) in parts)
            {
                Fill(part);
                if (from == to)
                {
                    surface.Canvas.DrawOval(at + from.X * tall, foot - from.Y * tall, thick * tall, thick * tall * .8f, paint);
                }
                else
                {
                    paint.StrokeWidth = thick * tall;
                    surface.Canvas.DrawLine(at + from.X * tall, foot - from.Y * tall, at + to.X * tall, foot - to.Y * tall, paint);
                }
            }
        });
    }

    /// <summary>One far away.</summary>
    /// <param name="trunk">How much of it is seen below the leaves.</param>
    public void Tree(float x, float foot, float tall, Vector3 colour, float trunk = .3f)
    {
        var reach = tall * .5f;
        var start = draws;
        // Leaves begin lower where less of the trunk is seen.
        foot += tall * (.3f - trunk);
        Twice(x, reach, at =>
        {
            draws = start;
            Fill(new Vector3(.26f, .21f, .16f));
            surface.Canvas.DrawRect(at - tall * .03f, foot - tall * .4f, tall * .06f, tall * (.1f + trunk), paint);
            for (var leaf = 0; leaf < 26; leaf++)
            {
                var (angle, far) = (Draw(0, MathF.Tau), MathF.Sqrt(Draw(0, 1)));
                var (sin, cos) = MathF.SinCos(angle);
                var (right, up) = (cos * far * .34f, sin * far * .32f);
                var size = tall * Draw(.07f, .14f);
                // Leaves on the left and above are lit; later ones lie in front.
                var light = .62f + .5f * Math.Clamp(.5f - right * 1.1f + up * 1.0f, 0, 1) + .14f * (leaf / 26f) + Draw(-.07f, .07f);
                Fill(colour * light);
                surface.Canvas.DrawOval(at + right * tall, foot - tall * (.62f + up), size, size * .8f, paint);
            }
        });
    }

    public void Conifer(float x, float foot, float tall, Vector3 colour)
    {
        var start = draws;
        Twice(x, tall * .3f, at =>
        {
            draws = start;
            const int rows = 7;
            for (var row = rows - 1; row >= 0; row--)
            {
                var (top, bottom) = (foot - tall * (1 - row / (rows + .6f)), foot - tall * (1 - (row + 1.9f) / (rows + .6f)));
                var half = tall * (.035f + .17f * (row + 1) / rows) * Draw(.85f, 1.15f);
                Triangle(at - half, at, at, colour * Draw(.95f, 1.25f));
                Triangle(at, at + half, at, colour * Draw(.50f, .68f));

                void Triangle(float left, float right, float tip, Vector3 tone)
                {
                    Fill(tone);
                    using var builder = new SKPathBuilder();
                    builder.MoveTo(tip, top);
                    builder.LineTo(left, bottom);
                    builder.LineTo(right, bottom);
                    builder.Close();
                    using var path = builder.Detach();
                    surface.Canvas.DrawPath(path, paint);
                }
            }
        });
    }

    /// <summary>A house or a tower: its front in the light, a side in the shade, windows that shine at night.</summary>
    /// <param name="roof">How high the roof rises; 0 for a flat one.</param>
    public void House(float x, float foot, float wide, float tall, Vector3 colour, Vector3 tiles, float roof, float window)
    {
        var start = draws;
        Twice(x, wide * 1.2f, at =>
        {
            draws = start;
            var (left, side) = (at - wide / 2, wide * Draw(.24f, .40f));
            var front = wide - side;
            Sheet(left, foot - tall, front, tall + 2, colour);
            Sheet(left + front, foot - tall, side, tall + 2, colour * .56f);
            if (roof > 0)
            {
                Corners(tiles, new(left - wide * .02f, foot - tall), new(left + side * .45f, foot - tall - roof),
                    new(left + front + side * .45f, foot - tall - roof), new(left + front, foot - tall));
                Corners(tiles * .55f, new(left + front, foot - tall),
                    new(left + front + side * .45f, foot - tall - roof), new(left + wide * 1.02f, foot - tall));
                if (roof > 9)
                {
                    AddTiles(tiles, left, foot - tall, front, side * .45f, roof);
                }
            }
            for (var up = foot - tall + window * .6f; up < foot - window; up += window * 1.55f)
            {
                // Offices go dark floor by floor.
                var busy = Draw(0, 1) < .16f ? .72f : .09f;
                for (var along = left + window * .6f; along < left + wide - window * .6f; along += window * 1.4f)
                {
                    var isFront = along < left + front - window * .6f;
                    Pane(along, up, window * .72f, window * .88f, colour * (isFront ? .52f : .30f), isFront, busy);
                }
            }
        });
    }

    /// <summary>An office block: floors of glass that mirrors more of the sky the higher it is, between ribs of its walls.</summary>
    /// <param name="open">How much of the walls is glass, 0 to 1.</param>
    public void Office(float x, float foot, float wide, float tall, Vector3 walls, Vector3 glass, float open, float floor)
    {
        var start = draws;
        Twice(x, wide * 1.2f, at =>
        {
            draws = start;
            var (left, side, top) = (at - wide / 2, wide * Draw(.22f, .42f), foot - tall);
            var corner = left + wide - side;
            Sheet(left, top, wide - side, tall + 2, walls);
            Sheet(corner, top, side, tall + 2, walls * .46f);
            var bay = floor * Draw(.9f, 1.9f);
            for (var up = top + floor * 1.4f; up < foot - floor; up += floor)
            {
                var (busy, tone) = (Draw(0, 1) < .16f ? .62f : .08f, Draw(.88f, 1.06f));
                var mirrored = Vector3.Lerp(glass, new(.50f, .62f, .78f), .5f * MathF.Pow((foot - up) / tall, 2)) * tone;
                Bays(left, corner, mirrored, true);
                Bays(corner, left + wide, mirrored * .5f, false);

                void Bays(float from, float to, Vector3 colour, bool isFront)
                {
                    var count = Math.Max(1, (int)((to - from) / bay));
                    for (var number = 0; number < count; number++)
                    {
                        Pane(from + (to - from) * (number + (1 - open) * .5f) / count, up, (to - from) / count * open,
                            floor * (.35f + open * .45f), colour * Draw(.9f, 1.1f), isFront, busy);
                    }
                }
            }
            Fill(walls * .6f);
            surface.Canvas.DrawRect(left + wide * .22f, top - floor * 1.6f, wide * .4f, floor * 1.7f, paint);
        });
    }

    /// <summary>A window; at night some have light in them.</summary>
    private void Pane(float x, float y, float wide, float tall, Vector3 colour, bool isFront, float busy)
    {
        var isLit = IsNight && Draw(0, 1) < busy;
        var (away, dark) = (Away, tone);
        (Away, tone) = isLit ? (Away * .5f, Vector3.One) : (Away, tone);
        Fill(isLit ? Vector3.Lerp(new(1, .72f, .38f), new(.85f, .92f, 1), Draw(0, 1) < .25f ? 1 : Draw(0, .3f)) * (isFront ? 1 : .8f) : colour);
        (Away, tone) = (away, dark);
        surface.Canvas.DrawRect(x, y, wide, tall, paint);
    }

    /// <summary>What tells a roof from a sheet of paper: courses of older and newer tiles, a skylight, and the shade of the eaves.</summary>
    private void AddTiles(Vector3 tiles, float left, float eaves, float front, float lean, float roof)
    {
        for (var course = 0; course * 2.4f < roof - 2; course++)
        {
            for (var part = 0; part < 6; part++)
            {
                Fill(tiles * Draw(.74f, 1.08f));
                surface.Canvas.DrawRect(left + lean * (course * 2.4f / roof) + part * front / 6, eaves - course * 2.4f - 2.4f, front / 6, 1.5f, paint);
            }
        }
        Fill(new Vector3(.24f, .25f, .26f));
        surface.Canvas.DrawRect(left, eaves - .6f, front, 1.8f, paint);
        Fill(new Vector3(.56f, .64f, .70f));
        surface.Canvas.DrawRect(left + lean + front * Draw(.2f, .6f), eaves - roof * .62f, 3, 3.6f, paint);
    }

    /// <summary>A round tower lit from the left.</summary>
    public void Tower(float x, float foot, float wide, float top, Vector3 colour, float narrower = 1)
    {
        const int strips = 7;
        for (var strip = 0; strip < strips; strip++)
        {
            var (left, right) = ((strip / (float)strips - .5f) * wide, ((strip + 1.15f) / strips - .5f) * wide);
            var light = 1.02f - .50f * MathF.Pow(MathF.Max(0, strip - 1.2f) / (strips - 2.2f), 1.3f);
            Block(colour * light, new(x + left, foot), new(x + left * narrower, top),
                new(x + MathF.Min(right, wide / 2) * narrower, top), new(x + MathF.Min(right, wide / 2), foot));
        }
    }

    private void Sheet(float x, float y, float wide, float tall, Vector3 colour)
    {
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, y), new SKPoint(0, y + tall),
            [Mix(colour, Away), Mix(colour * .82f, MathF.Min(1, Away * 1.25f))], SKShaderTileMode.Clamp);
        surface.Canvas.DrawRect(x, y, wide, tall, paint);
        paint.Shader = null;
    }
}
