/*
 * Sets up the page before a match, where the player chooses a ground and, until the entry is paid,
 * the overs and the difficulty. PreviewScreen builds the widgets once for Layout, and
 * SetupPreviewScreen fills them on each visit, so the layout has to exist first. A change of overs
 * or difficulty goes through Choose, a change of ground through SetStadium, and both end in
 * ShowPrices. The settings themselves live in CONTROLLER and LeagueEntry; the widgets merely show
 * them.
 */
namespace Game;

/// <summary>The next match as a poster, and beside it what the league costs and brings.</summary>
public sealed partial class TournamentManager
{
    /// <summary>
    /// Indexed by the place of the chosen button, so the order must match the labels "Easy",
    /// "Medium", "Hard" in PreviewScreen.
    /// </summary>
    private static readonly string[] difficulties = ["easy", "medium", "hard"];

    private readonly Text
        matchName = new("", TextStyle.Label, Tone.Optic),
        groundName = new("", TextStyle.Strong),
        settled = new("", TextStyle.Strong),
        entryFee = new("", TextStyle.Number),
        groundFee = new("", TextStyle.Number),
        finalGold = new("", TextStyle.Big.At(40), Tone.Gold);

    /// <summary>Where the two stand in the table who meet now.</summary>
    private readonly Column bothClubs = new(6);

    /// <summary>
    /// Kept in a field because ShowPrices hides the coin when the ground is free.
    /// </summary>
    private readonly Drawing groundCoin = Money.Coin(26);
    private readonly MatchPoster poster = new();
    private readonly GroundPicture groundPicture = new();
    private Choice overs = null!, difficulty = null!;
    private Column choices = null!, fixedChoices = null!;
    private Row entryLine = null!;
    private Button enter = null!, forfeit = null!;
    private Layers previewPanel = null!;

    /// <summary>The choices are being set: that is no change.</summary>
    private bool initializing = true;

    /// <summary>
    /// The number of parts between the bars: "a|b|c" gives 3.
    /// </summary>
    private static int Matches => LeagueRecord.myMatches.Split('|').Length;

    public void SetupPreviewScreen()
    {
        (previewPanel.On, tournamentPanel.On) = (true, false);
        OLNavigationCn.AddBackCallBack(BackFromPreviewPanel);
        // Payment divides the page in two: before it come the choices and the entry fee, after it
        // the settled values, the two table rows and the way to forfeit.
        var isPaid = LeagueEntry.IsPaid;
        choices.On = !isPaid;
        fixedChoices.On = isPaid;
        entryLine.On = !isPaid;
        forfeit.On = isPaid;
        enter.Value = isPaid ? "Next" : "Enter the league";
        // Setting Chosen may call back into Choose, which does nothing while this is true. Without
        // it, showing the stored settings could write them again and work out prices halfway
        // through.
        initializing = true;
        (overs.Chosen, difficulty.Chosen) = (CONTROLLER.oversSelectedIndex, CONTROLLER.GetDifficultyIndex());
        initializing = false;
        // The place is taken from the whole table before the two clubs are picked out. In the
        // order 4, 1, 7, with 7 against 4, the rows are club 4 at place 0 and club 7 at place 2,
        // the higher one first.
        var table = LeagueTable.Order(LeagueTable.Rows);
        bothClubs.Fill([
            Standings.Head("In the table"),
            .. table.Select((club, place) => (club, place)).Where(each => each.club == CONTROLLER.myTeamIndex || each.club == CONTROLLER.opponentTeamIndex)
                .Select(each => Standings.Of(each.club, each.place).Size(height: 46))]);
        settled.Value = $"{CONTROLLER.ChosenOvers} overs, {CONTROLLER.difficultyMode}";
        (matchName.Value, poster.Heading) = CONTROLLER.tournamentStage switch
        {
            0 => ($"{LeagueEntry.LeagueName}, match {LeagueRecord.currentMatchIndex + 1} of {Matches}", $"Match #{LeagueRecord.currentMatchIndex + 1} opponent"),
            1 => ($"{LeagueEntry.LeagueName}, play-offs", "Semi-finals opponent"),
            _ => ($"{LeagueEntry.LeagueName}, the last match", "Finals opponent"),
        };
        // Shows the ground already chosen, and through ShowPrices fills in the fees, which nothing
        // above has done.
        SetStadium(-1);
    }

    /// <param name="ground">-1 for the one already chosen.</param>
    public void SetStadium(int ground)
    {
        // A ground from 0 up is stored as text; a negative one leaves the stored choice alone.
        if (ground >= 0)
        {
            CONTROLLER.selectedGround = PlainNumber.Write(ground);
        }
        LeagueEntry.KeepSettings();
        // Read back from GroundRent and not from the argument, which may be -1. Poster and small
        // picture get the same value, so they cannot differ.
        groundPicture.Ground = poster.Ground = GroundRent.Chosen;
        groundName.Value = StadiumPlans.NameOf(poster.Ground);
        ShowPrices();
    }

    /// <summary>
    /// The choices, the lines and the enter button must be made before Contract is called, for it
    /// puts these fields into its column as they are at that moment.
    /// </summary>
    private Layers PreviewScreen()
    {
        // What is stored is the place and not the number on the button: "10" stores 2. For the
        // difficulty it is the word from difficulties.
        overs = new Choice(1, place => Choose(() => CONTROLLER.oversSelectedIndex = place), "2", "5", "10", "20");
        difficulty = new Choice(1, place => Choose(() => CONTROLLER.difficultyMode = difficulties[place]), "Easy", "Medium", "Hard");
        choices = new Column(
            6,
            new Text("Overs a side", TextStyle.Label, Tone.Text2), overs,
            new Text("Difficulty", TextStyle.Label, Tone.Text2), difficulty,
            new Text("Both stay for the whole league", TextStyle.Label.At(14), Tone.Warn));
        fixedChoices = new Column(6, new Text("This league", TextStyle.Label, Tone.Text2), settled, new Space(14), bothClubs);
        entryLine = Price("League entry, once", Money.Coin(26), entryFee);
        enter = new Button("", NextFromPreview, main: true, height: 60);
        forfeit = new Button("Forfeit", ForfeitTournament, height: 46);
        return Page.Of(
            PageBackdrop.Dim(),
            Page.Header(matchName, new Text("Next match", TextStyle.Title), BackFromPreviewPanel, Page.Wallet()),
            new Row(20, poster.Grow(), new Plate(Skin.Card, (22, 18), Contract()).Size(392)).Packed(Side.Stretch).Grow(),
            Page.Foot(forfeit, ("ESC", "Back"), ("ENTER", "Next")));
    }

    /// <summary>
    /// The choices and the fixed choices share one spot in the column, since SetupPreviewScreen
    /// switches on one of the two.
    /// </summary>
    private Column Contract() => new(
        10,
        new Button(ChooseStadium, new Row(
            14,
            groundPicture.Size(116, 66),
            new Column(0, new Text("Ground", TextStyle.Label, Tone.Text2), groundName).Grow(),
            Icon.Next.Sized(24, Tone.Text2))).Named("ChooseStadium").Size(height: 66),
        choices,
        fixedChoices,
        new Space(),
        entryLine,
        Price("Ground for this match", groundCoin, groundFee),
        new Plate(
            new Skin(Tone.Gold.Fade(.14f), Radius: 8, Edge: Tone.Gold.Fade(.6f)), (16, 8),
            new Row(14, Icon.Trophy.Sized(34, Tone.Coin),
                new Column(-2, new Text("Win the final", TextStyle.Strong), new Text("At least", TextStyle.Label.At(14), Tone.Text2)).Grow(),
                Money.GoldBar(34), finalGold)),
        enter);

    private static Row Price(string what, Drawing coin, Text amount) => new(10, new Text(what, TextStyle.Body, Tone.Text2).Grow(), coin, amount);

    /// <summary>
    /// Makes the change first and then recounts, so that the prices follow the new setting.
    /// </summary>
    private void Choose(Action change)
    {
        if (!initializing)
        {
            change();
            ShowPrices();
        }
    }

    /// <summary>
    /// Works everything out afresh from the current settings. A rent of 0 hides the coin and reads
    /// "Free" in another colour, so the colour has to be set in both cases.
    /// </summary>
    private void ShowPrices()
    {
        var rent = TournamnetCost.TotalCoins();
        entryFee.Value = CONTROLLER.NumberSystem(TournamnetCost.GetEntryFee());
        groundCoin.On = rent > 0;
        (groundFee.Value, groundFee.Colour) = rent > 0 ? (CONTROLLER.NumberSystem(rent), Tone.Text) : ("Free", Tone.Good);
        finalGold.Value = $"{CONTROLLER.TournamentGift.getFinalRewardGold()}+";
    }

    private void ChooseStadium() => gameController.stadiumSelectionPanel.Show();
}
