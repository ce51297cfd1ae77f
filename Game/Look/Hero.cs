/*
 * Paints one player of either side, cut to a slanted panel. Each painting reads the club, the side
 * and the portrait anew, so a change of Side or Player shows with the next one. The layers go from
 * the back to the front: coloured panel with stripes, photograph, and a shade that darkens the
 * foot.
 */
using SkiaSharp;

namespace Game;

/// <summary>A player before a slanted panel in his club's colour.</summary>
public sealed class Hero : Widget
{
    /// <summary>His shoulders, which end within his photograph, reach beyond the panel.</summary>
    private const float Size = 1.2f;

    /// <summary>0 the player's side, 1 the opponent's.</summary>
    public int Side { get; set; }

    /// <summary>His place in the side; -1 for its captain.</summary>
    public int Player { get; set; } = -1;

    protected override void Paint(SKCanvas canvas)
    {
        var club = Side == 0 ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex;
        var side = CONTROLLER.PlayingTeamList[Side];
        var portrait = Photo.Of(side.PlayerList[Player < 0 ? side.CaptainIndex : Player]);

        using var panel = Outline.Slab(Box, 0, Outline.Slant);
        // The clip holds for all layers up to Restore.
        canvas.Save();
        canvas.ClipPath(panel, antialias: true);
        DrawPanel(canvas, ClubColours.Of(club).Main);
        // Without a portrait the panel stands alone.
        if (portrait is not null)
        {
            DrawWhole(canvas, portrait);
        }
        // Only the lowest 260 units darken; above them the shade stays fully transparent.
        using var shade = SKShader.CreateLinearGradient(
            new SKPoint(0, Box.Bottom - 260), new SKPoint(0, Box.Bottom), [Tone.Ink.Fade(0), Tone.Ink.Fade(.8f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawRect(Box, paint);
        canvas.Restore();
    }

    private void DrawPanel(SKCanvas canvas, SKColor colour)
    {
        using var shade = SKShader.CreateLinearGradient(
            new SKPoint(0, Box.Top), new SKPoint(0, Box.Bottom), [colour.Light(.06f), colour.Dark(.7f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shade };
        canvas.DrawRect(Box, paint);
        (paint.Shader, paint.Color) = (null, SKColors.White.Fade(.09f));
        for (var x = Box.Left + 30; x < Box.Right; x += 110)
        {
            // The rectangle is wider by what the slant takes up over its height, which leaves a
            // stripe of 34.
            using var stripe = Outline.Slab(SKRect.Create(x, Box.Top, 34 + Box.Height * Outline.Slant, Box.Height), 0, Outline.Slant);
            canvas.DrawPath(stripe, paint);
        }
    }

    private void DrawWhole(SKCanvas canvas, SKImage picture)
    {
        // Keeps the proportions of the photograph: in a box 300 wide, one of 400 by 500 becomes
        // 360 by 450. Centred, it loses 30 on either side to the clip, and it stands on the lower
        // edge.
        var (width, height) = (Box.Width * Size, Box.Width * Size * picture.Height / picture.Width);
        canvas.DrawImage(
            picture, SKRect.Create(Box.MidX - width / 2, Box.Bottom - height, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
