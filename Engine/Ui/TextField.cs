/*
 * Holds one line of text and a caret, and changes both by typing, keys and touches. Edits go
 * through the setter of Value, which cuts the text to MostLetters, keeps the caret inside it and
 * raises Changed if the text differs. Paint shifts the line to the left so that the caret stays
 * visible.
 */
using SkiaSharp;

namespace Engine;

/// <summary>One line that the player types.</summary>
public sealed class TextField : Control
{
    /// <summary>
    /// The number of letters before the caret, from 0 to the length of the value.
    /// </summary>
    private int caret;
    private string value = "";

    public TextField(string value = "", Action<string>? changed = null)
    {
        // Set before the handler is attached, so the starting text raises no event; it is already
        // cut to the default of 40 letters.
        Value = value;
        Height = 48;
        Changed += changed;
    }

    public event Action<string>? Changed;

    /// <summary>Enter was pressed.</summary>
    public event Action? Finished;

    /// <summary>Shown while the field is empty.</summary>
    public string Hint { get; set; } = "";

    /// <summary>
    /// Lowering it leaves the present text alone until Value is next set.
    /// </summary>
    public int MostLetters { get; set; } = 40;

    /// <summary>Shows dots instead of letters.</summary>
    public bool Secret { get; set; }

    public string Value
    {
        get => value;
        set
        {
            value = value.Length > MostLetters ? value[..MostLetters] : value;
            caret = Math.Min(caret, value.Length);
            if (value != this.value)
            {
                this.value = value;
                Changed?.Invoke(value);
            }
        }
    }

    /// <summary>
    /// One dot for each char, so the caret counts the same in both.
    /// </summary>
    private string Shown => Secret ? new string('•', value.Length) : value;

    internal override void TouchBegan(SKPoint point)
    {
        base.TouchBegan(point);
        caret = value.Length;
        // Walks back from the end until the caret stands no more than 4 to the right of the touch.
        // With letters 10 wide, the box at 0 and a touch at 30, it goes from 44 to 34 and stops
        // after two letters.
        while (caret > 0 && Box.Left + 14 + Letters.Width(Shown[..caret], TextStyle.Body) > point.X + 4)
        {
            caret--;
        }
    }

    internal override void Confirm() => Finished?.Invoke();

    internal override void TakeText(string typed)
    {
        typed = string.Concat(typed.Where(letter => !char.IsControl(letter)));
        // With 38 of 40 letters present, only the first two of five typed ones go in. The text can
        // exceed a lowered limit, hence the floor of 0.
        var room = Math.Max(0, MostLetters - value.Length);
        typed = typed.Length > room ? typed[..room] : typed;
        var longer = value.Insert(caret, typed);
        // The caret moves before Value is set: a handler of Changed may shorten the text, and
        // moving it afterwards could leave it past the end.
        caret += typed.Length;
        Value = longer;
    }

    internal override bool TakeKey(Key key)
    {
        switch (key)
        {
            case Key.Left: caret = Math.Max(0, caret - 1); return true;
            case Key.Right: caret = Math.Min(value.Length, caret + 1); return true;
            case Key.Home: caret = 0; return true;
            case Key.End: caret = value.Length; return true;
            // Steps back first, then removes the letter now behind the caret: "abc" with the caret
            // at 2 becomes "ac" with the caret at 1.
            case Key.Backspace when caret > 0: Cut(--caret); return true;
            case Key.Delete when caret < value.Length: Cut(caret); return true;
            // With nothing to remove the key still counts as taken.
            case Key.Backspace or Key.Delete: return true;
            default: return false;
        }
    }

    protected override void Work() { }

    protected override SKSize Measure(float room) => new(room, 48);

    protected override void Paint(SKCanvas canvas)
    {
        var focused = Overlay.IsFocused(this);
        var edge = focused ? Tone.Optic : SKColors.White.Fade(.2f);
        (Skin.Field with { Edge = edge }).Draw(canvas, Box);

        canvas.Save();
        canvas.ClipRect(SKRect.Inflate(Box, -10, 0));
        var before = Letters.Width(Shown[..caret], TextStyle.Body);
        // In a box 220 wide with 250 of text before the caret, the line shifts by 62 and the caret
        // stands 18 from the right end.
        var x = Box.Left + 14 - Math.Max(0, before - (Box.Width - 32));
        var y = Box.MidY + Letters.CapitalHeight(TextStyle.Body) / 2;
        var empty = value.Length == 0;
        Letters.Draw(canvas, empty ? Hint : Shown, x, y, TextStyle.Body, empty ? Tone.Text3 : Tone.Text);
        if (focused && Clock.Real % 1 < .6f)
        {
            using var paint = new SKPaint { Color = Tone.Optic };
            canvas.DrawRect(x + before, Box.MidY - 11, 2, 22, paint);
        }
        canvas.Restore();
    }

    protected override void PaintOver(SKCanvas canvas) { }

    private void Cut(int place) => Value = value.Remove(place, 1);
}
