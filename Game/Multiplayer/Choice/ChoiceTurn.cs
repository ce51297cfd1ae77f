/*
 * Keeps whose choice a page shows and whether it is made, and switches the page's notes to match.
 * A page calls Begin when it asks and Settle when the answer is known; both go through Show, which
 * alone changes the state. Head and Foot give the page the widgets that Show switches.
 */
namespace Game;

/// <summary>Whose choice a page shows, and whether it is made.</summary>
internal sealed class ChoiceTurn
{
    /// <summary>Room beside the words for the clock, which stands in front of every page.</summary>
    private const float ClockRoom = 400;

    private readonly WaitNote waits = new("Waiting for opponent");
    private readonly EyeNote watched = new("You see each pick as it is made");
    private readonly Row made = new(12, new Space(), new Plate(
        new Skin(Tone.Slate7, Radius: 4, Edge: Tone.Optic, Slant: Outline.Slant), 0,
        new Row(12, Icon.Check.Sized(26, Tone.Optic, 3), new Text("Chosen", TextStyle.Strong.At(24), Tone.Optic)).At(.5f, .5f)).Size(200, 60));

    /// <summary>
    /// Empty until Foot hands over the page's own, so that Begin may come before the layout.
    /// </summary>
    private Widget keys = new Space();

    public bool IsMine { get; private set; }

    public bool IsMade { get; private set; }

    public void Begin(bool isMine) => Show(isMine, isMade: false);

    public void Settle() => Show(IsMine, isMade: true);

    /// <summary>Who has not been chosen pales.</summary>
    public static void Pale(PlayerRow[] rows)
    {
        foreach (var row in rows.Where(static row => row.State == RowState.Free))
        {
            row.Mark(RowState.Locked);
        }
    }

    public Row Head(Widget words) => new(20, words.Grow(), new Layers(waits.At(1, .5f)).Size(ClockRoom, 56));

    public Layers Foot(Widget usual)
    {
        keys = usual;
        // Applies the present state to the keys just taken over, which Show has not switched yet.
        Show(IsMine, IsMade);
        return new Layers(keys, watched, made);
    }

    private void Show(bool isMine, bool isMade)
    {
        (IsMine, IsMade) = (isMine, isMade);
        // Keys, or the mark with the clock, are for the player who chooses; the onlooker keeps the
        // same note before and after the choice.
        keys.On = isMine && !isMade;
        watched.On = !isMine;
        made.On = isMine && isMade;
        waits.On = isMine && isMade;
    }
}
