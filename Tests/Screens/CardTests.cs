/*
 * Writes figures into the static team and player records, opens the pages of a match and compares
 * their texts, row looks and order with what those figures should give. The constructor enters the
 * match, opens the scene and then sets up sides and bowling card through the live match. From
 * there the tests move between pages as a player would, by going on to the next page, by a key or
 * by the buttons on a page. Figures have to be written before a card is shown or updated.
 */
namespace Tests;

/// <summary>The cards between overs, and from a match that stands still.</summary>
public sealed class CardTests : IDisposable
{
    private readonly Host host;

    public CardTests()
    {
        QuickMatch.Enter(overs: 3);
        host = new Host("", seed: 7, window: false, ("Ground", () => new GroundScene()));
        // These two need the live match, so they come after the host has opened the scene.
        Match.SetTeamIndex();
        Match.ResetBowlingCard();
    }

    private static MatchPlay Match => MatchPlay.Live!;

    /// <summary>
    /// Names the open pages among these four by their type. Two open at once would give two names
    /// and fail a comparison with one; none gives an empty text.
    /// </summary>
    private static string Shown => string.Join(", ", new MatchPage[]
    {
        Match.BattingScoreCardScript, Match.BowlingScoreCardScript, Match.BowlerSelectionScript, Match.PauseGameScreenScript,
    }.Where(page => page.Owner.On).Select(page => page.GetType().Name));

    public void Dispose() => host.Dispose();

    [Fact]
    public void Batsmen_are_marked_at_the_crease_and_faint_before_they_bat()
    {
        var players = CONTROLLER.PlayingTeamList[0].PlayerList;
        (string Status, string Bowler, int Runs, int Balls)[] innings = [("c A Kellow", "b B Hollin", 18, 12), ("NOT OUT", "", 64, 41), ("not out", "", 7, 9)];
        // Three men get an innings and the fourth keeps his empty record, which is what makes his
        // row faint and blank. Case matters in the status: "NOT OUT" marks a man at the crease,
        // "not out" leaves his row plain.
        for (var place = 0; place < innings.Length; place++)
        {
            var batsman = players[place].BatsmanList;
            (batsman.Status, batsman.Status1, batsman.RunsScored, batsman.BallsPlayed) = innings[place];
        }
        // Wickets stand before runs, so 92 for 2 reads "2-92". The 62 balls are 10 overs and 2
        // balls, shown as "10.2(20)".
        var club = CONTROLLER.TeamList[0];
        club.currentMatchScores = 92;
        club.currentMatchWickets = 2;
        club.currentMatchExtras = 3;
        club.currentMatchBalls = 62;
        club.actualOvers = 20;
        var card = Match.BattingScoreCardScript;
        card.ShowMe();

        Assert.Equal([RowLook.Plain, RowLook.Marked, RowLook.Plain, RowLook.Faint], card.rows.Take(4).Select(row => row.Look));
        Assert.Equal([players[0].ScoreboardName, "c A Kellow", "b B Hollin", "18", "12"], card.rows[0].Values);
        Assert.Equal([players[3].ScoreboardName, "", "", "", ""], card.rows[3].Values);
        Assert.Equal(("2-92", "3", "10.2(20)"), (card.ScoreText.Value, card.ExtrasText.Value, card.OversText.Value));
        // Switches the open card to the other side, which has no figures yet.
        card.DisplayList(1);
        Assert.Equal("0-0", card.ScoreText.Value);
    }

    /// <summary>All bowlers during the innings, with the next one and the last one marked; afterwards those who have bowled.</summary>
    [Fact]
    public void Bowlers_are_listed_with_their_figures()
    {
        // Rows follow the bowlers of the side in order, so index 0 here is row 0 on the card.
        var bowlers = CONTROLLER.PlayingTeamList[1].PlayerList.Where(player => player.isBowler).Select(player => player.BowlerList).ToArray();
        bowlers[0].BallsBowled = 9;
        bowlers[0].Maiden = 1;
        bowlers[0].RunsGiven = 7;
        bowlers[0].Wicket = 2;
        (bowlers[1].BallsBowled, bowlers[1].RunsGiven) = (16, 3);
        (Match.BowlingTurns.currentBowler, Match.BowlingTurns.lastBowlerIndex) = (2, 3);
        var card = Match.BowlingScoreCardScript;
        card.ShowMe();

        Assert.Equal(bowlers.Length, card.rows.Count(row => row.On));
        // Nine balls are 1.3 overs, and 7 runs from one and a half overs are 4.67 an over. The
        // first two cells are skipped.
        Assert.Equal(["1.3", "1", "7", "2", "4.67"], card.rows[0].Values.Skip(2));
        // A man who has not bowled has a rate of 0 and not the result of a division by zero.
        Assert.Equal(["0.0", "0", "0", "0", "0"], card.rows[2].Values.Skip(2));
        // 3 runs from 16 balls are exactly 1.125 an over; the card shows 1.12.
        Assert.Equal("1.12", card.rows[1].Values.Last());
        Assert.Equal([RowLook.Plain, RowLook.Plain, RowLook.Marked, RowLook.Resting], card.rows.Take(4).Select(row => row.Look));

        CONTROLLER.PlayingTeamList[1].inningsPlayed = "yes";
        // The card is already open, so it has to be told to read the records again. Two men have
        // bowled, which leaves two rows.
        card.UpdateScoreCard();
        Assert.Equal(2, card.rows.Count(row => row.On));
        Assert.DoesNotContain(card.rows, row => row.On && row.Look == RowLook.Marked);
    }

    /// <summary>Each press leaves one page, even where a key and a click come together.</summary>
    [Theory]
    [InlineData(true, "BowlingScoreCard")]
    [InlineData(false, "BowlerSelection")]
    public void An_over_leads_from_card_to_card_to_the_next_ball(bool userBats, string second)
    {
        CONTROLLER.meFirstBatting = userBats ? 1 : 0;
        Match.SetTeamIndex();
        Match.BowlingTurns.GetBowlersInTeam(CONTROLLER.BowlTeamIndex);
        Match.Scorer.currentBall = 5;
        Match.NewOver();
        Assert.Equal("BattingScoreCard", Shown);

        Match.BattingScoreCardScript.NavigateToNextPage();
        // The second call reaches a card that has just closed. It must not carry the player past
        // the page that follows.
        Match.BattingScoreCardScript.NavigateToNextPage();
        Assert.Equal(second, Shown);

        // Kept before the key is struck, to compare with the man who really gets the ball.
        var coming = Match.BowlingTurns.CurrentPlayer;
        host.RunSteps(1);
        Devices.Press(Key.S);
        host.RunSteps(1);
        Assert.Equal(("", coming), (Shown, CONTROLLER.CurrentBowlerIndex));
    }

    [Fact]
    public void A_card_of_a_stopped_match_leads_back_to_where_it_was_opened()
    {
        Match.Pause.GamePaused(true);
        Match.ShowBattingScoreCard();
        Assert.Equal(("BattingScoreCard", true), (Shown, Match.BattingScoreCardScript.BackBtn.On));

        // Called directly, without a key. As the card was opened from the pause, it has to go back
        // there and not on towards the next over.
        Match.KeyBoardInput();
        Assert.Equal("PauseGameScreen", Shown);
    }

    /// <summary>The player's side chases: from the pause, and from the summary behind the match.</summary>
    [Theory]
    [InlineData(false, "SAL need 76 runs from 80 balls.", "Second SAL 3-45, First IRO 7-120, First SAL 7-120, Second IRO 3-45")]
    [InlineData(true, "2-31", "First IRO 7-120, Second SAL 3-45, First SAL 7-120, Second IRO 3-45")]
    public void Each_way_to_a_card_leads_to_the_side_and_the_innings_beside_it(bool isOver, string told, string cards)
    {
        (CONTROLLER.meFirstBatting, CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (0, 1, 121);
        // With meFirstBatting 0 in the second innings the player's side bats now. It has 45 of 121
        // from 40 of 120 balls, hence 76 runs from 80 balls.
        Match.SetTeamIndex();
        (TeamInfo Club, string Name, int Wickets, int Runs, int Balls)[] stands = [(Sides.UserClub, "SAL", 3, 45, 40), (Sides.OpponentClub, "IRO", 7, 120, 120)];
        foreach (var (club, name, wickets, runs, balls) in stands)
        {
            (club.teamName, club.abbrevation, club.actualOvers) = (name, name, 20);
            (club.currentMatchWickets, club.currentMatchScores, club.currentMatchBalls) = (wickets, runs, balls);
        }
        var bowler = Sides.Bowler(7);
        (bowler.Wicket, bowler.RunsGiven, bowler.BallsBowled) = (2, 31, 24);
        MatchPage page = isOver ? Match.MatchSummaryScript : Match.PauseGameScreenScript;
        page.ShowMe();
        Assert.Contains(told, Notice.Texts(page.Tree));

        // Takes the buttons whose label begins with B. OrderBy is stable, so equal labels keep
        // their order on the page, which is why the pause and the summary expect the first two
        // cards in different order.
        var ways = Buttons(page.Tree).Where(way => way.Value.StartsWith('B')).OrderBy(way => way.Value, StringComparer.Ordinal).ToArray();
        Assert.Equal(cards, string.Join(", ", ways.Select(way =>
        {
            // The press before may have led away from the page, so it is shown again for each
            // button.
            page.ShowMe();
            way.Press();
            ScoreCard card = Match.BattingScoreCardScript.Owner.On ? Match.BattingScoreCardScript : Match.BowlingScoreCardScript;
            // Has to be closed before the next button is pressed, since the line above takes the
            // batting card whenever that one is on.
            card.HideMe();
            var texts = Notice.Texts(card.Tree).ToArray();
            // Gives innings, side and score. A bowling card carries the score made against its
            // side, so SAL bowling in the first innings shows the 7-120 of IRO.
            return $"{texts[0].Split(' ')[0]} {texts[1]} {card.ScoreText.Value}";
        })));

        // Walks the whole tree, children before the part itself.
        static IEnumerable<Button> Buttons(SceneObject part) => part.Children.SelectMany(Buttons).Concat(part is Button button ? [button] : []);
    }
}
