/*
 * Tests how the computer bats: when it lofts, how well it times and reads the ball, where it hits,
 * and how bowlers and fielders answer a batsman who repeats himself. Where a decision is random,
 * Share draws it 2000 times and the frequency is compared with an expected share. Objects that
 * remember earlier balls are first fed a series and questioned afterwards. One test plays real
 * balls in a HeadlessMatch, whose innings, difficulty and target come from the static CONTROLLER
 * and so must be set before the ball is bowled.
 */
using System.Numerics;

namespace Tests;

public sealed class ComputerBattingTests
{
    [Theory]
    [InlineData("easy", 3, 0)]
    [InlineData("medium", 8.5f, .37f)]
    [InlineData("hard", 8.5f, .42f)]
    [InlineData("hard", 19, .9f)]
    public void The_harder_the_chase_the_more_the_computer_hits_in_the_air(string difficulty, float required, float share)
    {
        // With 60 balls left there are ten overs to go, so a rate of 8.5 matches the 85 runs. The
        // easy row has only 11 to get and expects a share of 0.
        var loft = new ComputerLoft
        {
            Difficulty = difficulty,
            Overs = 20,
            BallsLeft = 60,
            Chases = true,
            RequiredRate = required,
            RequiredRuns = required < 6 ? 11 : 85,
        };

        // With 2000 draws a share near .4 strays by about .011 (one standard deviation), so a
        // tolerance of .06 hardly ever fails by chance and still catches a real shift.
        Assert.Equal(share, Share(loft.Decide), .06f);
    }

    [Fact]
    public void A_free_hit_goes_in_the_air_and_a_few_big_hits_in_an_over_are_enough()
    {
        // Each "with" below makes a changed copy, so the three checks start from the same
        // situation.
        var loft = new ComputerLoft { Difficulty = "hard", Overs = 20, BallsLeft = 60, RunRate = 5, CloseFielders = 9 };

        // No tolerance here or in the last check: a share of exactly 1 or 0 means that not one of
        // the 2000 draws may differ.
        Assert.Equal(1, Share((loft with { FreeHit = true }).Decide));
        Assert.Equal(.7f, Share(loft.Decide), .06f);
        Assert.Equal(0, Share((loft with { LoftedThisOver = 3 }).Decide));
    }

    /// <summary>He counts what the ball before has brought.</summary>
    [Fact]
    public void Who_needs_a_six_from_the_last_ball_hits_it_in_the_air()
    {
        using var match = new HeadlessMatch(playerBats: false, choose: () => (CONTROLLER.currentInnings, CONTROLLER.difficultyMode) = (1, "easy"));
        // One ball is left of the innings: with 20 overs the count would be 119.
        Sides.BattingClub.currentMatchBalls = CONTROLLER.totalOvers * 6 - 1;
        // A target of 1 can be had with a single along the ground, a target of 6 from one ball
        // only with a six.
        foreach (var target in new[] { 1, 6 })
        {
            CONTROLLER.TargetToChase = target;
            match.Bowl(new Vector3(-.2f, 0, 6), swing: 0);
            // The kind of stroke is read as soon as the shot is triggered. The ball is then played
            // out to its report, so that the next target gets a fresh delivery.
            match.PlayUntil(() => match.Ground.Batting.batsmanTriggeredShot);
            Assert.Equal(target == 6, match.Ground.Batting.powerShot);
            match.PlayUntil(() => match.Ground.report is not null, 60);
        }
    }

    [Theory]
    [InlineData(80, "hard", -15, 14, true)]
    [InlineData(57, "medium", -5, 19, true)]
    [InlineData(57, "easy", 10, 29, false)]
    [InlineData(30, "hard", 50, 59, false)]
    public void Good_batsmen_time_the_ball_and_poor_ones_are_late(
        float skill, string difficulty, float earliest, float latest, bool sure)
    {
        // The limits must hold for each single timing, not on average, hence a hundred tries
        // instead of a share.
        for (var i = 0; i < 100; i++)
        {
            var timing = ComputerTiming.For(skill, difficulty);

            Assert.InRange(timing.Meter, earliest, latest);
            // Restraint caps the meter at 40. Limits of 10 and 29 stay as they are, while 50 and
            // 59 both become 40, so that poor batsman must then land on 40 exactly.
            Assert.InRange(timing.Restrained().Meter, Math.Min(earliest, 40), Math.Min(latest, 40));
            Assert.Equal(sure, timing.Sure);
        }
    }

    /// <summary>
    /// Rows that differ in one value show its weight: knowing the ball by .5 brings the fast yorker
    /// from 84 down to 29 percent, and lofting spin lifts the turning full pitch from 39.5 to 84.5.
    /// </summary>
    [Theory]
    [InlineData(-10, BallLength.GoodLength, 19, 0, 0, 53, "GOOD LENGTH")]
    [InlineData(20, BallLength.GoodLength, 19, 0, 0, 92, "BETTER BOWLER")]
    [InlineData(-10, BallLength.Yorker, 21, 0, 0, 84, "TOO FAST")]
    [InlineData(-10, BallLength.Yorker, 21, 0, .5f, 29, "TOO FAST")]
    [InlineData(-10, BallLength.FullPitch, 17, -5, 0, 39.5f, "MOVEMENT")]
    [InlineData(-10, BallLength.FullPitch, 17, -5, 0, 84.5f, "MOVEMENT", true)]
    [InlineData(0, BallLength.FullPitch, 19, 1, 0, 60.5f, "MISREAD")]
    public void Good_bowling_deceives_the_computer_but_not_for_long(
        float better, BallLength length, float speed, float turn, float known, float percent, string reason, bool loftsSpin = false)
    {
        var chance = new MisreadChance(better, length, speed, turn, known) { LoftsSpin = loftsSpin };

        Assert.Equal(reason, chance.Reason);
        Assert.Equal(percent, chance.Percent, .01f);
        // Percent is checked as a number above, and here the draw is checked to follow it. The
        // clamp matters only for a row below 0 or above 100, because a share can't leave that
        // range.
        Assert.Equal(Math.Clamp(percent / 100, 0, 1), Share(chance.Happens), .06f);
    }

    [Theory]
    [InlineData(8.3f, 0, 10, 1)]
    [InlineData(4, 0, 10, .67f)]
    [InlineData(4, -.3f, 10, .33f)]
    [InlineData(4, -.3f, 7, 0)]
    public void Length_line_and_pace_that_come_again_and_again_are_known(float length, float line, int pace, float known)
    {
        var memory = new BallMemory();
        // Meet answers from the balls met before and remembers the new one as well. The first ball
        // therefore finds nothing known, and seven equal balls lie behind the last question.
        Assert.Equal(0, memory.Meet(8.3f, 0, 10));
        for (var ball = 0; ball < 6; ball++)
        {
            memory.Meet(8.3f, 0, 10);
        }

        // Length, line and pace count a third each: another length leaves .67, another line too
        // leaves .33, and another pace as well leaves nothing.
        Assert.Equal(known, memory.Meet(length, line, pace), .01f);
    }

    [Fact]
    public void Who_lofts_every_ball_meets_special_deliveries_and_who_mixes_hardly_any()
    {
        // Both start with the same difficulty, so only the noted strokes can make them differ.
        var (always, mixes) = (new LoftAnswer("medium"), new LoftAnswer("medium"));
        for (var ball = 0; ball < 12; ball++)
        {
            always.Note(true);
            // True for balls 0 and 6 only, which is one loft in each over.
            mixes.Note(ball % 6 == 0);
        }

        Assert.Equal(.95f, Share(always.IsNextSpecial), .05f);
        Assert.InRange(Share(mixes.IsNextSpecial), 0, .1f);
    }

    [Fact]
    public void Who_blocks_every_ball_back_down_the_pitch_brings_nobody_into_the_way_of_the_bowler()
    {
        // 270 is the way straight back past the bowler, towards negative Z.
        var answer = new GapAnswer();
        for (var ball = 0; ball < 10; ball++)
        {
            answer.Note(270);
        }
        var places = Enumerable.Range(1, 9).Select(static slot => FieldSets.Place(11, slot, "right", fiveDeep: true)).ToArray();
        // Close moves the men within the array it is given, so the checks below read the changed
        // places.
        answer.Close(places, "right");
        // The strip of 3 m to either side must stay empty, but the next check wants a man within 5
        // m. Without it an empty straight field would pass too.
        Assert.DoesNotContain(places, static place => Math.Abs(place.X) < 3 && place.Z is > -40 and < 0);
        Assert.Contains(places, static place => Math.Abs(place.X) < 5 && place.Z is > -40 and < 0);
    }

    /// <summary>In the second field two of the deep stand behind square on the leg side, and no third man may: one of them comes in.</summary>
    [Theory]
    [InlineData(11, 355, "6: 358 at 25", "7: 358 at 56")]
    [InlineData(12, 20, "7: 23 at 25", "8: 23 at 56")]
    public void Who_hits_ball_after_ball_the_same_way_finds_men_there_and_who_mixes_does_not(int set, int way, params string[] moved)
    {
        var (same, mixes) = (new GapAnswer(), new GapAnswer());
        for (var ball = 0; ball < 10; ball++)
        {
            // The three balls at 250 are a short false trail. For a way of 355 the other seven go
            // from 358 to 364, across the turn at 360, and the man is expected at 358.
            same.Note(ball < 3 ? 250 : way + ball);
            // Steps of 36 degrees spread ten balls evenly round the whole circle, so no direction
            // stands out.
            mixes.Note(ball * 36);
        }

        Assert.Equal(moved, Moved(same));
        Assert.Empty(Moved(mixes));

        // Lists the men whom Close has moved, as index, bearing and distance from the bat: "6: 358
        // at 25" is slot 7, since slots begin at 1.
        IEnumerable<string> Moved(GapAnswer answer)
        {
            var field = Enumerable.Range(1, 9).Select(slot => FieldSets.Place(set, slot, "right", fiveDeep: true)).ToArray();
            // Close overwrites its array, so the field before it is kept for comparison.
            var places = field.ToArray();
            answer.Close(places, "right");
            var bat = new Vector3(0, 0, GroundPlay.creaseEdge);
            return Enumerable.Range(0, 9).Where(man => places[man] != field[man])
                .Select(man => $"{man}: {GroundPlan.Bearing(bat, places[man]):0} at {GroundPlan.Distance(bat, places[man]):0}");
        }
    }

    [Theory]
    [InlineData(.1f, .5f, true, false, "1,10,8,7")]
    [InlineData(.1f, .5f, false, false, "1,2,4,5")]
    [InlineData(.1f, .5f, true, true, "1")]
    [InlineData(.1f, 1.2f, true, false, "4,8,9")]
    [InlineData(.6f, .5f, true, false, "3,4")]
    [InlineData(1, .9f, false, false, "9,3,8")]
    [InlineData(-.6f, .5f, true, false, "8,9")]
    [InlineData(1.3f, .5f, true, false, "0")]
    [InlineData(-.9f, .5f, true, false, "0")]
    public void The_ball_decides_where_the_computer_hits_it(
        float offset, float height, bool rightHander, bool nobodyThere, string directions)
    {
        // The ball, the batting hand and the answer of the fielding test are fixed within a row,
        // so what varies between calls is the computer's own choice.
        var choice = new ComputerDirection(new FacedBall(offset, height, "fast"), rightHander, Lofted: false, BallsLeft: 60);

        // Drawn 400 times so that each possible direction turns up: the list must be complete, not
        // just free of wrong ones.
        var chosen = Enumerable.Range(0, 400).Select(_ => choice.Choose(_ => nobodyThere)).Distinct();

        // Both sides are sorted as text, where "10" comes before "7", so the order within a row of
        // data doesn't matter.
        Assert.Equal(directions.Split(',').Order(), chosen.Select(direction => $"{direction}").Order());
    }

    [Theory]
    [InlineData(200, "190,220", 205)]
    [InlineData(200, "100,300", 200)]
    [InlineData(10, "350,30", 5)]
    public void A_placed_stroke_goes_between_the_fielders(float angle, string fielders, float placed) =>
        Assert.Equal(placed, GapSearch.Middle(angle, fielders.Split(',').Select(float.Parse)), .01f);

    /// <summary>A man stands at 28 m, another one at 55.</summary>
    [Theory]
    [InlineData(10, 28)]
    [InlineData(29, 28)]
    [InlineData(31, 55)]
    [InlineData(58, 70)]
    public void Who_sees_the_ball_beat_a_fielder_reckons_with_the_next(float way, float pickup) =>
        Assert.Equal(pickup, PickupAhead.Of(way, first: 28, [28, 55]));

    [Fact]
    public void Only_a_long_match_leaves_time_to_play_oneself_in()
    {
        // Against this first case, the second changes only the third argument, from 0 to 20, and
        // care falls from .25 to .04. The last two cases must never be wary, so they have no
        // tolerance.
        Assert.Equal(.25f, Share(new ComputerCare(20, 100, 0, 60).IsWary), .05f);
        Assert.Equal(.04f, Share(new ComputerCare(20, 100, 20, 60).IsWary), .02f);
        Assert.Equal(0, Share(new ComputerCare(20, 5, 0, 60).IsWary));
        Assert.Equal(0, Share(new ComputerCare(10, 50, 0, 60).IsWary));
    }

    /// <summary>
    /// Asks the decision 2000 times and returns the part answered with true. Dividing by a float
    /// keeps the fraction, and at worst, near one half, chance moves the result by about .011.
    /// </summary>
    private static float Share(Func<bool> decide) => Enumerable.Range(0, 2000).Count(_ => decide()) / 2000f;
}
