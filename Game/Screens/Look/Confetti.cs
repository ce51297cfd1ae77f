using SkiaSharp;

namespace Game;

/// <summary>Paper in a club's colours falls over a page on which there is something to celebrate.</summary>
public sealed class Confetti : Widget
{
    private const int Pieces = 90;
    private const float SecondsToFall = 5;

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
            var (across, pace, size) = (Part(piece, .618f), .7f + .6f * Part(piece, .414f), 6 + 7 * Part(piece, .732f));
            var fallen = (Clock.Real * pace / SecondsToFall + Part(piece, .271f)) % 1;
            var turn = Clock.Real * (2 + 3 * Part(piece, .839f)) + piece;
            paint.Color = colours[piece % colours.Length].Fade(.95f);
            canvas.Save();
            canvas.Translate(Box.Left + across * Box.Width + 22 * MathF.Sin(turn * .6f), Box.Top - 20 + fallen * (Box.Height + 40));
            canvas.RotateDegrees(turn * 40);
            // Seen from its edge a piece is thin.
            canvas.Scale(1, .25f + .75f * Math.Abs(MathF.Cos(turn)));
            canvas.DrawRect(-size / 2, -size * .35f, size, size * .7f, paint);
            canvas.Restore();
        }
    }

    /// <summary>Spread evenly between 0 and 1, the same for a piece at any time.</summary>
    private static float Part(int piece, float step) => piece * step % 1;
}
