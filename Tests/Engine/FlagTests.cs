/*
 * Draws one red flag and checks whether it is raised, depending on which colour is beaten and how
 * excited the stand is. IsUp puts both into the shared material, runs a step and searches the
 * picture for red.
 */
using System.Numerics;
using SkiaSharp;

namespace Tests;

public sealed class FlagTests
{
    [WindowFact]
    public void Nobody_waves_the_flag_of_a_beaten_side_while_others_cheer()
    {
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new TestScene()));
        new SceneObject("Camera", Scene.Current.Root) { Position = new Vector3(0, 2, -10) }.Add(new Camera { FieldOfView = 30 });
        var (red, blue) = (new Vector3(.9f, .1f, .1f), new Vector3(.1f, .2f, .9f));
        var mood = new Material();
        var stand = new SceneObject("Stand", Scene.Current.Root);
        stand.Add(new FlagView(new Flags(() => [new Pair(default, red, Vector3.One, 1)]), mood));

        Assert.True(IsUp(beaten: blue, excitement: 1));
        // Nearly all clubs have some white or black beside their own colour.
        Assert.True(IsUp(beaten: new Vector3(.8f, .9f, .95f), excitement: 1));
        // Beaten colour and excitement must come together: without excitement even the beaten
        // side's flag stays up.
        Assert.True(IsUp(beaten: red, excitement: 0));
        Assert.False(IsUp(beaten: red, excitement: 1));

        // Above the heads of those who stand.
        bool IsUp(Vector3 beaten, float excitement)
        {
            (mood.Values["uBeaten"], mood.Values["uMood"]) = (new Vector4(beaten, 1), new Vector4(0, excitement, 0, 0));
            host.RunSteps(1);
            using var picture = SKBitmap.FromImage(host.TakePicture()!);
            // Pixels are counted row by row, so half of them are the upper half. The camera looks
            // level from a height of 2, so only what is higher than that counts.
            return Enumerable.Range(0, picture.Width * picture.Height / 2).Any(at => picture.GetPixel(at % picture.Width, at / picture.Width).Red > 40);
        }
    }
}
