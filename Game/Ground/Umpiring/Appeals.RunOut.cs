namespace Game;

/// <summary>A wicket is broken while batsmen run.</summary>
public sealed partial class Appeals
{
    // Metres from the middle of the pitch to a bat.
    private const float NearlyHome = 8.7f;
    private const float WellUpThePitch = 6.5f;
    private const float AtTheStumps = 10;

    /// <summary>"keeper" where the keeper broke the wicket, else the bowler at his end.</summary>
    public string runOutMadeBy = "";

    /// <summary>Which of them was judged last: "batsman", who faced the ball, or "runner".</summary>
    public string scanThePlayer = "";

    /// <summary>Where the man who faced the ball had his bat: 1 well up the pitch, 2 near his ground, 3 at the stumps.</summary>
    public int runOutType { get; private set; }

    /// <summary>A throw comes in to a wicket, at which somebody may be run out from now on.</summary>
    public void OnThrown(bool toBowlersEnd) => runOutMadeBy = toBowlersEnd ? "bowler" : "keeper";

    /// <summary>Judges the man nearer to the broken wicket along the pitch, however far aside they run. A stroke may take the striker out of his ground; that is no run.</summary>
    /// <remarks>It notes him in <see cref="scanThePlayer"/>, by which <see cref="Running.CountDivedRun"/> counts: nothing that is only seen may ask.</remarks>
    public bool isBatsmanRunOut()
    {
        var isBatsman = play.batsmanTransform.Position.Z > play.runnerTransform.Position.Z == (runOutMadeBy == "keeper");
        scanThePlayer = isBatsman ? "batsman" : "runner";
        return play.takingRun && (isBatsman
            ? RunOutRule.IsOut(play.batsmanLeftLegEdge.Position.Z, play.batsmanRightLegEdge.Position.Z, play.batEdgeGO.Position.Z)
            : RunOutRule.IsOut(play.runnerLeftLegEdge.Position.Z, play.runnerRightLegEdge.Position.Z, play.runnerBatEdgeGO.Position.Z));
    }

    /// <summary>Notes, too, how close it was, and the crowd gets louder.</summary>
    public bool IsTightRunoutCall()
    {
        var bat = scanThePlayer == "batsman" ? play.batEdgeGO : play.runnerBatEdgeGO;
        veryTightRunoutCall = Math.Abs(bat.Position.Z) is > NearlyHome and < FieldOfPlay.creaseEdge;
        runOutType = Math.Abs(play.batEdgeGO.Position.Z) switch { <= WellUpThePitch => 1, < AtTheStumps => 2, _ => 3 };
        GroundCues.Sound?.SwitchToCrowdAmbience(runOutType == 3 ? 1 : 2, .03f);
        return RunOutRule.IsTight(bat.Position.Z);
    }

    /// <summary>The place in his side of the man who was judged last.</summary>
    public int runOutScenario() => scanThePlayer == "batsman" ? CONTROLLER.StrikerIndex : CONTROLLER.NonStrikerIndex;

    /// <summary>Breaks a wicket.</summary>
    /// <param name="contactX">Where the ball met it.</param>
    public void StumpAnimation(SceneObject stumps, float contactX)
    {
        var isFromBehind = stumps.ToLocal(stumps.Position + GroundPlan.Direction(play.ballAngle)).Z < 0;
        stumps.Get<Motion>()!.Mirrored = isFromBehind;
        dressing.BreakApart(stumps, StumpsRule.BreakClip(play.currentBowlerType, contactX));
    }
}
