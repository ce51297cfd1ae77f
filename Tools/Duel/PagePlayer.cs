using System.Numerics;
using Engine;
using Game;

namespace Tools.Duel;

/// <summary>Answers the pages of a match between two machines as people do: quickly, slowly, not at all, twice, or where they are not asked.</summary>
/// <param name="moods">Those that he has, drawn anew for each page.</param>
/// <param name="wild">Oversteps with every ball, and bowls every other one far beside the stumps.</param>
internal sealed class PagePlayer(Draws luck, Mood[] moods, bool wild) : Component
{
    private readonly Dictionary<MatchPage, (Mood Mood, float At)> plans = [];
    private float nextField;
    private int fields;

    private static MP_GameModel Match => (MP_GameModel)Scene.Current.Find("GameModelScript")!.Get<MatchPlay>()!;

    protected override void Step()
    {
        var play = Dice.Exchange(luck);
        var match = Match;
        if (match.Ending is null)
        {
            LeaveScene(match);
            See(match.PreTossScript, 11, () => match.PreTossScript.userTossSelection(luck.OneOf(PreTossPageBase.Heads, PreTossPageBase.Tails)));
            See(match.PostTossScript, 12, () => match.PostTossScript.resultSelection(luck.Below(0, 2)));
            See(match.BatsmanSelectionScript, 13, () => Choose(match.BatsmanSelectionScript));
            See(match.BowlerSelectionScript, 13, () => Choose(match.BowlerSelectionScript));
            SetField(match);
            if (wild && Sides.BattingClub.currentMatchExtras % 2 == 0 && match.GroundControllerScript is { bowlingBy: "user", userBowlerCanMoveBowlingSpot: true } ground)
            {
                ground.bowlingSpotTransform.Position = new Vector3(1.5f, .02f, 5);
            }
            if (match.BowlingControlsScript.action == 1 || (match.BowlingControlsScript.action == 0 && (!wild || match.BowlingControlsScript.IsNoBall)))
            {
                See(match.BowlingControlsScript, 20, match.BowlingControlsScript.SelectSpeedAndAngle);
            }
        }
        Dice.Exchange(play);
    }

    private void See(MatchPage page, float limit, Action answer)
    {
        if (!page.Owner.On)
        {
            if (plans.Remove(page, out var last) && last.Mood is Mood.Twice or Mood.Nervous or Mood.Late)
            {
                // A click that comes when the page has gone.
                answer();
                PressAnything();
            }
            return;
        }
        if (!plans.TryGetValue(page, out var plan))
        {
            var mood = luck.OneOf(moods);
            var wait = mood switch
            {
                Mood.Quick or Mood.Twice => luck.Real(0, .5f),
                Mood.Slow => luck.Real(1, limit - 3),
                Mood.Late => luck.Real(limit - 1, limit + 1),
                Mood.Nervous => luck.Real(0, limit),
                _ => 1000,
            };
            plans[page] = plan = (mood, Clock.Real + wait);
        }
        if (plan.Mood == Mood.Nervous && luck.Below(0, 5) == 0)
        {
            PressAnything();
        }
        if (Clock.Real < plan.At)
        {
            return;
        }
        answer();
        if (plan.Mood is Mood.Twice or Mood.Nervous)
        {
            answer();
            answer();
        }
    }

    private void Choose(ChoicePage page)
    {
        for (var press = luck.Below(0, 6); press > 0; press--)
        {
            Press(page);
        }
        page.NavigateToNextPage();
    }

    private void Press(ChoicePage page)
    {
        if (page.Owner.On && luck.OneOf(page.rows) is { On: true, Usable: true } row)
        {
            row.Press();
        }
    }

    /// <summary>What the match does not ask him at this moment.</summary>
    private void PressAnything()
    {
        var match = Match;
        switch (luck.Below(0, 9))
        {
            case 0: match.TakeCall(luck.OneOf(PreTossPageBase.Heads, PreTossPageBase.Tails)); break;
            case 1: match.TakeFirstInnings(luck.Below(0, 2) == 0); break;
            case 2 when !match.BatsmanSelectionScript.Owner.On: match.TakeOpeners(luck.Below(-1, 12), luck.Below(-1, 12)); break;
            case 3 when !match.BatsmanSelectionScript.Owner.On: match.TakeBatsman(luck.Below(-1, 12)); break;
            case 4 when !match.BowlerSelectionScript.Owner.On: match.TakeBowler(luck.Below(-1, 12)); break;
            case 5: Press(match.BatsmanSelectionScript); break;
            case 6: Press(match.BowlerSelectionScript); break;
            case 7: match.FieldSetupScript.NextBtnClicked(); break;
            case 8: match.FieldSetupScript.HideMe(); break;
        }
    }

    /// <summary>Now and then he looks through his fields before he bowls, and may forget to go on.</summary>
    private void SetField(MP_GameModel match)
    {
        var page = match.FieldSetupScript;
        if (Clock.Real < nextField || !Sides.UserBowls)
        {
            return;
        }
        nextField = Clock.Real + luck.Real(.2f, 1.5f);
        if (!page.Owner.On)
        {
            if (match.BowlingControlsScript is { action: 0, Owner.On: true } && luck.Below(0, 4) == 0)
            {
                match.PreviewScreenScript.ManualFieldPlacement();
                fields = luck.Below(0, 5);
            }
        }
        else if (fields-- > 0)
        {
            page.NextBtnClicked();
        }
        else if (moods.Contains(Mood.Silent) && luck.Below(0, 3) == 0)
        {
            nextField = Clock.Real + 25;
        }
        else
        {
            page.HideMe();
        }
    }

    /// <summary>Clicks through what introduces an innings, when he likes to.</summary>
    private void LeaveScene(MP_GameModel match)
    {
        if (luck.Below(0, 200) != 0)
        {
            return;
        }
        switch (match.action)
        {
            case MatchAction.GroundPreview when CONTROLLER.currentInnings == 1: match.IntroScript.skipIntro2(); break;
            case MatchAction.OpenersWalk: match.showOpenersRecord(); break;
            case MatchAction.StrikerIntro: match.introCompleted(); break;
            case MatchAction.BatsmanRecord: match.IntroScript.batsmanEntryStopped(); break;
            case MatchAction.BatsmanInfo: match.IntroScript.batsmanExitStopped(); break;
        }
    }
}
