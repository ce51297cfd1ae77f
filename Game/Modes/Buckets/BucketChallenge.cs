namespace Game;

/// <summary>Sixes until three lives are lost, against a club that the dice choose.</summary>
public static class BucketChallenge
{
    public const int Lives = 3;

    /// <summary>Sixes and points so far, and lives lost.</summary>
    public static int CrispNoOfsixes, CrispTotalPoint, CrispNoOfLives;

    private const string BestKey = "CrispBestPoints";

    /// <summary>The most points that the player has made in one challenge, with an account or without.</summary>
    public static int Best => EncryptedPrefs.HasKey(BestKey) ? EncryptedPrefs.GetInt(BestKey) : 0;

    /// <summary>A quarter of the metres, fractions dropped.</summary>
    public static int PointsOf(int metres) => metres / 4;

    public static string SixesText => CrispNoOfsixes == 1 ? "SIX" : "SIXES";

    /// <summary>Another club, an easy match in which the player bats, and one of his grounds.</summary>
    public static void StartGame()
    {
        JSONReader.GetMyTeamList();
        ContestMatch.Prepare("easy", overs: 2);
        Begin();
        LoadGameData.LoadGroundScene();
    }

    /// <summary>The same opponents on the same ground, from the first ball.</summary>
    public static void Restart()
    {
        Begin();
        LoadGameData.RestartGroundScene();
    }

    /// <summary>The last life is lost.</summary>
    public static void End()
    {
        if (CrispTotalPoint > Best)
        {
            EncryptedPrefs.SetInt(BestKey, CrispTotalPoint);
        }
    }

    private static void Begin() => CrispNoOfLives = CrispNoOfsixes = CrispTotalPoint = CONTROLLER.SixDistance = 0;
}
