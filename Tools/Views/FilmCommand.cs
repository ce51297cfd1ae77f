using Engine;

namespace Tools.Views;

internal sealed class FilmCommand : Command
{
    private const int Columns = 4, Width = 640, Height = 360;

    public override string Usage => "film FILE VIEW [--from STEP] [--every STEPS] [--count N]     puts pictures of a view, one after the other, on a sheet";

    public override int? Run(string[] words)
    {
        if (words is not [var file, var name, ..] || View.Find(name) is not { } view)
        {
            return null;
        }
        var (from, every, count) = (Number(words, "--from", 0), Number(words, "--every", 15), Number(words, "--count", 16));
        App.HideWindow();
        using var host = view.Open();
        using var sheet = new PictureSheet(Columns, (count + Columns - 1) / Columns, Width, Height);
        host.RunSteps(from);
        for (var i = 0; i < count; i++)
        {
            host.RunSteps(every);
            sheet.Add(host, i % Columns, i / Columns);
        }
        sheet.Save(file);
        return 0;
    }
}
