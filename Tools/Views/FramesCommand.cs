using System.Diagnostics;
using System.Globalization;
using Engine;
using Game;

namespace Tools.Views;

/// <summary>Draws as a slow machine would, two steps for each picture, and measures how long that takes.</summary>
internal sealed class FramesCommand : Command
{
    private const int StepsForAPicture = 2;
    private const int PicturesToWarmUp = 10;

    public override string Usage => "frames --seconds S [VIEW [LEVEL]]     measures how long pictures take at a level of graphics, 0 to 2";

    public override int? Run(string[] words)
    {
        if (words is not ["--seconds", var number, .. var names] || !float.TryParse(number, CultureInfo.InvariantCulture, out var seconds)
            || View.Find(names.FirstOrDefault(View.All[0].Name)) is not { } view)
        {
            return null;
        }
        App.HideWindow();
        using var host = view.Open();
        if (names.Length > 1 && int.TryParse(names[1], CultureInfo.InvariantCulture, out var level))
        {
            CONTROLLER.graphicsSetting = level;
            CONTROLLER.graphicsController!.SetAppropriateGraphics();
        }
        var times = new List<double>();
        var work = TimeSpan.Zero;
        var total = Stopwatch.StartNew();
        while (total.Elapsed.TotalSeconds < seconds || times.Count <= PicturesToWarmUp)
        {
            var picture = Stopwatch.StartNew();
            host.RunSteps(StepsForAPicture);
            host.Show();
            times.Add(picture.Elapsed.TotalMilliseconds);
            if (times.Count == PicturesToWarmUp)
            {
                work = Environment.CpuUsage.TotalTime;
            }
        }
        // On a busy machine only the work of all processors together can be compared.
        work = Environment.CpuUsage.TotalTime - work;
        times.RemoveRange(0, PicturesToWarmUp);
        times.Sort();
        Console.WriteLine($"{view.Name}: {times.Count} pictures, median {times[times.Count / 2]:f1} ms, worst {times[^1]:f1} ms, work {work.TotalMilliseconds / times.Count:f0} ms");
        return 0;
    }
}
