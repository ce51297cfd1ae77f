namespace Game;

/// <summary>The contest of an online room, as each of its members knows it.</summary>
public static class Multiplayer
{
    public const int Seats = 5;

    /// <summary>0 a public room, 1 a private one, -1 none.</summary>
    public static int roomType = -1;

    /// <summary>Overs that everybody bats.</summary>
    public static int overs = 2;

    /// <summary>The player has opened the private room, and begins the contest.</summary>
    public static bool isHost;

    /// <summary>Who has opened the room, by his name for the server. After a contest others may be back before him.</summary>
    public static string host = "";
    public static string roomID = "";

    /// <summary>Who is in the room, in the order of the seats.</summary>
    public static List<PlayerList> playerList = [];

    /// <summary>The bowling that all members face, over by over.</summary>
    public static List<MultiplayerOver> oversData = [];

    /// <summary>How the members stand, from the first ball on.</summary>
    public static List<MultiplayerScore> playerScores = [];

    /// <summary>Balls for which the contest has called: each member faces one once all have played the one before.</summary>
    public static int ballsCalled;

    /// <summary>What the player has won, once the contest is over.</summary>
    public static int? reward;

    /// <summary>The player's own name for the server.</summary>
    public static string OwnId => CONTROLLER.MultiplayerCountryCode + CONTROLLER.ud_uID;

    /// <summary>The running over; null after the last.</summary>
    public static MultiplayerOver? CurrentOver => oversData.ElementAtOrDefault(Sides.BattingClub.currentMatchBalls / RunRate.BallsOfAnOver);

    /// <summary>Everybody begins with nothing, and with the first ball.</summary>
    public static void Begin()
    {
        playerScores = MultiplayerScore.Sort(playerList.Select(static member => new MultiplayerScore(member.playerIdwithCountryCode, member.PlayerName)));
        (ballsCalled, reward) = (1, null);
    }

    /// <summary>How a member stands after his last ball.</summary>
    public static void Count(string member, int score, int wickets, int lastBallScore)
    {
        var place = playerScores.FindIndex(each => each.playerIdwithCountryCode == member);
        if (place >= 0)
        {
            playerScores[place] = playerScores[place] with { Score = score, Wickets = wickets, LastBallScore = lastBallScore };
            MultiplayerGroundController.instance?.SortAndRankScores();
        }
    }
}
