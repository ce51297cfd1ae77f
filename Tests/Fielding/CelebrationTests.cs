/*
 * Bowls a batsman out in a headless match and watches how the fielding side celebrates. BowlHim
 * produces the wicket for both tests and returns once the ground has a report. The first test then
 * samples the men's hips for 3.2 seconds; the second looks up a score that brings a dance, puts it
 * into the shared Sides state before the ball, and waits for the bowler to play that very clip.
 */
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
        BowlHim(match);
        Assert.Equal(WicketType.Bowled, ground.report!.Wicket);

        var (until, nearest, crowd) = (Clock.Now + 3.2f, float.PositiveInfinity, 0);
        match.PlayUntil(() => Clock.Now >= until, eachStep: () =>
        {
            Vector3[] side = [.. ground.fielderTransform[1..].Append(ground.wicketKeeperTransform).Select(Seen)];
            foreach (var (index, man) in side.Index())
            {
                // Each man is compared with those before him in the list, so a pair is measured
                // once a step. Appending the old minimum carries it on and gives Min a value for
                // the first man, who has nobody before him.
                nearest = side[..index].Select(other => GroundPlan.Distance(man, other)).Append(nearest).Min();
            }
            // Overwritten at each step, so the count asserted below is that of the last one.
            crowd = side.Count(man => GroundPlan.Distance(man, Seen(ground.fielder10Transform)) < 4);
        });
        Assert.True(crowd >= 4, $"Only {crowd} have come.");
        // Chest to chest.
        Assert.True(nearest > .3f, $"Two are only {nearest:0.00} m apart.");

        static Vector3 Seen(SceneObject man) => man.ToWorld(man.Get<Motion>()!.Player.PoseOf((int)Bone.Hips).Place);
    }

    [Fact]
    public void One_in_ten_who_bowls_a_fine_batsman_dances()
    {
        using var match = new HeadlessMatch();
        // Skill is a threshold: at 60 none of the 200 scores brings a dance, while at 61 between
        // 10 and 30 do, 5 to 15 in a hundred.
        Assert.Empty(Dancing(60));
        Assert.InRange(Dancing(61).Length, 10, 30);
        Sides.Striker.battingSkill = 61;
        Sides.BattingClub.currentMatchScores = Dancing(61)[0];

        BowlHim(match);

        var dance = HeroCrowd.Dance(61, new(Dancing(61)[0]))![0].Does;
        match.PlayUntil(() => match.Ground.fielder10Transform.Get<Motion>()!.State == dance, withinSeconds: 3);

        static int[] Dancing(int skill) => [.. Enumerable.Range(0, 200).Where(score => HeroCrowd.Dance(skill, new(score)) is not null)];
    }

    private static void BowlHim(HeadlessMatch match)
    {
        var ground = match.Ground;
        match.Bowl(new Vector3(0, 0, 7.5f));
        match.PlayUntil(() => ground.report is not null, eachStep: () =>
        {
            (ground.batColliderHolder.On, ground.Batting.batRadius) = (false, 0);
            // Repeated at each step until the report is there, or the batsman's own movement could
            // bring his body back into the ball's way. With the bat switched off as well, the ball
            // goes on to the stumps.
            ground.batsmanTransform.Position = new Vector3(-1.6f, 0, 8.9f);
        });
    }
}
