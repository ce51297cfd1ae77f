/*
 * Shows one player's profile above the page. ShowForU11 sets the player, the club and the league
 * and then calls Show, which looks up his biography and fills the texts from it. The two painters
 * read the same three fields whenever they draw. So the fields must be set before Show; a later
 * change reaches the picture and the slab, but not the texts until Show runs again.
 */
using SkiaSharp;

namespace Game;

/// <summary>All about one player: his face, his figures and his story.</summary>
public sealed class PlayerCard : PanelAbove
{
    private const float PictureWidth = 680;

    /// <summary>His own number in the league, the club whose colours he stands in, and his league.</summary>
    public int mid, tid;
    public CONTROLLER.GenderState genderState;

    private readonly Crest teamLogo = new(0, 36);
    private readonly Text
        club = new("", TextStyle.Strong),
        role = new("", TextStyle.Label, Tone.Optic),
        firstName = new("", TextStyle.Title, Tone.Text2),
        playerNameText = new("", TextStyle.Hero.At(80)),
        bioMainText = new("", TextStyle.Body.At(18)) { Lines = 40 };

    private readonly ShirtNumber number = new(150) { Colour = SKColors.White.Fade(.7f) };
    private readonly Plate debut = Marks.Chip("Debut", Tone.Optic);
    private readonly Row sidePanelStats = new(10);
    private readonly Grid mainPanelStats = new(3, 10);
    private readonly ScrollView bioMainTextScrollRect;

    /// <summary>
    /// Built in the constructor, because a field initialiser can't use another instance field such
    /// as bioMainText.
    /// </summary>
    public PlayerCard() => bioMainTextScrollRect = new ScrollView(new Column(0, bioMainText)) { HasSoftEnds = true };

    /// <summary>
    /// Each league has its own table, so mid finds the right player only together with the matching
    /// genderState.
    /// </summary>
    private Bios Biographies => genderState == CONTROLLER.GenderState.Men ? CONTROLLER.allTeamBiosMen : CONTROLLER.allTeamBiosWomen;

    public override void Show()
    {
        // This test stands before base.Show, so a player without a biography leaves a line in the
        // log and opens no empty card.
        if (Biographies.GetBioData(mid) is not { } bio)
        {
            Log.Write($"Nothing is known of player {mid}.");
            return;
        }
        base.Show();
        AnalyticsController.Instance.logEvent("PlayerProfile_Bio");
        Fill(bio);
        // The same scroll view serves one player after another; without this, a story could open
        // where the last one was left.
        bioMainTextScrollRect.Part = 0;
    }

    /// <summary>
    /// The parameter club hides the text field of that name, and mid needs "this." for the same
    /// reason.
    /// </summary>
    public void ShowForU11(int mid, int club, CONTROLLER.GenderState league)
    {
        (this.mid, tid, genderState) = (mid, club, league);
        Show();
    }

    /// <summary>
    /// The order is the depth: the slab, the shirt number on it, the player in front of both, then
    /// the button and the texts.
    /// </summary>
    protected override Widget Layout() => new Layers(
        new Plate(Skin.None, 0, PageBackdrop.Dim(.8f)) { Blocks = true },
        new Drawing(0, 0, PaintSlab),
        number.At(0, 0, 372, 40),
        new Drawing(0, 0, PaintPlayer),
        Page.Sign(Icon.Back, Disable, 50).Named("Back").At(0, 0, 40, 24),
        new Column(
            8,
            new Row(12, teamLogo, club, role, debut),
            new Column(-12, firstName, playerNameText).Packed(Side.Start),
            sidePanelStats,
            new Space(4),
            mainPanelStats,
            new Space(4),
            bioMainTextScrollRect.Size(height: 230)).Size(width: 616).At(1, .5f, -40));

    /// <summary>
    /// The place decides the look: the first figure is light and grows by 1.35 against 1. Career
    /// leaves out lines without a value, so for a debutant "Runs" comes first instead of
    /// "Batted/bowled".
    /// </summary>
    private static Plate Figure((string Heading, string Value) line, int place) => new Plate(
        place == 0 ? new Skin(Tone.Chalk, Radius: 5, Shadow: 6) : Skin.Glass with { Radius = 5 }, (16, 8),
        new Column(-2, new Text(line.Heading, TextStyle.Label.At(14), place == 0 ? Tone.Slate5 : Tone.Text2), new Text(
            line.Value, TextStyle.Number.At(36), place == 0 ? Tone.Ink : Tone.Text))).Grow(place == 0 ? 1.35f : 1);

    private void Fill(BioData bio)
    {
        (teamLogo.Club, club.Value) = (tid, CONTROLLER.TeamList.ElementAtOrDefault(tid)?.teamName ?? "");
        (number.Value, role.Value, debut.On) = ($"{bio.JNo:00}", PlayerFigures.GetPlayerRoll(bio), PlayerFigures.IsDebut(bio));
        (firstName.Value, playerNameText.Value) = QuickPlayManager.TwoLines(bio.Name);
        // Select hands Figure the index along with each line, and that index is its place.
        sidePanelStats.Fill([.. PlayerFigures.Career(bio).Select(Figure)]);
        mainPanelStats.Fill([.. PlayerFigures.Person(bio).Select(line => new Column(
            -2, new Text(line.Heading, TextStyle.Label.At(14), Tone.Text3), new Text(line.Value, TextStyle.Strong.At(18))).Packed(Side.Start))]);
        bioMainText.Value = bio.Bio;
    }

    /// <summary>
    /// Runs from 60 before the box's left edge to 590 past it, so 650 wide whatever the width of
    /// the page.
    /// </summary>
    private void PaintSlab(SKCanvas canvas, SKRect box) =>
        Stripes.Draw(canvas, box with { Left = box.Left - 60, Right = box.Left + 590 }, ClubColours.Of(tid).Main.Deep().Light(.1f));

    private void PaintPlayer(SKCanvas canvas, SKRect box)
    {
        if (Photo.Of(Photo.Face(mid, genderState == CONTROLLER.GenderState.Women)) is { } picture)
        {
            // The height follows from the fixed width, so the face keeps its proportions: a
            // picture of 340 by 400 is drawn 680 by 800. It stands on the bottom edge, and a
            // taller one reaches further up.
            var height = PictureWidth * picture.Height / picture.Width;
            canvas.DrawImage(
                picture, SKRect.Create(box.Left - 75, box.Bottom - height, PictureWidth, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
    }
}
