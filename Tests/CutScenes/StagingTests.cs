namespace Tests;

/// <summary>Every scene on a stage, played through.</summary>
public sealed class StagingTests : IDisposable
{
    /// <summary>Metres by which a palm may miss the hand that it should meet.</summary>
    private const float Grasp = .04f;

    private readonly HeadlessMatch match = new();

    public static TheoryData<string> Scenes => [.. Stagings.All.Select(static scene => scene.Name)];

    private static ScenePlay Director => Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;

    public void Dispose() => match.Dispose();

    [Theory]
    [MemberData(nameof(Scenes))]
    public void Everybody_knows_his_part_and_nobody_stands_before_the_lens(string name)
    {
        match.Step();
        match.Ground.action = GroundAction.Parked;
        var scene = Stagings.All.Single(scene => scene.Name == name);
        var (ends, closest, missed) = (0, float.MaxValue, new List<float>());

        Director.Play(scene, () => ends++);
        Assert.All(scene.Cast, static actor => Assert.Contains(actor.Clip, ClipsOf(actor.Who).Names));
        var cast = scene.Cast.Select(static actor => Scene.Current.Find(actor.Who)!).ToList();
        var began = Clock.Now;
        match.PlayUntil(() => ends > 0, withinSeconds: 30, eachStep: () =>
        {
            closest = Math.Min(closest, cast.Min(static person => GroundPlan.Distance(person.Position, Director.CutSceneCamera!.Owner.Position)));
            missed.AddRange(scene.Meetings
                .Where(meeting => Clock.Now - began > meeting.From + .4f && Clock.Now - began < meeting.To)
                .Select(static meeting => Missed(meeting.One)));
        });

        Assert.InRange(closest, 1.2f, 60);
        Assert.True(scene.Meetings.Length == 0 || missed.Count > 0);
        Assert.All(missed, static metres => Assert.InRange(metres, 0, Grasp));
        match.Wait(3);
        Assert.Equal((1, null), (ends, Director.Running));
    }

    /// <summary>A click is quicker than the scene, and a leader who does something else ends it too.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_boundary_is_celebrated_until_a_click_or_the_end(bool clicks)
    {
        match.Step();
        Director.ShowBatsmanFourSixHumanoid();
        match.Wait(1);
        Assert.Equal(MatchAction.FullBodyBoundary, match.Ground.GameModelScript.action);
        if (clicks)
        {
            Director.TapBatsmanHumanoidFourSix();
        }
        else
        {
            match.Ground.strikerScript._playAnimation("Idle");
            match.Step();
        }
        Assert.Equal((null, false), (Director.Running, Director.CutSceneCamera!.Enabled));
        Assert.Equal(MatchAction.NextBall, match.Ground.GameModelScript.action);
    }

    private static CricketClips ClipsOf(string who) => who switch
    {
        Who.Striker or Who.Runner or Who.StandIn or Who.SecondStandIn => CricketClips.Batsmen,
        Who.Keeper => CricketClips.Keeper,
        Who.Umpire or Who.SideUmpire => CricketClips.Umpires,
        _ => CricketClips.Fielders,
    };

    private static float Missed(string who)
    {
        var player = (FigurePlayer)Scene.Current.Find(who)!.Get<Motion>()!.Player;
        player.PoseOf(0);
        return Math.Max(player.Missed.X, player.Missed.Y);
    }
}
