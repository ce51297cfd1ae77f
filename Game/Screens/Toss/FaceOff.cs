using SkiaSharp;

namespace Game;

/// <summary>Both sides of a match, parted by one cut: each captain before the colour of his club, or some of an own eleven.</summary>
internal sealed class FaceOff : Widget
{
    private const float Cut = 4, Face = 430, FaceFromCut = 205, Breath = .008f, Sway = .8f, Widest = 1.1f;

    private readonly bool hasFaces;
    private readonly Half left = new(Side.Start), right = new(Side.End);

    /// <param name="hasFaces">Without them the captains themselves stand behind it, and it is low.</param>
    public FaceOff(bool hasFaces = true)
    {
        this.hasFaces = hasFaces;
        Fill(new Drawing(0, 0, Paint), left.Name(isLow: !hasFaces).At(0, .5f, 44), right.Name(isLow: !hasFaces).At(1, .5f, -44));
    }

    /// <summary>Has the captains' photographs read before a page shows them.</summary>
    public static void Prepare()
    {
        for (var slot = 0; slot < 2; slot++)
        {
            _ = Photo.Of(Half.FaceOf(slot));
        }
    }

    /// <param name="first">The place of the left side among the two of the match.</param>
    public void Show(int first)
    {
        left.Show(first);
        right.Show(1 - first);
    }

    private void Paint(SKCanvas canvas, SKRect box)
    {
        var lean = box.Height * Outline.Slant;
        using var white = new SKPaint { Color = Tone.Chalk };
        canvas.DrawRect(box, white);
        Draw(canvas, left, new SKRect(box.Left - lean, box.Top, box.MidX + lean / 2 - Cut, box.Bottom), box.MidX - FaceFromCut, looks: 1);
        Draw(canvas, right, new SKRect(box.MidX - lean / 2 + Cut, box.Top, box.Right + lean, box.Bottom), box.MidX + FaceFromCut, looks: -1);
    }

    /// <summary>No captain shows before the other.</summary>
    private bool AreThere => left.Photo is not null && right.Photo is not null;

    /// <param name="looks">-1 turns the photograph round: both look towards the cut.</param>
    private void Draw(SKCanvas canvas, Half half, SKRect box, float middle, float looks)
    {
        using var edge = Outline.Slab(box, 0, Outline.Slant);
        canvas.Save();
        canvas.ClipPath(edge, antialias: true);
        Stripes.Draw(canvas, box, ClubColours.Of(half.Club).Main.Deep().Light(.06f));
        if (hasFaces && AreThere && half.Photo is { } captain)
        {
            canvas.Scale(looks * half.Nearer, half.Nearer, middle, box.Top);
            DrawFace(canvas, captain, new SKPoint(middle, box.Top), half.Seconds + (looks > 0 ? 0 : 2));
        }
        canvas.Restore();
    }

    /// <summary>The captain breathes and sways a little. Several men of an own eleven are smaller.</summary>
    private static void DrawFace(SKCanvas canvas, SKImage captain, SKPoint top, float seconds)
    {
        var height = Face * Math.Min(1, Widest * captain.Height / captain.Width);
        var (width, foot) = (height * captain.Width / captain.Height, top + new SKPoint(0, height));
        height *= 1 + Breath * MathF.Sin(seconds * 2.1f);
        canvas.RotateDegrees(Sway * MathF.Sin(seconds * 1.5f), foot.X, foot.Y);
        canvas.DrawImage(captain, SKRect.Create(foot.X - width / 2, foot.Y - height, width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private sealed class Half(Side align)
    {
        private readonly Crest crest = new(0, 84);
        private readonly Text first = new("", TextStyle.Hero.At(46), align: align), last = new("", TextStyle.Hero.At(46), align: align);

        private float since;
        private string face = "";

        public float Seconds => Clock.Real - since;

        /// <summary>The camera moves in slowly.</summary>
        public float Nearer => 1 + .05f * Math.Min(1, Seconds / 6);

        /// <summary>Null while it is read.</summary>
        public SKImage? Photo => Game.Photo.Of(face);

        public int Club { get; private set; }

        /// <param name="isLow">The crest stands beside the name.</param>
        public Widget Name(bool isLow)
        {
            if (!isLow)
            {
                return new Column(-4, crest, new Space(10), first, last).Packed(align).Size(width: 300);
            }
            var name = new Column(-4, first, last).Packed(align);
            return (align == Side.Start ? new Row(22, crest, name) : new Row(22, name, crest)).Packed(Side.Middle);
        }

        public void Show(int slot)
        {
            since = Clock.Real;
            Club = crest.Club = slot == 0 ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex;
            (first.Value, last.Value) = QuickPlayManager.TwoLines(CONTROLLER.TeamList[Club].teamName);
            face = FaceOf(slot);
        }

        public static string FaceOf(int slot)
        {
            var (side, isWoman) = (CONTROLLER.PlayingTeamList[slot], Sides.AreWomen);
            return slot == 0 && MatchMode.Now.HasOwnEleven
                ? Game.Photo.OwnEleven(isWoman)
                : Game.Photo.Face(side.PlayerList[side.CaptainIndex].BatsmanList.mid, isWoman);
        }
    }
}
