namespace Tests;

/// <summary>On a slow machine shirts come late.</summary>
public sealed class DressedFirstTests : IDisposable
{
    private static bool isDressed;

    private readonly HeadlessMatch match = new(scene: static () => new SlowGround());

    public void Dispose() => match.Dispose();

    [Fact]
    public void A_scene_begins_when_everybody_is_dressed()
    {
        isDressed = false;
        var ends = 0;
        Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!.Play(Stagings.Huddle, () => ends++);
        match.Wait(7);
        Assert.Equal((false, 0), (IsTogether(), ends));

        isDressed = true;
        match.Step();
        Assert.True(IsTogether());
        match.Wait(7);
        Assert.Equal(1, ends);
    }

    private static bool IsTogether() => Stagings.Huddle.Cast.All(static actor => Scene.Current.Find(actor.Who)!.Get<Motion>()!.State == actor.Clip);

    private sealed class SlowGround : GroundScene
    {
        protected override LoadCharacterAssets MakeDress() => new SlowDress();
    }

    private sealed class SlowDress : LoadCharacterAssets, IMatchDress
    {
        bool IMatchDress.IsDressed => isDressed;
    }
}
