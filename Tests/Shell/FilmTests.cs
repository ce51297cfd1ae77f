/*
 * A rewarded film is minimised for its whole length, which must pay nothing, and then watched,
 * which must pay once and give the back key its former action again.
 */
namespace Tests;

public sealed class FilmTests
{
    [Fact]
    public void A_film_that_nobody_watches_pays_nothing()
    {
        const int film = 60 * 13;
        using var menu = new MenuWalk();
        var (paid, back) = (0, OLNavigationCn.GetCurrentBackAction());
        AdIntegrate.instance!.showRewardedVideo("FreeCoins", () => paid++, spot: "FreeCoins");
        Assert.Equal(["RewardedVideoAds: Ad_Network_Rewarded_Actions, Spot_Generated_FreeCoins", "RV_FreeCoins"], AnalyticsController.Instance.Events.TakeLast(2));
        menu.Minimise(film);
        Assert.Equal(0, paid);
        menu.Wait(film);
        Assert.Equal((1, back), (paid, OLNavigationCn.GetCurrentBackAction()));
    }
}
