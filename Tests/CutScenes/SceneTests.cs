using System.Numerics;

namespace Tests;

/// <summary>Scenes between two balls, each begun as its starter would begin it.</summary>
public sealed class SceneTests : IDisposable
{
    private readonly HeadlessMatch match = new();

    private static ScenePlay Scenes => Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;

    private static SceneObject Eye => Scenes.CutSceneCamera!.Owner;

    public void Dispose() => match.Dispose();

    /// <param name="units">How long it lasts, in units of 2 seconds.</param>
    [Theory]
    [InlineData(SceneAction.Ground, 1, 2, 0, 4.65f, 2)]
    [InlineData(SceneAction.Ground, 9, 2, 0, 0, 6.5f)]
    [InlineData(SceneAction.Batsman, 1, 1.4f, .3f, .003f, 0)]
    [InlineData(SceneAction.BatsmanStretches, 0, 1.4f, -.18f, .3f, 0)]
    [InlineData(SceneAction.BatsmenTalk, 2, 1.8f, .3f, 0, 0)]
    [InlineData(SceneAction.Bowler, 2, .65f, .05f, 0, .8f)]
    public void The_camera_drifts_until_play_goes_on(int scene, int shot, float units, float x, float z, float yaw)
    {
        Begin(scene, unit: 2);
        (Scenes.BatEntryCamCase, Scenes.batsmanCutSceneCamCase, Scenes.batsmanStretchCamCase) = (shot, shot, shot);
        (Scenes.batsmenSpeakingCamCase, Scenes.cutSceneIndex) = (shot, shot);
        Eye.Angles = default;
        var before = Eye.Position;

        match.Wait(1);

        Assert.InRange(Vector3.Distance(before + new Vector3(x, 0, z), Eye.Position), 0, .001f);
        Assert.Equal(yaw, Eye.Angles.Y, .01f);
        Assert.InRange(1 + match.PlayUntil(() => Scenes.action != scene), units * 2, units * 2 + .05f);
        Assert.Equal((SceneAction.HandedBack, GroundAction.ZoomToBowler), (Scenes.action, match.Ground.action));
        Assert.False(Scenes.CutSceneCamera!.Enabled);
    }

    [Fact]
    public void A_long_scene_of_the_bowler_ends_by_its_own_routine()
    {
        Begin(SceneAction.Bowler, unit: .1f);
        Scenes.cutSceneIndex = 3;
        var before = Eye.Position;
        match.Wait(2);
        Assert.Equal((SceneAction.Bowler, before), (Scenes.action, Eye.Position));
    }

    /// <summary>What is counted are steps, so that slow motion does not matter.</summary>
    [Theory]
    [InlineData("Field", "ArmStretch", SceneAction.HandedBack)]
    [InlineData("Field", "ForwardWalk", SceneAction.HandedBack)]
    [InlineData("", "ArmStretch", SceneAction.Stopped)]
    public void An_idle_fielder_is_watched_for_his_time(string tag, string clip, int end)
    {
        Begin(SceneAction.Fielder, unit: 1);
        var fielder = match.Ground.fielderTransform[3];
        (Scenes.cutSceneGO, Scenes.playUpdate, Scenes.animationStr, Scenes.maxTimeForIdleFielderCutscene) = (fielder, tag, clip, .6f);
        (Eye.Position, Scenes.animNumber) = (fielder.Position + new Vector3(-3, 1.5f, -7), 7);

        match.Wait(.9f);
        Assert.InRange(Vector3.Dot(Vector3.Normalize(Eye.ToLocal(fielder.Position + new Vector3(0, 1.25f, 0))), Vector3.UnitZ), .995f, 1);

        match.Wait(.2f);
        Assert.Equal((end, null), (Scenes.action, Scenes.cutSceneGO));
    }

    /// <summary>Who has thought already only asks. No click ends it, and a leader without his clip does not hold it up.</summary>
    [Theory]
    [InlineData("battingTeam", "computer", "Striker", false)]
    [InlineData("battingTeam", "user", "Batsman1_DRSAppeal", false)]
    [InlineData("bowlingTeam", "computer", "CaptainDiscuss", false)]
    [InlineData("bowlingTeam", "computer", "KeeperDiscuss", true)]
    [InlineData("bowlingTeam", "user", "DRS_CaptainAppeal", false)]
    public void A_side_is_seen_asking_for_a_review_once(string side, string player, string first, bool keeperLeads)
    {
        match.Step();
        match.Ground.action = GroundAction.Parked;
        foreach (var fielder in Sides.Bowling.PlayerList)
        {
            fielder.isCaptain = fielder.isKeeper == keeperLeads;
        }
        (Scenes.drsAppealBy, Scenes.drsAppealTeam) = (side, player);
        var asked = 0;
        Scenes.showBatsmanForDRS(() => asked++);
        Assert.Equal(first, Scenes.Running!.Name);

        match.PlayUntil(() => Scenes.Running!.Next is null, withinSeconds: 12);
        match.Ground.mainUmpireAnimation.Owner.Get<Motion>()!.Speed = 0;
        match.PlayUntil(() => asked > 0, withinSeconds: 6);

        match.Wait(5);
        Assert.Equal((1, null), (asked, Scenes.Running));
    }

    [Theory]
    [InlineData(SceneAction.TeamGroup, 0)]
    [InlineData(SceneAction.SecondTeamGroup, 1)]
    public void The_side_gathers(int scene, float secondWalker)
    {
        Begin(scene, unit: 2);
        Scenes.playUpdate = "Team";
        var (one, seven) = (match.Ground.fielderTransform[1].Position, match.Ground.fielderTransform[7].Position);
        (Scenes.fielderGOAngle[1], Scenes.fielderGOAngle[7]) = (90, 180);
        match.Ground.fielderScript[1].speedValue = match.Ground.fielderScript[7].speedValue = 1.5f;

        match.Wait(1);

        Assert.InRange(Vector3.Distance(one + new Vector3(0, 0, 1.5f), match.Ground.fielderTransform[1].Position), 0, .01f);
        Assert.InRange(Vector3.Distance(seven - new Vector3(1.5f * secondWalker, 0, 0), match.Ground.fielderTransform[7].Position), 0, .01f);
        match.Wait(1.1f);
        Assert.Equal(SceneAction.HandedBack, Scenes.action);
    }

    [Theory]
    [InlineData(0, true, false)]
    [InlineData(1, false, true)]
    [InlineData(2, true, true)]
    [InlineData(3, false, false)]
    public void Stand_ins_are_shown_one_by_one_and_leave_together(int which, bool batsman, bool runner)
    {
        match.Step();
        Scenes.hideBatsmanCutScene(which, true);
        Assert.Equal((batsman, runner), (Scenes.batsmanCutScene!.On, Scenes.runnerCutScene!.On));

        Scenes.batsmanCutScene.Position = default;
        Scenes.hideBatsmanCutScene(3, false);
        Assert.Equal((batsman, new Vector3(5000)), (Scenes.batsmanCutScene.On, Scenes.batsmanCutScene.Position));
    }

    private void Begin(int scene, float unit)
    {
        match.Step();
        (Scenes.action, Scenes.SceneTime, Scenes.diffDivided, Scenes.CutSceneCamera!.Enabled) = (scene, Clock.Now, unit, true);
    }
}
