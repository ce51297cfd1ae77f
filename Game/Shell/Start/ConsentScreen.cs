/*
 * Builds the consent page on top of FirstPage, which brings it in, takes it away and paints the
 * stadium behind it. Parts supplies the panel, the umpire and the column of promises, and Shade
 * darkens the picture under them. The agree button calls GoOn, which runs the action handed to
 * Open; storing the consent is left to that action.
 */
using SkiaSharp;

namespace Game;

/// <summary>The umpire says what the game does with the player's data; he goes on by agreeing.</summary>
public sealed class ConsentScreen : FirstPage
{
    /// <summary>
    /// Put together anew at each reading, so the second promise follows the service address known
    /// when Parts runs. With an empty address it says that accounts stay here as well.
    /// </summary>
    private static (Icon Sign, string Title, string Text)[] Promises =>
    [
        (Icon.House, "Your game stays with you", "Coins, clubs and matches are kept on this computer, and go on where you left them."),
        (Icon.Eye, "Nobody looks over your shoulder",
            "What the game counts while you play stays here" + (CONTROLLER.PHPBaseURL.Length > 0
                ? ". Only what you send with an account leaves this computer." : ", and so does an account with its password.")),
        (Icon.Shield, "You can take it back", $"Delete this folder, and the game has never met you: {SaveNotice.Place}"),
    ];

    /// <summary>
    /// The button that calls this is hidden while the address is empty.
    /// </summary>
    public static bool openPrivacyPolicy() => App.Open(CONTROLLER.PrivacyPolicyURL);

    protected override void Shade(SKCanvas canvas, SKRect box) => PageBackdrop.Shade(canvas, box, Tone.Ink.Fade(.4f), Tone.Ink.Fade(.85f));

    protected override Widget[] Parts() =>
    [
        new Drawing(0, 0, PaintPanel),
        new PhotoFigure("Photos/Umpire/Waits", 372).At(0, 1, 260, 170),
        new Column(
            0,
            new Text("Before the first ball", TextStyle.Label.At(18), Tone.Optic),
            new Text("Fair play", TextStyle.Hero.At(72)).Size(height: 76),
            new Space(22),
            new Plate(Skin.Card, (28, 24), new Column(20, [.. Promises.Select(each => Promise(each.Sign, each.Title, each.Text))])),
            new Space(26),
            new Row(
                18,
                new Button("I agree", GoOn, main: true, height: 60).Size(210),
                Marks.KeyHint("ENTER"),
                new Space(),
                new Button("Privacy policy", () => openPrivacyPolicy(), height: 60) { On = CONTROLLER.PrivacyPolicyURL.Length > 0 }))
            .Size(620).At(1, .5f, -70),
    ];

    /// <summary>As wide in every window, and a little taller than it.</summary>
    private static void PaintPanel(SKCanvas canvas, SKRect box)
    {
        // The panel reaches 20 units past the upper and lower edge: in a box 720 high it is 760
        // high and starts at -20.
        const float beyond = 20, width = 308;
        var (height, lean) = (box.Height + 2 * beyond, (box.Height + 2 * beyond) * Outline.Slant);
        // The rectangle is widened by the lean that its height causes, and half of the whole width
        // is taken off again, so its middle stays 265 units from the left at any window height.
        Stripes.Draw(canvas, SKRect.Create(box.Left + 265 - (width + lean) / 2, box.Top - beyond, width + lean, height), Tone.Slate5.Light(.08f), dark: .75f);
    }

    private static Row Promise(Icon icon, string title, string text) => new(
        20,
        new Plate(new Skin(Tone.Slate7, Radius: 8), 0, icon.Sized(30, Tone.Optic).At(.5f, .5f)).Size(54, 54),
        new Column(2, new Text(title, TextStyle.Name), new Text(text, TextStyle.Body.At(16), Tone.Text2) { Lines = 6 }).Grow());
}
