/*
 * Runs a host step by step and watches how far the lids of one figure are shut. Face puts together
 * the figure, its view and its EyeBlink, but blinking begins only with StartBlinkingForCutScenes.
 */
namespace Tests;

public sealed class EyeBlinkTests
{
    /// <summary>Slow motion lengthens the look, but not the blink.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(.5f)]
    public void Eyes_shut_for_a_moment_every_two_to_three_seconds(float scale)
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var (eyes, view) = Face();
        eyes.StartBlinkingForCutScenes();
        host.RunSteps(30);
        Clock.Scale = scale;

        var shut = new List<int>();
        for (var step = 0; step < 900; step++)
        {
            host.RunSteps(1);
            if (view.Shut > 0)
            {
                shut.Add(step);
            }
        }

        // Steps with shut eyes that lie more than 3 apart belong to two blinks, and the gap
        // between them is a pause.
        var pauses = shut.Zip(shut.Skip(1), (one, next) => next - one).Where(steps => steps > 3).ToArray();
        Assert.NotEmpty(pauses);
        // Counted in slowed time: at half speed a pause of 300 steps lasts 2.5 seconds.
        Assert.All(pauses, steps => Assert.InRange(steps * Clock.Step * scale, 2.3f, 3.5f));
        // Counted in plain steps, 10 to 20 for a blink at either speed.
        Assert.InRange(shut.Count, 10 * pauses.Length, 20 * (pauses.Length + 1));
    }

    [Fact]
    public void Eyes_stop_half_shut_while_nobody_may_blink_and_open_between_balls()
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var (eyes, view) = Face();
        eyes.StartBlinkingForCutScenes();
        // Ends only when the lids are partly shut, as 0 and 1 are the two ends.
        while (view.Shut is 0 or 1)
        {
            host.RunSteps(1);
        }
        var shut = view.Shut;

        CONTROLLER.CanBlinkEye = false;
        host.RunSteps(60);
        Assert.Equal(shut, view.Shut);

        eyes.StopBlinkingAfterCutScenes();
        host.RunSteps(60);
        Assert.Equal(0, view.Shut);
    }

    private static (EyeBlink Eyes, FigureView View) Face()
    {
        var figure = new SceneObject("Fielder");
        var view = figure.Add(new FigureView(figure.Add(new Motion(CricketClips.Fielders))));
        var eyes = figure.Add(new EyeBlink());
        eyes.GetTheEyeLids(view, start: false);
        return (eyes, view);
    }
}
