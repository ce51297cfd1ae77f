using Engine;
using Game;

namespace Tools.Matches;

/// <summary>Goes on from the pages of a match and from what introduces an innings; where it asks for players, those from the top of the list.</summary>
public static class Choosing
{
    public static void Answer(MatchPlay match)
    {
        LeaveIntroduction(match);
        Answer(match.BatsmanSelectionScript);
        Answer(match.BowlerSelectionScript);
        match.BattingScoreCardScript.NavigateToNextPage();
        match.BowlingScoreCardScript.NavigateToNextPage();
        match.MatchRecordScript.onContinue();
        if (match.squadScript.Owner.On)
        {
            match.IntroScript.EndPreview();
        }
        if (match.PreTossScript.Owner.On)
        {
            match.PreTossScript.userTossSelection(Dice.OneOf(PreTossPageBase.Heads, PreTossPageBase.Tails));
        }
        if (match.PostTossScript.Owner.On)
        {
            match.PostTossScript.resultSelection(Dice.Below(0, 2));
            match.PostTossScript.showGameScreen();
        }
        if (SkipStatus.IsChart(match.Replays.skipStatus))
        {
            match.Replays.SkipReplay();
        }
        if (match is GameModel { inGameSuperOverScript.Owner.Visible: true } tied)
        {
            tied.StartSuperoverGame();
        }
    }

    private static void LeaveIntroduction(MatchPlay match)
    {
        switch (match.action)
        {
            case MatchAction.GroundPreview when CONTROLLER.currentInnings == 1: match.IntroScript.skipIntro2(); break;
            case MatchAction.OpenersWalk: match.showOpenersRecord(); break;
            case MatchAction.StrikerIntro: match.introCompleted(); break;
        }
    }

    private static void Answer(ChoicePage page)
    {
        if (!page.Owner.Visible)
        {
            return;
        }
        foreach (var row in page.rows)
        {
            if (!page.CanContinue && row.On)
            {
                row.Press();
            }
        }
        page.NavigateToNextPage();
    }
}
