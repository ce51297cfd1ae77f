namespace Game;

/// <summary>What a player tells his friends goes to the clipboard.</summary>
public static class Sharing
{
    /// <summary>Where the game is to be had is told by a build that knows it.</summary>
    public static void Tell(string text)
    {
        App.Copy(text + (BuildData.GooglePlayAppURL.Length > 0 ? $" You can download {BuildData.AppName} from {BuildData.GooglePlayAppURL}" : ""));
        Toast.Show("Copied: paste it where your friends read it.", isDone: true);
    }
}
