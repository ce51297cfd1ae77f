/*
 * Fetches the day's theme, keeps it among the preferences, takes votes and starts over when the
 * day ends. A stored reply is what makes a day known: CheckForGameChangersAtStart asks only
 * without one, stores the answer with the votes and the timer, and loads it from there. Step
 * clears all three once the timer has run out and asks anew. The clubs' shares take a path of
 * their own through AskForShares. Each path ends in DecideDisplayDetails if the page has to show
 * the change.
 */
using System.Text.Json;

namespace Game;

/// <summary>The theme of the day, and up to three votes for tomorrow's. The day and the votes left outlive the program.</summary>
public sealed partial class GameChangersHandler : Panel
{
    private const string GC_SAVEDKEY = "isGCalive", GC_TIMERKEY = "gcUBtimer", GC_REMVOTEKEY = "gcRemainVote", DIL_SAVEDKEY = "dailyinfluencedata";

    private readonly CoinAnimation burst = new();

    /// <summary>How much of today's points each club has brought, in percent.</summary>
    private readonly int[] DIL_TeamRatio = new int[Sides.Clubs];

    private GameChangerDay day = GameChangerDay.Usual;
    private RewardTimer dayEnds = new(GC_TIMERKEY, 0);

    /// <summary>The marked candidate; -1 for none.</summary>
    private int chosen = -1;
    /// <summary>
    /// Shared by the question for the day and the vote, so that neither starts while the other
    /// waits for its answer.
    /// </summary>
    private bool isAsking;

    protected override Action? Back => Disable;

    private static bool IsDayKnown => Preferences.Has(GC_SAVEDKEY);

    private static int RemainingVoteCnt => Preferences.Get(GC_REMVOTEKEY, 0);

    public override void Initialise()
    {
        new SceneObject("CoinAnimation", panel) { On = false }.Add(burst);
        Run(CheckForGameChangersAtStart);
        Run(AskForShares);
    }

    public override void Show()
    {
        base.Show();
        (tabs.Chosen, chosen) = (0, -1);
        // Draws what is in memory at once; the two routines below draw again when they have news.
        DecideDisplayDetails();
        Run(CheckForGameChangersAtStart);
        Run(AskForShares);
    }

    public override void Disable()
    {
        base.Disable();
        gameController.mainMenuManager.Show();
    }

    public void SelectedOption(int place)
    {
        chosen = place;
        DecideDisplayDetails();
    }

    public void Vote()
    {
        if (chosen < 0)
        {
            PopupHandler.instance!.singleActionPopup.Show("Please select an option before voting", "OK");
        }
        else if (!isAsking)
        {
            // A press while a question is under way does nothing, so a double click casts one
            // vote.
            Run(SubmitVote(chosen));
        }
    }

    protected override void Step()
    {
        if (!panel.On || !IsDayKnown)
        {
            return;
        }
        if (dayEnds.Runs)
        {
            TimerText.Value = dayEnds.Countdown;
        }
        else
        {
            // The stored day has to go first, or the check below would find it and not ask. Until
            // a new one is stored, IsDayKnown is false and Step returns early, so this branch does
            // not run again each time.
            OnGameChangersEndEvent();
            DecideDisplayDetails();
            Run(CheckForGameChangersAtStart);
        }
    }

    /// <summary>The coins come from the service, with the next balance.</summary>
    private IEnumerator<Wait> SubmitVote(int place)
    {
        // Kept for comparison after the sync, since the answer to the vote itself changes no
        // balance here.
        var before = CONTROLLER.Coins;
        isAsking = true;
        var vote = GameChangerDay.Vote(day.Tomorrow[place]);
        yield return vote;

        // Cleared before the outcome is looked at, so that the player can try again after a
        // failure.
        isAsking = false;
        if (!vote.IsAnswered || vote.Status == "0")
        {
            // The page has promised coins for each vote that it takes.
            PopupHandler.instance!.singleActionPopup.Show(
                vote.IsAnswered && CONTROLLER.ud_uID.Length == 0
                    ? "Please sign in to access this feature." : "Your vote did not count. Please try again later.", "OK");
            yield break;
        }
        Preferences.Set(GC_REMVOTEKEY, Math.Max(0, RemainingVoteCnt - 1));
        Preferences.Flush();
        // Takes the mark away and redraws. It follows the new count, so that button and reward fit
        // it: after the first vote 2 are left and the second reward is offered.
        SelectedOption(-1);
        yield return WalletSync.SyncPointsToServer();

        // If the sync fails or brings no more coins, there is nothing to celebrate.
        if (CONTROLLER.Coins > before)
        {
            burst.CoinAnim(1, VoteNowBtn, wallet);
        }
    }

    private IEnumerator<Wait> CheckForGameChangersAtStart()
    {
        if (!IsDayKnown && !isAsking)
        {
            isAsking = true;
            var asked = GameChangerDay.GetGameChanger();
            yield return asked;

            if (asked.Reply is { } reply && GameChangerDay.Read(reply) is { } begun)
            {
                // The three belong together: a known day without a stored count would read as 0
                // votes left.
                Preferences.Together(() =>
                {
                    Preferences.Set(GC_SAVEDKEY, reply.GetRawText());
                    Preferences.Set(GC_REMVOTEKEY, GameChangerDay.Votes);
                    new RewardTimer(GC_TIMERKEY, begun.Seconds).Start();
                });
            }
            isAsking = false;
        }
        // New and stored days both come in this way. If nothing usable is stored, the day in
        // memory stays.
        LoadGameChangerDatasFromSavedValues();
        if (panel.On)
        {
            DecideDisplayDetails();
        }
    }

    /// <summary>The shares change with every match that anybody plays. Without an answer the last ones stay.</summary>
    private IEnumerator<Wait> AskForShares()
    {
        LoadDailyLeaderDataFromSavedValues();
        var leaders = GameChangerDay.GetDailyLeader();
        yield return leaders;

        if (leaders.Reply is { } clubs)
        {
            Preferences.Set(DIL_SAVEDKEY, clubs.GetRawText());
            LoadDailyLeaderDataFromSavedValues();
        }
        // Other tabs do not show the shares, and a redraw would make their papers anew for
        // nothing.
        if (panel.On && tabs.Chosen == ClubsTab)
        {
            DecideDisplayDetails();
        }
    }

    private void LoadGameChangerDatasFromSavedValues()
    {
        if (Read(GC_SAVEDKEY) is { } saved && GameChangerDay.Read(saved) is { } known)
        {
            (day, dayEnds) = (known, new RewardTimer(GC_TIMERKEY, known.Seconds));
        }
    }

    private void LoadDailyLeaderDataFromSavedValues()
    {
        // Shares come as text such as "40|35|25", by club. One part that is no number makes the
        // whole list empty.
        var shares = Read(DIL_SAVEDKEY) is { } saved ? GameChangerDay.Numbers(Request.Find(saved, "ratio")?.ToString() ?? "", '|') : [];
        // A list longer than the clubs is ignored and the old shares stay. A shorter one leaves 0
        // for the clubs it lacks, and an empty one sets all to 0.
        if (shares.Length <= DIL_TeamRatio.Length)
        {
            Array.Clear(DIL_TeamRatio);
            shares.CopyTo(DIL_TeamRatio, 0);
        }
    }

    private static JsonElement? Read(string key) =>
        Preferences.Has(key) ? JSONReader.Read<JsonDocument>(Preferences.Get(key, ""), key)?.RootElement : null;

    private void OnGameChangersEndEvent()
    {
        foreach (var key in new[] { GC_SAVEDKEY, GC_TIMERKEY, GC_REMVOTEKEY })
        {
            Preferences.Delete(key);
        }
        // Other themes take the places of those to choose from.
        chosen = -1;
        TimerText.Value = "TIMER";
    }
}
