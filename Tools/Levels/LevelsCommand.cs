/*
 * Runs the three plays of LevelTrial on one level or on the whole ladder, prints their faults and
 * returns 1 if there are any.
 */
using System.Globalization;
using Game;

namespace Tools.Levels;

internal sealed class LevelsCommand : Command
{
    public override string Usage => "levels [LEVEL] [--seed SEED]     passes, fails, leaves and begins again each level of the ladder";

    public override int? Run(string[] words)
    {
        var seed = Number(words, "--seed", 1);
        // Levels are counted from 1 outside and from 0 inside, so 3 becomes 2. Without a number it
        // is -1, which chooses them all.
        var only = int.TryParse(words.FirstOrDefault(), CultureInfo.InvariantCulture, out var level) ? level - 1 : -1;
        var levels = Enumerable.Range(0, SuperOverDetailedData.Levels).Where(each => only < 0 || each == only).ToArray();
        // The seed depends on the level, so a level tried alone gets the same seed as among all.
        var faults = levels.SelectMany(each => LevelTrial.Play(each, seed + each).Concat(LevelTrial.RegainWicket(each, seed + each))
            .Concat(each + 1 < SuperOverDetailedData.Levels ? LevelTrial.GoUp(each, seed + each) : [])).ToArray();
        Array.ForEach(faults, Console.WriteLine);
        Console.WriteLine($"{levels.Length} levels, {faults.Length} faults.");
        return faults.Length == 0 ? 0 : 1;
    }
}
