/*
 * Paints the next match as one picture, and a ground alone as a smaller one. Both widgets draw
 * inside a clip made by Outline.Slab, and Save and Restore keep that clip from what is drawn
 * afterwards. MatchPoster reads the two clubs from CONTROLLER while it paints, but Ground and
 * Heading come from its owner. Its layers go from back to front: ground, stripes, captains, shade,
 * crests, text.
 */
using SkiaSharp;

namespace Game;

/// <summary>A photograph of a ground in a box of its own.</summary>
public sealed class GroundPicture : Widget
{
    public int Ground { get; set; }

    protected override void Paint(SKCanvas canvas)
    {
        using var card = Outline.Slab(Box, 6);
        canvas.Save();
        canvas.ClipPath(card, antialias: true);
        PageBackdrop.PaintPhoto(canvas, Box, $"Photos/Ground/{Ground}");
        canvas.Restore();
    }
}

/// <summary>The next match: the captains of both clubs before the ground on which they meet.</summary>
public sealed class MatchPoster : Widget
{
    private const float Metre = 250;

    public int Ground { get; set; }

    /// <summary>Stands above the clubs' names.</summary>
    public string Heading { get; set; } = "";

    /// <summary>The player's own eleven has no photograph: his club lends it one, or another club where it plays against his.</summary>
    private static string Photo(int club, int other)
    {
        var isOwnEleven = club == Sides.OwnEleven;
        var home = Math.Max(0, LeagueEntry.HomeGround);
        // With home at 4, the own eleven shows captain 4 against club 7, but captain 5 against
        // club 4, so that the same face does not stand on both sides. The remainder leads from the
        // last club back to 0, and a negative HomeGround has already become 0.
        var face = !isOwnEleven ? club : home != other ? home : (home + 1) % Sides.Clubs;
        return Game.Photo.Captain(face);
    }

    protected override void Paint(SKCanvas canvas)
    {
        var (mine, other) = (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex);
        using var card = Outline.Slab(Box, 12);
        canvas.Save();
        canvas.ClipPath(card, antialias: true);
        PageBackdrop.PaintPhoto(canvas, Box, $"Photos/Ground/{Ground}", zoom: 1.1f);
        // Both stripe panels reach this far past the box, so that their slanted outer edges fall
        // outside the clip.
        var lean = Box.Height * Outline.Slant;
        Stripes.Draw(canvas, new SKRect(Box.Left - lean, Box.Top, Box.Left + 260, Box.Bottom), ClubColours.Of(mine).Main.Deep().Light(.1f).Fade(.9f));
        Stripes.Draw(canvas, new SKRect(Box.Right - 260, Box.Top, Box.Right + lean, Box.Bottom), ClubColours.Of(other).Main.Deep().Light(.1f).Fade(.9f));
        PhotoFigure.Draw(canvas, Photo(mine, other), new SKPoint(Box.Left + 190, Box.Bottom - 20), Metre);
        PhotoFigure.Draw(canvas, Photo(other, mine), new SKPoint(Box.Right - 190, Box.Bottom - 20), Metre);
        // Comes after the captains, to darken them behind the three lines of text, which stand
        // 110, 68 and 26 above the bottom edge.
        PageBackdrop.Shade(canvas, Box with { Top = Box.Bottom - 240 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.92f));
        Crest.Draw(canvas, mine, SKRect.Create(Box.Left + 26, Box.Top + 22, 68, 68));
        Crest.Draw(canvas, other, SKRect.Create(Box.Right - 94, Box.Top + 22, 68, 68));
        Line(Heading, 110, TextStyle.Label, Tone.Optic);
        Line($"{Nickname(mine)} v {Nickname(other)}".ToUpperInvariant(), 68, TextStyle.Hero.At(62), Tone.Text);
        Line(StadiumPlans.NameOf(Ground), 26, TextStyle.Label, Tone.Text);
        canvas.Restore();

        void Line(string text, float above, TextStyle style, SKColor colour) =>
            Letters.DrawCentred(canvas, text.ToUpperInvariant(), new SKPoint(Box.MidX, Box.Bottom - above), style, colour);
    }

    /// <summary>
    /// The last word of a club's name, or the whole name where it has no space; the own eleven
    /// keeps its name in full.
    /// </summary>
    private static string Nickname(int club) =>
        club == Sides.OwnEleven ? CONTROLLER.TeamList[club].teamName : CONTROLLER.TeamList[club].teamName.Split(' ')[^1];
}
