using SkiaSharp;

namespace Game;

/// <summary>One half of the page on which two players meet: his name, his club and its captain.</summary>
/// <param name="align">The side of the window at which he stands.</param>
/// <param name="middle">How far his captain stands from the cut.</param>
internal sealed class RivalSide(Side align, float middle)
{
    private const float Metre = 350, Below = 190, SecondsToFill = .45f;

    /// <summary>A longer name is written smaller.</summary>
    private const int ShortName = 9;

    private Rival? who;
    private SKColor before = Tone.Slate6;
    private float since;

    public Column Label { get; } = new Column(0).Size(width: 360);

    private int Club => who?.Club ?? -1;

    private SKColor Colour => Club < 0 ? Tone.Slate6 : ClubColours.Of(Club).Main.Deep().Light(.08f);

    /// <param name="note">What he does, or a word for him as long as nobody is there.</param>
    /// <param name="isAwaited">The page goes on once he has done something.</param>
    public void Show(Rival? rival, string note, bool isAwaited)
    {
        if (rival?.Club != who?.Club)
        {
            (before, since) = (Colour, Clock.Real);
        }
        who = rival;
        Label.Fill(
            new Text(rival is null ? "" : rival.IsMe ? "You" : "Your opponent", TextStyle.Label.At(18), Tone.Text, align).Shown(rival is not null),
            new Text(rival?.Name ?? note, TextStyle.Hero.At(rival?.Name.Length <= ShortName ? 72 : 46), align: align),
            ClubLine().Shown(Club >= 0),
            new Space(14),
            new Row(0, isAwaited ? new WaitSeam(150) : Marks.Chip(note, Tone.Chalk, 17).Shown(rival is not null)).Packed(along: align));
    }

    /// <summary>The player's colour is there with the page.</summary>
    public void Settle() => since = float.NegativeInfinity;

    /// <summary>A new colour fills his half from the cut outwards.</summary>
    public void Paint(SKCanvas canvas, SKRect box, SKRect half)
    {
        using var edge = Outline.Slab(half, 0, Outline.Slant);
        canvas.Save();
        canvas.ClipPath(edge, antialias: true);
        var part = Ease.OutCubic(Math.Clamp((Clock.Real - since) / SecondsToFill, 0, 1));
        if (part < 1)
        {
            Stripes.Draw(canvas, half, before);
            var width = half.Width * part;
            using var filled =
                Outline.Slab(align == Side.Start ? half with { Left = half.Right - width } : half with { Right = half.Left + width }, 0, Outline.Slant);
            canvas.ClipPath(filled, antialias: true);
        }
        Stripes.Draw(canvas, half, Colour);
        var feet = new SKPoint(box.MidX + middle, box.Bottom + Below);
        if (Club >= 0)
        {
            PhotoFigure.Draw(canvas, Photo.Captain(Club), feet, Metre);
        }
        else
        {
            PaintShadow(canvas, Photo.Captain(1), feet);
        }
        canvas.Restore();
    }

    private Row ClubLine()
    {
        var (crest, name) = (new Crest(Math.Max(0, Club), 46), new Text(Club < 0 ? "" : CONTROLLER.TeamList[Club].teamName, TextStyle.Heading.At(26)));
        return (align == Side.Start ? new Row(12, crest, name) : new Row(12, name, crest)).Packed(along: align);
    }

    private static void PaintShadow(SKCanvas canvas, string photo, SKPoint feet)
    {
        using var grey = SKColorFilter.CreateBlendMode(Tone.Slate8, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = grey };
        canvas.SaveLayer(paint);
        PhotoFigure.Draw(canvas, photo, feet, Metre);
        canvas.Restore();
        Letters.DrawCentred(canvas, "?", feet - new SKPoint(0, 1.36f * Metre), TextStyle.Hero.At(130), Tone.Slate5);
    }
}
