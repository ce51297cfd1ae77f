/*
 * Drives one game by lines of text. Open builds the host and returns a delegate to Do, which
 * either answers a question at once or plays an input and runs one step. On the ground of a match
 * that has not ended, a witness is attached that reports through tell until "result" closes it.
 * The state is static, so a second game needs this class loaded a second time.
 */
using Engine;
using Game;

namespace Tools.Duel;

/// <summary>One of two games in a process, from its menu on. Only texts pass between it and the rest.</summary>
public static class RivalWorld
{
    private static Host? host;
    private static Witness? witness;
    private static int played, fieldOf;

    /// <param name="club">The home of its player.</param>
    /// <returns>Takes a step, after what the player does; or tells what he can press, or what he has copied.</returns>
    public static Func<string, string> Open(int club, int seed, Func<double> time, string[] words, Action<string> tell)
    {
        Link.Time = time;
        host = new Host("", seed, window: false, ("MainMenu", static () => new MenuScene()), ("MP_Ground", Ground), ("MP_W_Ground", Ground));
        PlayerData.Place(Scene.Current);
        JSONReader.LoadAllBios();
        CONTROLLER.isFirstTime = true;
        CONTROLLER.totalUserData.userData = new() { Tarvo = new() { Hid = club }, WTarvo = new() { Hid = club } };
        return line => Do(line, seed, words, tell);

        static Scene Ground() => new MP_GroundScene(MultiplayerManager.instance!);
    }

    private static IEnumerable<string> TextsOf(Widget part) =>
        [.. part is Text text ? [text.Value] : Array.Empty<string>(), .. part.Children.OfType<Widget>().SelectMany(TextsOf)];

    private static string Do(string line, int seed, string[] words, Action<string> tell)
    {
        switch (line)
        {
            case "": break;
            case "see":
                return string.Join(", ",
                InputScript.Offered.Select(static each => each.Control is Button { Value.Length: > 0 } button ? button.Value : each.Control.Name));
            case "read": return string.Join(' ', TextsOf(PopupHandler.instance!.singleActionPopup.Tree));
            case "clipboard": return App.Clipboard;
            // Needs a witness, so it may be asked once per match. Clearing it lets the next match
            // get its own.
            case "result":
                witness!.Close();
                witness = null;
                return "";
            default: new InputScript([$"1 {line}"]).Play(1, host!); break;
        }
        host!.RunSteps(1);
        // Without the check of Ending, a finished match still on screen would get a new witness
        // after "result".
        if (witness is null && Scene.Current is MP_GroundScene && GroundPlay.Live is { GameModelScript: MP_GameModel { Ending: null } })
        {
            // The count gives each match other draws: seed 3 leads to 3000, then 3001.
            DuelMatch.AddPlayers(seed * 1000 + played++, words);
            witness = new(MultiplayerManager.instance!, tell);
        }
        witness?.Look();
        // A run-up can last many steps, so the ball's number is remembered and its field told
        // once.
        if (witness is not null && GroundPlay.Live is { action: GroundAction.RunUp } ground
            && MultiplayerManager.instance!.Agreement.Number is var ball && ball != fieldOf)
        {
            fieldOf = ball;
            // MatchSum takes the text up to the first space as the key, such as "7-field", and
            // compares the rest: the bowler and nine positions, rounded to whole units.
            tell($"card {ball}-field {CONTROLLER.CurrentBowlerIndex} {string.Join(' ', ground.fielderTransform[1..10].Select(static man => $"{man.Position.X:f0},{man.Position.Z:f0}"))}");
        }
        return "";
    }
}
