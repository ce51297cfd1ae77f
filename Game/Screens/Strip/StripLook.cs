using SkiaSharp;

namespace Game;

/// <summary>What the score strips of all modes share: the dark foot of the picture, the club's slab, the way to the pause.</summary>
public static class StripLook
{
    public static readonly Skin Surface = new(Tone.Slate8.Fade(.96f), Tone.Ink.Fade(.97f), 6, SKColors.White.Fade(.12f), Shadow: 14);

    /// <summary>No window is wider for its height.</summary>
    private const float Widest = 6000;

    private static ClubColours Colours => ClubColours.Of(CONTROLLER.BattingTeamIndex);

    /// <summary>The picture grows dark under the strip, so that nobody's legs shine beside it.</summary>
    public static Widget Foot() => new Layers(
        new Drawing(Widest, 150, DrawFoot) { Look = static () => 0 }.At(.5f, 1),
        new Plate(new Skin(Tone.Ink.Fade(.97f), Radius: 0), 0).Size(Widest, 21).At(.5f, 1));

    public static Widget Club(Crest crest, Text abbreviation) => new Layers(
        new Drawing(150, 68, DrawClub) { Look = static () => CONTROLLER.BattingTeamIndex },
        new Row(10, crest, abbreviation).At(.5f, .5f)).Size(150);

    /// <summary>Shows who bats.</summary>
    public static void Name(Crest crest, Text abbreviation)
    {
        (crest.Club, abbreviation.Value) = (CONTROLLER.BattingTeamIndex, Sides.BattingClub.abbrevation);
        abbreviation.Colour = Colours.Panel.On();
    }

    public static Button Pause(Action pause) => new(
        pause,
        new Drawing(70, 68, (canvas, box) =>
        {
            Fill(canvas, box, SKColors.White.Fade(.07f));
            Icon.Pause.Draw(canvas, SKRect.Create(box.MidX - 15, box.MidY - 15, 30, 30), Tone.Text);
        })
        { Look = static () => 0 });

    /// <summary>The pause button keeps its room while nobody may pause, so that nothing beside it moves.</summary>
    public static void Allow(Button pause, bool may) => (pause.Usable, pause.Alpha) = (may, may ? 1 : .25f);

    public static void Fill(SKCanvas canvas, SKRect box, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour };
        canvas.DrawRect(box, paint);
    }

    private static void DrawFoot(SKCanvas canvas, SKRect box)
    {
        box.Bottom += 400;
        using var shade = SKShader.CreateLinearGradient(
            new(0, box.Top), new(0, box.Bottom - 400), [Tone.Ink.Fade(0), Tone.Ink.Fade(.42f), Tone.Ink.Fade(.97f)], [0, .5f, .86f], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawRect(box, paint);
    }

    /// <summary>The club's colour with light slanted stripes.</summary>
    private static void DrawClub(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        canvas.ClipRect(box);
        Fill(canvas, box, Colours.Panel);
        var lean = box.Height * Outline.Slant;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.Fade(.08f) };
        for (var x = box.Left + 20; x < box.Right; x += 74)
        {
            using var stripe = Outline.Slab(SKRect.Create(x, box.Top, 26 + lean, box.Height), 0, Outline.Slant);
            canvas.DrawPath(stripe, paint);
        }
        canvas.Restore();
    }
}
