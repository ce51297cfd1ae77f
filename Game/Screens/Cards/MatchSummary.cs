/*
 * Sums up a finished match in two SummaryInnings and opens the four full cards from them. ShowMe
 * notes the page it came from, sets the match action and fills both halves; HideMe restores that
 * page. BackKeyEnable is true only while the page is open, and both ways out test it before they
 * call HideMe, which clears it. So the first click or key wins and later ones do nothing.
 */
namespace Game;

/// <summary>The match on one page: its result, and for each innings the best of both sides.</summary>
public abstract class MatchSummaryBase : MatchPage
{
    private readonly Text MatchResultText = new("", TextStyle.Title);
    private readonly SummaryInnings first, second;
    private string pageFrom = "";

    protected MatchSummaryBase()
    {
        first = new SummaryInnings(() => ButtonClicked(0), () => ButtonClicked(1));
        second = new SummaryInnings(() => ButtonClicked(2), () => ButtonClicked(3));
    }

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    private static int FirstClub => Sides.FirstClub;

    /// <summary>
    /// The match has two clubs, so whichever of them did not bat first is second.
    /// </summary>
    private static int SecondClub => FirstClub == CONTROLLER.myTeamIndex ? CONTROLLER.opponentTeamIndex : CONTROLLER.myTeamIndex;

    public override void ShowMe()
    {
        (BackKeyEnable, pageFrom, CONTROLLER.CurrentPage) = (true, CONTROLLER.CurrentPage, "matchsummary");
        GameModelScript.UpdateAction(MatchAction.MatchOver);
        base.ShowMe();
        AssignValues();
    }

    public override void HideMe()
    {
        BackKeyEnable = false;
        // Restored before the next page opens, so that page finds the value from before the
        // summary.
        CONTROLLER.CurrentPage = pageFrom;
        base.HideMe();
    }

    public void AssignValues()
    {
        var result = GameModelScript.Result;
        MatchResultText.Value = Tell(result);
        var (one, other) = (Sides.Of(FirstClub).PlayerList, Sides.Of(SecondClub).PlayerList);
        var (best, bestOthers) = (new TopPlayers(one, fillsEarly: false), new TopPlayers(other, fillsEarly: true));
        // Each side is ranked once and used twice: its batsmen stand in its own innings, its
        // bowlers in the other's.
        first.Show(FirstClub, SecondClub, one, best.Batsmen, other, bestOthers.Bowlers, result.SuperOver);
        second.Show(SecondClub, FirstClub, other, bestOthers.Batsmen, one, best.Bowlers, result.SuperOver);
    }

    /// <summary>Back to the result.</summary>
    public void BackSelected()
    {
        if (BackKeyEnable)
        {
            HideMe();
            GameModelScript.GameOverScreenScript.DisplayGameOverScreen();
        }
    }

    /// <param name="button">0 and 1 the cards of the first innings, 2 and 3 those of the second: batting, then bowling.</param>
    public void ButtonClicked(int button)
    {
        if (!BackKeyEnable)
        {
            return;
        }
        HideMe();
        // Even buttons are batting cards, odd ones bowling cards. The card is opened first because
        // ScoreCard.ShowMe fills it with the side in play; DisplayList then replaces that with the
        // club asked for. In the other order the choice would be lost. Button 1 is the bowling of
        // the first innings, hence the second club; button 3 is the first club.
        if (button % 2 == 0)
        {
            GameModelScript.ShowBattingScoreCard();
            GameModelScript.BattingScoreCardScript.DisplayList(button == 0 ? FirstClub : SecondClub);
        }
        else
        {
            GameModelScript.ShowBowlingScoreCard();
            GameModelScript.BowlingScoreCardScript.DisplayList(button == 1 ? SecondClub : FirstClub);
        }
    }

    /// <summary>
    /// A negative WonBy means a tie. The note on the method is added when the two clubs' overs
    /// differ, say 20 against 15.
    /// </summary>
    protected virtual string Tell(MatchResult result) =>
        (result.WonBy < 0 ? "Match tied" : CONTROLLER.TeamList[result.Winner].teamName + result.Told)
        + (Sides.UserClub.actualOvers == Sides.OpponentClub.actualOvers ? "" : "(DLS method)");

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(.8f),
        Page.Header(new Text("Match summary", TextStyle.Label, Tone.Optic), MatchResultText, BackSelected),
        new Row(20, first.Grow(), second.Grow()).Packed(Side.Stretch).Grow(),
        Page.Foot(null, ("Esc", "Back")).Size(height: 36));
}

/// <summary>In a match against the computer.</summary>
public sealed class MatchSummary : MatchSummaryBase;
