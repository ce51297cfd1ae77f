namespace Game;

/// <summary>The super over that settles a tie.</summary>
public abstract partial class MatchPlay
{
    /// <summary>The fielders walk out for the super over.</summary>
    public void SuperOverIntro()
    {
        FormatNames();
        Ground.DestroyFielder11();
        LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        WalkOut();
    }

    /// <summary>Begins the super over from its card.</summary>
    public void StartSuperoverGame()
    {
        inGameSuperOverScript.HideMe();
        CONTROLLER.TargetToChase = CONTROLLER.SixDistance = 0;
        LoadGameData.RestartGroundScene();
    }
}
