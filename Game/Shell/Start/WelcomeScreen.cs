using SkiaSharp;

namespace Game;

/// <summary>You walk out to bat.</summary>
public sealed class WelcomeScreen : FirstPage
{
    protected override void Shade(SKCanvas canvas, SKRect box)
    {
        PageBackdrop.Shade(canvas, box with { Right = box.Left + 860 }, Tone.Ink.Fade(.88f), Tone.Ink.Fade(0), sideways: true);
        PageBackdrop.Shade(canvas, box with { Top = box.Bottom - 260 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.8f));
    }

    protected override Widget[] Parts() =>
    [
        new PhotoFigure("Photos/WalkOut/1", 322).At(1, 1, -190, 200),
        new PhotoFigure("Photos/WalkOut/0", 405).At(1, 1, -420, 310),
        new Column(
            0,
            new Text("Tarvo", TextStyle.Hero.At(150)).Size(height: 128),
            new Row(18, new Text("Cricket", TextStyle.Hero.At(66), Tone.Optic), Marks.Seam(210)),
            new Space(30),
            new Text("Eight clubs, eight grounds, and a bat with your name on it. They are waiting for you out there.", TextStyle.Body.At(20)) { Lines = 3 }
                .Size(430),
            new Space(38),
            new Row(20, new Button("Walk out", GoOn, main: true, height: 64).Size(230), Marks.KeyHint("ENTER")))
            .Packed(Side.Start).At(0, .5f, 64, -6),
        new Text(BuildData.VersionString, TextStyle.Label.At(14), Tone.Text3).At(0, 1, 64, -26),
    ];
}
