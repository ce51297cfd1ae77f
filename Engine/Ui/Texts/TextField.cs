using SkiaSharp;

namespace Engine;

/// <summary>One line that the player types, with the usual keys to mark, copy and paste.</summary>
public class TextField : Control
{
    private const float Inset = 14;

    private readonly Writing line = new();

    public TextField(string value = "", Action<string>? changed = null)
    {
        Value = value;
        Height = 48;
        Changed += changed;
    }

    public event Action<string>? Changed;

    /// <summary>Enter was pressed.</summary>
    public event Action? Finished;

    /// <summary>Shown while the field is empty.</summary>
    public string Hint { get; set; } = "";

    public int MostLetters
    {
        get => line.Most;
        set => line.Most = value;
    }

    /// <summary>Shows dots instead of letters, and lets nobody copy them.</summary>
    public bool Secret { get; set; }

    /// <summary>Every letter becomes a capital one.</summary>
    public bool Capitals { get; set; }

    /// <summary>What was written cannot be taken.</summary>
    public bool IsWrong { get; set; }

    public string Value
    {
        get => line.Letters;
        set => Change(() => line.Set(InCase(value)));
    }

    protected int Caret => line.Caret;

    protected SKColor Frame => IsWrong ? Tone.Bad : Overlay.IsFocused(this) ? Tone.Optic : SKColors.White.Fade(.2f);

    private string Shown => Secret ? new string('•', Value.Length) : Value;

    /// <summary>Where the first letter stands: a line that is too long follows its caret.</summary>
    private float Start => Box.Left + Inset - Math.Max(0, Before(line.Caret) - (Box.Width - 2 * Inset - 4));

    /// <summary>What the player types is meant for this field, until he chooses something else.</summary>
    public void Await() => Overlay.Focus(this);

    /// <summary>The same as long as he has chosen nothing: a click beside the field does not lose what he types.</summary>
    public void AwaitIfFree()
    {
        if (Overlay.IsFocusFree)
        {
            Await();
        }
    }

    internal override void TouchBegan(SKPoint point)
    {
        base.TouchBegan(point);
        line.Go(PlaceAt(point), marks: Input.Held(Key.Shift));
    }

    internal override void TouchMoved(SKPoint point)
    {
        if (Held)
        {
            line.Go(PlaceAt(point), marks: true);
        }
    }

    internal override void Confirm() => Finished?.Invoke();

    internal override void TakeText(string typed)
    {
        if (Known(typed) is { Length: > 0 } letters)
        {
            Change(() => line.Write(InCase(letters)));
        }
    }

    internal override bool TakeKey(Key key)
    {
        if (Input.Held(Key.Control))
        {
            return TakeOrder(key);
        }
        var marks = Input.Held(Key.Shift);
        switch (key)
        {
            case Key.Left: line.Step(-1, marks); return true;
            case Key.Right: line.Step(1, marks); return true;
            case Key.Home: line.Go(0, marks); return true;
            case Key.End: line.Go(Value.Length, marks); return true;
            case Key.Backspace: Change(() => line.Erase(-1)); return true;
            case Key.Delete: Change(() => line.Erase(1)); return true;
            // A blank is typed; it presses nothing.
            case Key.Space: return true;
            default: return false;
        }
    }

    protected override void Work() { }

    protected override SKSize Measure(float room) => new(room, 48);

    protected override void Paint(SKCanvas canvas)
    {
        var focused = Overlay.IsFocused(this);
        (Skin.Field with { Edge = Frame }).Draw(canvas, Box);

        canvas.Save();
        canvas.ClipRect(SKRect.Inflate(Box, -10, 0));
        if (focused)
        {
            PaintMarked(canvas);
        }
        var y = Box.MidY + Letters.CapitalHeight(TextStyle.Body) / 2;
        var empty = Value.Length == 0;
        Letters.Draw(canvas, empty ? Hint : Shown, Start, y, TextStyle.Body, empty ? Tone.Text3 : Tone.Text);
        if (focused && Clock.Real % 1 < .6f)
        {
            using var paint = new SKPaint { Color = Tone.Optic };
            canvas.DrawRect(Start + Before(line.Caret), Box.MidY - 11, 2, 22, paint);
        }
        canvas.Restore();
    }

    /// <summary>Nothing more than the field's frame, which lights up.</summary>
    internal override void PaintMark(SKCanvas canvas) { }

    private void PaintMarked(SKCanvas canvas)
    {
        var (from, end) = (Before(line.Marked.From), Before(line.Marked.End));
        using var paint = new SKPaint { Color = Tone.Info.Fade(.4f) };
        canvas.DrawRect(Start + from, Box.MidY - 13, end - from, 26, paint);
    }

    private bool TakeOrder(Key key)
    {
        switch (key)
        {
            case Key.A: line.MarkAll(); return true;
            case Key.C: Copy(); return true;
            case Key.X when Copy(): Change(() => line.Write("")); return true;
            case Key.V: TakeText(App.Clipboard); return true;
            default: return false;
        }
    }

    private bool Copy()
    {
        if (Secret || line.MarkedLetters.Length == 0)
        {
            return false;
        }
        App.Copy(line.MarkedLetters);
        return true;
    }

    private float Before(int place) => Letters.Width(Shown[..place], TextStyle.Body);

    /// <summary>Before which letter a touch puts the caret.</summary>
    protected virtual int PlaceAt(SKPoint point)
    {
        var (start, place) = (Start, Value.Length);
        while (place > 0 && start + Before(place) > point.X + 4)
        {
            place--;
        }
        return place;
    }

    /// <summary>Other letters would show as boxes; a password shows none.</summary>
    private string Known(string typed) => Secret ? typed : Letters.Known(typed, TextStyle.Body);

    private string InCase(string letters) => Capitals ? letters.ToUpperInvariant() : letters;

    private void Change(Action write)
    {
        var before = Value;
        write();
        if (Value != before)
        {
            Changed?.Invoke(Value);
        }
    }
}
