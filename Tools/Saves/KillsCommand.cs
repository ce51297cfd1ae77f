using System.Globalization;

namespace Tools.Saves;

internal sealed class KillsCommand : Command
{
    public override string Usage => "kills COUNT                     kills a process while it saves, and looks at what is left";

    public override int? Run(string[] words)
    {
        if (words.Length != 1 || !int.TryParse(words[0], CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }
        var folder = Directory.CreateTempSubdirectory().FullName;
        var fault = KillTrial.Run(folder, count);
        Directory.Delete(folder, recursive: true);
        Console.WriteLine(fault.Length == 0 ? $"{count} kills, nothing lost." : fault);
        return fault.Length == 0 ? 0 : 1;
    }
}
