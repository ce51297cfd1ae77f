namespace Game;

/// <summary>Chooses what passes the time before a new over, or while the field changes.</summary>
public sealed class Interludes(ScenePlay scenes, MatchPlay match)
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

    private Occasions Occasions => scenes.Occasions;

    /// <summary>One of the six kinds of interludes.</summary>
    public int selectRandom() => interludes.Draw(0, 6);

    /// <returns>What it tells of, and how.</returns>
    public (string Tells, Staging Scene) Choose(int kind) => kind switch
    {
        0 => ("Field", ChooseFielder()),
        1 =>
            ("Bowl",
                Stagings.Of(scenes.ChooseWay(12) switch
                {
                    < 4 => "BowlerWalkingtoSpot",
                    < 8 => "BowlerWarmupDrills",
                    < 10 => "BowlerWarmupDrill02",
                    _ => "BowlerMarkUp"
                })),
        2 => ("Bat", Stagings.Of(scenes.ChooseWay(3) switch { 0 => "RunnerIdle", 1 => "BatsmanStretch", _ => "BatsmanBetweenOvers" })),
        3 => ("Bat", ChooseBatsmen()),
        4 => ("Ground", Stagings.Of("GroundView")),
        _ =>
            ("Team",
                Stagings.Of(scenes.ChooseWay(4) switch
                {
                    0 => "TeamGroup",
                    1 => "BowlerAndCaptain",
                    2 => "BowlerCaptainKeeper",
                    _ => "KeeperFieldChanges"
                })),
    };

    /// <summary>A fielder goes to his new place.</summary>
    public Staging ChooseFieldChange()
    {
        var (run, way) = Math.DivRem(fieldChanges.Draw(0, 6), 2);
        var scene = Stagings.Of($"FieldChange_{run}");
        return scene with { Takes = [scene.Takes[way]] };
    }

    /// <summary>A fielder stands where the field has him, but not before others, and looks towards the middle.</summary>
    private Staging ChooseFielder()
    {
        var isAngry = Occasions.showFielderFrustrationCutScene;
        var clip = isAngry ? "Disappointed3" : fielderWaits[idleFielders.Draw(0, fielderWaits.Length)];
        (Occasions.showFielderFrustrationCutScene, Occasions.fielderFrustrationCutSceneShown) = (false, Occasions.fielderFrustrationCutSceneShown || isAngry);
        var scene = Stagings.Of("IdleFielder");
        if (scenes.Ground is not { } ground || scenes.fielderGO is not { } fielder)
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
        if (Occasions.showNewBatsmanCutscene && Sides.Striker.BallsPlayed == 0)
        {
            Occasions.showNewBatsmanCutscene = false;
            return Stagings.Of("BatsmanIdle_Crease");
        }
        if (Occasions.showBatsmenSpeakingCutscene && !Occasions.batsmenSpeakingCutScenePlayedOnce && match.MatchRewards.currentPartnership > FirmStand)
        {
            Occasions.batsmenSpeakingCutScenePlayedOnce = true;
            return Stagings.Of("BatsmenSpeaking");
        }
        if (scenes.ChooseWay(5) >= 2)
        {
            return Stagings.Of("BatsmanWarmUp");
        }
        var scene = Stagings.Of("GenericBatsman");
        return scene with { Cast = [scene.Cast[0] with { Clip = waiting[idleBatsmen.Draw(0, waiting.Length)] }] };
    }
}
