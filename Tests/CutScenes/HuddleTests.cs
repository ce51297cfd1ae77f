namespace Tests;

/// <summary>A side that is together holds each other, and nobody grasps the air.</summary>
public sealed class HuddleTests : IDisposable
{
    private readonly HeadlessMatch match = new();

    public void Dispose() => match.Dispose();

    [Fact]
    public void Hands_lie_on_those_beside()
    {
        Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!.Stage.Play(Stagings.Huddle, static () => { });
        match.Wait(2);
        var ground = match.Ground;
        var missed = ground.fielderTransform.Skip(1).Append(ground.wicketKeeperTransform)
            .Select(static person => person.Get<Motion>()?.Player).OfType<FigurePlayer>()
            .SelectMany(static player =>
            {
                player.PoseOf(0);
                return new[] { player.Missed.X, player.Missed.Y };
            }).Where(static metres => metres >= 0).ToList();

        Assert.InRange(missed.Count, 12, 22);
        Assert.All(missed, static metres => Assert.InRange(metres, 0, .03f));
    }
}
