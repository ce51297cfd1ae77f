namespace Game;

/// <summary>A word beside the striker, where the player looks: it comes with the stroke and goes when he has read it.</summary>
public sealed class StrokeWord : Widget
{
    private const float Stays = 2, Fades = .3f;

    /// <summary>From the striker's middle to the word, on the interface's canvas.</summary>
    private const float Beside = 70;

    private const float HeadHeight = 1.7f;

    private readonly Text word = new("", TextStyle.Heading.At(40)) { Glow = true };
    private float since;

    public StrokeWord() => Fill(word.At(0, .5f));

    /// <param name="value">Empty before there is anything to tell.</param>
    /// <param name="striker">Where he stands on the ground.</param>
    public void Tell(string value, Vector3 striker)
    {
        if (value != word.Value)
        {
            if (word.Value.Length == 0 && Camera.Current is { } camera)
            {
                var seen = camera.OnScreen(striker + new Vector3(0, HeadHeight, 0)) / new Vector3(App.Size, 1);
                word.LocalPosition = new Vector3(seen.X * Box.Width + Beside, (seen.Y - .5f) * Box.Height, 0);
            }
            (word.Value, since) = (value, Clock.Now);
        }
        word.Alpha = Math.Clamp((since + Stays - Clock.Now) / Fades, 0, 1);
    }
}
