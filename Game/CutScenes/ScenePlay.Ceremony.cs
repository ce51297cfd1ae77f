namespace Game;

/// <summary>After the last ball: the winners and the others, hands that are shaken, and a cup for the best. Then comes the result.</summary>
public abstract partial class ScenePlay
{
    /// <summary>It ends by itself or by <see cref="EndCeremony"/>.</summary>
    private void HoldCeremony()
    {
        if (wonBy == "Tie")
        {
            DressMates();
            Play(Stagings.Of("GatherFielders"), showTeamHandShake);
        }
        else
        {
            ShowWinners(showTeamHandShake);
        }
    }

    /// <summary>Both sides meet after the match, and there are figures for two batsmen only.</summary>
    private void DressMates() => GameModelScript.LoadCharacterAssetScript.DressMates(Stagings.Mates);

    /// <summary>One click leads from any of its scenes to the result; after a final the first one leads to the cup.</summary>
    public void EndCeremony()
    {
        HaltAll();
        LeaveStage();
        GameModelScript.ChampionsInfoScript.HideMe();
        if (hasCupCome)
        {
            showGameOverScreen();
        }
        else
        {
            GoOnFromAwards();
        }
    }
}
