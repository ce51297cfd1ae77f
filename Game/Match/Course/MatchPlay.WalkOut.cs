namespace Game;

/// <summary>Between the first look at the ground and the openers: the toss, where there is one, and the fielders walk out.</summary>
public abstract partial class MatchPlay
{
    /// <summary>Between the toss and the fielders' walk out, in which nobody is seen and all change their clothes.</summary>
    public const float SecondsToDress = .24f;

    /// <summary>The ground has been shown: now the toss, where there is one.</summary>
    public virtual void groundIntroCompleted()
    {
        SetShadowDistance(20);
        if (CONTROLLER.skipToss || !Rules.HasOpening)
        {
            Ground.DestroyFielder11();
            afterTossScreen();
            return;
        }
        action = MatchAction.Toss;
        if (CONTROLLER.currentInnings == 1)
        {
            afterTossScreen();
            return;
        }
        Toss.Begin();
    }

    /// <summary>It is known who bats.</summary>
    public void afterTossScreen()
    {
        SetTeamIndex();
        LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        DressOpeners();
        if (CONTROLLER.currentInnings == 1)
        {
            IntroScript.skipIntro2();
        }
        else
        {
            Ground.DestroyFielder11();
            Ground.resetUmpirePosAfterToss();
            WalkOut();
        }
        SetFieldForMinimalOvers();
    }

    public void cutsceneFielderEntry() => Ground.activateCutSceneGO(true);

    /// <summary>The first look at the ground is over.</summary>
    public virtual void playReverseMatchInfo()
    {
        if (CONTROLLER.currentInnings == 0)
        {
            squadScript.HideMe();
            afterEffect();
        }
    }

    /// <summary>The fielders walk out.</summary>
    protected virtual void WalkOut()
    {
        Run(CutScenesScript.placeFielders());
        Run(CutScenesScript.FieldersEntry());
        cutsceneFielderEntry();
        commentaryUIScript.Tell($"{Sides.BattingClub.teamName} bat first");
    }
}
