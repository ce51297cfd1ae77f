/*
 * Shows two clubs side by side, each with its captain, colours and name, parted by a slanted gap.
 * Show stores the clubs in two OneClub objects, whose names are widgets, while Paint draws the
 * pictures behind them.
 */
using SkiaSharp;

namespace Game;

/// <summary>Two clubs face to face: their captains before their colours, parted by one cut.</summary>
internal sealed class ClubsFaceToFace : Widget
{
    /// <summary>
    /// Taken off each half, so the gap is twice as wide: 12.
    /// </summary>
    private const float Cut = 6;

    private readonly OneClub left = new("Your club", Side.Start), right = new("Opponent", Side.End);

    public ClubsFaceToFace() => Fill(
        new Drawing(0, 0, Paint),
        left.Name.At(0, .42f, 60),
        right.Name.At(1, .42f, -60),
        Marks.Versus(42).At(.5f, .4f));

    public void Show(int own, int opponent)
    {
        left.Show(own);
        right.Show(opponent);
    }

    private void Paint(SKCanvas canvas, SKRect box)
    {
        // Painted first, because the gap is simply this chalk left uncovered.
        canvas.DrawColor(Tone.Chalk);
        var lean = box.Height * Outline.Slant;
        var middle = box.MidX;
        // Each half reaches past the outer edge by the lean, which keeps its slanted outer side
        // out of sight.
        Half(canvas, box, left, new SKRect(box.Left - lean, box.Top, middle + lean / 2 - Cut, box.Bottom), middle - 170);
        Half(canvas, box, right, new SKRect(middle - lean / 2 + Cut, box.Top, box.Right + lean, box.Bottom), middle + 190);
        // Comes last, so that it darkens the captains as well.
        PageBackdrop.Shade(canvas, box with { Top = box.Bottom - 330 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.92f));
    }

    private static void Half(SKCanvas canvas, SKRect box, OneClub side, SKRect half, float middle)
    {
        using var edge = Outline.Slab(half, 0, Outline.Slant);
        // Without Save and Restore this clip would also cut the other half and the shade.
        canvas.Save();
        canvas.ClipPath(edge, antialias: true);
        Stripes.Draw(canvas, half, ClubColours.Of(side.Club).Main.Deep().Light(.08f));
        PhotoFigure.Draw(canvas, Photo.Captain(side.Club), new SKPoint(middle, box.Bottom + 130), 372);
        canvas.Restore();
    }

    private sealed class OneClub(string role, Side align)
    {
        private readonly Text first = new("", TextStyle.Hero.At(56), align: align), last = new("", TextStyle.Hero.At(56), align: align);

        public int Club { get; private set; }

        /// <summary>
        /// Built once and then reused, so the texts that Show changes are the ones on the page.
        /// </summary>
        public Column Name => field ??= new Column(-6, new Text(role, TextStyle.Label, align: align), first, last).Size(width: 330);

        /// <summary>
        /// The club must be a valid index of TeamList; another one throws.
        /// </summary>
        public void Show(int club)
        {
            Club = club;
            (first.Value, last.Value) = QuickPlayManager.TwoLines(CONTROLLER.TeamList[club].teamName);
        }
    }
}
