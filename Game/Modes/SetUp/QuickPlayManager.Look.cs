/*
 * Builds the quick play page and keeps it in step with the choices, which live in CONTROLLER.
 * Layout arranges the widgets once they are made, and Refresh copies the present choices into
 * them. The choosers for overs, difficulty and light write straight to CONTROLLER, the one for the
 * league calls ChooseLeague, and changes of club or ground come back through SetOpponentTeam and
 * SetStadium, which end in Refresh. Fee, reward and booster counts are read through functions, so
 * Refresh leaves them out.
 */
using SkiaSharp;

namespace Game;

/// <summary>How the set-up looks: the two clubs, the ground, the choices, and what the match costs and brings.</summary>
public sealed partial class QuickPlayManager
{
    /// <summary>
    /// A chooser's place is the index here, so the order must match the labels in the constructor.
    /// The words must be those that QuickPlayChoices.Read accepts, or the kept choices would read
    /// as null.
    /// </summary>
    private static readonly string[] difficulties = ["easy", "medium", "hard"], weathers = ["sunny", "night"];

    private readonly Text
        league = new("", TextStyle.Label, Tone.Optic),
        stadiumFirstText = new("", TextStyle.Label, Tone.Text2),
        stadiumLastText = new("", TextStyle.Heading),
        rent = new("", TextStyle.Number.At(22));

    private readonly ClubSlab own = new("Your club"), opponent = new("Opponent");
    private readonly Choice oversToggleElement, difficultToggleElements, weatherToggleElements, leagues;
    private readonly Plate groundMark = Marks.Chip("Home ground", Tone.Chalk);

    /// <summary>
    /// The team panel needs this manager and the league chooser needs its ChooseLeague, which field
    /// initialisers can't reach.
    /// </summary>
    public QuickPlayManager()
    {
        teamSelectionPanel = new QPTeamSelectionPanel(this);
        // The place is stored, not the number of overs: place 1 means 5 overs, which is also what
        // Usual starts with.
        oversToggleElement = new Choice(1, place => Choose(() => CONTROLLER.oversSelectedIndex = place), "2", "5", "10", "20");
        difficultToggleElements = new Choice(1, place => Choose(() => CONTROLLER.difficultyMode = difficulties[place]), "Easy", "Medium", "Hard");
        weatherToggleElements = new Choice(0, place => Choose(() => CONTROLLER.weatherCondition = weathers[place]), "Day", "Night");
        // Men must come first, since ChooseLeague takes place 0 for the men and any other for the
        // women.
        leagues = new Choice(0, ChooseLeague, "Men", "Women");
    }

    protected override void Ready()
    {
        base.Ready();
        new SceneObject("QPTeamSelectionPanel", Owner).Add(teamSelectionPanel);
    }

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(),
        Page.Header(league, new Text("Quick play", TextStyle.Title), BackToMainMenu, Page.Wallet()),
        new Row(20, Left().Grow(), Right().Size(width: 380)).Packed(Side.Stretch).Grow(),
        Page.Foot(null, ("ESC", "Back"), ("ENTER", "Start match")).Size(height: 34));

    private static Column Labelled(string label, Widget choice) => new(6, new Text(label, TextStyle.Label, Tone.Text2), choice);

    /// <summary>
    /// The name grows, and so pushes the amounts to the far end of the row.
    /// </summary>
    private static Row Line(string name, params ReadOnlySpan<Widget> amount) =>
        new(8, [new Text(name, TextStyle.Body, Tone.Text2).Grow(), .. amount]);

    /// <summary>
    /// Asks for the chosen ground at each drawing, so the photo follows the choice without being
    /// set in Refresh.
    /// </summary>
    private static void PaintGround(SKCanvas canvas, SKRect box)
    {
        using var card = Outline.Slab(box, 12);
        canvas.Save();
        // The clip rounds off all that is painted up to Restore; without Save and Restore it would
        // also cut what is drawn on the canvas afterwards.
        canvas.ClipPath(card, antialias: true);
        PageBackdrop.Shade(canvas, box, Tone.Slate6, Tone.Slate8);
        PageBackdrop.PaintPhoto(canvas, box, $"Photos/Ground/{GroundRent.Chosen}");
        // Darkens from 70 below the top down to the bottom edge, where the ground's name has to
        // stay readable over the photo.
        PageBackdrop.Shade(canvas, box with { Top = box.Top + 70 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.9f));
        canvas.Restore();
    }

    /// <summary>
    /// Runs the choice and no Refresh: the texts that Refresh sets tell of the clubs, the ground
    /// and the league, not of overs, difficulty or light.
    /// </summary>
    private static void Choose(Action choice) => choice();

    /// <summary>
    /// The gap of -26 lets the two club slabs overlap, and the versus mark lies over the seam as a
    /// later layer.
    /// </summary>
    private Column Left() => new(
        16,
        new Layers(
            new Row(-26, new Button(ChangeMyTeam, own).Named("ChangeClub").Grow(), new Button(ChooseOpponentTeam, opponent).Named("ChangeOpponent").Grow())
                .Packed(Side.Stretch),
            Marks.Versus(26).At(.5f, .5f)).Size(height: 216),
        new Plate(Skin.Card, 22, new Column(
            14,
            new Row(24, Labelled("Overs a side, six balls each", oversToggleElement).Grow(1.5f), Labelled("Light", weatherToggleElements).Grow()),
            new Row(24, Labelled("Difficulty", difficultToggleElements).Grow(1.5f), Labelled("League", leagues).Grow()),
            new Space(),
            new Row(
                14,
                Icon.Bat.Sized(22, Tone.Text2), new Text("Power hits", TextStyle.Body, Tone.Text2), new LiveNumber(static () => CONTROLLER.PowerHitCount),
                Icon.Ball.Sized(22, Tone.Text2), new Text("Special deliveries", TextStyle.Body, Tone.Text2),
                new LiveNumber(static () => CONTROLLER.SpecialDeliveryCount),
                new Space(), new Button("Get boosters", BuyBoostOnclick, height: 42)))).Grow());

    /// <summary>
    /// The match fee shown is the total due less the rent, and never below 0: a fee of 100 and a
    /// rent of 50 with nothing paid yet make a total of 150, shown as 100 and 50. Coins paid
    /// already lower the fee's line, not the rent's.
    /// </summary>
    private Column Right() => new(
        16,
        new Layers(
            new Drawing(0, 0, PaintGround),
            groundMark.At(0, 0, 18, 16),
            new Column(-2, stadiumFirstText, stadiumLastText).Packed(Side.Start).At(0, 1, 18, -14),
            new Button("Change", ChooseStadium, height: 42).Named("ChangeGround").At(1, 1, -18, -14)).Size(height: 190),
        new Plate(Skin.Card, 22, new Column(
            12,
            Line("Match fee", Money.Coin(22), new LiveNumber(static () => qpCost.c_base)),
            Line("Stadium rent", rent),
            new Space(),
            new Plate(new Skin(Tone.Coin.Fade(.12f), Edge: Tone.Coin.Fade(.5f)), (18, 14), new Row(
                10, new Text("Win reward", TextStyle.Strong).Grow(), Money.Coin(36), new LiveNumber(static () => qpCost.cr_reward))),
            new Space(),
            new Button("Pick squad", OnManageSquad, height: 42),
            new Button("Start match", StartGame, main: true, height: 60))).Grow());

    /// <summary>
    /// Take gets here through SetTeamIndexes, so it has to write overs, difficulty, light and
    /// ground before that call, or the page would show the old ones.
    /// </summary>
    private void Refresh()
    {
        league.Value = Sides.AreWomen ? "Women's league" : "Men's league";
        own.Show(CONTROLLER.myTeamIndex, "Try another", CONTROLLER.tryAnotherClubCost);
        opponent.Show(CONTROLLER.opponentTeamIndex, "Change");
        (stadiumFirstText.Value, stadiumLastText.Value) = TwoLines(StadiumPlans.NameOf(GroundRent.Chosen));
        // The mark goes by the club chosen for this match; whether rent is due is for GroundRent
        // to say.
        groundMark.On = GroundRent.Chosen == CONTROLLER.myTeamIndex;
        (rent.Value, rent.Colour) = GroundRent.Now == 0 ? ("Free", Tone.Good) : (PlainNumber.Write(GroundRent.Now), Tone.Coin);
        oversToggleElement.Chosen = CONTROLLER.oversSelectedIndex;
        difficultToggleElements.Chosen = CONTROLLER.GetDifficultyIndex();
        weatherToggleElements.Chosen = GetWeatherIndex();
        leagues.Chosen = Sides.AreWomen ? 1 : 0;
    }

    /// <summary>
    /// A word that is neither gives -1, which is no place in the chooser. Kept choices can't lead
    /// there, since QuickPlayChoices.Read takes only these two.
    /// </summary>
    private static int GetWeatherIndex() => CONTROLLER.weatherCondition switch { "sunny" => 0, "night" => 1, _ => -1 };

    /// <summary>A name with a word above its last one.</summary>
    internal static (string First, string Last) TwoLines(string name) =>
        name.LastIndexOf(' ') is var cut and >= 0 ? (name[..cut], name[(cut + 1)..]) : ("", name);
}
