using System.Globalization;

namespace Tools.Saves;

internal sealed class KillsCommand : Command
{
    public override string Usage => "kills COUNT                     kills a process while it saves, plays or signs in and out, and goes on with what is left";

    public override int? Run(string[] words)
    {
        if (words.Length != 1 || !int.TryParse(words[0], CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }
        var fault = Try(KillTrial.Run, count);
        fault = fault.Length == 0 ? Try(MatchKillTrial.Run, count) : fault;
        fault = fault.Length == 0 ? Try(AccountKillTrial.Run, count) : fault;
        Console.WriteLine(fault.Length == 0 ? $"{count} kills while saving, {count} in a match and {count} while players sign in and out: nothing lost but the last ball." : fault);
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
