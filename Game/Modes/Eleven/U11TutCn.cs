/*
 * Leads the player through ten steps of a pictured squad page, without touching his real squad.
 * ShowTutorial starts before the first step, and each ShowNextPhase moves tutorialState on by one,
 * fetches that step's words from TourStep and rebuilds the tabs, cards and note to match. It also
 * chooses the widgets in lit, which PaintLight leaves bright when it darkens the rest. After the
 * last step the same button closes the tour.
 */
using SkiaSharp;

namespace Game;

public enum U11TutorialState
{
    /// <summary>
    /// The order carries meaning: ShowNextPhase counts upwards, TourStep.Of takes the entry at the
    /// number less one, and ranges of states are compared. None is 0 and has no entry; SelectRole
    /// is 10 and has the last. A new state needs its TourStep at the same place.
    /// </summary>
    None, Intro, Zezodadu11Btn, UnlockedBtn, YetToUnlockBtn, DraftPlayer, DraftInProcess, DraftSuccess, ReplacePlayer, SwapPlayers, SelectRole,
}

/// <summary>
/// A tour of the page of the own eleven, in a picture of it: one player is drafted there before his eyes. What a step is
/// about stands in the light. The first one begins by itself; any can be left.
/// </summary>
public sealed class U11TutCn : PanelAbove
{
    /// <summary>
    /// Only whether the key exists is asked, not what is stored under it.
    /// </summary>
    private const string Seen = "U11ShowTutorial";

    private const float CardHeight = 214;

    /// <summary>
    /// The index is the Tab of a TourStep: 0, 1 or 2.
    /// </summary>
    private static readonly string[] names = ["Eleven", "Unlocked", "Locked"];

    private readonly Text league = new("", TextStyle.Label, Tone.Optic), topic = new("", TextStyle.Heading.At(30), Tone.Ink),
        text = new("", TextStyle.Body.At(18), Tone.Slate6) { Lines = 3 }, count = new("", TextStyle.Label, Tone.Slate6);
    private readonly Plate[] tabs = [.. names.Select(static _ => new Plate(Skin.None, 0))];
    private readonly Row header = new(8);
    private readonly Layers subject = new(), area = new(), note = new();
    private readonly Column roles = new Column(
        10, new Text("Lead and keep", TextStyle.Label, Tone.Text2), Picture("Select captain", 46),
        Picture("Select wicket keeper", 46)).Packed(along: Side.Middle);

    private readonly Button next;
    /// <summary>
    /// Filled anew at each step and read at each painting; empty means that all stays dark.
    /// </summary>
    private Widget[] lit = [];

    public U11TutCn() => next = new Button("Next", ShowNextPhase, main: true, height: 48).Size(150);

    public U11TutorialState tutorialState { get; private set; }

    /// <summary>Whether the player has been led round before.</summary>
    public static bool IsSeen => EncryptedPrefs.HasKey(Seen);

    protected override Action? Back => DisableTutorial;

    /// <summary>One of each club.</summary>
    private static BioData[] Players => [.. JSONReader.Biographies.BioData.DistinctBy(player => player.Tid)];

    public void ShowTutorial()
    {
        // ShowNextPhase adds one before it shows anything, so the tour has to stand at None for
        // Intro to come first, also when it is shown again.
        tutorialState = U11TutorialState.None;
        Show();
        ShowNextPhase();
        // Stored as soon as the first step shows, so a tour that is left early counts as seen too.
        EncryptedPrefs.SetString(Seen, "IstTimeDone");
    }

    public void ShowNextPhase()
    {
        // Stops before the state runs past SelectRole, for which TourStep has no entry.
        if (tutorialState == U11TutorialState.SelectRole)
        {
            DisableTutorial();
            return;
        }
        tutorialState++;
        Screen.BeginAnew();
        league.Value = $"Zezodadu 11, {(Sides.AreMen ? "Men" : "Women")}";
        var step = TourStep.Of(tutorialState);
        // From DraftSuccess on the pictured player stands in the eleven, and the tab counts and
        // first card follow from this.
        var isIn = tutorialState >= U11TutorialState.DraftSuccess;
        for (var tab = 0; tab < tabs.Length; tab++)
        {
            var isChosen = tab == step.Tab;
            // With ten clubs the tabs read 0, 10 and 10 before the draft, and 1, 9 and 10 after
            // it: the drafted player leaves Unlocked, while Locked stays as it is.
            tabs[tab].Fill(new Plate(
                new Skin(isChosen ? Tone.Chalk : Tone.Slate8, Radius: 4, Slant: Outline.Slant), (24, 9),
                new Text($"{names[tab]} {(tab == 0 ? isIn ? 1 : 0 : Players.Length - (tab == 1 && isIn ? 1 : 0))}",
                    TextStyle.Strong.At(19), isChosen ? Tone.Ink : Tone.Text2)));
        }
        // The first place is empty only in the eleven before the draft. The lists show the same
        // first player, who is then the one drafted.
        subject.Fill(step.Tab == 0 && !isIn ? EmptyPlace(1) : Card(Players[0], step));
        // The eleven fills two rows of six: the subject, places 2 to 11, and the roles as the
        // twelfth cell. The lists stand five in a row, which the note's spots in TourStep reckon
        // with.
        area.Fill(step.Tab == 0
            ? new Grid(6, 10,
                [subject.Size(height: CardHeight), .. Enumerable.Range(2, 10).Select(static place => EmptyPlace(place).Size(height: CardHeight)),
                    roles.Size(height: CardHeight)])
            : new Grid(5, 10, [subject.Size(height: CardHeight), .. Players.Skip(1).Select(player => Card(player, step).Size(height: CardHeight))]));
        // The arms are tried in order, so Intro must come before the range that would include it.
        // DraftInProcess, for example, falls to the last arm and lights the Unlocked tab and the
        // first card.
        lit = tutorialState switch
        {
            U11TutorialState.Intro => [],
            <= U11TutorialState.YetToUnlockBtn => [tabs[step.Tab]],
            U11TutorialState.SelectRole => [roles],
            _ => [tabs[step.Tab], subject],
        };
        (topic.Value, text.Value, count.Value) = (step.Topic, step.Text, $"{(int)tutorialState} of {(int)U11TutorialState.SelectRole}");
        (note.Spot, next.Value) = (step.Place, tutorialState == U11TutorialState.SelectRole ? "Got it" : "Next");
    }

    public void DisableTutorial() => Disable();

    protected override Widget Layout()
    {
        header.Fill([.. tabs]);
        note.Fill(new Plate(new Skin(Tone.Chalk, Radius: 10, Shadow: 16), (26, 20), new Column(
            10, topic, text, new Row(16, count, new Space(), next))).Size(width: 430));
        // The order is the depth: the dark sheet covers the page, and the note lies above it, so
        // its words stay bright.
        return new Layers(
            Page.Of(PageBackdrop.Dim(), Page.Header(league, new Text("Batting order", TextStyle.Title), null), header, area.Grow(), Page.Foot(null)),
            new Drawing(0, 0, PaintLight) { Blocks = true },
            note);
    }

    private static Plate EmptyPlace(int place) => new(Skin.Glass with { Radius = 8 }, 0, new Layers(
        new Text($"{place}", TextStyle.Number.At(36), Tone.Text3).At(0, 0, 12, 4),
        new Column(8, new Row(0, Icon.Plus.Sized(40, Tone.Optic)).Packed(along: Side.Middle), new Text("Draft", TextStyle.Strong, align: Side.Middle))
            .At(.5f, .55f)));

    /// <summary>
    /// Only cards in the eleven get the 1, and only those of the Locked tab are locked. An action
    /// is drawn 36 high, which gives Picture its fixed width of 130; the role pictures, 46 high,
    /// get none.
    /// </summary>
    private static UltimateTeamPlayer Card(BioData player, TourStep step) => new(
        player, !Sides.AreMen, step.Tab == 0 ? 1 : null, step.Action is { } action ? Picture(action, 36) : null)
    { IsLocked = step.Tab == 2, IsLit = step.IsLifted };

    /// <summary>Looks like a button, and is none.</summary>
    private static Plate Picture(string word, float height) => new(
        new Skin(Tone.Slate6, Tone.Slate7, 4, SKColors.White.Fade(.16f), Outline.Slant, 6), 0, new Layers(new Text(word, TextStyle.Strong.At(18)).At(.5f, .5f)))
    { Width = height > 40 ? null : 130, Height = height };

    /// <summary>All lies in the dark but what the step is about.</summary>
    private void PaintLight(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Ink.Fade(.74f) };
        // The dark is drawn into a layer of its own, so that Clear cuts holes in it alone. Without
        // the layer it would erase the page beneath.
        canvas.SaveLayer();
        canvas.DrawRect(box, paint);
        paint.BlendMode = SKBlendMode.Clear;
        Array.ForEach(lit, part => canvas.DrawRoundRect(SKRect.Inflate(part.Box, 6, 6), 10, 10, paint));
        canvas.Restore();
        // Clear would make the outlines erase too, so normal blending returns first. They follow
        // the same boxes, widened by 6, as the holes.
        paint.BlendMode = SKBlendMode.SrcOver;
        paint.IsStroke = true;
        paint.StrokeWidth = 2.5f;
        paint.Color = Tone.Optic;
        Array.ForEach(lit, part => canvas.DrawRoundRect(SKRect.Inflate(part.Box, 6, 6), 10, 10, paint));
    }
}
