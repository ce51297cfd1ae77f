/*
 * Shows one ground large above a strip of tiles, to be played on, rented or bought. Show and a tap
 * on a tile both go through Look, which stores presentSelection and sets the texts and buttons;
 * the painters read that field as they draw, and RentOk and OwnStadium act on it. A ground's
 * number is also its club's index in TeamList, so crest, name, overs and photo all come from the
 * one number.
 */
using SkiaSharp;

namespace Game;

/// <summary>The ground that is looked at fills the window; the others are a strip below.</summary>
public sealed partial class StadiumSelectionPanel
{
    private readonly Crest crest = new(0, 44);
    private readonly Text
        club = new("", TextStyle.Strong),
        stadFirstNameText = new("", TextStyle.Hero.At(92)),
        stadLastNameText = new("", TextStyle.Hero.At(92)),
        statsText = new("", TextStyle.Number.At(22)),
        guideText = new("", TextStyle.BodyStrong);

    private readonly Row statsObj;
    private readonly Button selectBtn, rentBtn, ownBtn;

    public StadiumSelectionPanel()
    {
        statsObj = new Row(16, new Drawing(230, 8, PaintProgress), statsText);
        // Shares RentOk with the Rent button. RentOk spends nothing itself: it hands the ground to
        // SetUp.SetStadium and closes the panel.
        selectBtn = new Button("Play here", RentOk, main: true, height: 58);
        rentBtn = Page.Price("Rent", GroundRent.stadiumRentCost, isGold: false, RentOk, 54).Named("Rent");
        ownBtn = Page.Price("Own", GroundRent.stadiumOwnCost, isGold: true, OwnOnce, 54).Named("Own");
    }

    protected override Widget Layout() => Page.Of(
        new Drawing(0, 0, PaintGround),
        Page.Header("Next match", "Choose a ground", Disable, Page.Wallet()),
        new Column(
            2,
            new Row(12, crest, club),
            new Column(-22, stadFirstNameText, stadLastNameText).Packed(Side.Start),
            new Space(8),
            statsObj,
            guideText,
            new Space(16),
            new Row(14, selectBtn, rentBtn, ownBtn)).Packed(Side.Start).Grow(),
        new Row(10, [.. Enumerable.Range(0, Sides.Clubs).Select(Tile)]).Packed(Side.Stretch).Size(height: 82),
        Page.Foot(null, ("ESC", "Back")).Size(height: 24));

    /// <summary>
    /// Changes only what is looked at; the choice for the match stays until RentOk.
    /// </summary>
    private void Look(int ground)
    {
        presentSelection = ground;
        var played = CONTROLLER.oversPlayed[ground];
        // Where the set-up has free grounds, isOwned is false even for a ground that was bought,
        // so the guide reads FREE STADIUM there.
        var (isFree, isOwned) = (IsFree(ground), !SetUp.HasFreeGrounds && GroundRent.IsOwned(ground));
        (crest.Club, club.Value) = (ground, CONTROLLER.TeamList[ground].teamName);
        (stadFirstNameText.Value, stadLastNameText.Value) = QuickPlayManager.TwoLines(StadiumPlans.NameOf(ground));
        statsText.Value = $"{PlainNumber.Write(played)} / {PlainNumber.Write(CONTROLLER.oversUnlockCount)}";
        // Owned is asked before free, or an owned ground that also counts as free would never read
        // OWNED. With 20 overs played of 50, a locked ground asks for another 30.
        guideText.Value = isOwned ? "OWNED" : isFree ? "FREE STADIUM"
            : $"PLAY ANOTHER {PlainNumber.Write(CONTROLLER.oversUnlockCount - played)} OVERS VS {CONTROLLER.TeamList[ground].teamName.ToUpperInvariant()} TO OWN.";
        statsObj.On = !isFree;
        // Either "Play here" shows alone, or Rent and Own show together without it.
        selectBtn.On = isFree;
        rentBtn.On = !isFree;
        ownBtn.On = !isFree;
        // The ground already chosen cannot be rented again, but Own stays usable for it.
        rentBtn.Usable = ground != GroundRent.Chosen;
    }

    /// <summary>
    /// IsChosen is a function, so the tile compares itself with presentSelection anew at each call
    /// and needs no word from Look.
    /// </summary>
    private Button Tile(int ground) => new Button(
        () => Look(ground),
        new Drawing(0, 0, (canvas, box) => PaintTile(canvas, box, ground)),
        new Text(StadiumPlans.NameOf(ground), TextStyle.Label.At(14)).At(0, 1, 10, -6))
    { IsChosen = () => ground == presentSelection }.Named($"Ground{ground}").Grow();

    private void PaintProgress(SKCanvas canvas, SKRect box)
    {
        new Skin(SKColors.White.Fade(.25f), Radius: 4).Draw(canvas, box);
        // The lower bound leaves a sliver of 4.6 on a bar 230 wide when no overs are played; the
        // upper one keeps the bar inside its box once the count is passed. 10 overs of 40 fill a
        // quarter, 57.5.
        var part = Math.Clamp((float)CONTROLLER.oversPlayed[presentSelection] / CONTROLLER.oversUnlockCount, .02f, 1);
        new Skin(Tone.Optic, Radius: 4).Draw(canvas, box with { Right = box.Left + box.Width * part });
    }

    private void PaintGround(SKCanvas canvas, SKRect box)
    {
        PageBackdrop.Shade(canvas, box, Tone.Slate7, Tone.Ink);
        PageBackdrop.PaintPhoto(canvas, box, Photo(presentSelection));
        // Three fades darken the photo where something is read: the left 760 under the names and
        // buttons, the top 120 under the header, the bottom 170 under the tiles.
        PageBackdrop.Shade(canvas, box with { Right = box.Left + 760 }, Tone.Ink.Fade(.78f), Tone.Ink.Fade(0), sideways: true);
        PageBackdrop.Shade(canvas, box with { Bottom = box.Top + 120 }, Tone.Ink.Fade(.7f), Tone.Ink.Fade(0));
        PageBackdrop.Shade(canvas, box with { Top = box.Bottom - 170 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.94f));
    }

    private void PaintTile(SKCanvas canvas, SKRect box, int ground)
    {
        using var tile = Outline.Slab(box, 5);
        canvas.Save();
        canvas.ClipPath(tile, antialias: true);
        PageBackdrop.Shade(canvas, box, Tone.Slate6, Tone.Slate8);
        PageBackdrop.PaintPhoto(canvas, box, Photo(ground));
        PageBackdrop.Shade(canvas, box, Tone.Ink.Fade(.1f), Tone.Ink.Fade(.85f));
        // The clip must end before the edge is drawn: a stroke lies half outside its path, so the
        // chosen tile's edge of 3 would lose 1.5.
        canvas.Restore();
        if (!IsFree(ground))
        {
            Icon.Lock.Draw(canvas, SKRect.Create(box.Left + 8, box.Top + 8, 18, 18), Tone.Text);
        }
        using var edge = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = ground == presentSelection ? 3 : 1.5f };
        edge.Color = ground == presentSelection ? Tone.Optic : SKColors.White.Fade(.25f);
        canvas.DrawPath(tile, edge);
    }

    private static string Photo(int ground) => $"Photos/Ground/{ground}";
}
