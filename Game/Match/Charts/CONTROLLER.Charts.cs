namespace Game;

/// <summary>What the wagon wheel and the ball simulation draw. Each value stands in an array and in a text, which saved matches keep.</summary>
public static partial class CONTROLLER
{
    /// <summary>By ball of the innings.</summary>
    public static int[] Wagon_PlayedBy = [], Wagon_RunScored = [], Wagon_NoOfBounce = [];
    public static float[] Wagon_BallAngle = [], Wagon_FirstPitchHeight = [], Wagon_SecondPitchHeight = [], Wagon_ThirdPitchHeight = [];
    public static Vector3[] Wagon_FirstPitchPoint = [], Wagon_SecondPitchPoint = [], Wagon_ThirdPitchPoint = [], Wagon_FinalPitchPoint = [];
    public static string WagonString_PlayedBy = "", WagonString_RunScored = "", WagonString_NoOfBounce = "", WagonString_BallAngle = "";
    public static string WagonString_FirstPitchPoint = "", WagonString_SecondPitchPoint = "",
        WagonString_ThirdPitchPoint = "", WagonString_FinalPitchPoint = "";
    public static string WagonString_FirstPitchHeight = "", WagonString_SecondPitchHeight = "", WagonString_ThirdPitchHeight = "";

    /// <summary>By ball of the over, from 1.</summary>
    public static int[] BS_BallNumber = new int[7];
    public static float[] BS_swingAdded = new float[7], BS_InitialAngle = new float[7], BS_InitialHeight = new float[7];
    public static float[] BS_FirstPitchAngle = new float[7], BS_FirstPitchHeight = new float[7];
    public static Vector3[] BS_BallOrigin = new Vector3[7], BS_PitchPoint = new Vector3[7];
    public static string BSString_BallNumber = "", BSString_swingAdded = "", BSString_BallOrigin = "", BSString_InitialAngle = "";
    public static string BSString_InitialHeight = "", BSString_PitchPoint = "", BSString_FirstPitchAngle = "", BSString_FirstPitchHeight = "";
}
