/*
 * Plays the matches one after another with a single RivalPair, as each ends where the next begins,
 * in the main menu. MatchSum collects what both sides told, and its faults decide the exit code.
 */
namespace Tools.Duel;

/// <summary>Two copies with a mouse each, from the menu through a match and back.</summary>
internal sealed class RivalsCommand : Command
{
    public override string Usage => "rivals [--matches N] [--seed N] [--moods Quick,Silent]  goes with two copies from the menu to a room, through a match and back, by mouse and keyboard alone, as fast as it can";

    public override int? Run(string[] words)
    {
        var (matches, seed) = (Number(words, "--matches", 1), Number(words, "--seed", 1));
        var sum = new MatchSum();
        RivalPair.Claim();
        var pair = new RivalPair(seed, words);
        for (var match = 0; match < matches; match++)
        {
            try
            {
                var told = pair.Play();
                // The host comes first, since MatchSum looks for a liar only among the second
                // side's lines.
                sum.Add($"match {match + 1}", told[0], told[1]);
            }
            catch (InvalidOperationException lost)
            {
                // A wait that ran out leaves both games somewhere midway, so no further match is
                // tried.
                sum.Write();
                Console.WriteLine(lost.Message);
                return 1;
            }
        }
        sum.Write();
        return sum.Faults.Length == 0 ? 0 : 1;
    }
}
