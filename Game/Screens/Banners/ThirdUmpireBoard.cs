using SkiaSharp;

namespace Game;

/// <summary>The ground's big screen, in close-up, while the third umpire decides.</summary>
public sealed class ThirdUmpireBoard : Screen
{
    private const float Beat = .24f, Rest = .5f;
    private const int BeatsInARow = 4;

    private readonly Text word = new("", TextStyle.Hero.At(120), align: Side.Middle);
    private readonly Text question = new("", TextStyle.Heading, Tone.Text2, Side.Middle);
    private SKColor light;
    private float since;

    public override int Order => PageLayer.Card;

    /// <summary>Null until the answer is known.</summary>
    public bool? IsOut { get; private set; }

    /// <param name="asked">What he decides, such as a run-out.</param>
    public void ShowPending(string asked)
    {
        question.Value = asked;
        Show("Decision pending", Tone.Slate7, answer: null);
    }

    public void ShowAnswer(bool isOut) => Show(isOut ? "Out" : "Not out", isOut ? Tone.Bad : Tone.Good, isOut);

    public void HideMe() => Owner.On = false;

    protected override void Step()
    {
        var time = Clock.Now - since;
        var swell = IsOut is null ? Pulse(time) : Math.Min(1, time / .3f) - 1;
        word.LocalScale = new Vector3(1 + .12f * swell, 1 + .12f * swell, 1);
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.35f), Tone.Ink.Fade(.7f), Radius: 0), 0),
        new Drawing(1000, 330, DrawLamps).At(.5f, .4f),
        new Text("Third umpire", TextStyle.Title, Tone.Optic, Side.Middle).At(.5f, .275f),
        word.Size(960).At(.5f, .4f),
        question.At(.5f, .57f));

    private void Show(string text, SKColor colour, bool? answer)
    {
        word.Value = text;
        light = colour;
        IsOut = answer;
        since = Clock.Now;
        Owner.On = true;
    }

    /// <summary>Four beats, then a rest.</summary>
    private static float Pulse(float time)
    {
        var inRow = time % (BeatsInARow * Beat + Rest);
        return inRow < BeatsInARow * Beat ? MathF.Sin(inRow % Beat / Beat * MathF.PI) : 0;
    }

    /// <summary>The screen's frame and the dots that its picture is made of.</summary>
    private void DrawLamps(SKCanvas canvas, SKRect box)
    {
        new Skin(light.Deep(), light.Deep().Dark(.35f), 10, Tone.Ink, Shadow: 12).Draw(canvas, box);
        using var paint = new SKPaint { Color = SKColors.White.Fade(.06f) };
        for (var y = box.Top + 14; y < box.Bottom - 10; y += 8)
        {
            for (var x = box.Left + 14; x < box.Right - 10; x += 8)
            {
                canvas.DrawRect(x, y, 3, 3, paint);
            }
        }
    }
}
