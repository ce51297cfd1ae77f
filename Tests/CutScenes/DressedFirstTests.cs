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
        Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!.Stage.Play(Stagings.Huddle, () => ends++);
        match.Wait(7);
        Assert.Equal((false, 0), (IsTogether(), ends));

        isDressed = true;
        match.Step();
        Assert.True(IsTogether());
        match.Wait(7);
        Assert.Equal(1, ends);
    }

    /// <summary>Over the stands it would be the card of a spectator.</summary>
    [Fact]
    public void An_opener_s_card_comes_with_him()
    {
        isDressed = false;
        match.Step();
        var card = match.Ground.GameModelScript.BatsmanRecordScript;
        match.Ground.GameModelScript.showOpenersRecord();
        match.Wait(2);
        Assert.False(card.Owner.On);

        isDressed = true;
        match.Step();
        Assert.True(card.Owner.On);
    }

    /// <summary>It would begin behind the page on which the next batsman is chosen.</summary>
    [Fact]
    public void A_scene_that_is_left_before_it_begins_stays_away()
    {
        isDressed = false;
        match.Step();
        (Sides.BattingClub.actualOvers, Sides.BattingClub.currentMatchWickets, CONTROLLER.totalWickets, CONTROLLER.BatTeamIndex) = (5, 1, 10, 0);
        match.Ground.GameModelScript.Wickets.ShowBatsmamInfoView();
        match.Step();
        match.Ground.GameModelScript.IntroScript.batsmanExitStopped();
        isDressed = true;
        match.Wait(2);
        Assert.True(match.Ground.GameModelScript.BatsmanSelectionScript.Owner.On);
        Assert.DoesNotContain(Stagings.Joys.SelectMany(static scene => scene.Cast), static actor => Scene.Current.Find(actor.Who)!.Get<Motion>()!.State == actor.Clip);
    }

    /// <summary>For as long as one looks at the stands, and for its first moment.</summary>
    [Fact]
    public void Whoever_goes_on_ending_scenes_after_a_final_still_sees_the_cup()
    {
        isDressed = true;
        match.Step();
        (CONTROLLER.gameMode, CONTROLLER.tournamentStage) = (CONTROLLER.GameMode.Tournament, 2);
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase, Sides.BattingClub.currentMatchScores) = (1, 101, 101);
        var play = match.Ground.GameModelScript;
        play.showMatchEndCelebration();
        match.Wait(2);
        isDressed = false;
        for (var stroke = 0; stroke < 6; stroke++)
        {
            isDressed = stroke > 3;
            Devices.Press(Key.Enter);
            match.Wait(.3f);
            Devices.Release(Key.Enter);
            match.Wait(.3f);
        }
        Assert.Same(Stagings.Cup, Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!.Stage.Running);
        Assert.False(play.GameOverScreenScript.Owner.On);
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
