/*
 * Carries the match through its opening by handing each step a callback that leads to the next.
 * The preview ends in playReverseMatchInfo, the fielders' entry in showMatchDetails, the openers'
 * scene in showOpenersRecord, and the two batsmen's scenes in introCompleted. Where the rules have
 * no opening, or there is no ground for the fielders, the scenes are left out but the same
 * callbacks still run, so the match goes on. Batsmen walking in and out are passed on to
 * WalkingBatsman, and their end to Wickets.
 */
namespace Game;

/// <summary>Introduces each innings and its openers, and walks batsmen in and out.</summary>
public sealed class Intro : Component, IMatchIntro
{
    private MatchPlay? match;
    private GroundPreview? preview;

    private static ScenePlay CutScenesScript => Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;

    private GroundPreview Preview => preview ??= Owner.Add(new GroundPreview());

    /// <summary>
    /// Kept from the first use on, so a match must be live by then.
    /// </summary>
    private MatchPlay GameModelScript => match ??= MatchPlay.Live!;

    /// <summary>Nothing on a ground that has no pictures.</summary>
    private GroundPlay? Ground => GameModelScript.Ground as GroundPlay;

    public void initGameIntro() => Preview.Show(GameModelScript.playReverseMatchInfo);

    public void EndPreview() => Preview.End();

    public void setCameraIntro2()
    {
        if (Ground is { } ground && GameModelScript.Rules.HasOpening)
        {
            CutScenesScript.ChangingRoom.AwaitPeople(() => ShowFielders(ground));
        }
        else
        {
            After(0, skipIntro2);
        }
    }

    private void ShowFielders(GroundPlay ground)
    {
        ground.Formations.showAllPlayers(true);
        ground.Formations.hideBatsmen();
        ground.Formations.ShowBall(false);
        // A draw of 0 gives the huddle, which calls skipIntro2 when it ends; otherwise the
        // fielders gather before the intro camera and a timer calls it.
        if (GameModelScript.Rules.HasInterludes && Dice.ForShow.Below(0, 2) == 0)
        {
            CutScenesScript.Stage.Play(Stagings.Huddle, skipIntro2);
            return;
        }
        CutScenesScript.Stage.LeaveStage();
        ground.Formations.gatherFieldersForIntro();
        ground.introCamera.Enabled = true;
        After(Formations.GatheringSeconds, skipIntro2);
    }

    public void skipIntro2()
    {
        // Drops the call that the timer still holds when the player skips early; otherwise
        // showMatchDetails would run a second time.
        Cancel(skipIntro2);
        if (Ground is { } ground)
        {
            CutScenesScript.Stage.LeaveStage();
            ground.introCamera.Enabled = false;
            ground.StandBy();
            // The last view stays on for one more picture.
            After(0, ground.Placement.ResetFielders);
        }
        GameModelScript.showMatchDetails();
    }

    public void setOpenersAnimation() => Show(Stagings.Openers, GameModelScript.showOpenersRecord);

    /// <summary>
    /// The runner's scene is nested as what follows the striker's, so introCompleted comes only
    /// after both. Without an opening neither card is shown, since Show then ignores what it should
    /// do at the beginning.
    /// </summary>
    public void showStriker() => Show(
        Meet(Stagings.StrikerReady),
        () => Show(Meet(Stagings.RunnerReady), GameModelScript.introCompleted, () => ShowCard(CONTROLLER.NonStrikerIndex)),
        () => ShowCard(CONTROLLER.StrikerIndex));

    public void destroyGO() => CutScenesScript.Stage.LeaveStage();

    public void initBatsmanExit() => CutScenesScript.WalkingBatsman.BatsmanExit();

    public void batsmanExitStopped()
    {
        CutScenesScript.WalkingBatsman.StopWalkingOff();
        GameModelScript.Wickets.batsmanExitStopped();
    }

    public void initBatsmanEntry() => CutScenesScript.WalkingBatsman.BatsmanEntry();

    public void batsmanEntryStopped() => GameModelScript.Wickets.batsmanEntryStopped();

    private Staging Meet(Staging opener) => opener with { Seconds = GameModelScript.Rules.SecondsOfAnOpener };

    /// <summary>Where play cannot wait, nobody is introduced.</summary>
    private void Show(Staging scene, Action then, Action? begins = null)
    {
        if (GameModelScript.Rules.HasOpening)
        {
            CutScenesScript.Stage.Play(scene, then, begins);
        }
        else
        {
            After(0, then);
        }
    }

    private void ShowCard(int batsman)
    {
        GameModelScript.BatsmanRecordScript.UpdateRecord(CONTROLLER.BatTeamIndex, batsman);
        GameModelScript.BatsmanRecordScript.ShowMe();
    }
}
