/*
 * Guards the static state that the game and its tests share. The first test changes values of many
 * kinds and expects Defaults.Restore to undo them all; the others check the change events of
 * CONTROLLER and its fixed table of bowler positions.
 */
using System.Numerics;

namespace Tests;

public class StateTests
{
    /// <summary>What would stay changed makes tests depend on their order.</summary>
    [Fact]
    public void Restoring_the_defaults_undoes_every_change()
    {
        // Drawing moves both dice on. Drawing again after the restore must give the same numbers,
        // which shows that they are back at their start; this holds only if they stood there when
        // the test began.
        var (drawn, shown, made) = (Dice.Below(0, 9999), Dice.ForShow.Below(0, 9999), TrustedClock.Device);
        TrustedClock.Device = static () => default;
        AnalyticsController.Instance.LogScreen("a page");
        Assets.Make("Nothing/", static _ => "");
        CONTROLLER.difficultyMode = "hard";
        // Elements inside arrays and nested records are changed too, as putting back the outer
        // references alone would miss them.
        CONTROLLER.Overs[0] = 50;
        CONTROLLER.tournamentPrefKeys[0, 0] = "";
        CONTROLLER.totalUserData.userData.Tarvo.Hid = 3;
        UserXPs.inMatchXPs = 7;
        StoreGoods.CoinStoreDatasList[0].Update(System.Text.Json.JsonSerializer.SerializeToElement(new { price = "40", gain = "600" }));

        Defaults.Restore();

        Assert.Equal(("easy", 0, "TarvoMatches"), (CONTROLLER.difficultyMode, CONTROLLER.Overs[0], CONTROLLER.tournamentPrefKeys[0, 0]));
        Assert.Equal((-1, 0, 15), (CONTROLLER.totalUserData.userData.Tarvo.Hid, UserXPs.inMatchXPs, StoreGoods.CoinStoreDatasList[0].Price));
        Assert.Equal((drawn, shown, made), (Dice.Below(0, 9999), Dice.ForShow.Below(0, 9999), TrustedClock.Device));
        Assert.Empty(AnalyticsController.Instance.Events);
        Assert.Null(Assets.Load<string>("Nothing/"));
    }

    [Fact]
    public void A_striker_is_announced_each_time_and_a_bowler_only_when_he_changes()
    {
        var heard = new List<string>();
        void Striker(int index) => heard.Add($"striker {index}");
        void Bowler(int index) => heard.Add($"bowler {index}");
        CONTROLLER.OnStrikerChange += Striker;
        CONTROLLER.OnBowlerChange += Bowler;

        (CONTROLLER.StrikerIndex, CONTROLLER.StrikerIndex) = (4, 4);
        (CONTROLLER.CurrentBowlerIndex, CONTROLLER.CurrentBowlerIndex) = (9, 9);
        // The events are static, so a handler left behind would go on hearing changes made by
        // later tests.
        CONTROLLER.OnStrikerChange -= Striker;
        CONTROLLER.OnBowlerChange -= Bowler;
        // Nobody listens any more, so 5 is not heard, yet the previous striker 4 is still noted in
        // StrikerIndexOld.
        CONTROLLER.StrikerIndex = 5;

        Assert.Equal(["striker 4", "striker 4", "bowler 9"], heard);
        Assert.Equal(4, CONTROLLER.StrikerIndexOld);
    }

    [Fact]
    public void Each_kind_of_bowler_has_its_run_ups()
    {
        Assert.Equal([4, 4, 3, 3], CONTROLLER.AllbowlerActions.Select(kind => kind.BowlerOTWPos.Length));
        // The two differ by just 0.002, so a mix-up of the tables or a rounding would show here.
        Assert.Equal((-16.652f, -16.65f), (CONTROLLER.AllbowlerActions[0].BowlerOTWPosHL[0].Z, CONTROLLER.AllbowlerActions[0].BowlerATWPosHL[0].Z));
        Assert.Equal(new Vector3(0, 10.5f, -65), CONTROLLER.AllbowlerActions[3].BowlerInitCam[2]);
    }
}
