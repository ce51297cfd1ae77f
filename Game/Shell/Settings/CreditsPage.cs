/*
 * Lays out the credits with two photos, the version and a row of links. The constructor turns each
 * entry of the table into a Block and takes its buttons from Links. Those lead to TarvoLinks,
 * which opens a document by its index, or to feebackPage, which begins a letter. Mailbox picks the
 * address by build type, for the letter as well as for deciding whether the feedback button is
 * there.
 */
namespace Game;

/// <summary>Who and what made the game, with the ways to its documents and to whoever looks after it.</summary>
public sealed class CreditsPage : Widget
{
    /// <summary>
    /// The page shows the entries in this order, each as a heading with its names below.
    /// </summary>
    private static readonly (string Does, string[] Names)[] credits =
    [
        ("Bodies, clips and faces", ["Made by our own code"]),
        ("Eight grounds", ["Planned in a few lines each"]),
        ("In the middle", ["232 players of eight clubs", "Two umpires"]),
        ("Crowd and bats", ["Computed, never recorded"]),
        ("Voices", ["Kokoro by hexgrad", "Apache License 2.0"]),
        ("Instruments", ["MuseScore General by S. Christian Collins", "MIT License"]),
        ("Letters", ["Barlow by Jeremy Tribby", "SIL Open Font License 1.1"]),
        ("Drawing", ["SkiaSharp, Silk.NET", "MIT License"]),
        ("Window and sound", ["SDL3, zlib License", "NVorbis, MIT License"]),
        ("Tea", ["The pavilion at Windover Downs"]),
    ];

    public CreditsPage() => Fill(
        new PhotoFigure("Photos/WalkOut/1", 232).At(0, 1, 130, -16),
        new PhotoFigure("Photos/WalkOut/0", 246).At(0, 1, 290, -6),
        new TarvoCredits(new Column(34, [.. credits.Select(each => Block(each.Does, each.Names))])).Size(640, 470).At(1, 0, -20, -30),
        new Text(BuildData.VersionString, TextStyle.Label.At(14), Tone.Text3).At(0, 1, 0, -16),
        new Row(12, [.. Links()]).At(1, 1, 0, -4));

    /// <summary>Of those who look after this build.</summary>
    private static string Mailbox =>
        BuildData.Address(CONTROLLER.BuildType == CONTROLLER.BUILDTYPES.INTERNATIONAL ? "SupportInternational" : "SupportHome");

    /// <summary>The way to a document by its place: privacy policy, terms, collection statement.</summary>
    public static void TarvoLinks(int status)
    {
        // The order is fixed by the callers: Links passes 0, 1 and 2 for these places.
        string[] pages = [CONTROLLER.PrivacyPolicyURL, CONTROLLER.TermsCondtURL, CONTROLLER.CollectionStatement];
        // A place outside the list, such as 3 or -1, gives null and then "", not an exception.
        App.Open(pages.ElementAtOrDefault(status) ?? "");
    }

    /// <summary>A letter to those who look after the game; where no program writes one, their address is copied.</summary>
    public static void feebackPage()
    {
        // Escaped as one piece, so a space in any of its parts becomes %20.
        var subject = Uri.EscapeDataString($"{BuildData.AppName}-{BuildData.VersionString}-Feedback-{CONTROLLER.TargetPlatform}");
        if (!App.Write(Mailbox, subject))
        {
            App.Copy(Mailbox);
            Toast.Show($"Write to {Mailbox}. The address is copied.", isDone: true);
        }
    }

    private static IEnumerable<Widget> Links()
    {
        (string Name, string Page, Action Open)[] links =
        [
            ("Privacy policy", CONTROLLER.PrivacyPolicyURL, () => TarvoLinks(0)),
            ("Terms and conditions", CONTROLLER.TermsCondtURL, () => TarvoLinks(1)),
            ("Collection statement", CONTROLLER.CollectionStatement, () => TarvoLinks(2)),
            ("Feedback", Mailbox, feebackPage),
        ];
        // Page serves just for this test; the button runs Open, which looks the address up again.
        // An entry with an empty page gets no button, so the row can hold from none to four.
        return links.Where(link => link.Page.Length > 0).Select(link => new Button(link.Name, link.Open, height: 44));
    }

    /// <summary>
    /// The gap of 2 inside a block, against 34 between blocks, keeps the names with their heading.
    /// </summary>
    private static Column Block(string does, string[] names) => new(
        2, [new Text(does, TextStyle.Label.At(17), Tone.Optic, Side.Middle),
            .. names.Select(name => new Text(name, TextStyle.Title.At(32), align: Side.Middle))]);
}
