using System.ComponentModel;
using System.Diagnostics;
using Engine;
using People;
using SkiaSharp;

namespace Tools.Photos.Portraits;

/// <summary>Players as blender draws them: it follows the light's rays, also through hair.</summary>
internal static class Portraitist
{
    /// <summary>A program that has drawn many takes much memory.</summary>
    public const int MostAtOnce = 8;

    /// <summary>Most of its work keeps one core busy, so several draw side by side.</summary>
    private const int ForEachBlender = 2;

    private const int Bust = 640, Whole = 1300, Samples = 18;

    /// <param name="looks">Who they are.</param>
    /// <param name="standing">How they stand.</param>
    /// <param name="areBusts">Whether only head and shoulders are seen.</param>
    public static SKImage[] Of(IReadOnlyList<FigureLook> looks, IReadOnlyList<(Posture Posture, LiftedCup? Cup)> standing, bool areBusts)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            string PlaceOf(int number) => Path.Combine(folder, $"{number}");
            Parallel.For(0, looks.Count, number => Sitter.Write(looks[number], standing[number].Posture, standing[number].Cup, PlaceOf(number)));
            Parallel.ForEach(Enumerable.Range(0, looks.Count).Chunk(ForEachBlender), share => Run(
                [$"{(areBusts ? Bust : Whole)}", $"{Samples}", .. share.Select(number => $"{PlaceOf(number)}={PlaceOf(number)}.png")]));
            return [.. Enumerable.Range(0, looks.Count).Select(number => SKImage.FromEncodedData(PlaceOf(number) + ".png"))];
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static void Run(string[] order)
    {
        var script = Path.Combine(AppContext.BaseDirectory, "Photos/Portraits/portrait.py");
        try
        {
            string[] words = ["--background", "--factory-startup", "--python-exit-code", "1", "--python", script, "--", .. order];
            using var blender = Process.Start(new ProcessStartInfo("blender", words) { RedirectStandardOutput = true })!;
            var told = blender.StandardOutput.ReadToEnd();
            blender.WaitForExit();
            if (blender.ExitCode != 0)
            {
                throw new InvalidOperationException($"blender failed: {told}");
            }
        }
        catch (Win32Exception problem)
        {
            throw new InvalidOperationException("Portraits need the packages blender and python3-numpy.", problem);
        }
    }
}
