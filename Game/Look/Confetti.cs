using SkiaSharp;

namespace Game;

/// <summary>Paper in a club's colours falls over a page on which there is something to celebrate.</summary>
public sealed class Confetti : Widget
{
    private const int Pieces = 110;
    private const float SecondsToFall = 7;

    /// <summary>Who celebrates; the player's club where nobody else is named.</summary>
    public int? Club { get; set; }

    /// <summary>Of the club, with optic, coins and chalk.</summary>
    private SKColor[] Colours => [ClubColours.Of(Club ?? CONTROLLER.myTeamIndex).Main, Tone.Optic, Tone.Coin, Tone.Chalk];

    protected override void Paint(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var colours = Colours;
        for (var piece = 0; piece < Pieces; piece++)
        {
            // Few are near: large, fast and out of focus.
            var near = MathF.Pow(Part(piece, .732f), 4);
            var size = 3.5f + 2.5f * Part(piece, .547f) + 13 * near;
            var fallen = (Clock.Real * (.7f + .3f * Part(piece, .414f) + .9f * near) / SecondsToFall + Part(piece, .271f)) % 1;
            var turn = Clock.Real * (2.5f + 4 * Part(piece, .839f)) + piece;
            var (open, lean) = (MathF.Cos(turn), MathF.Sin(turn * .37f + piece));
            // A piece is thin from its edge, dark from below and flashes as it turns to the light.
            paint.Color = Shaded(colours[piece % colours.Length], .52f + .6f * Math.Max(0, open) + .2f * open * open).Fade(.95f - .45f * near);
            canvas.Save();
            canvas.Translate(Box.Left + Part(piece, .618f) * Box.Width + (14 + 40 * near) * MathF.Sin(turn * .45f), Box.Top - 30 + fallen * (Box.Height + 60));
            canvas.RotateDegrees(lean * 75 + piece * 47);
            canvas.Skew(lean * .4f, 0);
            canvas.Scale(1, Math.Max(.08f, Math.Abs(open)));
            var (half, width) = (size * (.4f + .5f * Part(piece, .167f)), size * .36f);
            canvas.DrawRect(-half, -width, half * 2, width * 2, paint);
            canvas.Restore();
        }
    }

    private static SKColor Shaded(SKColor colour, float light)
    {
        return new SKColor(One(colour.Red), One(colour.Green), One(colour.Blue));
        byte One(byte part) => (byte)Math.Min(255, part * light);
    }

    /// <summary>Spread evenly between 0 and 1, the same for a piece at any time.</summary>
    private static float Part(int piece, float step) => piece * step % 1;
}
