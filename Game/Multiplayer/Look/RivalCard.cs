using SkiaSharp;

namespace Game;

/// <summary>A player's card in the strip: his club and name, a figure on a chalk plate, and who of his side is in play.</summary>
internal sealed class RivalCard : Widget
{
    private const float CardHeight = 68, Slab = 170, People = 236;

    /// <summary>Letters of a name that stand at full size.</summary>
    private const int ShortName = 5;

    private readonly Crest crest = new(0, 46);
    private readonly Text name = new("", TextStyle.Heading);

    /// <param name="width">Of the plate with the figure.</param>
    public RivalCard(Widget figure, float width, Widget people)
    {
        (Width, Height) = (Slab + width + People, CardHeight);
        Fill(new Plate(StripLook.Surface, 0, new Row(
            0,
            new Layers(new Drawing(Slab, CardHeight, PaintClub) { Look = () => crest.Club }, new Row(6, crest, name.Size(102)).At(.5f, .5f)).Size(Slab),
            new Plate(new Skin(Tone.Chalk, Radius: 0), (12, 0), figure).Size(width),
            new Space(14),
            people.Grow(),
            new Space(14)).Packed(Side.Stretch)));
    }

    public void Show(Rival who)
    {
        (crest.Club, name.Value, name.Colour) = (who.Club, who.Name, ClubColours.Of(who.Club).Panel.On());
        name.Style = TextStyle.Heading.At(who.Name.Length > ShortName ? 22 : 30);
    }

    private void PaintClub(SKCanvas canvas, SKRect box)
    {
        using var card = Outline.Slab(SKRect.Create(box.Left, box.Top, box.Width + 20, box.Height), 6);
        canvas.Save();
        canvas.ClipRect(box);
        canvas.ClipPath(card, antialias: true);
        Stripes.Draw(canvas, box, ClubColours.Of(crest.Club).Panel, dark: 0, slant: 0);
        canvas.Restore();
    }
}
