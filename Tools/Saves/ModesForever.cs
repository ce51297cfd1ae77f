/*
 * Plays one story with a callback that compares the player's belongings with those told last.
 * ModesKillTrial plays it undisturbed in its own process to learn the whole way, then kills it as
 * another process and compares the lines.
 */
using Tools.Levels;
using Tools.Seasons;

namespace Tools.Saves;

/// <summary>Plays the ladder or a league, and tells whenever the player has something else than before.</summary>
internal sealed class ModesForever : Command
{
    public const string Word = "modes-forever";

    public static readonly string[] Stories = ["ladder", "films", "league"];

    public override string Usage => $"{Word} STORY FOLDER      plays ladder or league; \"kills\" ends it";

    public override int? Run(string[] words)
    {
        if (words is not [var story, var folder])
        {
            return null;
        }
        Play(story, folder, Console.WriteLine);
        // The story has an end, but the process has to live on until it is killed, even after its
        // last line.
        Task.Delay(Timeout.Infinite).Wait();
        return 0;
    }

    public static void Play(string story, string folder, Action<string> tell)
    {
        var last = "";
        if (story == "league")
        {
            LeagueTrial.PlayIn(folder, Look);
        }
        else
        {
            LevelTrial.PlayIn(folder, withFilms: story == "films", Look);
        }

        void Look()
        {
            if (Belongings.Now is var now && now != last)
            {
                tell(last = now);
            }
        }
    }
}
