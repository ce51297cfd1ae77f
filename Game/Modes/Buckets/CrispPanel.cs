/*
 * Leads from the menu into the sixes challenge. Show sets the game mode and brings the league
 * choice, the best result and the club's name up to date; a change of league sets
 * CONTROLLER.genderState and refreshes the name. Next either sends a player without a club to
 * choose one, or prepares the teams and starts the challenge.
 */
using SkiaSharp;

namespace Game;

/// <summary>The way into the challenge of sixes: its rules in three lines, and the league in which it is played.</summary>
public sealed class CrispPanel : Panel
{
    private readonly Text club = new("", TextStyle.Label, Tone.Optic), best = new("", TextStyle.Label, Tone.Optic);
    private Choice league = null!;

    protected override Action? Back => GoBack;

    public override void Show()
    {
        CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge;
        var isMen = GenderSelectionPanel.GetPreviousGenderState();
        base.Show();
        // The choice is made in Layout and is null before that, so it may only be touched after
        // base.Show. Place 0 is Men and 1 is Women, as in the callback there.
        league.Chosen = isMen ? 0 : 1;
        best.Value = BucketChallenge.Best > 0 ? $"Your best: {PlainNumber.Write(BucketChallenge.Best)} points" : "";
        Refresh();
    }

    /// <summary>The player's club of that league goes out to bat. Who has none chooses it first.</summary>
    public void Next()
    {
        // A negative Hid means that no club is chosen. The panel stays open and nothing is kept or
        // started, so Play can be pressed again afterwards.
        if (CONTROLLER.totalUserData.userData.League.Hid < 0)
        {
            gameController.changeHomeTeam.Show();
            return;
        }
        // The league is kept and myTeamIndex set before the teams are loaded, and StartGame comes
        // last, when all of this stands.
        GenderSelectionPanel.Keep();
        CONTROLLER.myTeamIndex = CONTROLLER.totalUserData.userData.League.Hid;
        JSONReader.GetTarvoTeams();
        Disable();
        BucketChallenge.StartGame();
    }

    public void GoBack()
    {
        gameController.mainMenuManager.Show();
        Disable();
    }

    protected override Widget Layout()
    {
        league = new Choice(0, place =>
        {
            // The league must be set before Refresh, which reads the club's Hid anew.
            CONTROLLER.genderState = place == 0 ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women;
            Refresh();
        }, "Men", "Women");
        return Page.Of(
            PageBackdrop.Dim(),
            Page.Header(club, new Text("Sixes challenge", TextStyle.Title), GoBack, Page.Wallet()),
            new Row(
                40,
                new Layers(new Drawing(0, 0, PaintSlab), new Drawing(300, 370, (canvas, box) => BucketPicture.Draw(canvas, box, 9)).At(.5f, 1, 0, -30))
                    .Size(500),
                new Column(
                    18,
                    Rule(Icon.Loft, "Every ball is a chance", "Let go at mid-pitch: only a PERFECT swipe clears the rope."),
                    Rule(Icon.Trophy, "Far is better", "Each six brings a quarter of its metres in points."),
                    Rule(Icon.Heart, "Three lives", "Any other ball costs one of them."),
                    new Space(10),
                    new Row(0, new Text("League", TextStyle.Label, Tone.Text2).Grow(), best), league).Packed(along: Side.Middle).Grow()).Packed(Side.Stretch).Grow(),
            Page.Foot(new Button("Play", Next, main: true, height: 60).Size(260), ("ESC", "Back"), ("ENTER", "Play")));
    }

    private static Plate Rule(Icon sign, string title, string text) => new(Skin.Glass, (24, 16), new Row(
        22, sign.Sized(40, Tone.Optic),
        new Column(0, new Text(title, TextStyle.Heading), new Text(text, TextStyle.Body.At(18), Tone.Text2)).Packed(Side.Start).Grow()));

    /// <summary>
    /// The colour is looked up at each painting and not stored, so Refresh need not touch it. Hid
    /// may be negative here too.
    /// </summary>
    private static void PaintSlab(SKCanvas canvas, SKRect box) =>
        Stripes.Draw(canvas, box, ClubColours.Of(CONTROLLER.totalUserData.userData.League.Hid).Main.Deep());

    /// <summary>
    /// ElementAtOrDefault gives null for a negative or too large index, so a player without a club
    /// sees an empty line and no exception.
    /// </summary>
    private void Refresh() => club.Value = CONTROLLER.TeamList.ElementAtOrDefault(CONTROLLER.totalUserData.userData.League.Hid)?.teamName ?? "";
}
