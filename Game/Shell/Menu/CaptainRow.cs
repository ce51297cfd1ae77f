using SkiaSharp;

namespace Game;

/// <summary>The captains of all clubs before their colours. The chosen one has more room and stands in front.</summary>
public sealed class CaptainRow : Widget
{
    private const float SecondsToStep = .3f;

    /// <summary>Half of what a panel leans over the height of the page.</summary>
    private const float Beyond = 78;

    /// <summary>More room for the first and the last captain, who stand partly beyond the window.</summary>
    private const float ForTheEnds = .4f;

    /// <summary>How far from the window's left edge the chosen captain stands at least.</summary>
    private const float ElbowRoom = 146;

    /// <summary>Above and below the captains stand the page's own words.</summary>
    private const float Head = 96, Foot = 152;

    private readonly Strip[] strips;

    public CaptainRow(Action<int> chosen)
    {
        strips = [.. Enumerable.Range(0, Sides.Clubs).Select(club => new Strip(club))];
        Fill(new Row(0, [.. strips.Select(strip => new Button(() => chosen(strip.Club), strip)
        { IsChosen = () => strip.IsChosen, Contour = strip.Frame, LeansOver = true }.Named($"Club{strip.Club}"))]).Packed(Side.Stretch));
    }

    public void Choose(int club, bool isWomen)
    {
        foreach (var strip in strips)
        {
            (strip.IsChosen, strip.IsWomen) = (strip.Club == club, isWomen);
        }
    }

    /// <summary>The panels lean: their row begins and ends beyond the window.</summary>
    protected override void Arrange(SKRect box)
    {
        foreach (var strip in strips)
        {
            ((Widget)strip.Parent!).Share = strip.Part() + (strip == strips[0] || strip == strips[^1] ? ForTheEnds : 0);
            strip.Window = box;
        }
        base.Arrange(new SKRect(box.Left - Beyond, box.Top, box.Right + Beyond, box.Bottom));
    }

    private sealed class Strip(int club) : Widget
    {
        private float step;
        private float seen;

        public int Club { get; } = club;

        public bool IsChosen { get; set; }

        public bool IsWomen { get; set; }

        public SKRect Window { get; set; }

        private float Lean => Box.Height * Outline.Slant;

        private SKRect Panel => new(Box.Left - Lean * .5f, Box.Top, Box.Right + Lean * .5f, Box.Bottom);

        /// <summary>The captain's share of the row.</summary>
        public float Part()
        {
            var passed = Math.Clamp(Clock.Real - seen, 0, .05f) / SecondsToStep;
            seen = Clock.Real;
            step = Math.Clamp(step + (IsChosen ? passed : -passed), 0, 1);
            return 1 + 1.7f * Ease.InOutCubic(step);
        }

        /// <summary>Goes round what is seen of the panel.</summary>
        public SKPath Frame()
        {
            const float within = 3;
            using var panel = Outline.Slab(SKRect.Inflate(Panel, -within, 0), 0, Outline.Slant);
            using var seen = Outline.Slab(new SKRect(Window.Left + within, Window.Top + Head, Window.Right - within, Window.Bottom - Foot), 0);
            return panel.Op(seen, SKPathOp.Intersect);
        }

        protected override void Paint(SKCanvas canvas)
        {
            var forward = Ease.InOutCubic(step);
            var colour = ClubColours.Of(Club).Main;
            var panel = Panel;
            using var edge = Outline.Slab(panel, 0, Outline.Slant);
            canvas.Save();
            canvas.ClipPath(edge, antialias: true);
            Stripes.Draw(canvas, panel, colour.Deep().Light(.1f).Dark(.45f * (1 - forward)));
            var middle = Box.MidX - Lean * .12f;
            middle += Math.Max(0, ElbowRoom - middle) * forward;
            PhotoFigure.Draw(
                canvas, Photo.Captain(Club, IsWomen), new SKPoint(middle, Box.Bottom + 235 + 15 * forward), 330 + 90 * forward);
            using var shade = new SKPaint { Color = Tone.Ink.Fade(.38f * (1 - forward)) };
            canvas.DrawRect(panel, shade);
            canvas.Restore();
            // In the middle of what is seen of the panel at this height.
            var (left, right) = (Math.Max(Window.Left, Box.Left + Lean * .27f), Math.Min(Window.Right, Box.Right + Lean * .27f));
            canvas.DrawImage(
                Crest.PictureOf(Club, 120), SKRect.Create((left + right) / 2 - 27, Box.Top + 118, 54, 54),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
    }
}
