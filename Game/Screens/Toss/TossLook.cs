using SkiaSharp;

namespace Game;

/// <summary>What both pages of the toss share: the captains stay in sight above a question and its answers.</summary>
internal static class TossLook
{
    public static Layers Page(Widget heading, params ReadOnlySpan<Widget> answers) => new(
        Shade(),
        new Column(
            18,
            Words(heading),
            new Row(14, answers).Packed(along: Side.Middle)).At(.5f, 1, 0, -48));

    /// <summary>On a dark slab: behind them stands an umpire in white.</summary>
    public static Row Words(Widget words) => new Row(0, new Plate(
        new Skin(Tone.Ink.Fade(.86f), Radius: 4, Edge: SKColors.White.Fade(.14f), Slant: Outline.Slant, Shadow: 8), (44, 8), words)).Packed(along: Side.Middle);

    /// <summary>Grows dark towards the foot, where the words stand.</summary>
    public static Drawing Shade() =>
        new(0, 0, static (canvas, box) => PageBackdrop.Shade(canvas, box with { Top = box.MidY - 60 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.94f)));

    /// <summary>A wide slanted button: a picture and a word.</summary>
    public static Button Slab(string word, Widget picture, Action chosen, bool main = false)
    {
        var (top, bottom, ink) = main ? (Tone.Optic, Tone.OpticPressed, Tone.OnOptic) : (Tone.Slate8, Tone.Slate9, Tone.Text);
        return new Button(chosen, new Row(24, picture, new Text(word, TextStyle.Hero.At(52), ink)).At(.5f, .5f))
        {
            Surface = new Skin(top, bottom, 4, SKColors.White.Fade(main ? 1 : .25f), Slant: Outline.Slant, Shadow: 10),
            Main = main,
        }.Size(370, 140);
    }
}
