using System.Diagnostics;
using System.Globalization;
using Engine;
using Game;

namespace Tools.Views;

/// <summary>Draws as a slow machine would, two steps for each picture, and measures how long that takes.</summary>
internal sealed class FramesCommand : Command
{
    /// <summary>A view leaps to its moment without drawing. In the seconds before it a player's pictures bring faces to the card and find their size.</summary>
    private const int PicturesLeftOut = 120;

    /// <summary>So many of the longest pictures are told one by one, if they took more milliseconds than any should.</summary>
    private const int MostTold = 12, MostMilliseconds = 30;

    /// <summary>A late picture that was no more work than those shortly before and after it, which came in time, was held up by something else.</summary>
    private const double MoreThanUsual = 1.15;
    private const int Beside = 15;

    public override string Usage =>
        "frames --seconds S [VIEW [LEVEL]]     measures how long pictures take at a level of graphics, 0 to 3, and what the longest spent";

    public override int? Run(string[] words)
    {
        if (words is not ["--seconds", var number, .. var names] || !float.TryParse(number, CultureInfo.InvariantCulture, out var seconds)
            || View.Find(names.FirstOrDefault(View.All[0].Name)) is not { } view)
        {
            return null;
        }
        App.HideWindow();
        using var host = view.Open();
        (FineHeads.AreAwaited, Texture.AreAwaited, host.KeepsPace) = (false, false, true); // as in play
        if (names.Length > 1 && int.TryParse(names[1], CultureInfo.InvariantCulture, out var level))
        {
            CONTROLLER.graphicsSetting = level;
            CONTROLLER.graphicsController!.SetAppropriateGraphics();
        }
        for (var picture = 0; picture < PicturesLeftOut || !FineHeads.IsAtRest; picture++)
        {
            host.Show();
        }
        var pictures = new List<TimedPicture>();
        var (work, total) = (Environment.CpuUsage.TotalTime, Stopwatch.StartNew());
        while (total.Elapsed.TotalSeconds < seconds || pictures.Count == 0)
        {
            pictures.Add(TimedPicture.Take(host, pictures.Count + 1));
        }
        // On a busy machine only the work of all processors together can be compared.
        work = Environment.CpuUsage.TotalTime - work;
        var taken = pictures.ToArray();
        pictures.Sort(static (one, other) => other.Total.CompareTo(one.Total));
        var late = pictures.TakeWhile(static picture => picture.Total > MostMilliseconds).ToList();
        var own = late.FindAll(IsLateItself);
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{view.Name}: {pictures.Count} pictures, median {pictures[pictures.Count / 2].Total:f1} ms, worst {pictures[0].Total:f1} ms, work {work.TotalMilliseconds / pictures.Count:f0} ms, {late.Count} above {MostMilliseconds} ms, {late.Count - own.Count} of them held up by other programs"));
        foreach (var picture in own.Take(MostTold))
        {
            Console.WriteLine(picture);
        }
        return 0;

        bool IsLateItself(TimedPicture picture)
        {
            var others = taken[Math.Max(0, picture.Number - 1 - Beside)..Math.Min(taken.Length, picture.Number + Beside)];
            return picture.Work > MoreThanUsual * Median(others, static other => other.Work) || Median(others, static other => other.Total) > MostMilliseconds;
        }
    }

    private static double Median(TimedPicture[] pictures, Func<TimedPicture, double> measure) => pictures.Select(measure).Order().ElementAt(pictures.Length / 2);
}
