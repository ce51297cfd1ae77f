using SkiaSharp;

namespace Game;

/// <summary>A question or a notice in front of everything. Each of its buttons closes it and then does what it is for.</summary>
public abstract class Popup : Screen
{
    protected const float Width = 520;

    /// <summary>The card grows with it; more lines than these have no room in the window.</summary>
    protected readonly Text mainText = new("", TextStyle.Heading, align: Side.Middle) { Lines = 12 };

    private const float Away = 800, SlideSeconds = .75f;

    private readonly Layers AnimationTransform = new() { DropsIn = true };
    private readonly Button cButton;

    protected Popup()
    {
        cButton = new Button(null, Icon.Close.Sized(22, Tone.Text2).At(.5f, .5f)) { On = false };
        cButton.Size(44, 44).At(1, 0, -8, 12);
    }

    /// <summary>A popup that was opened later stands in front.</summary>
    public override int Order => PageLayer.Popup + PopupHandler.instance!.PlaceOf(this);

    public override bool TakesKeys => true;

    public override float FadeSeconds => .12f;

    public abstract PopUpType Type { get; }

    /// <summary>What the back key presses, if it closes this kind.</summary>
    public abstract Button? Dismissing { get; }

    public void Disable()
    {
        Owner.On = false;
        PopupHandler.instance!.Closed(this);
    }

    /// <param name="closeWanted">Whether a cross in the corner closes it too.</param>
    protected void Open(string text, bool closeWanted = false, Action? closed = null)
    {
        mainText.Value = text;
        cButton.On = closeWanted;
        Wire(cButton, closed);
        Owner.On = true;
        PopupHandler.instance!.Opened(this);
    }

    /// <summary>The card drops in, whatever game time does.</summary>
    protected void SlideIn()
    {
        AnimationTransform.StopTweens();
        AnimationTransform.LocalPosition = new Vector3(0, Away, 0);
        AnimationTransform.MoveTo(default, SlideSeconds, local: true).Ease(Ease.OutBack).RealTime();
    }

    /// <summary>What a button was for when the popup was shown before is forgotten.</summary>
    protected void Wire(Button button, Action? pressed)
    {
        button.ClearListeners();
        button.Pressed += Disable;
        button.Pressed += pressed;
    }

    protected void Wire(Button button, string text, Action? pressed)
    {
        // A button has one line.
        button.Value = text.Replace('\n', ' ');
        Wire(button, pressed);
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
                new Column(24, [new Row(0, sign.Sized(40, Tone.Optic)).Packed(along: Side.Middle), mainText, .. rest])),
            cButton)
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
