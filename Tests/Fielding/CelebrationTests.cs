using System.Numerics;
using People.Anatomy;

namespace Tests;

public sealed class CelebrationTests
{
    [Fact]
    public void All_come_to_who_bowled_him_and_nobody_runs_through_another()
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        match.Bowl(new Vector3(0, 0, 7.5f));
        match.PlayUntil(() => ground.report is not null, eachStep: () =>
        {
            (ground.batColliderHolder.On, ground.Batting.batRadius) = (false, 0);
            ground.batsmanTransform.Position = new Vector3(-1.6f, 0, 8.9f);
        });
        Assert.Equal(WicketType.Bowled, ground.report!.Wicket);

        var (until, nearest, crowd) = (Clock.Now + 3.2f, float.PositiveInfinity, 0);
        match.PlayUntil(() => Clock.Now >= until, eachStep: () =>
        {
            Vector3[] side = [.. ground.fielderTransform[1..].Append(ground.wicketKeeperTransform).Select(Seen)];
            foreach (var (index, man) in side.Index())
            {
                nearest = side[..index].Select(other => GroundPlan.Distance(man, other)).Append(nearest).Min();
            }
            crowd = side.Count(man => GroundPlan.Distance(man, Seen(ground.fielder10Transform)) < 4);
        });
        Assert.True(crowd >= 4, $"Only {crowd} have come.");
        // Chest to chest.
        Assert.True(nearest > .3f, $"Two are only {nearest:0.00} m apart.");

        static Vector3 Seen(SceneObject man) => man.ToWorld(man.Get<Motion>()!.Player.PoseOf((int)Bone.Hips).Place);
    }
}
