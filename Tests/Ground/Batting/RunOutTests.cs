/*
 * Plays 150 balls in one match, struck on random arcs with runs called at random, and checks the
 * game's run out decisions against a second opinion. At each step the test notes whether the man
 * nearest to either wicket is short of his ground, using positions only. When an appeal comes up,
 * the note from the step before is the expected answer, and the report at the end of the ball must
 * agree with it.
 */
namespace Tests;

public sealed class RunOutTests
{
    /// <summary>Both sides run for anything, and the ball comes back to either end.</summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void The_decision_agrees_with_where_everybody_was_when_the_bails_came_off(int seed, bool playerBats)
    {
        using var match = new HeadlessMatch(seed, playerBats);
        CONTROLLER.ActionReplayToggle = 0;
        // Towards the end of an innings the computer gambles.
        CONTROLLER.TeamList[CONTROLLER.BattingTeamIndex].currentMatchBalls = 110;
        var ground = match.Ground;
        // Counts the decisions by expected answer, so that the end can show that they were really
        // put to the test.
        var answers = new Dictionary<bool, int> { [true] = 0, [false] = 0 };
        for (var ball = 0; ball < 150; ball++)
        {
            bool? shouldBeOut = null;
            var (isShortAtKeepers, isShortAtBowlers) = (false, false);
            match.Bowl();
            match.Hit(BallFlight.Arc(Dice.Real(0, 360), Dice.Real(8, 20), Dice.Real(3, 12), Dice.Real(.5f, 1), .5f));
            match.PlayUntil(() => ground.report is not null, withinSeconds: 90, eachStep: () =>
            {
                // A call on about one step in forty brings runs at good and bad moments alike.
                if (ground.Running.canTakeRun && Dice.Below(0, 40) == 0)
                {
                    ground.Running.InitRun(true);
                }
                if (ground.Appeals.fielderAppealForRunOut)
                {
                    // The flags still hold the previous step here, because they are renewed only
                    // after this check. The first appeal of a ball settles the expectation, and
                    // later steps can't change it.
                    shouldBeOut ??= ground.Appeals.runOutMadeBy == "keeper" ? isShortAtKeepers : isShortAtBowlers;
                }
                (isShortAtKeepers, isShortAtBowlers) = (IsShort(ground, ground.stump1Spot), IsShort(ground, ground.stump2Spot));
            });
            // A ball without an appeal has nothing to compare and is passed over.
            if (shouldBeOut is { } expected)
            {
                answers[expected]++;
                Assert.Equal(expected, ground.report!.Wicket == WicketType.RunOut);
            }
        }
        // The computer's batsmen are hardly ever in when a wicket is broken.
        Assert.True(answers[true] > 0 && (answers[false] > 0 || !playerBats), $"{answers[true]} out, {answers[false]} not out");
    }

    /// <summary>Nothing of the man nearest to the broken wicket is behind a crease.</summary>
    private static bool IsShort(GroundPlay ground, SceneObject wicket)
    {
        // If both are equally far from the wicket, the runner is taken.
        SceneObject[] points = ToWicket(ground.batsmanTransform) < ToWicket(ground.runnerTransform)
            ? [ground.batsmanLeftLegEdge, ground.batsmanRightLegEdge, ground.batEdgeGO]
            : [ground.runnerLeftLegEdge, ground.runnerRightLegEdge, ground.runnerBatEdgeGO];
        // A single point on the line or beyond it makes him safe: both legs and the bat must be
        // short. The absolute value serves both ends.
        return points.All(point => Math.Abs(point.Position.Z) < GroundPlay.creaseEdge);

        float ToWicket(SceneObject man) => Math.Abs(man.Position.Z - wicket.Position.Z);
    }
}
