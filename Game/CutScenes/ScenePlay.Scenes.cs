namespace Game;

/// <summary>The scenes that a match asks for, in the order in which they come.</summary>
public abstract partial class ScenePlay
{
    private (int Innings, int Over)? overOfInterlude;

    public bool HadInterlude => overOfInterlude == PresentOver;

    private static (int Innings, int Over) PresentOver => (CONTROLLER.currentInnings, Sides.BattingClub.currentMatchBalls / RunRate.BallsOfAnOver);

    /// <summary>What an interlude tells of, "Field", "Bat", "Bowl", "Ground" or "Team"; empty when none runs.</summary>
    public string playUpdate { get; private set; } = "";

    public bool HasWalkedOut => action == SceneAction.WalkedOut;

    public IEnumerator<Wait> placeFielders()
    {
        action = SceneAction.HandedBack;
        Ground?.Formations.showAllPlayers(false);
        yield return Toss.SecondsToDress;
        GameModelScript.setActionForCutscene();
        GameModelScript.TossPanelBanner.HideMe();
        if (Ground is not { } ground)
        {
            yield break;
        }
        ground.Formations.showAllPlayers(true);
        ground.Formations.hideBatsmen();
        FieldersWalk.LineUp(ground, ChooseWay(FieldersWalk.Shots));
        Stage.TakeOver(ground);
        FieldersWalk.Film(Stage.CutSceneCamera!);
    }

    /// <summary>Ends in <see cref="fieldersEntryNextScene"/>, by itself or by a tap.</summary>
    public IEnumerator<Wait> FieldersEntry()
    {
        yield return Toss.SecondsToDress;
        action = SceneAction.WalkOut;
        FieldersWalk.Begin();
    }

    private void WalkOut()
    {
        if (Ground is { } ground)
        {
            FieldersWalk.Go(ground);
            FieldersWalk.Film(Stage.CutSceneCamera!);
        }
        if (FieldersWalk.IsOver)
        {
            fieldersEntryNextScene();
        }
    }

    /// <summary>Everybody is at his place.</summary>
    public void fieldersEntryNextScene()
    {
        action = SceneAction.WalkedOut;
        if (Ground is { } ground)
        {
            // The last view stays on for one more picture.
            After(0, ground.Formations.setFieldersAfterEntry);
        }
        GameModelScript.resetActionFromCutScene();
        GameModelScript.showMatchDetails();
        Stage.GiveBack();
    }

    /// <summary>Both batsmen are back at their creases.</summary>
    public void ResetBatsmenPosition()
    {
        Stage.hideBatsmanCutScene(2, false);
        if (Ground is { } ground)
        {
            (ground.batsmanTransform.Position, ground.batsmanTransform.Angles) = (new Vector3(1.31f, 0, 8.913f), new Vector3(0, 236.1f, 0));
            ground.strikerScript._playAnimation("Idle5");
            ground.runnerTransform.Position = new Vector3(2.2f, 0, -8.7f);
        }
    }

    /// <summary>After a four or a six the batsmen meet in the middle, now and then.</summary>
    public void ShowBatsmanFourSixCutscene()
    {
        GameModelScript.HideAll();
        if (ChooseWay(2) == 1)
        {
            ShowBatsmanFourSixHumanoid();
        }
        else
        {
            ShowBatsmanFourSixGeneric();
        }
    }

    /// <summary>Others stand in for the batsmen.</summary>
    public void ShowBatsmanFourSixGeneric()
    {
        GameModelScript.BatsmanGenericFourSix();
        Stage.hideBatsmanCutScene(2, true);
        GameModelScript.LoadCharacterAssetScript.loadCutSceneBatsmanAppearance(CONTROLLER.StrikerIndex);
        GameModelScript.LoadCharacterAssetScript.loadCutSceneRunnerAppearance(CONTROLLER.NonStrikerIndex);
        Stage.Play(Stagings.Fists, bowlNextBall);
    }

    /// <summary>The batsmen themselves, while the fielders pass their time.</summary>
    public void ShowBatsmanFourSixHumanoid()
    {
        GameModelScript.BatsmanHumanoidFourSix();
        Stage.hideBatsmanCutScene(2, false);
        if (Ground is { } ground)
        {
            ground.Placement.ResetFielders();
            IdleFielders.ActivateFieldersForCutScene(ground);
        }
        Stage.Play(Stagings.Gloves, bowlNextBall);
    }

    public void TapBatsmanGenericFourSix() => Stage.EndStaging();

    public void TapBatsmanHumanoidFourSix() => Stage.EndStaging();

    /// <summary>The side talks it over and asks, and the umpire sends the decision upstairs. No click hurries them.</summary>
    public void showBatsmanForDRS(Action goOn)
    {
        var scene =
            GameModelScript.Replays.drsAppealBy == "battingTeam"
                ? Stagings.BatsmenReview
                : Sides.Bowling.CaptainIndex == Sides.Bowling.KeeperIndex ? Stagings.KeepersReview : Stagings.FieldersReview;
        // The player has thought already.
        Stage.Play(GameModelScript.Replays.drsAppealTeam == "user" ? scene.Next! : scene, () =>
        {
            Stage.GiveBack();
            Ground?.Formations.showAllPlayers(true);
            goOn();
        });
    }

    /// <summary>Ends in the next ball.</summary>
    public void ShowInterlude(int kind)
    {
        (playUpdate, var scene) = Interludes.Choose(kind);
        overOfInterlude = PresentOver;
        Occasions.showNewBatsmanCutscene &= scene.Name != "BatsmanStretch";
        // A ball without a replay would be played on behind it, and carry people out of the picture.
        Ground?.Park();
        Stage.Play(scene, bowlNextBall);
    }

    public void showManualFieldCutScene()
    {
        overOfInterlude = PresentOver;
        GameModelScript.manualFieldAction();
        GameModelScript.HideAll();
        Stage.Play(Interludes.ChooseFieldChange(), () =>
        {
            Stage.GiveBack();
            Ground?.Placement.ResetFielders();
            Ground?.Formations.showAllPlayers(true);
            // The ball is still to be bowled.
            Ground?.Formations.ShowBall(true);
            Ground?.LiveView.ShowPitch();
            GameModelScript.afterManualFieldCutScene();
            GameModelScript.Pause.resumeGame();
        });
    }

    public void afterManualFieldCutScenes() => Stage.EndStaging();

    /// <summary>Play is over, and what belongs to it leaves the picture.</summary>
    public void playCelebrationAnimation()
    {
        MatchPlay.SetShadowDistance(30);
        UmpireBoard.umpireAdGO(false);
        Ground?.Calls.EnableDive(false);
        GameModelScript.PreviewScreenScript.HideMe();
        Ground?.HideBowlingSpot();
        Ceremony.Begin();
    }

    /// <summary>One click leads from any of its scenes to the result; after a final the first one leads to the cup.</summary>
    public void EndCeremony()
    {
        HaltAll();
        Stage.LeaveStage();
        Ceremony.End();
    }
}
