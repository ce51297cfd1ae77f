/*
 * Shows the state of the league between matches: fixtures and points table under two tabs while
 * tournamentStage is 0, the play-off bracket after that. Layout builds this screen together with
 * the preview, and each of the two set-up methods switches its own on and the other off.
 * SetUpTournamentPanel fills the foot with the next opponent and the price, and SetUpTables fills
 * the rest. The offer of a rivals' match comes last.
 */
namespace Game;

/// <summary>How the league stands: the player's fixtures and the table, or the play-offs.</summary>
public sealed partial class TournamentManager
{
    private readonly Text LeagueName = new("", TextStyle.Label, Tone.Optic),
        next = new("", TextStyle.Strong), nextGround = new("", TextStyle.Label.At(14), Tone.Text2);
    private readonly Crest nextCrest = new(0, 46);
    private readonly Row lastRound = new(8);
    private Tabs tabs = null!;
    private LongList fixtures = null!;
    private Row fixturesPage = null!;
    private Button pickSquad = null!, start = null!;
    private Column points = null!, standings = null!;
    private Layers playOffs = null!;
    private Layers tournamentPanel = null!;

    private static bool IsLeague => CONTROLLER.tournamentStage == 0;

    public void SetUpTournamentPanel()
    {
        (previewPanel.On, tournamentPanel.On) = (false, true);
        OLNavigationCn.AddBackCallBack(BackFromTournamentPanel);
        SetUpTables();
        nextCrest.Club = CONTROLLER.opponentTeamIndex;
        next.Value = $"{(inCompleteMatch ? "Resume against" : "Next:")} {CONTROLLER.TeamList[CONTROLLER.opponentTeamIndex].teamName}";
        // A resumed match shows no price. At 0 the coins are left out of the line, as they are for
        // a free ground.
        var cost = inCompleteMatch ? 0 : TournamnetCost.TotalCoins();
        nextGround.Value = StadiumPlans.NameOf(GroundRent.Chosen) + (cost > 0 ? $", {CONTROLLER.NumberSystem(cost)} coins" : "");
        // The squad can be picked neither for a match already begun nor for the own eleven.
        pickSquad.On = !inCompleteMatch && !MatchMode.Now.HasOwnEleven;
        start.Value = inCompleteMatch ? "Resume match" : "Start match";
        // Has to follow the switch at the top, since OfferRivals returns at once while
        // tournamentPanel is off.
        OfferRivals();
    }

    public void SetUpTables()
    {
        LeagueName.Value = LeagueEntry.LeagueName;
        (tabs.On, playOffs.On) = (IsLeague, !IsLeague);
        // Each set-up starts on the fixtures, whichever tab was open before. In the play-offs the
        // same call hides both pages.
        OnFixturesPointsClick(fixturesTab: true);
        var scores = LeagueTable.LastRound.ToArray();
        // The label stays in the row but is switched off when no scores follow it.
        lastRound.Fill([new Text("Last round", TextStyle.Label, Tone.Text2) { On = scores.Length > 0 }, .. scores.Select(RoundScore.Of)]);
        if (!IsLeague)
        {
            // The bracket is made anew each time, as it does not follow the record by itself. The
            // lists below belong to the league stage and are left as they were.
            playOffs.Fill(PlayOffBracket.Make());
            return;
        }
        // The list must know its length before a row is revealed. Of 14 matches with the current
        // index 5, row 8 is brought into view; with index 12 it is 13, the last.
        fixtures.Refresh(Matches);
        standings.Fill([.. Standings.Rows()]);
        points.Fill([TableRow.Head(), .. LeagueRecord.sortedPointsTable.Select((club, place) => TableRow.Of(club, place))]);
        // With some of those that follow.
        fixtures.Reveal(Math.Min(Matches - 1, LeagueRecord.currentMatchIndex + 3));
    }

    public void OnFixturesPointsClick(bool fixturesTab)
    {
        // Place 0 is the fixtures here and in the callback given to Tabs; the two must agree.
        // ShowView is also called directly, so the pages do not depend on a callback from Chosen,
        // and calling it twice changes nothing.
        tabs.Chosen = fixturesTab ? 0 : 1;
        ShowView(fixturesTab);
    }

    /// <summary>
    /// At most one page is on, and outside the league stage neither is, which leaves the space to
    /// the bracket.
    /// </summary>
    private void ShowView(bool fixturesTab) => (fixturesPage.On, points.On) = (IsLeague && fixturesTab, IsLeague && !fixturesTab);

    /// <summary>
    /// Fills the fields that both set-up methods use, so neither may run before it.
    /// </summary>
    protected override Widget Layout()
    {
        (previewPanel, tournamentPanel) = (PreviewScreen(), TournamentScreen());
        return new Layers(previewPanel, tournamentPanel);
    }

    private Layers TournamentScreen()
    {
        fixtures = new LongList(0, 42, 4, FixtureRow.Of);
        (points, standings, playOffs) = (new Column(4), new Column(2), new Layers());
        // The short standings sit beside the fixtures and vanish with them; the full table in
        // points is a page of its own.
        fixturesPage = new Row(20, fixtures.Grow(), new Plate(Skin.Card, (14, 10), standings).Size(430)).Packed(Side.Stretch);
        tabs = new Tabs(0, place => ShowView(place == 0), "Fixtures", "Points table");
        pickSquad = new Button("Pick squad", NextFromTournamentPanel, height: 60);
        // Has no text yet, because SetUpTournamentPanel chooses between starting and resuming.
        start = new Button("", StartGame, main: true, height: 60);
        return Page.Of(
            PageBackdrop.Dim(),
            Page.Header(LeagueName, new Text("Tarvo tournament", TextStyle.Title), BackFromTournamentPanel, Page.Wallet()),
            new Row(0, tabs, new Space(), lastRound),
            new Layers(fixturesPage, points, playOffs).Grow(),
            Page.Foot(
                new Row(14, nextCrest, new Column(-2, next, nextGround), new Space(10), pickSquad, start.Size(220)),
                ("ESC", "Back")));
    }
}
