/*
 * Plays the economy forward to show that all goods can be bought and all achievements completed.
 * Days pass by moving the field that the game's clock reads, and matches are reduced to their
 * feats and coins. Both loops lean on the game's own claims, purchases and counts, so a gift that
 * stays away or a level that cannot be filled fails the test.
 */
namespace Tests;

/// <summary>Nothing in the game is out of reach for somebody who plays on and comes back each day.</summary>
public sealed class ReachTests : IDisposable
{
    private readonly Host host;
    /// <summary>
    /// The clock gets a lambda over this field, not its value, so a new day here is at once a new
    /// day for the game.
    /// </summary>
    private DateTime now = new(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);

    public ReachTests()
    {
        host = new Host("", seed: 1, window: false);
        (TrustedClock.Device, TrustedClock.Machine) = (() => now, () => ("", 0));
        CONTROLLER.gameMode = CONTROLLER.GameMode.QuickPlay;
        Economy.Open();
    }

    private static bool IsAllDone => CONTROLLER.achievementsDataFile.activeAchievements.Count == 0;

    public void Dispose() => host.Dispose();

    /// <summary>The first with what the house gives day by day; for the others the player has saved.</summary>
    [Fact]
    public void Everything_in_the_store_can_be_had_for_its_price()
    {
        STOREDATAS[] goods =
        [
            .. StoreGoods.CoinStoreDatasList, .. StoreGoods.BoostersDatasList, .. StoreGoods.SplFX_Ball_DatasList, .. StoreGoods.SplFX_Impact_DatasList,
        ];
        const int cheap = 50;
        // Sorting reads all goods before the first purchase, so ownership is judged once, at the
        // start; the cheapest come first.
        foreach (var item in goods.Where(item => !item.IsOwned()).OrderBy(item => item.Price))
        {
            while (!item.IsAffordable)
            {
                now = now.AddDays(1);
                Wallet.Revise_Gold(Wallet.Earn, DailyGold.Offer);
                DailyGold.Restart();
                // Up to a price of 50 the house's gifts must do. Above that the full price is
                // added, so one day is enough.
                Wallet.Revise_Gold(Wallet.Earn, item.Price > cheap ? item.Price : 0);
                Assert.True(FreeReward.Gold.Claim() > 0 && FreeReward.Coins.Claim() > 0 && DailyBonus.Claim() > 0);
            }
            // Leaves exactly the price: of 80 in gold, 30 go before an item for 50 is bought, and
            // 0 must remain.
            Wallet.Revise_Gold(Wallet.Spend, CONTROLLER.Gold - item.Price);
            var had = (CONTROLLER.Coins, CONTROLLER.PowerHitCount, CONTROLLER.SpecialDeliveryCount);

            Assert.True(StoreGoods.Buy(item));

            Assert.Equal(0, CONTROLLER.Gold);
            // Goods that are used up are never owned, so for them a changed count of coins or
            // boosters proves the purchase.
            Assert.True(item.IsOwned() || had != (CONTROLLER.Coins, CONTROLLER.PowerHitCount, CONTROLLER.SpecialDeliveryCount), item.Name);
        }
    }

    /// <summary>A feat of each kind in every match; the many before the last one of a level are behind the player.</summary>
    [Fact]
    public void Every_achievement_can_be_completed_in_all_its_levels()
    {
        for (var match = 0; !IsAllDone && match < 5; match++)
        {
            AchievementBook.ResetAchievementBeforeEveryMatch();
            // One short of full, so a single feat completes the level: 25 becomes 24, and the
            // check below adds the last one.
            CONTROLLER.achievementsDataFile.activeAchievements.Where(record => record.achievementId < TarvoAchievementData.FirstOfCoins).ToList()
                .ForEach(record => record.currentUnitCount = record.maxUnitCount - 1);
            foreach (var moment in AchievementTests.Moments)
            {
                // Index 2 is the moment in which the feat is done; 0 is its number and 1 the
                // moment near it.
                Feat.Check((FeatMoment)moment[2]);
            }
            GameModel.AddMatchLootCoinsForAchievements(350_000, isFinal: true);
            CONTROLLER.TriggerSaveAchievementAction();
        }

        Assert.True(IsAllDone, $"{CONTROLLER.achievementsDataFile.activeAchievements.Count} are left.");
        Assert.All(CONTROLLER.achievementsDataFile.completedAchievements, record => Assert.Equal(record.achievementId == 19 ? 0 : 2, record.level));
    }
}
