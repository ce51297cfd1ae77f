namespace Game;

/// <summary>A dismissed batsman walks off, and the next one comes in.</summary>
public sealed class WalkingBatsman(ScenePlay scenes, MatchPlay match)
{
    /// <summary>Length of a walk, in seconds.</summary>
    private const float UsualSeconds = 8.5f;

    /// <summary>Who has made more runs may leave slowly, looking back.</summary>
    private const int FineInnings = 59;

    /// <summary>Who comes in after more wickets is not shown again at his crease.</summary>
    private const int WicketsOfBatsmen = 5;

    /// <summary>Ways to leave and to come that nobody has had yet; when all are used, they begin anew.</summary>
    public readonly List<string> batsmanExitAnimation = [], batsmanEntryAnimation = [];

    /// <summary>How the fielders were glad about the last wickets.</summary>
    private readonly ShuffleBag joys = new();

    private Walk walk = WayOut.Of(1);

    /// <summary>Who walks off, and who comes in: the striker's own figure, or the one that stands in for him.</summary>
    public SceneObject? BatsmanWicketExit, BatsmanEnter;

    /// <summary>The new batsman's hand, "R" or "L".</summary>
    public string cutsceneBatsmanHand = "";

    /// <summary>When the running walk began, and the unit in which its length is counted.</summary>
    public float SceneTime, diffDivided;

    /// <summary>Which of its pictures a walk shows, from 1.</summary>
    public int BatExitCamCase, BatEntryCamCase;

    private bool IsOver => Clock.Now > SceneTime + Walk.Length * diffDivided;

    public void initBatsmanExitAnimation() =>
        batsmanExitAnimation.AddRange(["BatsmanNewExit01", "Exit_DynamicBat_01", "Exit_DynamicBat_02", "BatsmanNewExit_02", "BatsmanExit_03"]);

    public void initBatsmanEntryAnimation() => batsmanEntryAnimation.AddRange(WayIn.All.Select(static way => way.Clip));

    /// <summary>Ends in <see cref="Intro.batsmanExitStopped"/>.</summary>
    public void BatsmanExit()
    {
        BatExitCamCase = 1 + scenes.ChooseWay(WayOut.Count);
        var clip = ChooseExit();
        var own = WayOut.Own(clip);
        (walk, scenes.action) = (own ?? WayOut.Of(BatExitCamCase), SceneAction.BatsmanExit);
        StartSceneClock();
        if (scenes.Ground is not { } ground)
        {
            return;
        }
        MatchPlay.SetShadowDistance(30);
        ground.initBatsmanExit();
        // Those who got him out are glad, and his card would only be in the way.
        match.BatsmanInfoScript.Owner.On = false;
        // Without a replay in between, one has just seen them come together.
        var first = match is { Replays.HasReplays: true, Rules.HasReplaysOfMoments: true } ? 0 : 1;
        scenes.Stage.Play(Stagings.Joys[joys.Draw(first, Stagings.Joys.Length)], () =>
        {
            match.BatsmanInfoScript.Owner.On = true;
            StartSceneClock();
            scenes.Stage.TakeOver(ground);
            walk.ClearTheWay(ground);
            var leaver = Math.Max(0, match.Wickets.GetBatsmanOutIndex());
            BatsmanWicketExit = ChooseBody(ground, hasStandIn: own is not null, leaver);
            Send(BatsmanWicketExit, clip, mirrored: Sides.Batter(leaver).BattingHand == "L");
            WalkOff();
        });
    }

    /// <summary>The last picture stays behind the page on which the next batsman is chosen.</summary>
    public void StopWalkingOff()
    {
        scenes.action = SceneAction.HandedBack;
        scenes.Stage.StopStaging();
        BatsmanWicketExit?.Get<Motion>()?.Fade("Idle5", .25f);
    }

    /// <summary>Ends in <see cref="Intro.batsmanEntryStopped"/>.</summary>
    public void BatsmanEntry()
    {
        if (batsmanEntryAnimation.Count == 0)
        {
            initBatsmanEntryAnimation();
        }
        var clip = scenes.Draw(batsmanEntryAnimation, batsmanEntryAnimation.Count);
        BatEntryCamCase = 1 + Array.FindIndex(WayIn.All, way => way.Clip == clip);
        (walk, scenes.action) = (WayIn.All[BatEntryCamCase - 1].Walk, SceneAction.BatsmanEntry);
        scenes.Occasions.showNewBatsmanCutscene |= Sides.BattingClub.currentMatchWickets <= WicketsOfBatsmen && scenes.ChooseWay(3) == 1;
        StartSceneClock();
        if (scenes.Ground is not { } ground)
        {
            return;
        }
        Clock.Scale = 1;
        match.ABDScript?.blackBoardOnOff(false);
        ground.Dressing.SetDefaultDigitalDisplayContent(true);
        ground.ResetGroundElements();
        ground.Formations.showAllPlayers(true);
        scenes.IdleFielders.ActivateFieldersForCutScene(ground);
        scenes.Stage.TakeOver(ground);
        walk.ClearTheWay(ground);
        var newcomer = match.Wickets.getNewBatsmanIndex();
        cutsceneBatsmanHand = Sides.Batter(newcomer).BattingHand ?? "";
        BatsmanEnter = ChooseBody(ground, hasStandIn: walk.Pace == 0, newcomer);
        Send(BatsmanEnter, clip, mirrored: cutsceneBatsmanHand == "L");
        WalkIn();
    }

    private void StartSceneClock()
    {
        SceneTime = Clock.Now;
        var seconds = UsualSeconds;
        if (CONTROLLER.sndController is { } sound)
        {
            sound.timeDiff = seconds = sound.timeDiff == 0 ? UsualSeconds : sound.timeDiff;
        }
        diffDivided = seconds / 3;
    }

    private string ChooseExit()
    {
        var isFine = match.Wickets.GetBatsmanOutIndex() is >= 0 and var batsman && Sides.Batter(batsman).RunsScored > FineInnings;
        if (isFine && scenes.ChooseWay(16) % 3 == 0)
        {
            return "ExitWalk";
        }
        if (batsmanExitAnimation.Count == 0)
        {
            initBatsmanExitAnimation();
        }
        return scenes.Draw(batsmanExitAnimation, batsmanExitAnimation.Count);
    }

    /// <summary>
    /// The one of both figures that is not on show waits far away. The ends are already those of the next ball, so who stays is
    /// dressed anew too.
    /// </summary>
    private SceneObject ChooseBody(GroundPlay ground, bool hasStandIn, int batsman)
    {
        scenes.Stage.hideBatsmanCutScene(2, false);
        ground.strikerScript.resetBatsmanAction();
        ground.strikerScript.resetLayerVal();
        var dress = match.LoadCharacterAssetScript;
        dress.loadNonStrikerAppearance(CONTROLLER.StrikerIndex == match.Wickets.getNewBatsmanIndex() ? CONTROLLER.NonStrikerIndex : CONTROLLER.StrikerIndex);
        dress.loadStrikerAppearance(batsman);
        if (!hasStandIn)
        {
            return ground.batsmanTransform;
        }
        ground.batsmanTransform.Position = Stage.Parked;
        scenes.Stage.hideBatsmanCutScene(0, true);
        dress.loadCutSceneBatsmanAppearance(batsman);
        return scenes.Stage.batsmanCutScene!;
    }

    private void Send(SceneObject figure, string clip, bool mirrored)
    {
        var motion = figure.Get<Motion>()!;
        figure.Get<Visual>()!.Enabled = true;
        (figure.Position, figure.Angles, motion.Mirrored) = (walk.Place, new Vector3(0, walk.Yaw, 0), mirrored);
        motion.Speed = walk.Pace > 0 ? CricketClips.Batsmen.SpeedAt(walk.Pace, clip) : 1;
        motion.Travels = true;
        motion.Play(clip);
    }

    public void WalkOff()
    {
        Film(BatsmanWicketExit);
        if (IsOver)
        {
            match.IntroScript.batsmanExitStopped();
        }
    }

    public void WalkIn()
    {
        Film(BatsmanEnter);
        if (IsOver)
        {
            scenes.action = SceneAction.HandedBack;
            match.IntroScript.batsmanEntryStopped();
        }
    }

    private void Film(SceneObject? batsman)
    {
        if (batsman is not null && scenes.Stage.CutSceneCamera is { } camera)
        {
            batsman.Position += GroundPlan.Direction(90 - walk.Yaw) * walk.Pace * Clock.Delta;
            walk.Film(camera, batsman.Position, (Clock.Now - SceneTime) / diffDivided / Walk.Length);
        }
    }
}
