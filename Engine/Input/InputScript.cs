/*
 * Turns written lines into delayed calls on Devices, so that a script goes through the same queues
 * as a real mouse and keyboard. The constructor reads all lines at once and keeps a step and an
 * action for each; Play later runs the actions of one step. A control's text is looked up only
 * when its action runs, as the control need not show before. A follow action sets a Newcomer,
 * which Waits moves on until its goal is there.
 */
using System.Globalization;

namespace Engine;

/// <summary>
/// What a player does at which step, read from lines such as <c>120 click PLAY</c>. Places are pixels of the picture
/// from its top left corner; a control may be named by its text instead.
/// </summary>
public sealed class InputScript
{
    public const string Usage = """
        STEP click X Y | click TEXT    presses the mouse there, or on the control with that text, and lets go
        STEP press X Y | move X Y      begins or goes on with a drag
        STEP release                   ends it
        STEP key NAME                  strikes a key: A, Left, Enter, Escape ...
        STEP hold NAME | let NAME      presses a key, or lets it go
        STEP type TEXT                 writes into a text field
        STEP wheel TURNS               turns the wheel
        STEP follow TEXT               clicks highlighted buttons, and drags over the picture where there is none, until
                                       a control with that text shows; only then the next step comes
        STEP picture FILE              saves what the window shows
        STEP end                       closes the window
        """;

    /// <summary>
    /// In the order of the lines, not of the steps: lines for the same step run as they are
    /// written.
    /// </summary>
    private readonly List<(int Step, Action<Host> Do)> actions = [];
    /// <summary>
    /// A second follow replaces one that still seeks.
    /// </summary>
    private Newcomer? newcomer;

    public InputScript(IEnumerable<string> lines)
    {
        var number = 0;
        foreach (var line in lines)
        {
            // Blank lines count too, so that the error names the line as an editor shows it.
            number++;
            // Runs of spaces shrink to one when the words are joined again, and no text can hold a
            // #.
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
            {
                continue;
            }
            if (!int.TryParse(words[0], CultureInfo.InvariantCulture, out var step) || Read(words[1..]) is not { } action)
            {
                throw new FormatException($"Line {number} is not understood: {line}");
            }
            actions.Add((step, action));
        }
    }

    /// <summary>Every control that a player can press at this moment, and where to click it.</summary>
    public static IEnumerable<(Control Control, float X, float Y)> Offered =>
        Overlay.Offered().Select(each => (each.Control, each.Place.X, App.Size.Y - each.Place.Y));

    /// <summary>The last step in which something happens.</summary>
    public int Last => actions.Count == 0 ? 0 : actions.Max(each => each.Step);

    /// <summary>The next step has to wait: the player still looks for something.</summary>
    internal bool Waits()
    {
        // Seeks also moves the mouse and counts, so this belongs into each step once. It throws
        // where the goal is never found.
        newcomer = newcomer?.Seeks() == true ? newcomer : null;
        return newcomer is not null;
    }

    /// <summary>Does what the player does before a step.</summary>
    public void Play(int step, Host host)
    {
        foreach (var (_, act) in actions.Where(each => each.Step == step))
        {
            act(host);
        }
    }

    /// <summary>
    /// The order matters: "click 10 20" is a place, while "click NEW GAME" fails as numbers and
    /// falls through to the text. Null makes the constructor throw.
    /// </summary>
    private Action<Host>? Read(string[] words) => words switch
    {
        ["click", var x, var y] when Place(x, y) is { } place => _ => Click(place),
        ["click", .. var text] when text.Length > 0 => _ => Click(Find(string.Join(' ', text))),
        ["press", var x, var y] when Place(x, y) is { } place => _ => Press(place),
        ["move", var x, var y] when Place(x, y) is { } place => _ => Move(place),
        ["release"] => _ => Devices.Release(),
        ["key", var name] when KeyOf(name) is { } key => _ => Strike(key),
        ["hold", var name] when KeyOf(name) is { } key => _ => Devices.Press(key),
        ["let", var name] when KeyOf(name) is { } key => _ => Devices.Release(key),
        ["type", .. var text] => _ => Devices.Type(string.Join(' ', text)),
        ["wheel", var turns] when Number(turns) is { } count => _ => Devices.Turn(count),
        ["follow", .. var text] when text.Length > 0 => _ => newcomer = new Newcomer(string.Join(' ', text)),
        ["picture", .. var file] when file.Length > 0 => host => host.SavePicture(string.Join(' ', file)),
        ["end"] => _ => App.Quit(),
        _ => null,
    };

    /// <summary>
    /// Devices holds back a release that follows its press, so the button stays down until the next
    /// step.
    /// </summary>
    private static void Click((float X, float Y) place)
    {
        Press(place);
        Devices.Release();
    }

    private static void Press((float X, float Y) place)
    {
        Move(place);
        Devices.Press();
    }

    /// <summary>
    /// Scripts count down from the top, Devices up from the bottom: in a picture 600 high, 100
    /// becomes 500.
    /// </summary>
    private static void Move((float X, float Y) place) => Devices.Move(place.X, App.Size.Y - place.Y);

    private static void Strike(Key key)
    {
        Devices.Press(key);
        Devices.Release(key);
    }

    /// <summary>
    /// Turned to count from the top, because Move turns it back.
    /// </summary>
    private static (float X, float Y) Find(string text) => Overlay.Find(text) is { } place
        ? (place.X, App.Size.Y - place.Y)
        : throw new InvalidOperationException($"No control \"{text}\" can be pressed, but: {Overlay.Names()}.");

    private static (float X, float Y)? Place(string x, string y) => Number(x) is { } right && Number(y) is { } down ? (right, down) : null;

    /// <summary>
    /// Invariant, so that .5 reads the same on every machine.
    /// </summary>
    private static float? Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    private static Key? KeyOf(string name) => Enum.TryParse<Key>(name, ignoreCase: true, out var key) ? key : null;
}
