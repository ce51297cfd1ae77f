namespace Tests;

public sealed class SoundlessTests : IDisposable
{
    public void Dispose() => CONTROLLER.sndController = null;

    /// <summary>Remarks, clips and scenes draw for themselves: no ball goes another way for it.</summary>
    [Fact]
    public void A_match_with_sound_has_the_same_balls_as_one_without()
    {
        var silent = SoakMatch.Play(seed: 3, overs: 1, replays: false, new SteadyPlayer());
        var loud = SoakMatch.Play(seed: 3, overs: 1, replays: false, new SteadyPlayer { Hears = true });

        Assert.Null(silent.Fault);
        Assert.Equal(silent.Balls, loud.Balls);
    }
}
