using SkiaSharp;

namespace Game;

/// <summary>Paints what stands on boards, banners and screens.</summary>
public static class BoardPaint
{
    /// <summary>How many cushions of the boundary follow each other before the first comes again.</summary>
    public const int Covers = 4;

    /// <summary>The covers of the cushions: the league's name, creases, and the stains of grass and boots.</summary>
    public static Texture Cushions() => Picture(256 * Covers, 48, static canvas =>
    {
        canvas.Clear(new SKColor(0xFF868682));
        for (var i = 0; i < Covers; i += 2)
        {
            Write(canvas, "TARVO", SKRect.Create(i * 256, 0, 256, 44), 36, new SKColor(0xFF2A3654));
        }
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.5f);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = soft };
        for (var stain = 0; stain < 70; stain++)
        {
            var (x, size) = (Noise.Random(stain, 0, 151) * 256 * Covers, Noise.Random(stain, 1, 151));
            paint.Color = new SKColor(44, 52, 20, (byte)(50 + 70 * size));
            canvas.DrawOval(x, 50, 8 + 26 * size, 5 + 11 * Noise.Random(stain, 2, 151), paint);
            paint.Color = SKColors.Black.WithAlpha((byte)(50 * size));
            Draw(canvas, paint, new(x, 0), new(x + 7, 0), new(x + 36 * size - 18, 44));
        }
    });

    /// <summary>A row of boards, the first firm on the left.</summary>
    /// <param name="set">Boards elsewhere show other firms at the same place.</param>
    public static Texture Boards(Sponsor[] sponsors, int set) =>
        Picture(512 * Boundary.Firms, 64, canvas =>
        {
            for (var i = 0; i < Boundary.Firms; i++)
            {
                var sponsor = sponsors[(i + set * 4) % sponsors.Length];
                var board = SKRect.Create(i * 512, 0, 512, 64);
                var (ground, letters) = (Printed(sponsor.Ground), Printed(sponsor.Letters));
                using var paint = new SKPaint { Color = ground, IsAntialias = true };
                canvas.DrawRect(board, paint);
                paint.Color = letters;
                DrawEmblem(canvas, paint, board.Left + 46, board.MidY, Array.IndexOf(sponsors, sponsor));
                Write(canvas, sponsor.Name, SKRect.Create(board.Left + 74, 0, 400, 64), 46, letters);
                // Slanting bands at the end lead on to the next firm.
                paint.Color = letters.WithAlpha(70);
                for (var band = 0; band < 3; band++)
                {
                    Draw(canvas, paint, new(board.Right - 12 - band * 16, 0), new(board.Right - 4 - band * 16, 0),
                        new(board.Right - 24 - band * 16, 64), new(board.Right - 32 - band * 16, 64));
                }
                Weather(canvas, paint, board, i);
            }
        });

    /// <summary>The sheet of a single firm in its pale frame.</summary>
    public static Texture Sheet(Sponsor sponsor) => Picture(704, 192, canvas =>
    {
        canvas.Clear(Printed(new SKColor(0xFFD8DCDE)));
        using var paint = new SKPaint { Color = Printed(sponsor.Ground), IsAntialias = true };
        canvas.DrawRect(8, 8, 688, 176, paint);
        paint.Color = Printed(sponsor.Letters);
        Write(canvas, sponsor.Name, SKRect.Create(128, 0, 548, 192), 128, paint.Color);
        canvas.Scale(2.1f);
        DrawEmblem(canvas, paint, 38, 46, Array.IndexOf(Sponsor.Men, sponsor));
    });

    /// <summary>Inks on a matt sheet are never as pure as on a page, and white is not as light.</summary>
    private static SKColor Printed(SKColor ink)
    {
        const float dull = .16f;
        const float light = .66f;
        var grey = .3f * ink.Red + .55f * ink.Green + .15f * ink.Blue;
        return new SKColor(Part(ink.Red), Part(ink.Green), Part(ink.Blue));

        byte Part(byte part) => (byte)(float.Lerp(part, grey, dull) * light);
    }

    /// <summary>Each board is put together from four cabinets that were not made on one day; mud splashes on their feet.</summary>
    private static void Weather(SKCanvas canvas, SKPaint paint, SKRect board, int number)
    {
        const int cabinets = 4;
        for (var cabinet = 0; cabinet < cabinets; cabinet++)
        {
            var part = SKRect.Create(board.Left + cabinet * board.Width / cabinets, board.Top, board.Width / cabinets, board.Height);
            var (tone, age) = (new SKColor(0xFF8A8C88), Noise.Random(cabinet, number, 150));
            paint.Color = tone.WithAlpha((byte)(22 + 26 * age));
            canvas.DrawRect(part, paint);
            paint.Color = SKColors.Black.WithAlpha(90);
            canvas.DrawRect(part.Right - 1.5f, part.Top, 1.5f, part.Height, paint);
        }
        using var shade = SKShader.CreateLinearGradient(
            new(0, board.Top), new(0, board.Bottom),
            [SKColors.White.WithAlpha(26), SKColors.Black.WithAlpha(0), new(40, 34, 18, 84)], [0, .4f, 1], SKShaderTileMode.Clamp);
        paint.Shader = shade;
        canvas.DrawRect(board, paint);
        paint.Shader = null;
    }

    /// <summary>A sign for each firm: a ring, chevrons, a sun, a leaf and so on.</summary>
    private static void DrawEmblem(SKCanvas canvas, SKPaint paint, float x, float y, int firm)
    {
        switch (firm % 4)
        {
            case 0:
                paint.IsStroke = true;
                paint.StrokeWidth = 7;
                canvas.DrawCircle(x, y, 16, paint);
                paint.IsStroke = false;
                canvas.DrawCircle(x, y, 6, paint);
                break;
            case 1:
                for (var step = -1; step < 2; step++)
                {
                    Draw(canvas, paint, new(x - 20, y + step * 12 + 6), new(x, y + step * 12 - 6), new(x + 20, y + step * 12 + 6), new(x, y + step * 12));
                }
                break;
            case 2:
                for (var bar = 0; bar < 4; bar++)
                {
                    canvas.DrawRect(x - 20 + bar * 11, y + 18 - bar * 11, 7, 4 + bar * 11 - 2, paint);
                }
                break;
            default:
                Draw(canvas, paint, new(x - 20, y + 18), new(x - 16, y - 8), new(x + 20, y - 20), new(x + 10, y + 14));
                break;
        }
    }

    private static void Draw(SKCanvas canvas, SKPaint paint, params SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }

    /// <summary>Two lines, as they hang from the stands or fill a screen.</summary>
    public static Texture Banner(string large, string small, SKColor ground, SKColor letters) => Picture(512, 256, canvas =>
    {
        canvas.Clear(ground);
        using var seam = new SKPaint { Color = letters, StrokeWidth = 5, PathEffect = SKPathEffect.CreateDash([16, 9], 0) };
        canvas.DrawLine(40, 176, 472, 176, seam);
        Write(canvas, large, SKRect.Create(0, 36, 512, 124), 112, letters);
        Write(canvas, small, SKRect.Create(0, 188, 512, 46), 36, letters);
    });

    /// <summary>What stands behind who is interviewed or honoured: the league and its firms, again and again.</summary>
    public static Texture Wall(Sponsor[] sponsors) => Picture(2048, 1024, canvas =>
    {
        const int columns = 9;
        const int rows = 8;
        const int panels = 3;
        canvas.Clear(new SKColor(0xFF1C2A44));
        using var paint = new SKPaint { IsAntialias = true };
        for (var number = 0; number < rows * columns; number++)
        {
            var (row, column) = Math.DivRem(number, columns);
            var room = SKRect.Create(column * 2048 / columns + 22, row * 1024 / rows + 26, 2048 / columns - 44, 1024 / rows - 52);
            var sponsor = sponsors[number / 2 % sponsors.Length];
            paint.Color = number % 2 == 0 ? SKColors.Transparent : Printed(sponsor.Ground).WithAlpha(170);
            canvas.DrawRoundRect(room, 8, 8, paint);
            Write(canvas, number % 2 == 0 ? "TARVO" : sponsor.Name, room, 48, number % 2 == 0 ? new SKColor(0xFF8793A6) : Printed(sponsor.Letters));
        }
        // The board is put together from panels, each with a lamp above it.
        paint.Color = SKColors.Black;
        for (var panel = 0; panel < panels; panel++)
        {
            var room = SKRect.Create(panel * 2048f / panels, 0, 2048f / panels, 1024);
            using var light = SKShader.CreateRadialGradient(
                new(room.MidX, 60), 900, [new(190, 210, 255, 46), SKColors.Black.WithAlpha(70), SKColors.Black.WithAlpha(170)],
                [0, .42f, 1], SKShaderTileMode.Clamp);
            paint.Shader = light;
            canvas.DrawRect(room, paint);
            paint.Shader = null;
            canvas.DrawRect(room.Left - 2, 0, 4, 1024, paint);
        }
    });

    /// <summary>Dark letters on cloth, which has its own colour.</summary>
    public static Texture Print(string words) => Picture(512, 128, canvas =>
    {
        canvas.Clear(SKColors.White);
        Write(canvas, words, SKRect.Create(0, 4, 512, 120), 118, new SKColor(0xFF22262E));
    });

    /// <summary>Lines engraved in a plate of brass.</summary>
    public static Texture Brass(params string[] lines) => Picture(320, 256, canvas =>
    {
        var ink = new SKColor(0xFF1C1A14);
        canvas.Clear(new SKColor(0xFFC8A04A));
        using var frame = new SKPaint { Color = ink, IsStroke = true, StrokeWidth = 5 };
        canvas.DrawRect(10, 10, 300, 236, frame);
        for (var line = 0; line < lines.Length; line++)
        {
            Write(canvas, lines[line], SKRect.Create(16, 18 + line * 220f / lines.Length, 288, 220f / lines.Length), 80, ink);
        }
    });

    /// <summary>The big screen in play: who bats, with how much, and a line below.</summary>
    public static Texture Score(string club, string score, string below, SKColor colour) => Picture(512, 288, canvas =>
    {
        canvas.Clear(new SKColor(0xFF0E1626));
        using var paint = new SKPaint { Color = colour };
        canvas.DrawRect(0, 0, 512, 92, paint);
        Write(canvas, club, SKRect.Create(0, 4, 512, 86), 76, SKColors.White);
        Write(canvas, score, SKRect.Create(0, 92, 512, 132), 136, SKColors.White);
        Write(canvas, below, SKRect.Create(0, 224, 512, 56), 46, new SKColor(0xFFE6F01E));
    });

    /// <summary>One line below the big screen.</summary>
    public static Texture Strip(string text) => Picture(512, 64, canvas =>
    {
        canvas.Clear(new SKColor(0xFFE6F01E));
        Write(canvas, text, SKRect.Create(0, 0, 512, 64), 44, new SKColor(0xFF12150A));
    });

    /// <summary>The wood of the stumps, with a ring near the top: a set for each league.</summary>
    public static Texture Stumps(string set) => Picture(64, 256, canvas =>
    {
        var (paint, band) = set == "S1" ? (new SKColor(0xFFDDB935), new SKColor(0xFF16203A)) : (new SKColor(0xFFDEDBD2), new SKColor(0xFFB82560));
        using var soiled = SKShader.CreateLinearGradient(new(0, 222), new(0, 256), [paint, new SKColor(0xFF7C6A46)], SKShaderTileMode.Clamp);
        using var brush = new SKPaint { Shader = soiled };
        canvas.DrawPaint(brush);
        (brush.Shader, brush.Color) = (null, band);
        canvas.DrawRect(0, 44, 64, 92, brush);
        // The league's name runs down the band, three times round; a bar wears its picture inside out.
        canvas.Scale(-1, 1, 32, 0);
        canvas.RotateDegrees(90);
        for (var side = 0; side < 3; side++)
        {
            Write(canvas, "TARVO", SKRect.Create(44, -(side + 1) * 64 / 3f, 92, 64 / 3f), 21, SKColors.White);
        }
    });

    private static Texture Picture(int width, int height, Action<SKCanvas> draw) => new(width, height, () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        draw(surface.Canvas);
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    })
    { Repeats = true };

    /// <summary>Centres a line, smaller where it would not fit. Its font is not shared with the interface: this runs on any thread.</summary>
    private static void Write(SKCanvas canvas, string text, SKRect room, float size, SKColor colour)
    {
        using var font = new SKFont(TextStyle.Title.Face, size);
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        font.Size = MathF.Min(size, size * room.Width * .9f / font.MeasureText(text));
        canvas.DrawText(text, room.MidX, room.MidY + font.Metrics.CapHeight / 2, SKTextAlign.Center, font, paint);
    }
}
