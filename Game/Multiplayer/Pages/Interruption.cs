/*
 * Covers the match while the link is silent, naming the side that is cut off and who wins if it
 * stays away. The ring reads the silence afresh from the link, while the words are chosen on
 * showing and then again about once a second. Nothing is decided here: MP_InterruptsHandler judges
 * the same silence and ends the match.
 */
using SkiaSharp;

namespace Game;

/// <summary>The other machine is not heard. The match stands still, and is decided when the ring has run out.</summary>
public sealed class Interruption : MatchPage
{
    private readonly MultiplayerManager room;
    private readonly Func<bool> isOwn;
    private readonly Text
        title = new("", TextStyle.Title.At(46)), goesOn = new("", TextStyle.Body.At(20), Tone.Text2), wins = new("", TextStyle.Body.At(20), Tone.Optic);

    private readonly Crest crest = new(0, 108);
    private readonly SecondsRing ring;
    private float looksAt;

    /// <param name="isOwn">It is this machine that has lost its network.</param>
    public Interruption(MultiplayerManager room, Func<bool> isOwn)
    {
        (this.room, this.isOwn) = (room, isOwn);
        // After 12 seconds of silence 18 are left. The match can end before the ring is empty,
        // since silences also add up: with 50 seconds already counted, this one ends it after
        // about 20, its first 10 not counting.
        ring = new(() => MP_InterruptsHandler.OneSilence - (float)room.Link.Silence, MP_InterruptsHandler.OneSilence, 148);
    }

    public override int Order => PageLayer.Top;

    public override bool Softens => true;

    public override void ShowMe()
    {
        // Repeated calls while the page is up change nothing. The words are set before it shows,
        // so that it never opens with empty or old ones.
        if (!Owner.On)
        {
            Tell();
            base.ShowMe();
        }
    }

    /// <summary>A machine may notice only after seconds that its network is gone.</summary>
    protected override void Step()
    {
        if (Clock.Real >= looksAt)
        {
            Tell();
        }
    }

    private void Tell()
    {
        looksAt = Clock.Real + 1;
        (title.Value, goesOn.Value, wins.Value, crest.Club) = isOwn()
            ? ("You are disconnected. Please wait...", "The match stands still. It goes on as soon as your network is back.",
                $"If it is not back in time, {room.OpponentName} wins.", CONTROLLER.myTeamIndex)
            : ("Opponent disconnected. Please wait...", $"The match stands still. It goes on as soon as {room.OpponentName} is back.",
                $"If {room.OpponentName} is not back in time, you win.", CONTROLLER.opponentTeamIndex);
    }

    /// <summary>
    /// The band is drawn 2000 wider on either side than its 1280, to reach the edges of wide
    /// screens.
    /// </summary>
    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.55f), Radius: 0), 0) { Blocks = true },
        new Layers(
            new Drawing(0, 0,
                static (canvas, box) => new Skin(Tone.Slate8.Fade(.97f), Tone.Ink.Fade(.97f), 0, Shadow: 20).Draw(canvas, SKRect.Inflate(box, 2000, 0))),
            new Row(
                44,
                ring,
                new Column(2, title, goesOn, wins).Packed(Side.Start, Side.Middle),
                new Layers(crest.Faded(.45f), (Icon.Wifi with { Path = Icon.Wifi.Path + " M4 4 L20 20" }).Sized(48, Tone.Bad, 2.6f).At(1, 1, 10, 8))
                    .Size(108, 108)).At(.5f, .5f)).Size(1280, 216).At(.5f, .44f));
}
