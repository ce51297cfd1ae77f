namespace Game;

/// <summary>
/// Everybody and everything on the ground that play reads or moves. Where an object could go by two names, it has the
/// one that ends in "Transform".
/// </summary>
public abstract partial class FieldOfPlay : Component
{
    public readonly SceneObject
        ballTransform = At("Ball"),
        ballSeen = At("Ball/Seen"),
        ballSkin = At("Ball/Seen/BallSkin"),
        ballOriginGO = At("BallOrigin"),
        ballCatchingSpotTransform = At("BallCatchingSpot"),
        ballSpotAtCreaseLine = At("BallSpotAtCreaseLine"),
        ballSpotAtStump = At("BallSpotAtStump");

    public readonly SceneObject bowlingSpotTransform = At("BowlingSpot");

    public readonly SceneObject
        batsmanTransform = At("Batsman"),
        batColliderHolder = At("Batsman/FreeBat/BatColliderHolder"),
        batCollider = At("Batsman/FreeBat/BatColliderHolder/BatCollider"),
        batEdgeGO = At("Batsman/FreeBat/BatEdge"),
        batSeen = At("Batsman/Bat/Middle"),
        batsmanLeftLegEdge = At("Batsman/FreeLeftFoot/LeftShoeEdge"),
        batsmanRightLegEdge = At("Batsman/FreeRightFoot/RightShoeEdge");

    public readonly SceneObject
        runnerTransform = At("Runner"),
        runnerBatEdgeGO = At("Runner/FreeBat/BatEdge"),
        runnerLeftLegEdge = At("Runner/FreeLeftFoot/LeftShoeEdge"),
        runnerRightLegEdge = At("Runner/FreeRightFoot/RightShoeEdge");

    public readonly SceneObject
        wicketKeeperTransform = At("WicketKeeper"),
        KeeperRightHand = At("WicketKeeper/FreeRightHand/Palm"),
        KeeperLeftHand = At("WicketKeeper/FreeLeftHand/Palm");

    public readonly SceneObject mainUmpireTransform = At("MainUmpire"), sideUmpireTransform = At("SideUmpire");

    public readonly SceneObject
        stump1 = At("Stump1"),
        stump2 = At("Stump2"),
        stump1Crease = At("Stump1Crease"),
        stump1Spot = At("Stump1Spot"),
        stump2Spot = At("Stump2Spot"),
        directHitStump1Spot = At("DirectHitStump1Spot"),
        directHitStump2Spot = At("DirectHitStump2Spot"),
        directHiRefSpot1 = At("DirectHitStump1Ref"),
        directHiRefSpot2 = At("DirectHitStump2Ref");

    /// <summary>Slots 1 to 9 are fielders and slot 10 is the bowler; slot 0 stays empty.</summary>
    public readonly SceneObject[] fielderTransform = Slots(slot => At($"Fielders/Fielder{slot}"));

    public readonly SceneObject[] fielderChasePoint = Slots(slot => At($"FielderChasePoint{slot}"));

    /// <summary>Where a fielder's right hand holds the ball.</summary>
    public readonly SceneObject[] FielderBallReleasePointGOTransform = Slots(slot => At($"Fielders/Fielder{slot}/FreeRightHand/Palm"));

    public readonly SceneObject[] FielderBallLeftReleasePointGOTransform = Slots(slot => At($"Fielders/Fielder{slot}/FreeLeftHand/Palm"));

    public readonly FielderScript[] fielderScript = Slots(slot => Driver<FielderScript>($"Fielders/Fielder{slot}"));

    /// <summary>The same ten, each with what he does about the ball.</summary>
    public Fielder[] Fielders => field ??= Slots(slot => new Fielder(
        slot, fielderTransform[slot], fielderScript[slot], fielderChasePoint[slot],
        FielderBallReleasePointGOTransform[slot], FielderBallLeftReleasePointGOTransform[slot]));

    /// <summary>The nine without the bowler.</summary>
    public ArraySegment<Fielder> OutFielders => new(Fielders, 1, noOfFielders - 1);

    public readonly BatsmanPlay strikerScript = Driver<BatsmanPlay>("Batsman"), runnerScript = Driver<BatsmanPlay>("Runner");

    public readonly WicketKeeper wicketKeeperAnimation = Driver<WicketKeeper>("WicketKeeper");

    public readonly UmpireScript mainUmpireAnimation = Driver<UmpireScript>("MainUmpire"),
        sideUmpireAnimation = Driver<UmpireScript>("SideUmpire");

    public readonly Camera
        mainCamera = Lens("Main Camera"),
        umpireCamera = Lens("UmpireCamera"),
        introCamera = Lens("IntroCamera"),
        ultraMotionCamera = Lens("UltraMotionCamera"),
        cutSceneCamera = Lens("CutSceneCamera"),
        replayCamera = Lens("ReplayCamera");

    public readonly CameraSystem cameraSystem = new(Lens("Main Camera"));

    public readonly cameraAnimation cameraAnimationScript = Driver<cameraAnimation>("CameraRig");

    public readonly PictureWipe Wipe = Driver<PictureWipe>("PictureWipe");

    public readonly MatchPlay GameModelScript = Driver<MatchPlay>("GameModelScript");

    /// <summary>The bowler, who fields once he has bowled.</summary>
    public Fielder BowlerInField => Fielders[noOfFielders];

    public SceneObject fielder10Transform => fielderTransform[10];

    public void HideBowlingSpot() => bowlingSpotTransform.On = false;

    /// <summary>Where the sun stands.</summary>
    public Vector3 SunnySide => GameModelScript.ABDScript?.SunnySide ?? Climate.SunnySide;

    public static SceneObject At(string path) =>
        Scene.Current.Find(path) ?? throw new InvalidOperationException($"The ground has no \"{path}\".");

    public static T Driver<T>(string path)
        where T : Component =>
        At(path).Get<T>() ?? throw new InvalidOperationException($"Nobody moves \"{path}\".");

    public static Camera Lens(string name) => Driver<Camera>(name);

    public static T[] Slots<T>(Func<int, T> make) =>
        [default!, .. Enumerable.Range(1, GroundFigures.Fielders).Select(make)];
}
