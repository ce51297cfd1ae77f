using System.Globalization;

namespace Tools.Saves;

internal sealed class KillsCommand : Command
{
    public override string Usage => "kills COUNT                     kills a process while it saves and while it plays, and goes on with what is left";

    public override int? Run(string[] words)
    {
        if (words.Length != 1 || !int.TryParse(words[0], CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }
        var fault = Try(KillTrial.Run, count);
        fault = fault.Length == 0 ? Try(MatchKillTrial.Run, count) : fault;
        Console.WriteLine(fault.Length == 0 ? $"{count} kills while saving and {count} in a match: nothing lost but the last ball." : fault);
        return fault.Length == 0 ? 0 : 1;
    }

    private static string Try(Func<string, int, string> trial, int count)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var fault = trial(folder, count);
        Directory.Delete(folder, recursive: true);
        return fault;
    }
}
