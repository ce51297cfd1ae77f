/*
 * Checks what the daily cards and the pack cost, whom they bring and when they run out. The deals
 * are fetched first, since PlayerDeals.Daily and Combo are read after that; an order then takes
 * the gold and marks the players as owned. Accounts live in the files of the local service, which
 * one test rewrites to reach a nearly complete collection.
 */
using System.Text.Json.Nodes;

namespace Tests;

public sealed class DealTests : IDisposable
{
    private readonly OnlineGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_card_costs_its_price_once_and_is_there_on_every_machine()
    {
        game.SignUp("ann");
        game.Await(PlayerDeals.GetPlayerDealsDatas(isPack: false, canShowPopups: false));
        var deal = PlayerDeals.Daily[0];
        // Exactly the price of one card, so the second order can neither be paid nor go unnoticed:
        // the gold stays at 0 and the notice says why.
        Wallet.Revise_Gold(Wallet.Earn, deal.Cost);

        game.Await(DealOrders.UpdatePlayerDealsPurchaseStatustoserver(deal));
        game.Await(DealOrders.UpdatePlayerDealsPurchaseStatustoserver(deal));

        Assert.Equal((0, true), (CONTROLLER.Gold, deal.IsPurchased));
        Assert.Equal("Already Purchased", Notice.Now.Split(" | ")[0]);
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        // Signed out, the card belongs to nobody here. After the local files are gone as well,
        // ownership can come back from the service alone.
        Assert.False(deal.Players[0].IsOwned);
        game.ForgetPlayers();
        game.SignIn("ann");
        Assert.True(deal.Players[0].IsOwned);
    }

    [Fact]
    public void A_new_account_has_a_choice_for_each_eleven()
    {
        game.SignUp("ann");
        foreach (var (league, owned) in new[] { (CONTROLLER.allTeamBiosMen, Men), (CONTROLLER.allTeamBiosWomen, CONTROLLER.totalUserData.userData.WTarvo) })
        {
            var players = owned.UnlockedPlayers.ConvertAll(mid => league.GetBioData(mid)!);
            Assert.Equal((15, 8), (players.Count, players.Count(UltimateTeamDataHandler.Bowls)));
            Assert.Single(players, player => UltimateTeamDataHandler.RoleOf(player) == UltimateTeamPlayerType.WK);
            Assert.True(players.GroupBy(player => player.Tid).All(club => club.Count() <= UltimateTeamDataHandler.MaxPlayersFromAClub));
        }
    }

    [Fact]
    public void A_pack_brings_all_its_players()
    {
        game.SignUp("ann");
        Wallet.Revise_Gold(Wallet.Earn, 1000);
        game.Await(PlayerDeals.GetPlayerDealsDatas(isPack: true, canShowPopups: false));

        game.Await(DealOrders.UpdatePlayerDealsPurchaseStatustoserver(PlayerDeals.Combo!));

        Assert.Equal(1000 - PlayerDeals.Combo!.Cost, CONTROLLER.Gold);
        Assert.All(PlayerDeals.Combo.Players, player => Assert.True(player.IsOwned));
    }

    /// <summary>
    /// Left is the number of women not yet owned, while all men are. Four still make a pack; three
    /// are sold as cards but give status 2 for the pack; with none left both give 3.
    /// </summary>
    [Theory]
    [InlineData(4, "1", "1")]
    [InlineData(3, "1", "2")]
    [InlineData(0, "3", "3")]
    public void The_last_players_are_sold_one_by_one(int left, string cards, string pack)
    {
        game.SignUp("ann");
        var file = $"service/{CONTROLLER.ud_uID}.json";
        var account = JsonNode.Parse(Files.Read(file)!)!;
        // The key in the file comes from the name of the property Men below, so renaming that
        // changes what is written here.
        account[nameof(Men)] = MidsOf(CONTROLLER.allTeamBiosMen.BioData);
        account["Women"] = MidsOf(CONTROLLER.allTeamBiosWomen.BioData.Skip(left));
        Files.Write(file, account.ToJsonString());
        // The file was changed behind the back of the running game, so it has to start again to go
        // by it.
        game.Restart();
        Assert.Equal(cards, game.Await(PlayerDeals.GetPlayerDealsDatas(isPack: false, canShowPopups: false)).Status);
        Assert.Equal(pack, game.Await(PlayerDeals.GetPlayerDealsDatas(isPack: true, canShowPopups: false)).Status);
    }

    /// <summary>
    /// Each film takes 5 percent of 250, that is 12.5: one leaves 237.5, rounded to 238, and three
    /// leave 212.5, rounded to 212, so halves go to the even number. Nine films count as three.
    /// Three times 40 percent would be more than the price, which stops at 0.
    /// </summary>
    [Theory]
    [InlineData(250, 5, 0, 250)]
    [InlineData(250, 5, 1, 238)]
    [InlineData(250, 5, 2, 225)]
    [InlineData(250, 5, 3, 212)]
    [InlineData(250, 5, 9, 212)]
    [InlineData(250, 40, 3, 0)]
    public void A_film_takes_its_part_off_the_price_a_few_times(int price, int percent, int films, int cost)
    {
        GameSettings.DailydealRvPercent = percent;
        Assert.Equal(cost, new PlayerDeal(false, [new(true, 101, 1)], price, "", false) { RV = films }.Cost);
    }

    private static JsonArray MidsOf(IEnumerable<BioData> players) => [.. players.Select(player => (JsonNode)player.Mid)];

    private static MonoUserData Men => CONTROLLER.totalUserData.userData.Tarvo;
}
