using System.Globalization;
using Engine;

namespace Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    public const string Usage = $"""
        --data DIR      keeps the player's data in this folder
        --window 1920x1080  opens the window in this size, at most 8192x8192
        --fps SECONDS   shows how many pictures a second are drawn, read so often
        --seed NUMBER   plays the same match each time
        --picture FILE  plays some seconds, saves what the window shows and ends
        --fast FILE     plays as fast as the machine can, by the lines of a file:
        {InputScript.Usage}
        """;

    private const int StepsBeforeThePicture = 1500, MostPixelsAcross = 8192;

    /// <summary>Copies that can be open at once without folders of their own being named.</summary>
    private const int MostCopies = 4;

    /// <summary>Where the player's data lie. A copy that finds a folder taken by another one goes to the next.</summary>
    public IReadOnlyList<string> DataFolders { get; private init; } =
        [.. Enumerable.Range(1, MostCopies).Select(static copy => Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            copy == 1 ? App.Name : $"{App.Name} {copy}"))];

    /// <summary>How often the counter of pictures is read; null where there is none.</summary>
    public float? CounterSeconds { get; private init; }

    public int? Seed { get; private init; }

    /// <summary>The player's part in a fast game; null where a person plays.</summary>
    public InputScript? Script { get; private init; }

    /// <summary>The options, or null where they are not understood.</summary>
    public static Options? Read(ReadOnlySpan<string> args)
    {
        var options = new Options();
        for (; args.Length > 0; args = args[2..])
        {
            switch (args)
            {
                case ["--data", { Length: > 0 } folder, ..]:
                    options = options with { DataFolders = [Path.GetFullPath(folder)] };
                    break;
                case ["--window", var size, ..]
                    when size.Split('x') is [var across, var down] && int.TryParse(across, out var width) && int.TryParse(down, out var height)
                        && Math.Max(width, height) <= MostPixelsAcross:
                    App.FirstSize = (width, height);
                    break;
                case ["--fps", var interval, ..] when float.TryParse(interval, CultureInfo.InvariantCulture, out var seconds):
                    options = options with { CounterSeconds = seconds };
                    break;
                case ["--seed", var number, ..] when int.TryParse(number, CultureInfo.InvariantCulture, out var seed):
                    options = options with { Seed = seed };
                    break;
                case ["--picture", { Length: > 0 } file, ..]:
                    options = options with { Script = new InputScript([$"{StepsBeforeThePicture} picture {file}"]) };
                    break;
                case ["--fast", var file, ..] when ReadScript(file) is { } script:
                    options = options with { Script = script };
                    break;
                default:
                    return null;
            }
        }
        return options;
    }

    private static InputScript? ReadScript(string file)
    {
        try
        {
            return new InputScript(File.ReadLines(file));
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or FormatException)
        {
            Console.Error.WriteLine(problem.Message);
            return null;
        }
    }
}
