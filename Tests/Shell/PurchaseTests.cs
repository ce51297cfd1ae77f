/*
 * Follows goods of the store from the purchase to where they are used. Each test opens a MenuWalk,
 * gives the player gold where he needs it, and presses his way through the store by the names of
 * its controls. Results are read from the wallet, from the texts, or from the parts of the running
 * scene, so a purchase that is only noted but not shown fails.
 */
namespace Tests;

public sealed class PurchaseTests
{
    /// <summary>From the store through a new start of the program into a match, where the player changes his mind.</summary>
    [Fact]
    public void What_is_bought_is_there_at_once_and_seen_in_the_next_match()
    {
        using var menu = new MenuWalk();
        Wallet.Revise_Gold(Wallet.Earn, 1000);
        Wallet.Revise_Coins(Wallet.Earn, 5000);
        menu.Press("Store", "Special FX", "Ball trails", "Store_Sfx_BT_1", "YES", "OK", "Use1", "Impact hits", "Store_Sfx_IH_2", "YES", "OK", "Use2");
        menu.Press("Boosters", "BoosterPack_1", "YES", "OK");
        // The second pack was bought, so the first still tells 0 and the second 100, without the
        // page being opened again.
        Assert.Equal(["You have 0", "You have 100"], Notice.Texts(Scene.Current.Root).Where(text => text.StartsWith("You have", StringComparison.Ordinal)));

        // Empties what memory holds of the player and has it fetched anew, as a new start would.
        // What the match shows afterwards must come from what was kept.
        CONTROLLER.totalUserData = new();
        UserDataSynchronizer.instance!.GetUserData();
        menu.Strike("Escape");
        menu.Press("Quick play", "Pick squad", "Start match");
        // Enter is struck until play offers the button for the effects; the limit of 60 turns a
        // way that is stuck into a failure instead of an endless loop.
        for (var strike = 0; strike < 60 && !MenuWalk.Offered().Contains("Effects"); strike++)
        {
            menu.Strike("Enter");
        }
        // One purchase of an impact hit sets both the hit and its trail to 2. Choosing the first
        // hit below puts both back to 0 and leaves the ball's trail at 1.
        Assert.Equal((1, 2, 2), Worn());
        menu.Press("Effects", Effects.HitNames[0]);
        Assert.Equal((1, 0, 0), Worn());

        // Asks the renderers in the scene and not the stored choice, so it tells what is really
        // worn.
        static (int Trail, int Hit, int HitTrail) Worn()
        {
            var effects = Scene.Current.Find("Effects")!;
            return (effects.Get<BowlerBallTrailRenderer>()!.CurrentEquippedIndex, effects.Get<BatsmanImpactHitRenderer>()!.CurrentEquippedIndex,
                effects.Get<BatsmanImpactTrailRenderer>()!.CurrentEquippedIndex);
        }
    }

    /// <summary>Enter led back to the effect that he had before.</summary>
    [Fact]
    public void Who_has_bought_an_effect_uses_it_by_striking_enter_again()
    {
        using var menu = new MenuWalk();
        Wallet.Revise_Gold(Wallet.Earn, 1000);
        menu.Press("Store", "Special FX", "Store_Sfx_BT_1", "YES");
        // The two strokes take the place of OK and Use1 in the longer way above.
        menu.Strike("Enter", "Enter");
        Assert.Equal(1, Effects.Chosen(Effects.Trails));
    }

    [Fact]
    public void Who_lacks_gold_for_an_effect_can_fetch_it_and_comes_back_to_the_effect()
    {
        using var menu = new MenuWalk();
        // No gold was given, so YES leads on to the free rewards, and one Escape must lead back to
        // the same tab.
        menu.Press("Store", "Special FX", "Store_Sfx_BT_1", "YES");
        Assert.True(Camera.Current!.IsSoft, "The ball of the effect flies behind the free rewards.");
        menu.Strike("Escape");
        Assert.Contains("Store_Sfx_BT_1", MenuWalk.Offered());
        Assert.False(Camera.Current!.IsSoft);
    }

    [Fact]
    public void Boosters_are_shown_by_players_whom_there_is_a_photograph_of_also_beside_an_own_eleven()
    {
        using var menu = new MenuWalk();
        (CONTROLLER.gameMode, CONTROLLER.myTeamIndex) = (CONTROLLER.GameMode.Zezodadu11, Sides.OwnEleven);
        menu.Press("Store", "Boosters");
        var figures = Figures(GameController.instance!.storeTarvo.panel).ToArray();
        Assert.Equal(2, figures.Length);
        Assert.All(figures, static figure => Assert.NotNull(Assets.Load<SkiaSharp.SKImage>(figure.Photo)));

        // Stops at a figure and does not look into its children, so each figure counts once.
        static IEnumerable<PhotoFigure> Figures(SceneObject part) =>
            part is PhotoFigure figure ? [figure] : part.Children.SelectMany(Figures);
    }

    /// <summary>The store was open at midnight, and the service has drawn other players since.</summary>
    [Fact]
    public void Who_orders_a_player_of_yesterday_sees_those_of_today()
    {
        using var menu = new MenuWalk();
        // Built from local time, because the day must turn by the player's own midnight: two
        // minutes after 23:59 it is 00:01 of the next day.
        var now = new DateTime(2027, 6, 5, 23, 59, 0, DateTimeKind.Local).ToUniversalTime();
        TrustedClock.Device = () => now;
        var signUp = PHPManager.Instance.SignUp("ann", "Smith", "ann@mail.org", "secret1", avatar: 2);
        menu.WaitUntil(() => signUp.IsDone);
        Wallet.Revise_Gold(Wallet.Earn, 1000);
        menu.Press("Store", "Daily deals");
        menu.WaitUntil(() => Cards().Length == 3);
        var before = Cards();
        now = now.AddMinutes(2);
        // Draws the new day's players behind the open page. From here on the cards still show
        // yesterday's, while PlayerDeals.Daily holds today's, and the order below picks one that
        // is only among the former.
        var other = PlayerDeals.GetPlayerDealsDatas(isPack: false, canShowPopups: false);
        menu.WaitUntil(() => other.IsDone);

        // By chance somebody may be on sale on both days.
        menu.Press(before.Except(PlayerDeals.Daily.Select(static deal => $"Buy{deal.Players[0].Mid}")).First(), "YES");
        menu.WaitUntil(() => Cards() is { Length: 3 } cards && !cards.SequenceEqual(before));
        menu.Wait(2);

        // The order was turned down without a popup and without a price: all 1000 gold is still
        // there.
        Assert.Equal(("", 1000), (Notice.Now, CONTROLLER.Gold));
        Assert.Contains("A new day: these players are on sale now.", Notice.Texts(Scene.Current.Root));

        static string[] Cards() => [.. MenuWalk.Offered().Where(name => name.StartsWith("Buy", StringComparison.Ordinal))];
    }
}
