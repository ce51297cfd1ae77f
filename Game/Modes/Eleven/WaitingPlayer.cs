/*
 * Shows the player of a pending exchange on the large card that ShowList puts into the slab. The
 * constructor sets the chip, number, crest, names and information button. Paint draws stripes,
 * photo and shade, each over the one before.
 */
using SkiaSharp;

namespace Game;

/// <summary>Who goes out of the eleven, or waits to come in: large, in his club's colour.</summary>
internal sealed class WaitingPlayer : Widget
{
    private const float PictureWidth = 330;

    private readonly BioData player;
    private readonly bool isWoman;

    public WaitingPlayer(BioData player, bool isWoman, bool goesOut, Action info)
    {
        (this.player, this.isWoman) = (player, isWoman);
        var (first, last) = QuickPlayManager.TwoLines(player.Name);
        Fill(
            new Row(0, goesOut ? Marks.Chip("Goes out", Tone.Bad, 17) : Marks.Chip("Comes in", Tone.Good, 17)).At(0, 0, 16, 16),
            new ShirtNumber(38) { Value = $"{player.JNo:00}" }.At(0, 0, 12, 56),
            new Crest(player.Tid, 44).At(1, 0, -16, 14),
            new Column(-6, new Text(first, TextStyle.Strong, Tone.Text2), new Text(last, TextStyle.Title),
                new Text(UltimateTeamPlayer.RoleOf(player), TextStyle.Strong.At(18), Tone.Optic))
                .Size(width: 234).At(0, 1, 16, -16),
            Page.Sign(Icon.Info, info, 40).Named("Info").At(1, 1, -12, -12));
    }

    protected override void Paint(SKCanvas canvas)
    {
        using var card = Outline.Slab(Box, 12);
        canvas.Save();
        // The picture is wider than the 266 that ShowList gives the slab, so its sides are cut
        // here, along with the corners.
        canvas.ClipPath(card, antialias: true);
        Stripes.Draw(canvas, Box, ClubColours.Of(player.Tid).Main.Deep(), slant: 0);
        // Without a photo, the stripes and the shade still make a whole card.
        if (Photo.Of(Photo.Face(player.Mid, isWoman)) is { } picture)
        {
            // Keeps the picture's proportions: 660 by 880 gives 330 * 880 / 660 = 440.
            var height = PictureWidth * picture.Height / picture.Width;
            canvas.DrawImage(
                picture, SKRect.Create(Box.MidX - PictureWidth / 2, Box.Bottom - height, PictureWidth, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        // Must follow the picture to darken its lowest 200, where the names and the role stand.
        PageBackdrop.Shade(canvas, Box with { Top = Box.Bottom - 200 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.9f));
        canvas.Restore();
    }
}
