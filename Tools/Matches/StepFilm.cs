using Engine;
using Game;

namespace Tools.Matches;

/// <summary>
/// Draws the steps round one of a trial, so that what it tells can be looked at. Until then the trial runs as without a
/// window: with one, play waits for everybody who is being dressed, and another match would come of it.
/// </summary>
internal sealed class StepFilm(int step, string folder)
{
    private const int Before = 3, After = 8;

    private int now;

    /// <summary>What the command line asks for, if anything.</summary>
    public static StepFilm? Asked { get; private set; }

    public static bool IsAsked(string[] words)
    {
        Asked = Command.Option(words, "--film") is null ? null : new(Command.Number(words, "--film", 0), Command.Option(words, "--to") ?? ".");
        return Asked is not null;
    }

    /// <summary>Makes the host of a trial.</summary>
    public static Host Open(int seed, params (string Name, Func<Scene> Make)[] scenes)
    {
        if (Asked is null)
        {
            return new Host("", seed, window: false, scenes);
        }
        App.HideWindow();
        var host = new Host("", seed, window: true, scenes);
        // The umpires are being dressed already.
        SpinWait.SpinUntil(static () => Wardrobe.IsAtRest);
        App.Reset(withWindow: false);
        return host;
    }

    /// <summary>To be called after each step.</summary>
    public void Look(Host host)
    {
        now++;
        if (now < step - Before || now > step + After)
        {
            return;
        }
        if (now == step - Before)
        {
            App.Reset(withWindow: true);
            Dress();
            World.Remember();
        }
        host.SavePicture(Path.Combine(folder, $"{now}.png"));
        if (now == step + After)
        {
            // Nobody asked how the match ends.
            Environment.Exit(0);
        }
    }

    private static void Dress()
    {
        var wardrobe = Scene.Current.Find("LoadCharacterAssets")?.Get<LoadCharacterAssets>();
        foreach (var figure in wardrobe?.EyeBlinkScript.Select(static eyes => eyes.Owner) ?? [])
        {
            var look = wardrobe!.LookOf(figure.Parent?.Name == "Fielders" ? $"Fielders/{figure.Name}" : figure.Name);
            figure.Get<FigureView>()!.Model = Wardrobe.Fetch(look).Result;
        }
    }
}
