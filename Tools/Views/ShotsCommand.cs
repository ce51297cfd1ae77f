using Engine;

namespace Tools.Views;

internal sealed class ShotsCommand : Command
{
    private const int StepsAtOnce = 30;
    private const int PauseInMilliseconds = 50;

    public override string Usage => $"shots DIR [NAME...]             saves views as pictures: {string.Join(", ", View.All.Select(view => view.Name))}";

    public override int? Run(string[] words)
    {
        if (words is not [var folder, .. var names] || names.Any(name => View.Find(name) is null))
        {
            return null;
        }
        Directory.CreateDirectory(folder);
        App.HideWindow();
        foreach (var view in names.Length == 0 ? View.All : names.Select(name => View.Find(name)!))
        {
            using var host = view.Open();
            for (var left = view.Steps; left > 0; left -= StepsAtOnce)
            {
                // Bodies are made beside play and need a moment of real time; pages ask for portraits while they are drawn.
                host.RunSteps(Math.Min(left, StepsAtOnce));
                host.Show();
                Task.Delay(PauseInMilliseconds).Wait();
            }
            host.RunSteps(1);
            host.SavePicture(Path.Combine(folder, view.Name.Replace(':', '_') + ".png"));
        }
        return 0;
    }
}
