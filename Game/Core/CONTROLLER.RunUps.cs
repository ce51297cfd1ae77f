/*
 * Holds the run-up tables of four kinds of bowler and gathers them in AllbowlerActions, which is
 * ordered as BowlerType counts: 0 fast, 1 off-spin, 2 leg-spin, 3 medium-fast. The arrays
 * themselves are declared in another order. An action is one index across the seven arrays of its
 * kind, so an action added to one array has to be added to all seven. Static fields are set from
 * top to bottom, so the list has to stay below the arrays; above them it would be built from
 * nulls.
 */
namespace Game;

/// <summary>
/// How bowlers run in: each kind has some actions, and each action where it starts over and round the wicket, where the
/// camera stands, the seconds to the crease, how far the front foot may go, and a second pair of starts.
/// </summary>
public static partial class CONTROLLER
{
    /// <summary>
    /// Over the wicket x is negative, round the wicket positive. A start further back has a lower
    /// z, so the last action, at -35.15, has the longest run-up.
    /// </summary>
    public static Vector3[] fastBowlerOTWPos = [new(-.75f, 0, -32.37f), new(-.75f, 0, -27.43f), new(-.85f, 0, -32.38f), new(-1, 0, -35.15f)];
    /// <summary>
    /// Each z equals that of the same action over the wicket. The x is not always its mirror:
    /// action 2 has -0.85 there and 1.07 here.
    /// </summary>
    public static Vector3[] fastBowlerATWPos = [new(.75f, 0, -32.37f), new(.75f, 0, -27.43f), new(1.07f, 0, -32.38f), new(1, 0, -35.15f)];
    public static Vector3[] fastBowlerInitCam = [new(0, 10.5f, -75), new(0, 10.5f, -75), new(0, 10.5f, -75), new(0, 10.5f, -75)];
    /// <summary>
    /// Kept apart from the distance, so moving a start does not change its time: actions 0 and 1
    /// both take 4 seconds, though their starts lie 4.94 apart in z.
    /// </summary>
    public static float[] fastBowlerReachTime = [4, 4, 6, 6];
    public static float[] fastBowlerNoBallPos = [-10, -10, -10, -10];
    /// <summary>
    /// Shorter run-ups under the same action index: action 0 starts at z -16.652 here, against
    /// -32.37 in the first pair.
    /// </summary>
    public static Vector3[] fastBowlerOTWPosHL = [new(-.75f, 0, -16.652f), new(-.75f, 0, -14.2f), new(-.85f, 0, -15.1f), new(-.85f, 0, -15.1f)];
    public static Vector3[] fastBowlerATWPosHL = [new(.75f, 0, -16.65f), new(.75f, 0, -14.3f), new(1.07f, 0, -15.1f), new(1.07f, 0, -15.1f)];

    /// <summary>
    /// Three actions, as for leg-spin, where fast and off-spin have four. Index 3 would throw here,
    /// so an action has to be chosen within the length of its own kind's arrays.
    /// </summary>
    public static Vector3[] mediumBowlerOTWPos = [new(-.75f, 0, -21.53f), new(-.8f, 0, -23.43f), new(-.95f, 0, -25.93f)];
    public static Vector3[] mediumBowlerATWPos = [new(.75f, 0, -21.53f), new(.65f, 0, -23.43f), new(.65f, 0, -25.93f)];
    public static Vector3[] mediumBowlerInitCam = [new(0, 10.5f, -65), new(0, 10.5f, -65), new(0, 10.5f, -65)];
    public static float[] mediumBowlerReachTime = [3.5f, 3, 3.5f];
    public static float[] mediumBowlerNoBallPos = [-10, -10, -10];
    public static Vector3[] mediumBowlerOTWPosHL = [new(-.75f, 0, -14.2f), new(-.85f, 0, -16), new(-.75f, 0, -16)];
    public static Vector3[] mediumBowlerATWPosHL = [new(.75f, 0, -14.2f), new(.85f, 0, -16), new(.75f, 0, -16)];

    public static Vector3[] offBowlerOTWPos = [new(-1, 0, -16.85f), new(-.7f, 0, -18.94f), new(-1, 0, -18.2f), new(-1, 0, -18.2f)];
    public static Vector3[] offBowlerATWPos = [new(.55f, 0, -16.85f), new(.8f, 0, -18.94f), new(.7f, 0, -18.2f), new(.6f, 0, -18.2f)];
    public static Vector3[] offBowlerInitCam = [new(0, 10.5f, -58), new(0, 10.5f, -58), new(0, 10.5f, -58), new(0, 10.5f, -58)];
    public static float[] offBowlerReachTime = [4, 3, 3, 3];
    public static float[] offBowlerNoBallPos = [-9.5f, -9.5f, -9.5f, -9.5f];
    public static Vector3[] offBowlerOTWPosHL = [new(-1, 0, -12.9f), new(-.55f, 0, -13.8f), new(-1, 0, -13), new(-1, 0, -13)];
    public static Vector3[] offBowlerATWPosHL = [new(.55f, 0, -12.9f), new(.55f, 0, -13.8f), new(.55f, 0, -13), new(.55f, 0, -12)];

    public static Vector3[] legBowlerOTWPos = [new(-1.25f, 0, -18.54f), new(-1.3f, 0, -17.83f), new(-.84f, 0, -18.67f)];
    public static Vector3[] legBowlerATWPos = [new(.6f, 0, -18.54f), new(.35f, 0, -17.83f), new(.84f, 0, -18.67f)];
    public static Vector3[] legBowlerInitCam = [new(0, 10.5f, -58), new(0, 10.5f, -58), new(0, 10.5f, -58)];
    /// <summary>
    /// The last action takes the least time although its start, at z -18.67, is the furthest back
    /// of the three.
    /// </summary>
    public static float[] legBowlerReachTime = [4, 4, 2.75f];
    public static float[] legBowlerNoBallPos = [-10, -10, -10];
    public static Vector3[] legBowlerOTWPosHL = [new(-1.25f, 0, -13.3f), new(-1.25f, 0, -14), new(-1.25f, 0, -14)];
    public static Vector3[] legBowlerATWPosHL = [new(.6f, 0, -13.3f), new(.6f, 0, -14), new(.6f, 0, -14)];

    /// <summary>The same by the kind of bowler: fast, off-spin, leg-spin, medium-fast.</summary>
    public static List<BowlerActionDetails> AllbowlerActions =
    [
        new(fastBowlerOTWPos, fastBowlerATWPos, fastBowlerInitCam, fastBowlerReachTime, fastBowlerNoBallPos, fastBowlerOTWPosHL, fastBowlerATWPosHL),
        new(offBowlerOTWPos, offBowlerATWPos, offBowlerInitCam, offBowlerReachTime, offBowlerNoBallPos, offBowlerOTWPosHL, offBowlerATWPosHL),
        new(legBowlerOTWPos, legBowlerATWPos, legBowlerInitCam, legBowlerReachTime, legBowlerNoBallPos, legBowlerOTWPosHL, legBowlerATWPosHL),
        new(mediumBowlerOTWPos, mediumBowlerATWPos, mediumBowlerInitCam, mediumBowlerReachTime,
            mediumBowlerNoBallPos, mediumBowlerOTWPosHL, mediumBowlerATWPosHL),
    ];
}
