namespace Game;

/// <summary>A dismissed batsman walks off, and the next one comes in.</summary>
public abstract partial class ScenePlay
{
    /// <summary>Who has made more runs may leave slowly, looking back.</summary>
    private const int FineInnings = 59;

    /// <summary>Who comes in after more wickets is not shown again at his crease.</summary>
    private const int WicketsOfBatsmen = 5;

    /// <summary>Ways to leave and to come that nobody has had yet; when all are used, they begin anew.</summary>
    private readonly List<string> batsmanExitAnimation = [], batsmanEntryAnimation = [];

    /// <summary>How the fielders were glad about the last wickets.</summary>
    private readonly ShuffleBag joys = new();

    private Walk walk = WayOut.Of(1);

    /// <summary>Who walks off, and who comes in: the striker's own figure, or the one that stands in for him.</summary>
    public SceneObject? BatsmanWicketExit, BatsmanEnter;

    /// <summary>The new batsman's hand, "R" or "L".</summary>
    public string cutsceneBatsmanHand = "";

    public void initBatsmanExitAnimation() =>
        batsmanExitAnimation.AddRange(["BatsmanNewExit01", "Exit_DynamicBat_01", "Exit_DynamicBat_02", "BatsmanNewExit_02", "BatsmanExit_03"]);

    public void initBatsmanEntryAnimation() => batsmanEntryAnimation.AddRange(WayIn.All.Select(static way => way.Clip));

    /// <summary>Ends in <see cref="Intro.batsmanExitStopped"/>.</summary>
    public void BatsmanExit()
    {
        BatExitCamCase = 1 + ChooseWay(WayOut.Count);
        var clip = ChooseExit();
        var own = WayOut.Own(clip);
        (walk, action) = (own ?? WayOut.Of(BatExitCamCase), SceneAction.BatsmanExit);
        StartSceneClock();
        if (Ground is not { } ground)
        {
            return;
        }
        MatchPlay.SetShadowDistance(30);
        ground.initBatsmanExit();
        // Those who got him out are glad, and his card would only be in the way.
        GameModelScript.BatsmanInfoScript.Owner.On = false;
        // Without a replay in between, one has just seen them come together.
        var first = GameModelScript is { Replays.HasReplays: true, Rules.HasReplaysOfMoments: true } ? 0 : 1;
        Play(Stagings.Joys[joys.Draw(first, Stagings.Joys.Length)], () =>
        {
            GameModelScript.BatsmanInfoScript.Owner.On = true;
            StartSceneClock();
            TakeOver(ground);
            walk.ClearTheWay(ground);
            var leaver = Math.Max(0, GameModelScript.Wickets.GetBatsmanOutIndex());
            BatsmanWicketExit = ChooseBody(ground, hasStandIn: own is not null, leaver);
            Send(BatsmanWicketExit, clip, mirrored: Sides.Batter(leaver).BattingHand == "L");
            WalkOff();
        });
    }

    /// <summary>The last picture stays behind the page on which the next batsman is chosen.</summary>
    public void StopWalkingOff()
    {
        action = SceneAction.HandedBack;
        StopStaging();
        BatsmanWicketExit?.Get<Motion>()?.Fade("Idle5", .25f);
    }

    /// <summary>Ends in <see cref="Intro.batsmanEntryStopped"/>.</summary>
    public void BatsmanEntry()
    {
        if (batsmanEntryAnimation.Count == 0)
        {
            initBatsmanEntryAnimation();
        }
        var clip = ChooseWalk(batsmanEntryAnimation);
        BatEntryCamCase = 1 + Array.FindIndex(WayIn.All, way => way.Clip == clip);
        (walk, action) = (WayIn.All[BatEntryCamCase - 1].Walk, SceneAction.BatsmanEntry);
        showNewBatsmanCutscene |= Sides.BattingClub.currentMatchWickets <= WicketsOfBatsmen && ChooseWay(3) == 1;
        StartSceneClock();
        if (Ground is not { } ground)
        {
            return;
        }
        Clock.Scale = 1;
        GameModelScript.ABDScript?.blackBoardOnOff(false);
        ground.Dressing.SetDefaultDigitalDisplayContent(true);
        ground.ResetGroundElements();
        ground.Formations.showAllPlayers(true);
        ActivateFieldersForCutScene();
        TakeOver(ground);
        walk.ClearTheWay(ground);
        var newcomer = GameModelScript.Wickets.getNewBatsmanIndex();
        cutsceneBatsmanHand = Sides.Batter(newcomer).BattingHand ?? "";
        BatsmanEnter = ChooseBody(ground, hasStandIn: walk.Pace == 0, newcomer);
        Send(BatsmanEnter, clip, mirrored: cutsceneBatsmanHand == "L");
        WalkIn();
    }

    /// <summary>Both batsmen are back at their creases.</summary>
    public void ResetBatsmenPosition()
    {
        hideBatsmanCutScene(2, false);
        if (Ground is { } ground)
        {
            (ground.batsmanTransform.Position, ground.batsmanTransform.Angles) = (new Vector3(1.31f, 0, 8.913f), new Vector3(0, 236.1f, 0));
            ground.strikerScript._playAnimation("Idle5");
            ground.runnerTransform.Position = new Vector3(2.2f, 0, -8.7f);
        }
    }

    /// <summary>Takes the next way to come or to go out of those that are left.</summary>
    protected virtual string ChooseWalk(List<string> clips) => Draw(clips, clips.Count);

    private string ChooseExit()
    {
        var isFine = GameModelScript.Wickets.GetBatsmanOutIndex() is >= 0 and var batsman && Sides.Batter(batsman).RunsScored > FineInnings;
        if (isFine && ChooseWay(16) % 3 == 0)
        {
            return "ExitWalk";
        }
        if (batsmanExitAnimation.Count == 0)
        {
            initBatsmanExitAnimation();
        }
        return ChooseWalk(batsmanExitAnimation);
    }

    /// <summary>
    /// The one of both figures that is not on show waits far away. The ends are already those of the next ball, so who stays is
    /// dressed anew too.
    /// </summary>
    private SceneObject ChooseBody(GroundPlay ground, bool hasStandIn, int batsman)
    {
        hideBatsmanCutScene(2, false);
        ground.strikerScript.resetBatsmanAction();
        ground.strikerScript.resetLayerVal();
        var dress = GameModelScript.LoadCharacterAssetScript;
        dress.loadNonStrikerAppearance(CONTROLLER.StrikerIndex == GameModelScript.Wickets.getNewBatsmanIndex() ? CONTROLLER.NonStrikerIndex : CONTROLLER.StrikerIndex);
        dress.loadStrikerAppearance(batsman);
        if (!hasStandIn)
        {
            return ground.batsmanTransform;
        }
        ground.batsmanTransform.Position = parked;
        hideBatsmanCutScene(0, true);
        dress.loadCutSceneBatsmanAppearance(batsman);
        return batsmanCutScene!;
    }

    private void Send(SceneObject figure, string clip, bool mirrored)
    {
        var motion = figure.Get<Motion>()!;
        figure.Get<Visual>()!.Enabled = true;
        (figure.Position, figure.Angles, motion.Mirrored) = (walk.Place, new Vector3(0, walk.Yaw, 0), mirrored);
        motion.Speed = walk.Pace > 0 ? StepsAt(walk.Pace, CricketClips.Batsmen, clip) : 1;
        motion.Travels = true;
        motion.Play(clip);
    }

    private void TakeOver(GroundPlay ground)
    {
        GameModelScript.cutScenePreview();
        AnimationManager.GiveWay();
        ground.Cameras.turnOffAllCameraForCutScenes();
        (CutSceneCamera!.Enabled, CutSceneCamera.Near, CONTROLLER.CanBlinkEye) = (true, .3f, true);
    }

    private void WalkOff()
    {
        Film(BatsmanWicketExit);
        if (IsOver(Walk.Length))
        {
            GameModelScript.IntroScript.batsmanExitStopped();
        }
    }

    private void WalkIn()
    {
        Film(BatsmanEnter);
        if (IsOver(Walk.Length))
        {
            action = SceneAction.HandedBack;
            GameModelScript.IntroScript.batsmanEntryStopped();
        }
    }

    private void Film(SceneObject? batsman)
    {
        if (batsman is not null && CutSceneCamera is { } camera)
        {
            batsman.Position += GroundPlan.Direction(90 - walk.Yaw) * walk.Pace * Clock.Delta;
            walk.Film(camera, batsman.Position, (Clock.Now - SceneTime) / diffDivided / Walk.Length);
        }
    }
}
