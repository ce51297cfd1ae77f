/*
 * Checks which field the computer's captain picks and where the men then stand, with a new
 * headless match for each case. The tests set up the shared static state in CONTROLLER and Sides,
 * or feed strokes to LoftAnswer and GapAnswer, and then let a new over, a new ball or
 * ResetFielders act on it. ResetFielders turns the set number and the noted strokes into places,
 * so whatever should count has to be written before it is called.
 */
using System.Numerics;

namespace Tests;

/// <summary>The player bats, and the computer's captain sets the field.</summary>
public sealed class ComputerFieldTests : IDisposable
{
    private readonly HeadlessMatch match = new();

    public void Dispose() => match.Dispose();

    /// <summary>He attacks in the first six of twenty overs, and never in a short match.</summary>
    [Theory]
    [InlineData(3, 20, 35, true)]
    [InlineData(3, 20, 36, false)]
    [InlineData(1, 5, 0, false)]
    public void Each_over_has_a_field_of_its_own(int length, int overs, int balls, bool attacks)
    {
        (CONTROLLER.oversSelectedIndex, CONTROLLER.totalOvers, Sides.BattingClub.currentMatchBalls) = (length, overs, balls);
        var fields = new HashSet<int>();
        for (var over = 0; over < 20; over++)
        {
            // Asks for a new over's field without a ball being played, so the balls bowled, and
            // with them the phase of the innings, stay the same for the twenty draws.
            match.Ground.GameModelScript.ForgetLastOver();
            fields.Add(CONTROLLER.computerFielderChangeIndex);
        }

        Assert.InRange(fields.Count, 4, FieldSets.Attacking);
        // Set numbers up to FieldSets.Attacking are the attacking ones, and no draw may cross that
        // border. With 35 balls gone he still attacks; with 36, six full overs, he no longer does.
        Assert.All(fields, field => Assert.Equal(attacks, field <= FieldSets.Attacking));
    }

    /// <summary>Who stands farther away is only half down.</summary>
    [Theory]
    [InlineData(1, "GetReadyInSlip1")]
    [InlineData(4, "GetReadyInSlip1")]
    [InlineData(8, "GetReady1")]
    public void Slips_and_men_close_to_the_bat_are_down_for_a_catch_as_the_ball_is_bowled(int slot, string stance)
    {
        CONTROLLER.computerFielderChangeIndex = 7;

        match.Bowl();

        Assert.Equal(stance, match.Ground.fielderTransform[slot].Get<Motion>()!.State);
    }

    /// <summary>The shortest run-up leaves them the least time.</summary>
    [Fact]
    public void Everybody_has_come_in_and_is_down_as_the_ball_is_bowled_also_who_has_just_waved()
    {
        (CONTROLLER.BowlerType, var captain) = (2, match.Ground.fielderScript[1]);

        match.Bowl(action: 2, eachStep: () =>
        {
            // Until one second into the ball the wave is asked for again at each step, which
            // leaves the captain less time than the others to come in and get down.
            if (Clock.Now < match.Ground.Bowling.currentBallStartTime + 1)
            {
                captain.PlayAnimation("waving");
            }
        });

        // The height of the head is divided by the body's scale, so tall and short men are held to
        // the same bounds of 1 to 1.5.
        Assert.All(match.Ground.OutFielders, static fielder =>
            Assert.InRange(fielder.Body.Get<Motion>()!.Bone("Head").Position.Y / fielder.Body.LocalScale.Y, 1, 1.5f));
    }

    [Fact]
    public void After_a_boundary_he_thinks_anew_once()
    {
        (match.Ground.GameModelScript.Scorer.continousBoundaryCount, CONTROLLER.computerFielderChangeIndex) = (1, 0);
        var fields = new HashSet<int>();
        for (var ball = 0; ball < 6; ball++)
        {
            match.Ground.BowlNextBall("user", "computer");
            fields.Add(CONTROLLER.computerFielderChangeIndex);
        }

        // Single fails if the captain picked a second field during the six balls. The index began
        // at 0, so a lower bound of 1 also shows that he did pick one.
        Assert.InRange(Assert.Single(fields), 1, FieldSets.Count);
    }

    /// <summary>In a power play nobody may stand so deep, and in the next innings somebody else bats.</summary>
    [Theory]
    [InlineData("right", false, false, -7)]
    [InlineData("left", false, false, 7)]
    [InlineData("right", true, false, null)]
    [InlineData("right", false, true, null)]
    public void Who_lofts_every_ball_the_same_way_meets_another_field(string hand, bool isPowerPlay, bool isNextInnings, int? slip)
    {
        var ground = match.Ground;
        for (var ball = 0; ball < 10; ball++)
        {
            ground.LoftAnswer.Note(isLofted: true);
            if (isNextInnings)
            {
                // Bearings are noted too, so that NewInnings has to forget both kinds of answer;
                // if either were left, the men would not stand at the plain places of set 12.
                ground.GapAnswer.Note(300);
            }
        }
        if (isNextInnings)
        {
            ground.NewInnings();
        }
        (ground.currentBatsmanHand, CONTROLLER.PowerPlay, CONTROLLER.computerFielderChangeIndex) = (hand, isPowerPlay, 12);
        // The hand, the power play and the set are written first because this call reads them to
        // place the men.
        ground.Placement.ResetFielders();

        var places = Enumerable.Range(1, 9).Select(man => ground.fielderTransform[man].Position).ToArray();
        if (slip is { } x)
        {
            // One man must stand at z 21, with x at -7 for a right-hander and mirrored to 7 for a
            // left-hander.
            Assert.Contains(new Vector3(x, 0, 21), places);
        }
        else
        {
            // Without an answer to the lofts the men stand slot by slot as the set says. In a
            // power play set 12 counts as set 2, the close field with the same number.
            Assert.Equal(Enumerable.Range(1, 9).Select(man => FieldSets.Place(isPowerPlay ? 2 : 12, man, hand, fiveDeep: true)), places);
        }
    }

    /// <summary>He has lofted ball after ball; the second one along the ground calls the men back from the deep.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void A_stroke_moves_the_field_unless_a_free_hit_follows(bool isNoBall, bool stays)
    {
        var ground = match.Ground;
        // Notes lofts until they make up the whole share, so the start does not depend on how many
        // strokes the answer weighs.
        while (ground.LoftAnswer.Share < 1)
        {
            ground.LoftAnswer.Note(isLofted: true);
        }
        // The first stroke along the ground; the swipe further down is the second, and that one
        // has to tip the balance.
        ground.LoftAnswer.Note(isLofted: false);
        match.Bowl(noBall: isNoBall);
        // Taken after the ball is bowled and before the stroke, so a difference later comes from
        // the hit and the reset.
        var before = Places();

        match.Swipe(0, -100, whenBallIsAt: 0);
        match.PlayUntil(() => ground.ballHitTheBall);
        ground.Placement.ResetFielders();

        Assert.Equal(stays, before.SequenceEqual(Places()));

        // ConvertAll builds a new array of Vector3 values, so the earlier places do not change
        // when the men move.
        Vector3[] Places() => Array.ConvertAll(ground.fielderTransform[1..10], static man => man.Position);
    }
}
