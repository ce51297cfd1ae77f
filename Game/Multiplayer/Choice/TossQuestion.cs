namespace Game;

/// <summary>What is asked at the toss, over both captains: words, and below them two answers, or the ball that rolls while the other player thinks.</summary>
internal sealed class TossQuestion : Widget
{
    private const float SlabHeight = 124;

    private readonly Text over = new("", TextStyle.Strong.At(24), Tone.Optic, Side.Middle), title = new("", TextStyle.Hero.At(50), align: Side.Middle);
    private readonly WaitNote waits = new("Waiting for opponent");
    private readonly Row below = new Row(14).Packed(along: Side.Middle);
    private readonly TossAnswer first, second;
    private bool isOpen;

    public TossQuestion(TossAnswer first, TossAnswer second)
    {
        (this.first, this.second) = (first, second);
        Fill(
            TossLook.Shade(),
            new Column(
                18,
                TossLook.Words(new Column(-4, over, title)),
                below).At(.5f, 1, 0, -40),
            waits.At(1, 0, -40, 28));
    }

    /// <summary>The player has to answer.</summary>
    public void Ask(string heading, string question)
    {
        Show(heading, question, Slab(first, isLit: true, "1"), Slab(second, isLit: false, "2"));
        isOpen = true;
    }

    /// <summary>The other player thinks.</summary>
    public void Watch(string heading, string question) => Show(heading, question, new WaitSeam(260));

    /// <summary>The player has answered: his choice stays lit until the other machine knows.</summary>
    public void Settle(bool isFirst, string answer)
    {
        Show("", answer, Slab(first, isFirst), Slab(second, !isFirst));
        waits.On = true;
    }

    /// <summary>The other player has.</summary>
    public void Tell(string heading, string answer) => Show(heading, answer);

    /// <summary>Called in each step: the answers have keys.</summary>
    public void TakeKeys()
    {
        if (isOpen && Input.Pressed(Key.One))
        {
            first.Chosen();
        }
        else if (isOpen && Input.Pressed(Key.Two))
        {
            second.Chosen();
        }
    }

    private void Show(string heading, string words, params ReadOnlySpan<Widget> parts)
    {
        over.Value = heading;
        over.On = heading.Length > 0;
        title.Value = words;
        waits.On = false;
        isOpen = false;
        below.Fill(parts);
    }

    private static Layers Slab(TossAnswer answer, bool isLit, string key) => new Layers(
        TossLook.Slab(answer.Word, answer.Picture(isLit), answer.Chosen, isLit).Size(height: SlabHeight),
        Marks.KeyHint(key, isLit ? Tone.OnOptic : null).At(1, 1, -34, -10)).Size(370, SlabHeight);

    /// <summary>An answer that cannot be pressed any more.</summary>
    private static Layers Slab(TossAnswer answer, bool isChosen)
    {
        var slab = TossLook.Slab(answer.Word, answer.Picture(isChosen), answer.Chosen, isChosen).Size(height: SlabHeight).Faded(isChosen ? 1 : .35f);
        slab.Usable = false;
        return new Layers(
            slab,
            new Plate(new Skin(Tone.Ink, Radius: 20, Edge: Tone.Optic), 0, Icon.Check.Sized(24, Tone.Optic, 3).At(.5f, .5f))
                .Size(40, 40).At(1, 0, 8, -14).Shown(isChosen)).Size(370, SlabHeight);
    }
}
