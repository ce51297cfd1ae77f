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
        Enter(room.IsHost, overs: Command.Option(words, "--overs") == "5" ? 1 : 0, seed);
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
            { Viewer = words.Contains("--watch") ? new() : null, Film = film is null ? null : question => host.SavePicture(Path.Combine(film, $"{question}-{(room.IsHost ? "host" : "guest")}.png")) });
    }

    /// <summary>Somebody plays the balls, and somebody the pages.</summary>
    public static void AddPlayers(int seed, string[] words)
    {
        var moods = Command.Option(words, "--moods") is { } names ? names.Split(',').Select(Enum.Parse<Mood>).ToArray() : Enum.GetValues<Mood>();
        var luck = new Draws(seed);
        if (words.Contains("--curious"))
        {
            // This player answers the pages too.
            new SceneObject("Player").Add(new MousePlayer { Luck = luck, IsCurious = true });
            return;
        }
        new SceneObject("Player").Add<Component>(
            words.Contains("--chance") ? new RandomPlayer { Luck = luck, Charges = words.Contains("--charge") } : new ScriptedPlayer(22) { Luck = luck });
        new SceneObject("PagePlayer").Add(new PagePlayer(new Draws(seed + 7), moods, words.Contains("--wild"), words.Contains("--looks")));
    }

    /// <summary>Both enter a match that chance has drawn for them. Whatever each of the two owns and has switched, they play the same balls.</summary>
    private static void Enter(bool isHost, int overs, int seed)
    {
        QuickMatch.Enter(overs: overs);
        ChosenMatch.Own(new Draws(seed));
        var luck = new Draws(seed / 2);
        var host = luck.Below(0, Sides.Clubs);
        var guest = (host + luck.Below(1, Sides.Clubs)) % Sides.Clubs;
        var plan = new MatchPlan(
            luck.OneOf(MatchPlan.Men, MatchPlan.Women), overs, luck.OneOf("easy", "medium", "hard"), luck.OneOf("sunny", "night"), luck.Below(0, Sides.Clubs), host);
        plan.Enter(isHost ? host : guest, isHost ? guest : host);
    }
}
