/*
 * Shows the tables of the best players by group and period, fetching them as the player moves
 * between tabs. ShowMe is the guarded way in: it turns away whoever is offline or not signed in,
 * and otherwise calls Show, which resets the choice and starts the first request. Both tab
 * handlers store their choice and call StartCalltoServer, which reuses or sends a request and lets
 * Await draw it. LeftTabIdx and TopTabIdx together name the wanted table.
 */
namespace Game;

/// <summary>The best players of a day, a week and a month: everywhere, in the player's clubs, and with elevens of their own.</summary>
public sealed class LeaderBoardTarvo : Panel
{
    /// <summary>The player has no account yet and wants to see the tables when he has one.</summary>
    public static bool bForceShowLeaderBoard;

    private static readonly string[] periodNames = ["today", "this week", "this month"];

    private readonly Text over = new("", TextStyle.Label, Tone.Optic);
    private readonly Row choices = new(0);
    private readonly Layers LBcontent = new();
    /// <summary>
    /// Holds requests, not finished tables, so going back to one that is still loading does not
    /// send it twice.
    /// </summary>
    private readonly Dictionary<(int Table, int Period), Request> known = [];
    private int LeftTabIdx, TopTabIdx;

    protected override Action? Back => Disable;

    private static (int Men, int Women) Clubs => (CONTROLLER.totalUserData.userData.Tarvo.Hid, CONTROLLER.totalUserData.userData.WTarvo.Hid);

    /// <summary>Only who has an account stands in the tables.</summary>
    public void ShowMe()
    {
        // Each try uses up the earlier wish; only choosing SIGN IN below sets it again.
        bForceShowLeaderBoard = false;
        AnalyticsController.Instance.logEvent("Leaderboard_Tournament");
        if (!NetworkCheck.IsOnline)
        {
            ServiceLink.TellOffline();
        }
        else if (!PHPManager.IsSignedIn)
        {
            PopupHandler.instance!.twoActionPopup.Show(
                $"Sign in to access the leaderboards.\nYour points so far: {CONTROLLER.NumberSystem(CONTROLLER.XPs)}",
                "SIGN IN", "LATER", SignInNowButtonActionCallback, null);
        }
        else
        {
            Show();
        }
    }

    public override void Show()
    {
        base.Show();
        gameController.mainMenuManager.Disable();
        // Must come before StartCalltoServer, or the page would open with tables from its last
        // visit.
        known.Clear();
        (LeftTabIdx, TopTabIdx) = (0, 0);
        // Built at each opening, since the home clubs decide how many tabs there are and what they
        // are called.
        choices.Fill(
            new Tabs(0, SwithBetweenLeftTabs, [.. Tables().Select(table => table.Name)]),
            new Space(), new Choice(0, SwithBetweenTopTabs, "Day", "Week", "Month").Size(330, 46));
        StartCalltoServer();
    }

    public override void Disable()
    {
        base.Disable();
        gameController.mainMenuManager.Show();
    }

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(), Page.Header(over, new Text("Leaderboards", TextStyle.Title), Disable), choices, LBcontent.Grow(), Page.Foot(null, ("ESC", "Back")));

    /// <summary>Who is at home in one club has one table for it.</summary>
    private static List<(int Table, string Name)> Tables()
    {
        // The number is the table's, not the tab's place. With one club in both leagues entry 2
        // goes, leaving tables 0, 1 and 3, so the third tab stands for table 3.
        List<(int, string)> tables = [(0, "All leagues"), (1, NameOf(Clubs.Men)), (2, NameOf(Clubs.Women)), (3, "Zezodadu 11")];
        if (Clubs.Men == Clubs.Women)
        {
            tables.RemoveAt(2);
        }
        return tables;
    }

    /// <summary>
    /// Only the last word of the name goes on the tab.
    /// </summary>
    private static string NameOf(int club) => WholeNameOf(club).Split(' ')[^1];

    private static string WholeNameOf(int club) => CONTROLLER.TeamList.ElementAtOrDefault(club)?.teamName ?? "Club";

    private void SignInNowButtonActionCallback()
    {
        bForceShowLeaderBoard = true;
        gameController.userAccountHandler.Show();
    }

    private void SwithBetweenLeftTabs(int place)
    {
        var before = LeftTabIdx;
        // The tab reports its place, which must be turned into a table number through the same
        // list that built the tabs.
        LeftTabIdx = Tables()[place].Table;
        if (LeftTabIdx > 0)
        {
            AnalyticsController.Instance.logEvent(LeftTabIdx == 3 ? "Leaderboard_U11" : "Leaderboard_Club",
                WholeNameOf(LeftTabIdx == 1 ? Clubs.Men : Clubs.Women).Replace(" ", "", StringComparison.Ordinal), CONTROLLER.ud_uID);
        }
        else if (before > 0)
        {
            // Logged only on the way back from another table; choosing "All leagues" while it is
            // already open logs nothing.
            AnalyticsController.Instance.logEvent("Leaderboard_Tournament");
        }
        StartCalltoServer();
    }

    private void SwithBetweenTopTabs(int period)
    {
        TopTabIdx = period;
        StartCalltoServer();
    }

    /// <summary>Each table is fetched once while the page is open.</summary>
    private void StartCalltoServer()
    {
        over.Value = $"Points {periodNames[TopTabIdx]}";
        var chosen = (LeftTabIdx, TopTabIdx);
        // A request that ended without an answer is sent again at the next visit to its tab; one
        // that is running or answered is kept.
        if (!known.TryGetValue(chosen, out var table) || table is { IsDone: true, IsAnswered: false })
        {
            known[chosen] = table = LB_Datas.GetLBdatasFromServer(LeftTabIdx, TopTabIdx);
        }
        Run(Await(table, chosen));
    }

    /// <summary>The player may have gone to another table meanwhile.</summary>
    private IEnumerator<Wait> Await(Request table, (int, int) wanted)
    {
        LBcontent.Fill();
        yield return table;

        // If the player goes from Week to Month while Week loads, that wait ends with (0, 1)
        // against (0, 2) and draws nothing. The request stays in known, so going back to Week
        // needs no new one.
        if (wanted == (LeftTabIdx, TopTabIdx))
        {
            LBcontent.Fill(new Ranks(table));
        }
    }
}
