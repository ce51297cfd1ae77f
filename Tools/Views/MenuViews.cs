using Engine;
using Game;

namespace Tools.Views;

/// <summary>The pages of the menu and what opens over them.</summary>
internal static class MenuViews
{
    private static GameController Hub => GameController.instance!;

    private static PopupHandler Popups => PopupHandler.instance!;

    public static IEnumerable<View> All =>
    [
        Of("menu", () => { }),
        Of("menu-left", LeaveMatches),
        Of("settings", () => Hub.settingsPage.ShowMe()),
        Of("home", () => Hub.mainMenuManager.ModifyHomeTeam()),
        Of("league", () => Hub.mainMenuManager.PlayFromMainMenu((int)CONTROLLER.GameMode.SuperOver)),
        Of("quick-play", SetUp),
        Of("opponent", () => FromSetUp(Hub.quickPlayManager.ChooseOpponentTeam)),
        Of("another-club", () => FromSetUp(Hub.quickPlayManager.ChangeMyTeam)),
        Of("ground", () => FromSetUp(Hub.quickPlayManager.ChooseStadium)),
        Of("squad", () => FromSetUp(Hub.quickPlayManager.OnManageSquad)),
        Of("player", () => FromSetUp(() =>
        {
            Hub.quickPlayManager.OnManageSquad();
            Hub.squadManager.ProfileClick(0);
        })),
        Of("eleven", () => OwnEleven()),
        Of("eleven-drag", () =>
        {
            OwnEleven();
            Carry("Player", from: 4, to: 2);
        }),
        Of("eleven-tour", () => OwnEleven("How it works")),
        Of("eleven-tour-list", () => OwnEleven(["How it works", .. Enumerable.Repeat("Next", 5)])),
        Of("eleven-tour-end", () => OwnEleven(["How it works", .. Enumerable.Repeat("Next", 9)])),
        Of("eleven-draft", () => OwnEleven("Player", "Replace")),
        Of("eleven-locked", () => OwnEleven("Locked")),
        Of("account", () => Hub.mainMenuManager.AccountBtnClick()),
        Of("achievements", () =>
        {
            AchievementBook.InitTrophy();
            Hub.mainMenuManager.ShowTrophies();
        }),
        Of("bonus", () => Hub.mainMenuManager.ShowSignInBonus()),
        Of("update", () =>
        {
            AppUpdate.ForceUpdate = true;
            Hub.mainMenuManager.Show();
        }),
        Of("toast", () => Toast.Show("Settings saved")),
        Of("message", () => LoadingScreen.ShowMe("General", "Asking the pavilion...")),
        Of("popup-one", () => Popups.singleActionPopup.Show("Complete 2 quick play matches to\nunlock full tournament", "OK", null, closeWanted: true)),
        Of("popup-two",
            () => Popups.twoActionPopup.Show("Changing home team will delete your Tournament progress. Proceed anyway?", "YES", "CANCEL", null, null)),
        Of("popup-wide", () => Popups.doubleMaxPopup.Show("Which match?", "Go on with the match that was left", "Begin another one", null, null)),
        Of("popup-three", () => Popups.threeActionPopup.Show("Your gloves are off. What now?", "Play on", "Rest", "Leave", null, null, null)),
        Of("popup-charge", () => Popups.chargePopup.Show("Playing this match again costs", "PAY", "CANCEL", null, null, 900, 5)),
        Of("popup-ways", () => Popups.threeActionPopupWithImageNCharge.Show("Are you sure you want to restart the challenge?", 90, null, null)),
    ];

    /// <summary>In every mode a match waits.</summary>
    private static void LeaveMatches()
    {
        SetUp();
        JSONReader.GetMyTeamList();
        JSONReader.GetOppTeamList();
        (Sides.UserClub.currentMatchScores, Sides.UserClub.currentMatchWickets, Sides.UserClub.currentMatchBalls) = (126, 10, 101);
        AutoSave.SaveNow();
        foreach (var key in new[] { "Tour_Tarvo", "Tour_U11Tarvo", "SO_WTarvo" })
        {
            EncryptedPrefs.SetString(key, AutoSave.ReadFile());
        }
        Hub.mainMenuManager.Show();
    }

    private static void SetUp() => Hub.mainMenuManager.PlayFromMainMenu((int)CONTROLLER.GameMode.QuickPlay);

    private static void FromSetUp(Action next)
    {
        SetUp();
        next();
    }

    /// <summary>The player owns three of each club and has put eleven of them into his order.</summary>
    private static void OwnEleven(params string[] pressed)
    {
        var (record, players) = (CONTROLLER.totalUserData.userData.Tarvo, CONTROLLER.allTeamBiosMen.BioData.Where(player => player.Pid % 5 == 2).ToArray());
        record.UnlockedPlayers = [.. players.Select(player => player.Mid)];
        CONTROLLER.genderState = CONTROLLER.GenderState.Men;
        var squad = new UltimateSquadManeger(new OwnEleven(isMen: true), _ => { });
        Array.ForEach(players, player => squad.Eleven.Draft(player, squad.Eleven.Players.Count % 11));
        squad.Eleven.MakeCaptain(players[0]);
        squad.Eleven.MakeKeeper(squad.Eleven.Players.First(Game.OwnEleven.CanKeep));
        EncryptedPrefs.SetString("U11ShowTutorial", "IstTimeDone");
        Hub.ultimateTeamManeger.Show();
        Hub.mainMenuManager.Disable();
        foreach (var name in pressed)
        {
            InputScript.Offered.First(each =>
                each.Control.Name == name || (each.Control as Button)?.Value == name
                    || (each.Control as Toggle)?.Label.StartsWith(name, StringComparison.Ordinal) == true).Control.Press();
        }
    }

    /// <summary>Holds one of the controls of a name above another one.</summary>
    private static void Carry(string name, int from, int to)
    {
        var places = InputScript.Offered.Where(each => each.Control.Name == name).Select(each => (each.X, Y: App.Size.Y - each.Y)).ToArray();
        Devices.Move(places[from].X, places[from].Y);
        Devices.Press();
        new SceneObject("Hand")
            .Vary(0, 1, .8f, part => Devices.Move(float.Lerp(places[from].X, places[to].X + 40, part), float.Lerp(places[from].Y, places[to].Y - 30, part)));
    }

    public static View Of(string name, Action show) => new(
        name,
        () =>
        {
            var record = CONTROLLER.totalUserData.userData;
            record.Tarvo.Hid = 3;
            record.WTarvo.Hid = 2;
            CONTROLLER.isFirstTime = true;
            CONTROLLER.LoginBy = 3;
            (CONTROLLER.Coins, CONTROLLER.Gold, AppUpdate.ForceUpdate) = (48_250, 340, false);
            JSONReader.LoadAllBios();
            return new MenuScene();
        },
        Steps: 120,
        () => new SceneObject("Opener").Add(new Opener(show)));

    /// <summary>Opens something once the hub has opened the first page.</summary>
    private sealed class Opener(Action show) : Component
    {
        protected override void Begin() => After(.2f, show);
    }
}
