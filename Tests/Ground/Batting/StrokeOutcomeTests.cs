/*
 * Follows a stroke from the timing meter to the ball's flight, with the edge and the sound of the
 * bat beside it. TimingBands judges and rescales the meter, and StrokeOutcome turns clip, angle
 * and timing into a kind of hit and a flight. Decide and EdgeChance draw at random, so their tests
 * repeat the draw and check ranges or shares. The cases share no state and can run in any order.
 */
namespace Tests;

public sealed class StrokeOutcomeTests
{
    /// <summary>
    /// Negative values are early, positive ones late, and the two sides have bands of their own: at
    /// easy, -45 is a NiceTry but 45 is Good, though both rescale to 22.5 in size. Rescaling can
    /// also enlarge: at hard, -80 becomes -90 and 150 becomes 168.75, both 1.125 times the meter.
    /// </summary>
    [Theory]
    [InlineData("easy", 30, Timing.Perfect, 10)]
    [InlineData("easy", -60, Timing.Good, -30)]
    [InlineData("easy", -45, Timing.NiceTry, -22.5f)]
    [InlineData("easy", 45, Timing.Good, 22.5f)]
    [InlineData("medium", 60, Timing.Late, 45.9f)]
    [InlineData("medium", -60, Timing.Early, -45.9f)]
    [InlineData("hard", 9.1f, Timing.Good, 7.8f)]
    [InlineData("hard", -80, Timing.TooEarly, -90)]
    [InlineData("hard", 150, Timing.TooLate, 168.8f)]
    public void The_needle_is_judged_by_difficulty(string difficulty, float meter, Timing timing, float rescaled)
    {
        var bands = TimingBands.For(difficulty);

        Assert.Equal(timing, bands.Judge(meter));
        Assert.Equal(rescaled, bands.Rescale(meter), .1f);
    }

    /// <summary>
    /// The last four numbers are the bounds of speed and then of distance. Perfect timing carries
    /// the lofted drive exactly 145, and an error of 5 already costs about 40. The same error of 50
    /// that shortens a drive makes a top edge of the pull, while a block stays a Defence even when
    /// lofted.
    /// </summary>
    [Theory]
    [InlineData("StraightDrive", 270, false, 0, HitKind.Ground, 33, 34, 2, 8)]
    [InlineData("StraightDrive", 270, false, 100, HitKind.Ground, 19, 20, 2, 8)]
    [InlineData("LoftedStraightDrive", 270, true, 0, HitKind.Lofted, 28, 28, 145, 145)]
    [InlineData("LoftedStraightDrive", 270, true, 5, HitKind.Lofted, 27, 28, 105, 107)]
    [InlineData("LoftedStraightDrive", 270, true, -50, HitKind.Lofted, 16, 18, 37, 38)]
    [InlineData("LoftedStraightDrive", 270, true, 50, HitKind.Lofted, 13, 15, 47, 48)]
    [InlineData("LoftedPullShot", 20, true, 50, HitKind.TopEdge, 12, 14, 40, 40)]
    [InlineData("SquareCut", 180, true, 0, HitKind.Lofted, 18, 22, 15, 25)]
    [InlineData("FrontFootDefense", 270, true, 0, HitKind.Defence, 7, 9, 1, 3)]
    public void Timing_and_stroke_decide_how_far_the_ball_goes(
        string clip, float angle, bool lofted, float timing, HitKind kind,
        float slowest, float fastest, float nearest, float furthest)
    {
        var outcome = new StrokeOutcome
        {
            Clip = clip,
            Angle = angle,
            Timing = timing,
            Lofted = lofted,
            ContactHeight = .5f,
        };
        // Decide varies speed and distance from call to call, so every one of 200 hits has to keep
        // within the bounds.
        for (var i = 0; i < 200; i++)
        {
            var hit = outcome.Decide();

            Assert.Equal(kind, hit.Kind);
            Assert.InRange(hit.Flight.Speed, slowest, fastest);
            Assert.InRange(hit.Flight.Distance, nearest, furthest);
        }
    }

    [Fact]
    public void Every_hit_starts_at_the_bat_and_lands_where_it_should()
    {
        foreach (var clip in ShotVariables.optimalShotTable.Keys)
        {
            for (var draw = 0; draw < 200; draw++)
            {
                var outcome = new StrokeOutcome
                {
                    Clip = clip,
                    Angle = Dice.Real(0, 360),
                    Timing = Dice.Real(-168, 168),
                    ContactHeight = Dice.Real(.05f, 2.2f),
                    BallSpeed = 20,
                    Bowler = Dice.Below(0, 2) == 0 ? "spin" : "fast",
                    Difficulty = Dice.Below(0, 2) == 0 ? "hard" : "medium",
                    Lofted = Dice.Below(0, 2) == 0,
                    PersonBats = Dice.Below(0, 2) == 0,
                    Edged = Dice.Below(0, 5) == 0,
                    PlaysSafe = Dice.Below(0, 5) == 0,
                };
                var flight = outcome.Decide().Flight;

                // The flight is a sine arc that comes down at phase 360; between 180 and 360 the
                // sine is negative, hence the minus. With Height 10 and Phase 210 the ball starts
                // at 5.
                var height = -flight.Height * MathF.Sin(float.DegreesToRadians(flight.Phase));
                // The phase still to go, divided by its rate, gives the time until landing, and
                // speed turns that into distance: from 210 at a rate of 100 it takes 1.5, which at
                // speed 20 is 30.
                var landing = (360 - flight.Phase) / flight.PhaseRate * flight.Speed;
                Assert.Equal(outcome.ContactHeight, height, .01f);
                // One percent suits long hits; the added .01 keeps the tolerance above zero for
                // very short ones.
                Assert.Equal(flight.Distance, landing, .01f * flight.Distance + .01f);
                Assert.InRange(flight.Speed, 1, 41);
            }
        }
    }

    /// <summary>
    /// The last three rows each change one thing in the first, the line, the bowler or the height,
    /// and the chance drops to nothing. ExtraCoverDrive finds the edge only when boosted.
    /// </summary>
    [Theory]
    [InlineData("CoverDrive2", .1f, .5f, "fast", 20, true, false, .29f)]
    [InlineData("CoverDrive2", .1f, .5f, "fast", 20, false, false, .8f)]
    [InlineData("CoverDrive2", .1f, .5f, "fast", 20, false, true, 1)]
    [InlineData("ExtraCoverDrive", .1f, .5f, "fast", 20, false, true, 1)]
    [InlineData("ExtraCoverDrive", .1f, .5f, "fast", 20, false, false, 0)]
    [InlineData("CoverDrive2", .5f, .5f, "fast", 20, true, false, 0)]
    [InlineData("CoverDrive2", .1f, .5f, "spin", 20, true, false, 0)]
    [InlineData("CoverDrive2", .1f, 1.2f, "fast", 20, true, false, 0)]
    public void A_drive_outside_off_stump_may_find_the_edge(
        string clip, float outside, float height, string bowler, int overs, bool personBats, bool boosted, float share)
    {
        var chance = new EdgeChance(clip, outside, new FacedBall(.3f, height, bowler), 2, overs, personBats, boosted);

        // For a share of .29, 4000 draws scatter by about .007, so a tolerance of .03 leaves some
        // four times that before chance alone fails the test.
        Assert.Equal(share, Enumerable.Range(0, 4000).Count(_ => chance.Happens()) / 4000f, .03f);
        // Special overrides everything else, even the boosted rows whose share is 1.
        Assert.False((chance with { Special = true }).Threatens);
    }

    /// <summary>Keeper and slips alone go for it.</summary>
    [Fact]
    public void An_edge_flies_behind_the_wicket_also_off_a_block()
    {
        // Without Edged this clip gives HitKind.Defence, so the edge has to win over the block,
        // and the angle must come through unchanged.
        var block = new StrokeOutcome { Clip = "FrontFootDefense", Angle = 96, Timing = 50, ContactHeight = .5f, Edged = true };

        var (flight, kind) = block.Decide();
        Assert.Equal((96, HitKind.Edge), (flight.Angle, kind));
    }

    /// <summary>
    /// An edge has its own sound whatever the clip. Falling short changes the sound of
    /// LoftedOffDrive from 1 to 13.
    /// </summary>
    [Theory]
    [InlineData("SquareCut", false, true, false, 8)]
    [InlineData("LoftedOffDrive", false, true, false, 13)]
    [InlineData("LoftedOffDrive", false, false, false, 1)]
    [InlineData("FrontFootDefense", false, false, true, 12)]
    [InlineData("CoverDrive2", true, false, false, 14)]
    [InlineData("HelicoptorShot", false, false, false, 10)]
    public void The_bat_sounds_like_the_stroke(string clip, bool edged, bool fallsShort, bool spin, int code) =>
        Assert.Equal(code, BatSound.CodeFor(clip, edged, fallsShort, spin));
}
