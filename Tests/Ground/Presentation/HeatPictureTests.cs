using System.Numerics;

namespace Tests;

public sealed class HeatPictureTests
{
    /// <summary>A look that has changed since the last time is the one that comes back.</summary>
    [Fact]
    public void Everything_has_its_own_colours_again_after_a_heat_picture()
    {
        using var match = new HeadlessMatch();
        var (look, ball) = (Scene.Current.Find("HeatLook")!, Scene.Current.Find("Ball/Seen/BallSkin")!.Get<ModelView>()!.Material);
        foreach (var colour in new[] { Vector3.One, new Vector3(1, .4f, .6f) })
        {
            ball.Tint = colour;
            look.On = true;
            Assert.True(ball.Tint != colour && match.Ground.replayCamera.Heat == 1);

            look.On = false;
            Assert.Equal((colour, 0), (ball.Tint, match.Ground.replayCamera.Heat));
        }
    }
}
