/*
 * Checks that the player's balances stay right however play, syncing, failing writes and restarts
 * interleave. One test draws its steps from a seeded generator and books each change in an array
 * of its own, which it compares with the wallet after every step and once more when the reports
 * have settled. The other keeps the service from writing the player's record while matches are
 * posted, then signs out and in and reads the points from the ranks.
 */
namespace Tests;

public sealed class LedgerSyncTests
{
    /// <summary>Earning, paying, telling the service, a disk that fails, restarts: in any order the player has what a book of its own says.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Random_orders_of_play_sync_and_failure_agree_with_an_independent_book(int seed)
    {
        using var game = new OnlineGame();
        game.SignUp("ann");
        var (dice, book) = (new Lot(seed), new int[6]);
        // The book's indexes follow both WalletItem.All and the table in Revise. Whoever has just
        // signed up already holds 1 at index 5.
        book[5] = 1;
        IDisposable? obstacle = null;
        for (var step = 0; step < 300; step++)
        {
            var item = dice.Below(6);
            switch (dice.Below(12))
            {
                case < 4:
                    var earned = dice.Below(500);
                    book[item] += earned;
                    Revise(item, Wallet.Earn, earned);
                    break;
                case < 7:
                    // Below leaves out its end, so the + 1 lets the whole balance go and still
                    // gives 0 for an empty one. Nothing is overdrawn.
                    var paid = dice.Below(book[item] + 1);
                    book[item] -= paid;
                    Revise(item, Wallet.Spend, paid);
                    break;
                case < 9: WalletSync.SyncPointsToServer(); break;
                case 9:
                    // 7 coins bring no point, 70 bring 7.
                    var coins = dice.Below(300);
                    book[2] += coins / 10;
                    WalletSync.PostLBdatasTEMP(coins, 1, 1 + dice.Below(3), showLoading: false);
                    break;
                // This draw sets the obstacle and the next one of its kind lifts it; the guard
                // makes sure that the case below has one to dispose of.
                case 10 when obstacle is null: obstacle = game.Block($"service/{CONTROLLER.ud_uID}.json"); break;
                case 10:
                    obstacle.Dispose();
                    obstacle = null;
                    break;
                default:
                    if (dice.Below(8) == 0)
                    {
                        game.Restart();
                    }
                    break;
            }
            // With 0 to 3 steps a request may still be under way when the next draw comes.
            game.Run(dice.Below(4));
            Assert.Equal(book, WalletItem.All.Select(each => each.Held()));
        }
        obstacle?.Dispose();
        // One may be on its way, one may wait since a failure, each club may have its own, and the last tells the rest.
        for (var report = 0; report < 6; report++)
        {
            game.Await(WalletSync.SyncPointsToServer());
        }
        Assert.Equal(book, WalletItem.All.Select(each => each.Held()));
        Assert.All(WalletItem.All, each => Assert.Equal((0, 0), (each.Earned(), each.Spent())));
    }

    [Fact]
    public void Points_of_matches_that_the_service_did_not_hear_of_reach_the_ranks_of_their_clubs_later()
    {
        using var game = new OnlineGame();
        game.SignUp("ann");
        using (game.Block($"service/{CONTROLLER.ud_uID}.json"))
        {
            foreach (var (coins, club) in new[] { (120, 4), (80, 6), (30, 7), (50, 4) })
            {
                WalletSync.PostLBdatasTEMP(coins, 1, club, showLoading: false);
                game.Await(WalletSync.SyncPointsToServer());
            }
        }
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        game.SignIn("ann");
        // A tenth of the coins, summed by club: 12 + 5 for club 4, 8 for club 6, 3 for club 7.
        Assert.Equal(("17", "8", "3"), (PointsOf(4), PointsOf(6), PointsOf(7)));

        string PointsOf(int club)
        {
            // Hid counts clubs from 0, a posted match from 1.
            CONTROLLER.totalUserData.userData.Tarvo.Hid = club - 1;
            return Request.Line(game.Await(LB_Datas.GetLBdatasFromServer(1, 2)).Find("mydetails") ?? default, "game_points");
        }
    }

    private static void Revise(int item, int type, int amount) => new Action<int, int>[]
    {
        Wallet.Revise_Gold, Wallet.Revise_Coins, Wallet.Revise_Points,
        Wallet.Revise_Boosters_SpDelivery, Wallet.Revise_Boosters_PowerHit, Wallet.Revise_Tickets,
    }[item](type, amount);

    /// <summary>Draws that nothing in the game disturbs.</summary>
    private sealed class Lot(int seed)
    {
        private uint state = (uint)seed * 2654435761;

        public int Below(int end)
        {
            state = state * 1664525 + 1013904223;
            // Gives 0 to end - 1, so end must be at least 1: with 0 the remainder would throw.
            return (int)((state >> 8) % (uint)end);
        }
    }
}
