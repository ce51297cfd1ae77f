using Engine;
using Game;
using Tools.Matches;

namespace Tools.Duel;

/// <summary>One side of a match: the game, its player, and what he sees.</summary>
internal static class DuelMatch
{
    /// <param name="folder">Of this side's data; an empty name keeps none.</param>
    /// <param name="seed">Of this side.</param>
    /// <param name="words">What the command was given.</param>
    public static (Host Host, Witness Witness) Begin(MultiplayerManager room, string folder, int seed, string[] words, Action<string> tell)
    {
        Enter(room.IsHost, overs: Command.Option(words, "--overs") == "5" ? 1 : 0);
        // Whatever each of the two owns and has switched, they play the same balls; the room prescribes view and controls.
        ChosenMatch.Own(new Draws(seed));
        (CONTROLLER.cameraType, CONTROLLER.controllerType) = (0, 0);
        var film = Command.Option(words, "--film");
        var host = new Host(folder, seed, window: film is not null, ("Ground", () => new MP_GroundScene(room)));
        new SceneObject("SoundController").Add(new SoundController());
        if (!room.IsHost)
        {
            // On one machine only one of two windows has the focus; a minimised one plays on too.
            host.Focus(false);
            host.Pause(true);
        }
        AddPlayers(seed, words);
        return (host,
            new(room,
                tell)
            { Film = film is null ? null : question => host.SavePicture(Path.Combine(film, $"{question}-{(room.IsHost ? "host" : "guest")}.png")) });
    }

    /// <summary>Somebody plays the balls, and somebody the pages.</summary>
    public static void AddPlayers(int seed, string[] words)
    {
        var moods = Command.Option(words, "--moods") is { } names ? names.Split(',').Select(Enum.Parse<Mood>).ToArray() : Enum.GetValues<Mood>();
        var luck = new Draws(seed);
        new SceneObject("Player").Add<Component>(
            words.Contains("--chance") ? new RandomPlayer { Luck = luck, Charges = words.Contains("--charge") } : new ScriptedPlayer(22) { Luck = luck });
        new SceneObject("PagePlayer").Add(new PagePlayer(new Draws(seed + 7), moods, words.Contains("--wild"), words.Contains("--looks")));
    }

    private static void Enter(bool isHost, int overs)
    {
        QuickMatch.Enter(overs: overs);
        if (!isHost)
        {
            (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex) = (1, 0);
            JSONReader.GetShippedSide(slot: 0, CONTROLLER.myTeamIndex);
            JSONReader.GetOppTeamList();
        }
        CONTROLLER.gameMode = CONTROLLER.GameMode.LocalMultiplayer;
        CONTROLLER.difficultyMode = "medium";
        CONTROLLER.ActionReplayToggle = 0;
        CONTROLLER.skipToss = false;
        CONTROLLER.gameCompleted = false;
    }
}
