/*
 * Keeps each value of a shot or a flight twice, in an array of CONTROLLER and in a text joined
 * with bars. NewInnings makes the shot arrays and empties the texts; after that AddShot writes at
 * the innings' count of balls and AddFlight at the ball of the over, both through Add, so that
 * array and text grow together. For a saved match RestoreShots and RestoreFlights read the texts
 * back through Fill. A value's slot in a text is only its place in the row, so balls have to be
 * added in order and without a gap.
 */
namespace Game;

/// <summary>
/// The balls as the charts between overs draw them: one array for each value, and beside it a text that a saved match
/// keeps. Slots count from 1.
/// </summary>
public static class DeliveryRecords
{
    private const float HeightAtRelease = 2.15f;

    /// <summary>
    /// Twelve slots for each over and one for the unused slot 0: 5 overs give 61, so shots 1 to 60
    /// fit. It is worked out anew at each use, so ChosenOvers has to be set before the arrays are
    /// made.
    /// </summary>
    private static int Slots => CONTROLLER.ChosenOvers * 12 + 1;

    public static void NewInnings()
    {
        // The count goes back to 0 together with the texts, because AddShot takes its slot from
        // it.
        CONTROLLER.TotalMatchBalls = CONTROLLER.WagonWheelRuns = 0;
        MakeShots();
        ForgetShots();
        ForgetFlights();
    }

    /// <param name="ball">1 to 6 within the over.</param>
    public static void AddFlight(int ball, BallTrace trace)
    {
        // These arrays have 7 places, so Add drops a ball above 6.
        Add(CONTROLLER.BS_BallNumber, ref CONTROLLER.BSString_BallNumber, ball, ball, PlainNumber.Write);
        Add(CONTROLLER.BS_swingAdded, ref CONTROLLER.BSString_swingAdded, ball, trace.BSwing, PlainNumber.Write);
        Add(CONTROLLER.BS_BallOrigin, ref CONTROLLER.BSString_BallOrigin, ball, trace.currentBallOriginPos, Point);
        Add(CONTROLLER.BS_InitialAngle, ref CONTROLLER.BSString_InitialAngle, ball, trace.BAngle1, PlainNumber.Write);
        // The same height for each ball; the trace is not asked for it.
        Add(CONTROLLER.BS_InitialHeight, ref CONTROLLER.BSString_InitialHeight, ball, HeightAtRelease, PlainNumber.Write);
        Add(CONTROLLER.BS_PitchPoint, ref CONTROLLER.BSString_PitchPoint, ball, trace.BPitch, Point);
        Add(CONTROLLER.BS_FirstPitchAngle, ref CONTROLLER.BSString_FirstPitchAngle, ball, trace.BAngle2, PlainNumber.Write);
        Add(CONTROLLER.BS_FirstPitchHeight, ref CONTROLLER.BSString_FirstPitchHeight, ball, trace.BHeight, PlainNumber.Write);
    }

    /// <summary>Adds the shot of the innings' last counted ball.</summary>
    public static void AddShot(int batsman, int runs, BallTrace trace)
    {
        // The ball has to be counted before this call: the count is read here, not raised.
        var slot = CONTROLLER.TotalMatchBalls;
        Add(CONTROLLER.Wagon_PlayedBy, ref CONTROLLER.WagonString_PlayedBy, slot, batsman, PlainNumber.Write);
        Add(CONTROLLER.Wagon_RunScored, ref CONTROLLER.WagonString_RunScored, slot, runs, PlainNumber.Write);
        Add(CONTROLLER.Wagon_NoOfBounce, ref CONTROLLER.WagonString_NoOfBounce, slot, trace.TotalBounce, PlainNumber.Write);
        Add(CONTROLLER.Wagon_BallAngle, ref CONTROLLER.WagonString_BallAngle, slot, trace.WagonAngle, PlainNumber.Write);
        // The array gets the full point but the text only one decimal, so after a restore the
        // points are slightly coarser than they were while playing.
        Add(CONTROLLER.Wagon_FirstPitchPoint, ref CONTROLLER.WagonString_FirstPitchPoint, slot, trace.FirstBouncePoint, RoundPoint);
        Add(CONTROLLER.Wagon_SecondPitchPoint, ref CONTROLLER.WagonString_SecondPitchPoint, slot, trace.SecondBouncePoint, RoundPoint);
        Add(CONTROLLER.Wagon_ThirdPitchPoint, ref CONTROLLER.WagonString_ThirdPitchPoint, slot, trace.ThirdBouncePoint, RoundPoint);
        Add(CONTROLLER.Wagon_FinalPitchPoint, ref CONTROLLER.WagonString_FinalPitchPoint, slot, trace.FinalPoint, RoundPoint);
        Add(CONTROLLER.Wagon_FirstPitchHeight, ref CONTROLLER.WagonString_FirstPitchHeight, slot, trace.Height1, PlainNumber.Write);
        Add(CONTROLLER.Wagon_SecondPitchHeight, ref CONTROLLER.WagonString_SecondPitchHeight, slot, trace.Height2, PlainNumber.Write);
        Add(CONTROLLER.Wagon_ThirdPitchHeight, ref CONTROLLER.WagonString_ThirdPitchHeight, slot, trace.Height3, PlainNumber.Write);
    }

    /// <summary>Fills the arrays of the innings from the texts of a saved match.</summary>
    public static void RestoreShots()
    {
        // Fill writes into arrays that are there already, so they are made first, with the length
        // that the saved match's ChosenOvers asks for. The texts stay as they are, and later shots
        // are added to their ends.
        MakeShots();
        Fill(CONTROLLER.Wagon_PlayedBy, CONTROLLER.WagonString_PlayedBy, PlainNumber.ReadInt);
        Fill(CONTROLLER.Wagon_RunScored, CONTROLLER.WagonString_RunScored, PlainNumber.ReadInt);
        Fill(CONTROLLER.Wagon_NoOfBounce, CONTROLLER.WagonString_NoOfBounce, PlainNumber.ReadInt);
        Fill(CONTROLLER.Wagon_BallAngle, CONTROLLER.WagonString_BallAngle, PlainNumber.ReadFloat);
        Fill(CONTROLLER.Wagon_FirstPitchPoint, CONTROLLER.WagonString_FirstPitchPoint, ReadPoint);
        Fill(CONTROLLER.Wagon_SecondPitchPoint, CONTROLLER.WagonString_SecondPitchPoint, ReadPoint);
        Fill(CONTROLLER.Wagon_ThirdPitchPoint, CONTROLLER.WagonString_ThirdPitchPoint, ReadPoint);
        Fill(CONTROLLER.Wagon_FinalPitchPoint, CONTROLLER.WagonString_FinalPitchPoint, ReadPoint);
        Fill(CONTROLLER.Wagon_FirstPitchHeight, CONTROLLER.WagonString_FirstPitchHeight, PlainNumber.ReadFloat);
        Fill(CONTROLLER.Wagon_SecondPitchHeight, CONTROLLER.WagonString_SecondPitchHeight, PlainNumber.ReadFloat);
        Fill(CONTROLLER.Wagon_ThirdPitchHeight, CONTROLLER.WagonString_ThirdPitchHeight, PlainNumber.ReadFloat);
    }

    public static void RestoreFlights()
    {
        // No arrays are made here, as their length is fixed. Slots beyond the end of a text keep
        // what they held.
        Fill(CONTROLLER.BS_BallNumber, CONTROLLER.BSString_BallNumber, PlainNumber.ReadInt);
        Fill(CONTROLLER.BS_swingAdded, CONTROLLER.BSString_swingAdded, PlainNumber.ReadFloat);
        Fill(CONTROLLER.BS_BallOrigin, CONTROLLER.BSString_BallOrigin, ReadPoint);
        Fill(CONTROLLER.BS_InitialAngle, CONTROLLER.BSString_InitialAngle, PlainNumber.ReadFloat);
        Fill(CONTROLLER.BS_InitialHeight, CONTROLLER.BSString_InitialHeight, PlainNumber.ReadFloat);
        Fill(CONTROLLER.BS_PitchPoint, CONTROLLER.BSString_PitchPoint, ReadPoint);
        Fill(CONTROLLER.BS_FirstPitchAngle, CONTROLLER.BSString_FirstPitchAngle, PlainNumber.ReadFloat);
        Fill(CONTROLLER.BS_FirstPitchHeight, CONTROLLER.BSString_FirstPitchHeight, PlainNumber.ReadFloat);
    }

    /// <summary>
    /// Empties the texts alone; the arrays keep their shots until MakeShots replaces them.
    /// </summary>
    public static void ForgetShots()
    {
        CONTROLLER.WagonString_PlayedBy = CONTROLLER.WagonString_RunScored = CONTROLLER.WagonString_NoOfBounce = "";
        CONTROLLER.WagonString_BallAngle = CONTROLLER.WagonString_FirstPitchPoint = CONTROLLER.WagonString_SecondPitchPoint = "";
        CONTROLLER.WagonString_ThirdPitchPoint = CONTROLLER.WagonString_FinalPitchPoint = CONTROLLER.WagonString_FirstPitchHeight = "";
        CONTROLLER.WagonString_SecondPitchHeight = CONTROLLER.WagonString_ThirdPitchHeight = "";
    }

    /// <summary>An over has begun: its balls are still to come.</summary>
    public static void ForgetFlights()
    {
        CONTROLLER.BSString_BallNumber = CONTROLLER.BSString_swingAdded = CONTROLLER.BSString_BallOrigin = "";
        CONTROLLER.BSString_InitialAngle = CONTROLLER.BSString_InitialHeight = CONTROLLER.BSString_PitchPoint = "";
        CONTROLLER.BSString_FirstPitchAngle = CONTROLLER.BSString_FirstPitchHeight = "";
        // Of the arrays only the ball numbers are wiped, the others keep values of the over
        // before. Number 0 therefore tells a slot without a ball of this over.
        Array.Clear(CONTROLLER.BS_BallNumber);
    }

    /// <summary>
    /// Makes new arrays instead of clearing the old ones, as their length changes with the overs. A
    /// reference held to an old array would not see the new shots.
    /// </summary>
    private static void MakeShots()
    {
        (CONTROLLER.Wagon_PlayedBy, CONTROLLER.Wagon_RunScored, CONTROLLER.Wagon_NoOfBounce) = (new int[Slots], new int[Slots], new int[Slots]);
        (CONTROLLER.Wagon_FirstPitchPoint, CONTROLLER.Wagon_SecondPitchPoint) = (new Vector3[Slots], new Vector3[Slots]);
        (CONTROLLER.Wagon_ThirdPitchPoint, CONTROLLER.Wagon_FinalPitchPoint) = (new Vector3[Slots], new Vector3[Slots]);
        (CONTROLLER.Wagon_BallAngle, CONTROLLER.Wagon_FirstPitchHeight) = (new float[Slots], new float[Slots]);
        (CONTROLLER.Wagon_SecondPitchHeight, CONTROLLER.Wagon_ThirdPitchHeight) = (new float[Slots], new float[Slots]);
    }

    /// <summary>An innings with more extras than any array foresees goes without their lines in the chart.</summary>
    private static void Add<T>(T[] values, ref string text, int slot, T value, Func<T, string> write)
    {
        // A slot past the end is left out of array and text alike, so the two still agree: with 61
        // places, shot 61 goes nowhere.
        if (slot < values.Length)
        {
            values[slot] = value;
            text += "|" + write(value);
        }
    }

    /// <summary>Skips what cannot be read: the match matters more than its charts.</summary>
    private static void Fill<T>(T[] values, string text, Func<string, T?> read)
        where T : struct
    {
        // Each value has its bar in front, so "|4|0" splits into an empty part, "4" and "0": part
        // 0 is skipped, and the other parts carry their slot as index.
        var parts = text.Split('|');
        for (var slot = 1; slot < Math.Min(parts.Length, values.Length); slot++)
        {
            // An unreadable part becomes zero but still uses up its slot, so the balls after it
            // stay in place.
            values[slot] = read(parts[slot]) ?? default;
        }
    }

    /// <summary>
    /// The coordinates are parted by another sign than the values, or Fill would split a point into
    /// several slots.
    /// </summary>
    private static string Point(Vector3 point) => PlainNumber.Write(point, '&');

    private static string RoundPoint(Vector3 point) => PlainNumber.Write(point, '&', "F1");

    private static Vector3? ReadPoint(string text) => PlainNumber.ReadVector(text, '&');
}
