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

    /// <summary>It would begin behind the page on which the next batsman is chosen.</summary>
    [Fact]
    public void A_scene_that_is_left_before_it_begins_stays_away()
    {
        isDressed = false;
        match.Step();
        (Sides.BattingClub.actualOvers, Sides.BattingClub.currentMatchWickets, CONTROLLER.totalWickets, CONTROLLER.BatTeamIndex) = (5, 1, 10, 0);
        match.Ground.GameModelScript.ShowBatsmamInfoView();
        match.Step();
        match.Ground.GameModelScript.IntroScript.batsmanExitStopped();
        isDressed = true;
        match.Wait(2);
        Assert.True(match.Ground.GameModelScript.BatsmanSelectionScript.Owner.On);
        Assert.DoesNotContain(Stagings.Joys.SelectMany(static scene => scene.Cast), static actor => Scene.Current.Find(actor.Who)!.Get<Motion>()!.State == actor.Clip);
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
