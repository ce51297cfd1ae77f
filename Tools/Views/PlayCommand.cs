namespace Tools.Views;

internal sealed class PlayCommand : Command
{
    public override string Usage => "play [VIEW]                     opens the window on a view, without menus";

    public override int? Run(string[] words)
    {
        if (View.Find(words.FirstOrDefault(View.All[0].Name)) is not { } view)
        {
            return null;
        }
        using var host = view.Open();
        host.Play();
        return 0;
    }
}
