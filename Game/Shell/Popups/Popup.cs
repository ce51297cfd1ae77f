using SkiaSharp;

namespace Game;

/// <summary>A question or a notice in front of everything. Each of its buttons closes it and then does what it is for.</summary>
public abstract class Popup : Screen
{
    protected const float Width = 520;

    protected readonly Text mainText = new("", TextStyle.Heading, align: Side.Middle) { Lines = 4 };

    private const float Away = 800, SlideSeconds = .75f;

    private readonly Layers AnimationTransform = new();

    public override int Order => 95;

    public override bool TakesKeys => true;

    /// <summary>What the back key presses.</summary>
    public abstract Button Dismissing { get; }

    public void Disable()
    {
        Owner.On = false;
        PopupHandler.instance!.currentPopUp = null;
    }

    protected void Open(string text)
    {
        mainText.Value = text;
        Owner.On = true;
        PopupHandler.instance!.currentPopUp = this;
    }

    /// <summary>The card drops in, whatever game time does.</summary>
    protected void SlideIn()
    {
        AnimationTransform.StopTweens();
        AnimationTransform.LocalPosition = new Vector3(0, Away, 0);
        AnimationTransform.MoveTo(default, SlideSeconds, local: true).Ease(Ease.OutBack).RealTime();
    }

    protected void Wire(Button button, string text, Action? pressed)
    {
        button.ClearListeners();
        button.Value = text;
        button.Pressed += Disable;
        button.Pressed += pressed;
    }

    protected Widget Card(Icon sign, params ReadOnlySpan<Widget> rest)
    {
        AnimationTransform.Fill(new Plate(
            new Skin(Tone.Slate7, Tone.Slate9, 12, SKColors.White.Fade(.3f), Shadow: 30),
            0,
            new Drawing(Width, 6, DrawEdge).At(0, 0),
            new Plate(
                Skin.None,
                (44, 36),
                new Column(24, [new Row(0, sign.Sized(40, Tone.Optic)).Packed(along: Side.Middle), mainText, .. rest])))
            .Size(Width).At(.5f, .5f));
        return new Layers(new Plate(new Skin(Tone.Ink.Fade(.7f), Radius: 0), 0) { Blocks = true }, AnimationTransform);
    }

    private static void DrawEdge(SKCanvas canvas, SKRect box)
    {
        using var card = Outline.Slab(SKRect.Create(box.Left, box.Top, box.Width, 60), 12);
        using var paint = new SKPaint { Color = Tone.Optic };
        canvas.Save();
        canvas.ClipPath(card, antialias: true);
        canvas.DrawRect(box, paint);
        canvas.Restore();
    }
}
