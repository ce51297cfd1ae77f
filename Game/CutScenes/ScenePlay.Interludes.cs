namespace Game;

/// <summary>What can pass the time before a new over, or while the field changes.</summary>
public abstract partial class ScenePlay
{
    /// <summary>Batsmen who have made more together than this have something to talk about.</summary>
    private const int FirmStand = 24;

    /// <summary>Metres from the middle within which a fielder would stand before others.</summary>
    private const float CrowdedWithin = 15;

    private static readonly string[] waiting = ["2_IdleLoop", "3_IdleLoop", "4_IdleLoop"];

    private static readonly string[] fielderWaits =
        ["LeftWristTouch", "RightWristTouch", "ForwardWalk", "BackwardWalk", "ArmStretch", "ShoulderExercise", "RelaxingHandsLegs", "waving"];

    /// <summary>None of them comes again before all others of its kind.</summary>
    private readonly ShuffleBag interludes = new(), idleFielders = new(), idleBatsmen = new(), fieldChanges = new();

    private (int Innings, int Over)? overOfInterlude;

    public bool HadInterlude => overOfInterlude == PresentOver;

    private static (int Innings, int Over) PresentOver => (CONTROLLER.currentInnings, Sides.BattingClub.currentMatchBalls / RunRate.BallsOfAnOver);

    /// <summary>What an interlude tells of, "Field", "Bat", "Bowl", "Ground" or "Team"; empty when none runs.</summary>
    public string playUpdate { get; private set; } = "";

    public bool showBatsmenSpeakingCutscene { get; set; }

    public bool batsmenSpeakingCutScenePlayedOnce { get; set; }

    /// <summary>
    /// The fielders have something to be angry about, and one of them is seen so once. What comes soon after that is forgotten:
    /// he would be angry overs later.
    /// </summary>
    public bool showFielderFrustrationCutScene { get; set => field = value && !fielderFrustrationCutSceneShown; }

    public bool fielderFrustrationCutSceneShown { get; set; }

    /// <summary>A new batsman is to be seen at the crease before he faces his first ball.</summary>
    public bool showNewBatsmanCutscene { get; set; }

    /// <summary>One of the six kinds of interludes.</summary>
    public int selectRandom() => interludes.Draw(0, 6);

    /// <summary>Ends in the next ball.</summary>
    public void ShowInterlude(int kind)
    {
        var (tells, scene) = kind switch
        {
            0 => ("Field", ChooseFielder()),
            1 =>
                ("Bowl",
                    Stagings.Of(ChooseWay(12) switch
                    {
                        < 4 => "BowlerWalkingtoSpot",
                        < 8 => "BowlerWarmupDrills",
                        < 10 => "BowlerWarmupDrill02",
                        _ => "BowlerMarkUp"
                    })),
            2 => ("Bat", Stagings.Of(ChooseWay(3) switch { 0 => "RunnerIdle", 1 => "BatsmanStretch", _ => "BatsmanBetweenOvers" })),
            3 => ("Bat", ChooseBatsmen()),
            4 => ("Ground", Stagings.Of("GroundView")),
            _ => ("Team", Stagings.Of(ChooseWay(3) switch { 0 => "TeamGroup", 1 => "BowlerAndCaptain", _ => "BowlerCaptainKeeper" })),
        };
        (playUpdate, overOfInterlude) = (tells, PresentOver);
        showNewBatsmanCutscene &= scene.Name != "BatsmanStretch";
        // A ball without a replay would be played on behind it, and carry people out of the picture.
        Ground?.action = GroundAction.Parked;
        Play(scene, bowlNextBall);
    }

    public void showManualFieldCutScene()
    {
        overOfInterlude = PresentOver;
        GameModelScript.Pause.CanPauseGame = false;
        GameModelScript.manualFieldAction();
        GameModelScript.PreviewScreenScript.HideMe();
        var (run, way) = Math.DivRem(fieldChanges.Draw(0, 6), 2);
        var scene = Stagings.Of($"FieldChange_{run}");
        Play(scene with { Takes = [scene.Takes[way]] }, () =>
        {
            HideAllForCutscenes(1);
            Ground?.Placement.ResetFielders();
            Ground?.Formations.showAllPlayers(true);
            // It is still to be bowled.
            Ground?.Formations.ShowBall(true);
            Ground?.Cameras.ShowPitch();
            GameModelScript.afterManualFieldCutScene();
            GameModelScript.Pause.resumeGame();
        });
    }

    public void afterManualFieldCutScenes() => EndStaging();

    /// <summary>He stands where the field has him, but not before others, and looks towards the middle.</summary>
    private Staging ChooseFielder()
    {
        var isAngry = showFielderFrustrationCutScene;
        var clip = isAngry ? "Disappointed3" : fielderWaits[idleFielders.Draw(0, fielderWaits.Length)];
        (showFielderFrustrationCutScene, fielderFrustrationCutSceneShown) = (false, fielderFrustrationCutSceneShown || isAngry);
        var scene = Stagings.Of("IdleFielder");
        if (Ground is not { } ground || fielderGO is not { } fielder)
        {
            return scene;
        }
        var place = fielder.Position with { Y = 0 };
        place += place.Length() < CrowdedWithin ? new Vector3(place.X > 0 ? 10 : -10, 0, 10) : default;
        var slot = Array.IndexOf(ground.fielderTransform, fielder);
        var lead = scene.Cast[0] with { Who = Who.Fielder(slot), Clip = clip };
        return scene with { Cast = [lead], Place = place, Yaw = Aim.Angles(place, default).Y - lead.Yaw };
    }

    private Staging ChooseBatsmen()
    {
        if (showNewBatsmanCutscene && Sides.Striker.BallsPlayed == 0)
        {
            showNewBatsmanCutscene = false;
            return Stagings.Of("BatsmanIdle_Crease");
        }
        if (showBatsmenSpeakingCutscene && !batsmenSpeakingCutScenePlayedOnce && GameModelScript.MatchRewards.currentPartnership > FirmStand)
        {
            batsmenSpeakingCutScenePlayedOnce = true;
            return Stagings.Of("BatsmenSpeaking");
        }
        if (ChooseWay(5) >= 2)
        {
            return Stagings.Of("BatsmanWarmUp");
        }
        var scene = Stagings.Of("GenericBatsman");
        return scene with { Cast = [scene.Cast[0] with { Clip = waiting[idleBatsmen.Draw(0, waiting.Length)] }] };
    }
}
