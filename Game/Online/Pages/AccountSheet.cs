/*
 * Fills the account page with the player's name, home clubs, balances and the buttons for his next
 * steps. The constructor reads the account once, chooses the row for a guest or for an account,
 * and hands all lines to AccountForm.Draw. Clicks go to the UserAccountHandler it was given. Name
 * and clubs stay as they were when the sheet was built, so a change there needs a new sheet.
 */
namespace Game;

/// <summary>Who plays, and what is his.</summary>
internal sealed class AccountSheet : AccountForm
{
    private const float Wide = 600;

    public AccountSheet(UserAccountHandler page)
    {
        var isGuest = CONTROLLER.LoginBy == PHPManager.Guest;
        var gamer = Preferences.Get(WalletSync.TARVO_GAMER_ID, "");
        var clubs = new Button("Change clubs", page.ChangeClubs, height: 56).Size(190);
        Draw(
            isGuest ? "Without an account" : "Signed in with e-mail", isGuest ? "Guest" : $"{CONTROLLER.ud_FirstName} {CONTROLLER.ud_LastName}", Wide,
            new Text($"Gamer {gamer}", TextStyle.Label, Tone.Text2).Shown(gamer.Length > 0),
            new Row(14, Home("Men's club", isWomen: false), Home("Women's club", isWomen: true)),
            new Row(10, Worth("Coins", Money.Coin(28), () => CONTROLLER.Coins), Worth("Gold", Money.GoldBar(28), () => CONTROLLER.Gold),
                Worth("Points", Icon.Ranking.Sized(26, Tone.Text2), () => CONTROLLER.XPs)),
            isGuest
                ? new Row(14, new Button("Sign in", () => page.ShowPanels(UserAccountHandler.SignIn), main: true, height: 56).Size(210),
                    clubs, new Space(), new Text("Get free rewards", TextStyle.Label, Tone.Optic))
                : new Row(
                    14, new Button("Edit profile", () => page.ShowPanels(UserAccountHandler.Profile), main: true, height: 56).Size(210), clubs, new Space(),
                    new Button(page.SignOut, new Row(10, Icon.Door.Sized(24, Tone.Text2), new Text("Sign out", TextStyle.Label.At(17)))).Named("SignOut")),
            LegalPages.All());
    }

    private static Plate Home(string league, bool isWomen)
    {
        // Below zero means that no club is chosen. The crest and colours then use club 0 to stay
        // in range, and the crest's On is false.
        var club = (isWomen ? CONTROLLER.totalUserData.userData.WTarvo : CONTROLLER.totalUserData.userData.Tarvo).Hid;
        // Cut into two parts at most, for the small and the large line: "No club yet" gives "No"
        // and "club yet".
        var name = (CONTROLLER.TeamList.ElementAtOrDefault(club)?.teamName ?? "No club yet").Split(' ', 2);
        var colour = ClubColours.Of(Math.Max(0, club)).Main.Deep();
        return new Plate(new Skin(colour.Light(.12f), colour.Dark(.3f), 8), (18, 16), new Row(
            14,
            new Crest(Math.Max(0, club), 66) { On = club >= 0 },
            new Column(-3, new Text(league, TextStyle.Label.At(14)), new Text(name[0], TextStyle.Name.At(19)), new Text(name[^1], TextStyle.Heading.At(26)))
                .Grow())).Grow();
    }

    /// <summary>
    /// The amount comes as a function, not a number, so LiveNumber can read the balance again after
    /// the sheet is built.
    /// </summary>
    private static Plate Worth(string what, Drawing sign, Func<int> amount) =>
        new Plate(Skin.Glass with { Radius = 8 }, (18, 9),
            new Column(0, new Text(what, TextStyle.Label.At(14), Tone.Text2), new Row(10, sign, new LiveNumber(amount)))).Grow();
}
