/*
 * Keeps seven parallel arrays and gathers one index of each into a new BowlerInitInfo. An action
 * must therefore exist in all seven: Of throws if any one of them is too short.
 */
namespace Game;

/// <summary>The run-ups of one kind of bowler: each column holds one value for every action.</summary>
public sealed class BowlerActionDetails(
    Vector3[] overTheWicket, Vector3[] roundTheWicket, Vector3[] camera, float[] seconds, float[] noBall, Vector3[] overTheWicketHL, Vector3[] roundTheWicketHL)
{
    /// <summary>
    /// The arrays are kept, not copied, so a later change to an element shows in the next result of
    /// Of.
    /// </summary>
    public Vector3[] BowlerOTWPos = overTheWicket, BowlerATWPos = roundTheWicket, BowlerInitCam = camera;
    public float[] BowlerReachTime = seconds, BowlerNoBallPos = noBall;
    public Vector3[] BowlerOTWPosHL = overTheWicketHL, BowlerATWPosHL = roundTheWicketHL;

    /// <summary>One run-up.</summary>
    public BowlerInitInfo Of(int action) => new()
    {
        initialOTWPos = BowlerOTWPos[action],
        initialATWPos = BowlerATWPos[action],
        camInitPos = BowlerInitCam[action],
        timeToReachCrease = BowlerReachTime[action],
        noBallPos = BowlerNoBallPos[action],
        initialOTWPosHL = BowlerOTWPosHL[action],
        initialATWPosHL = BowlerATWPosHL[action],
    };
}
