using System.Globalization;
using Engine;

namespace Tools.Views;

internal sealed class ShotsCommand : Command
{
    public override string Usage => $"shots DIR [--level 0-3] [NAME...]     saves views as pictures: {string.Join(", ", View.All.Select(view => view.Name))}";

    public override int? Run(string[] words)
    {
        var level = 2;
        if (words is [_, "--level", var number, ..] && int.TryParse(number, CultureInfo.InvariantCulture, out level))
        {
            words = [words[0], .. words[3..]];
        }
        if (words is not [var folder, .. var names] || names.Any(name => View.Find(name) is null))
        {
            return null;
        }
        Directory.CreateDirectory(folder);
        App.HideWindow();
        foreach (var view in names.Length == 0 ? View.All : names.Select(name => View.Find(name)!))
        {
            using var host = view.Open(level);
            View.RunSlowly(host, view.Steps);
            host.RunSteps(1);
            host.SavePicture(Path.Combine(folder, view.Name.Replace(':', '_') + ".png"));
        }
        return 0;
    }
}
