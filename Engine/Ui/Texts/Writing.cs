namespace Engine;

/// <summary>A line that is being written: its letters, the caret, and what is marked between the caret and its other end.</summary>
internal sealed class Writing
{
    private int anchor;

    public string Letters { get; private set; } = "";

    public int Caret { get; private set; }

    public int Most { get; set; } = 40;

    public (int From, int End) Marked => (Math.Min(anchor, Caret), Math.Max(anchor, Caret));

    public string MarkedLetters => Letters[Marked.From..Marked.End];

    /// <summary>Replaces everything.</summary>
    public void Set(string letters)
    {
        Letters = letters.Length > Most ? letters[..Most] : letters;
        (Caret, anchor) = (Math.Min(Caret, Letters.Length), Math.Min(anchor, Letters.Length));
    }

    /// <param name="marks">What lies between stays marked.</param>
    public void Go(int place, bool marks = false)
    {
        Caret = Math.Clamp(place, 0, Letters.Length);
        anchor = marks ? anchor : Caret;
    }

    /// <summary>One letter on; what is marked is left at its end.</summary>
    public void Step(int way, bool marks)
    {
        var (from, end) = Marked;
        Go(marks || from == end ? Caret + way : way < 0 ? from : end, marks);
    }

    public void MarkAll() => (anchor, Caret) = (0, Letters.Length);

    /// <summary>Writes in the place of what is marked; what is too much is left out.</summary>
    public void Write(string letters)
    {
        letters = string.Concat(letters.Where(letter => !char.IsControl(letter)));
        var (from, end) = Marked;
        var room = Math.Max(0, Most - Letters.Length + end - from);
        letters = letters.Length > room ? letters[..room] : letters;
        Letters = Letters[..from] + letters + Letters[end..];
        Go(from + letters.Length);
    }

    /// <summary>Takes away what is marked, or the letter on one side.</summary>
    public void Erase(int side)
    {
        if (anchor == Caret)
        {
            anchor = Math.Clamp(Caret + side, 0, Letters.Length);
        }
        Write("");
    }
}
