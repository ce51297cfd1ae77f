/*
 * Checks that the menu's words on rewards and votes agree with what the player really gets. Most
 * tests set the clocks of TrustedClock by hand, claim or vote through MenuWalk, and read the texts
 * of the current scene. The clocks are static, so Dispose puts back those that were there before.
 * Tests of the vote first wait for the service's answer, as it comes beside play and could
 * otherwise overwrite what they set up.
 */
namespace Tests;

/// <summary>What pages of the menu tell the player of his rewards.</summary>
public sealed class PromiseTests : IDisposable
{
    /// <summary>
    /// Fields are set in the order of their lines, so the clocks are noted before the menu starts
    /// and before a test replaces them.
    /// </summary>
    private readonly (Func<(string, long)> Machine, Func<DateTime> Device) clock = (TrustedClock.Machine, TrustedClock.Device);
    private readonly MenuWalk menu = new();

    public void Dispose()
    {
        (TrustedClock.Machine, TrustedClock.Device) = clock;
        menu.Dispose();
    }

    [Fact]
    public void Each_reward_is_told_with_its_own_amount_and_its_own_wait()
    {
        var now = new DateTime(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);
        (TrustedClock.Machine, TrustedClock.Device) = (static () => ("", 0), () => now);
        AchievementBook.InitTrophy();
        menu.Press("Free coins");
        Tells("Come back tomorrow for 2,250 more");
        FreeReward.Coins.Claim();
        FreeReward.Gold.Claim();
        // Both rewards were claimed at noon. An hour later 5 and 23 hours are left, so one waits 6
        // hours and the other 24, and neither shows the other's time.
        now = now.AddHours(1);
        menu.Wait(2);
        Tells("Again in 05:00:00", "Again in 23:00:00");
        menu.Strike("Escape");

        menu.Press("Daily vote");
        Tells("GET 25");
        menu.Strike("Escape");
        menu.Press("Awards");
        Tells("0 of 20 done");

        // Intersect keeps the order of the page and drops all that was not asked for. A text that
        // is missing, or that stands in another order, fails.
        static void Tells(params string[] texts) => Assert.Equal(texts, Notice.Texts(Scene.Current.Root).Intersect(texts));
    }

    [Fact]
    public void Who_cannot_vote_since_the_service_is_silent_is_not_told_that_he_has_voted()
    {
        menu.WaitUntil(() => Preferences.Has("isGCalive"));
        // Without these two keys the page knows neither that the service is alive nor how many
        // votes are left. No votes known must not read as no votes left.
        Preferences.Delete("isGCalive");
        Preferences.Delete("gcRemainVote");
        ServiceLink.instance!.Connect("http://127.0.0.1:9");
        menu.Press("Daily vote");

        var texts = Notice.Texts(Scene.Current.Root).ToArray();
        Assert.Contains("Not open now", texts);
        Assert.DoesNotContain("All votes cast", texts);
        Assert.DoesNotContain("Ends in", texts);
    }

    [Fact]
    public void Whose_vote_gets_no_answer_hears_that_it_did_not_count()
    {
        menu.WaitUntil(() => Preferences.Has("isGCalive"));
        menu.Press("Daily vote", "Candidate1");
        ServiceLink.instance!.Connect("http://127.0.0.1:9");
        menu.Press("Vote now");
        menu.WaitUntil(static () => Notice.Now.StartsWith("Your vote did not count", StringComparison.Ordinal));

        // A vote without an answer is not taken off the three. The default of 0 makes a missing
        // key fail too.
        Assert.Equal(3, Preferences.Get("gcRemainVote", 0));
    }

    /// <summary>The mouse may lie anywhere, and a purse is as wide as its amount.</summary>
    [Fact]
    public void Coins_fly_from_the_button_that_a_key_has_pressed_into_their_purse()
    {
        menu.Press("Free coins");
        // Noted before Enter, since the claim may change the button. The purse is looked up only
        // afterwards, when it has the width of its new amount.
        var (_, x, y) = InputScript.Offered.First(static each => each.Control is Button { Main: true, Value: "Claim" });
        menu.Strike("Enter");
        var (_, purseX, purseY) = InputScript.Offered.First(static each => each.Control.Name == "Coins");

        var burst = GameController.instance!.freeCoinsController.panel.Children.Select(static each => each.Get<CoinAnimation>()).Single(static each => each is not null)!;
        Assert.Equal((x, y, purseX, purseY), (burst.Start.X, burst.Start.Y, burst.Goal.X, burst.Goal.Y));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_votes_for_a_theme_that_he_has_not_marked_on_this_visit_or_day(bool isNextDay)
    {
        // An answer that is on its way would tell a day of both clocks.
        menu.WaitUntil(() => Preferences.Has("isGCalive"));
        var now = new DateTime(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);
        (TrustedClock.Machine, TrustedClock.Device) = (static () => ("", 0), () => now);
        menu.Press("Daily vote", "Candidate1");
        if (isNextDay)
        {
            now = now.AddDays(1);
            menu.Wait(2);
            menu.WaitUntil(() => Preferences.Has("isGCalive"));
        }
        else
        {
            // Leaving the page and coming back must drop the mark, just as midnight does while the
            // page stays open.
            menu.Strike("Escape");
            menu.Press("Daily vote");
        }
        menu.Press("Vote now");

        Assert.StartsWith("Please select an option before voting", Notice.Now, StringComparison.Ordinal);
    }
}
