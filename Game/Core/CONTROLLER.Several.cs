namespace Game;

/// <summary>What several areas change: each comment says which, and when.</summary>
public static partial class CONTROLLER
{
    // The match that is to be played: the pages of its mode choose, and NewMatch settles it.

    /// <summary>What the mode has stands in its row; see <see cref="MatchMode"/>.</summary>
    public static GameMode gameMode;
    public static GenderState genderState;

    /// <summary>The league being played: "Tarvo", "WTarvo", "U11Tarvo" or "U11WTarvo".</summary>
    public static string tournamentType = "";

    /// <summary>0 a single match, 1 a match of a league, 3 the room contest, 6 a match on the local network, -1 none.</summary>
    public static int PlayModeSelected;
    public static string difficultyMode = "easy", pitchType = "green";

    /// <summary>The menu chooses them too, for the ground behind it.</summary>
    public static string selectedGround = "32", weatherCondition = "sunny";

    /// <summary>The clubs of both sides, in <see cref="TeamList"/>.</summary>
    public static int myTeamIndex, opponentTeamIndex = 1;

    /// <summary>A super over has its own.</summary>
    public static int[] Overs = new int[6];
    public static int oversSelectedIndex, totalOvers, totalWickets = 10;
    public static bool skipToss;

    /// <summary>How long the match is. Rules ask for that, never for its place among <see cref="Overs"/>.</summary>
    public static int ChosenOvers => Overs[oversSelectedIndex];

    /// <summary>Set by the page on which a match that was left is gone on with, until it goes on.</summary>
    public static bool GameStartsFromSave;

    /// <summary>The over that decides a tie. The match begins it, and whoever leaves the match ends it.</summary>
    public static bool isSuperOver, isSuperOverStarted;

    // Who plays: read from the documents of a league, or from a saved match.

    /// <summary>All clubs of the competition. Team indexes point here.</summary>
    public static TeamInfo[] TeamList = [];

    /// <summary>The elevens and the whole squads: slot 0 is the player's side, slot 1 his opponent's.</summary>
    public static PlayingTeamInfo[] PlayingTeamList = new PlayingTeamInfo[2], TotalSquadList = new PlayingTeamInfo[2];
    public static Bios allTeamBiosMen = new(), allTeamBiosWomen = new();

    // Who bats and who bowls: NewMatch begins with the player's side, the match does the rest.

    /// <summary>1 when the player's side bats first.</summary>
    public static int meFirstBatting = 1;

    /// <summary>The clubs that bat and bowl, in <see cref="TeamList"/>. Not to be mixed up with <see cref="BatTeamIndex"/>.</summary>
    public static int BattingTeamIndex, BowlingTeamIndex = 1;

    /// <summary>The sides that bat and bowl, in <see cref="PlayingTeamList"/>: 0 is always the player's.</summary>
    public static int BatTeamIndex, BowlTeamIndex = 1;

    public static int NonStrikerIndex = 1;

    /// <summary>0 fast, 1 off-spin, 2 leg-spin, 3 medium-fast. On the ladder the level names it, in a room contest the room does both.</summary>
    public static int BowlerType;
    public static string BowlerHand = "";

    // The match in progress.

    /// <summary>The match has changed and may be written. One that begins or breaks off may not.</summary>
    public static bool canAutoSave;

    /// <summary>Set by a match that ends, whatever its kind; <see cref="NewMatch"/> clears it.</summary>
    public static bool gameCompleted;

    /// <summary>Set once the match has scored a ball, so that no ball counts twice; the ground clears it for the next one.</summary>
    public static bool currentBallUpdateToDateBase;

    /// <summary>Chosen by whoever bowls; the ground may make a slower ball of it.</summary>
    public static int BowlingSpeed;

    /// <summary>Bouncers of an over, and throws of an innings that hit and missed the stumps: the ground counts, the match begins anew.</summary>
    public static int bouncerNo, directHitCount, directHitMissCount;

    /// <summary>Metres of the last six, as the ground has measured them. The next ball, innings or match forgets them.</summary>
    public static int SixDistance;

    /// <summary>The field of the player's side, and that of his opponent. The match begins with one, and whoever fields sets another.</summary>
    public static int fielderChangeIndex = 1, computerFielderChangeIndex = 1;

    /// <summary>Eyes blink: whoever shows faces lets them.</summary>
    public static bool CanBlinkEye;

    /// <summary>What the match has won, as its mode says. The page that pays it out clears it.</summary>
    public static int coinsWon, goldWon;

    // Settings that change in a match too.

    /// <summary>The controls and camera in use, and the player's own where a mode prescribes others.</summary>
    public static int controllerType, cameraType, tempControlSettings, tempCameraSettings;

    /// <summary>The player has changed them in a pause, and the next ball takes them over.</summary>
    public static bool changeSettingsInGame;

    /// <summary>Hints: 1 is on. What they teach is 1 when done; nobody has to learn the pro controls.</summary>
    public static int TutorialToggle = 1, classicControllerTutorialStatus, bowlingTutorialStatus = 1, proControllerTutorialStatus = 1;

    /// <summary>0 low, 1 medium, 2 high, 3 ultra, -1 not yet known: as chosen, and as the machine has shown that it can.</summary>
    public static int graphicsSetting = -1, deviceSpecificGraphicSetting = -1;

    // The player and the pages.

    /// <summary>The page to open when the menu begins, or the one that is shown.</summary>
    public static string CurrentPage = "mainmenu";

    /// <summary>The screen is covered. A match keeps it so until everybody is on the ground.</summary>
    public static bool isLoadingpage;

    /// <summary>The player's record: his clubs, grounds and players. Whoever sells or gives him something writes it there.</summary>
    public static TotalUserData totalUserData = new();

    /// <summary>The record has been read, by the menu. Another player brings his own.</summary>
    public static bool isFirstTime;

    /// <summary>
    /// -1 not signed in, 0 by the platform, 1 by a social network, 2 by the game's own account, 3 a guest. The first page reads it, and
    /// the account changes it.
    /// </summary>
    public static int LoginBy = -1;

    /// <summary>The machine's, given when the program begins.</summary>
    public static string DeviceID = "";

    /// <summary>By ground; a club's home ground has the club's team index. Read from the record by <see cref="GetStadiumData"/>.</summary>
    public static bool[] stadiumsOwned = new bool[Sides.Clubs];
    public static int[] oversPlayed = new int[Sides.Clubs];

    /// <summary>Single matches that count towards the league: the match counts, and the menu reads them again.</summary>
    public static int quickplayCount;

    /// <summary>The player has taken up the rivals of his league. The menu clears it.</summary>
    public static bool isRival;

    /// <summary>Two machines play. The menu clears it.</summary>
    public static bool IsRealTimeMultiplayer;
}
