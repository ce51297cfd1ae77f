/*
 * Shows the player's records in two tabs, open and done, as a list of cards in two columns. Layout
 * makes the list and the tabs; Show then fills in the counts, and each choice of a tab goes
 * through ActivateAchievementVault. Both tabs share one list, whose cards are looked up through
 * Records at the moment they are built.
 */
namespace Game;

/// <summary>All achievements of the player: those under way, and those that are done.</summary>
public sealed class AchievementManeger : Panel
{
    /// <summary>The panel beside the list reaches beyond any window.</summary>
    private const float Tallest = 1100;

    private readonly Text done = new("", TextStyle.Label, Tone.Optic), empty = new("", TextStyle.Heading, Tone.Text2, Side.Middle);
    private LongList list = null!;
    private Tabs tabs = null!;

    protected override Action? Back => BackToMainMenu;

    private static TarvoAchievementsDataFile Book => CONTROLLER.achievementsDataFile;

    /// <summary>
    /// Until Layout has made the tabs there is no choice, and the open achievements are taken.
    /// </summary>
    private List<TarvoAchievementDataSaver> Records => tabs?.Chosen == 1 ? Book.completedAchievements : Book.activeAchievements;

    /// <summary>The menu has been entered: what the last match has brought is counted.</summary>
    public override void Initialise()
    {
        // Comes before saving, because it sets flags for the toasts already given, and those flags
        // are part of the text kept by the service.
        CoinAchievements.CheckAchievementsNGenerateLocalNotification();
        CONTROLLER.TriggerSaveAchievementAction();
    }

    public override void Show()
    {
        CONTROLLER.TriggerSaveAchievementAction();
        base.Show();
        tabs.Count(0, Book.activeAchievements.Count);
        tabs.Count(1, Book.completedAchievements.Count);
        done.Value = $"{Book.completedAchievements.Count} of {Book.allAchievements.Count} done";
        ActivateAchievementVault();
    }

    public void BackToMainMenu()
    {
        gameController.mainMenuManager.Show();
        Disable();
    }

    protected override Widget Layout()
    {
        // The list starts with no places; its real length comes with Refresh.
        list = new LongList(0, AchievementCard.Height, 14, place => AchievementCard.Of(Records[place]), columns: 2);
        tabs = new Tabs(0, _ => ActivateAchievementVault(), "Open", "Done");
        return new Layers(
            Page.Of(
                PageBackdrop.Dim(),
                Page.Header(done, new Text("Achievements", TextStyle.Title), BackToMainMenu),
                new Row(0, tabs),
                new Row(0, new Layers(list, empty.At(.5f, .4f)).Size(890), new Space()).Packed(Side.Stretch).Grow(),
                Page.Foot(null, ("ESC", "Back"))),
            Stripes.Of(ClubColours.Of(CONTROLLER.myTeamIndex).Main.Deep().Light(.1f)).Size(340, Tallest).At(1, .5f, 90),
            new PhotoFigure("Photos/Fists", 330).At(1, 1, -135, 190));
    }

    /// <summary>Whoever has scrolled sees the first of them again.</summary>
    private void ActivateAchievementVault()
    {
        // The length must follow the chosen tab, since a place beyond the end of Records would
        // fail when its card is built.
        list.Refresh(Records.Count);
        list.Reveal(0);
        empty.Value = Records.Count > 0 ? "" : tabs?.Chosen == 1 ? "Nothing yet. An achievement is done with its third level." : "All done. Take a bow.";
    }
}
