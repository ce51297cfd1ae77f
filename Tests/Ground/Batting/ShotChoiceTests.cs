/*
 * Checks which stroke a batsman plays for a chosen direction and ball, and which motion is then
 * shown for it. The choice is random, so the tests draw many times and compare the set of names
 * that came up, not a single result. StrokesOf sweeps a grid of balls and directions and gathers
 * what can be chosen. Two tests compare that set with the keys of the stroke table, which also
 * supplies the entries that StrokeMotion is tested with.
 */
namespace Tests;

public sealed class ShotChoiceTests
{
    private static readonly int[] directions = [-5, -4, -3, -2, -1, 1, 2, 3, 4, 5];

    /// <summary>
    /// The last column lists every stroke that may come up, separated by commas without spaces,
    /// since nothing is trimmed. A space inside a name, as in "ShortPitch_ LongOnSlog", is part of
    /// it.
    /// </summary>
    [Theory]
    [InlineData(1, true, 0, .5f, "fast", "DownTheTrackStraightSlog")]
    [InlineData(1, true, .6f, .5f, "fast", "LoftedStraightDrive")]
    [InlineData(1, true, .3f, .5f, "fast", "StraightSlog")]
    [InlineData(1, false, 0, .8f, "fast", "BackFootStraightDrive")]
    [InlineData(1, false, 0, .2f, "fast", "StraightDrive")]
    [InlineData(1, false, 0, .2f, "spin", "StraightDrive,DownTheTrackSpin_StraightDrive")]
    [InlineData(2, true, 0, .8f, "medium", "DownTheTrackOffSideLoft")]
    [InlineData(3, false, .5f, .5f, "fast", "CoverDrive2,ExtraCoverDrive,SquarePush,OffDrive3")]
    [InlineData(3, false, .5f, 1.4f, "fast", "PointSlog,UpperCut2")]
    [InlineData(4, false, .9f, .5f, "fast", "SquareCut12")]
    [InlineData(4, false, .5f, 1.7f, "fast", "LoftedDeepCoverShot,Lofted3rdManGlance")]
    [InlineData(5, false, 1.3f, .5f, "fast", "SquareCut")]
    [InlineData(5, true, .1f, 1.2f, "fast", "UpperCut2")]
    [InlineData(5, true, .1f, 1.2f, "spin", "DownTheTrackOffSideLoft")]
    [InlineData(-1, false, .5f, .9f, "fast", "BackFootDefense")]
    [InlineData(-1, false, .5f, .2f, "fast", "FrontFootDefense")]
    [InlineData(-1, false, 0, .2f, "fast", "FrontFootDefense,DownTheTrackDefensiveShot")]
    [InlineData(-2, true, 0, .2f, "fast", "HelicoptorShot,VarroHeliCopter_New")]
    [InlineData(-2, true, .3f, .9f, "fast", "ShortPitch_ LongOnSlog,LoftedStraightDrive")]
    [InlineData(-3, false, .3f, .5f, "fast", "FrontFootPush")]
    [InlineData(-3, false, .1f, 1.2f, "fast", "HookShot")]
    [InlineData(-4, false, .9f, 1.2f, "medium", "PullShotHip")]
    [InlineData(-5, false, -.1f, .9f, "spin", "BackPush")]
    [InlineData(-5, false, .5f, .2f, "fast", "PaddleSweep")]
    [InlineData(0, false, 0, .5f, "fast", "")]
    public void A_stroke_suits_the_direction_and_the_ball(
        int direction, bool lofted, float offset, float height, string bowler, string strokes)
    {
        var choice = new ShotChoice(new FacedBall(offset, height, bowler), lofted);

        // With four candidates of equal weight, 400 draws miss one of them practically never. A
        // candidate with a very small weight would need more draws.
        var played = Enumerable.Range(0, 400).Select(_ => choice.For(direction)).Distinct();

        // Both sides are sorted because Distinct keeps the order in which the strokes happened to
        // be drawn.
        Assert.Equal(strokes.Split(',').Order(), played.Order());
    }

    [Fact]
    public void Every_star_plays_his_own_strokes_and_nobody_else_does()
    {
        var signatures = Signatures(ShotVariables.optimalShotTable.Keys);

        // Star 0 stands for a batsman who is no star, and no signature stroke may come up for him.
        // Together, stars 1 to 9 must reach all those in the table.
        Assert.Empty(Signatures(StrokesOf(0)));
        Assert.Equal(signatures, Signatures(Enumerable.Range(1, 9).SelectMany(StrokesOf)));

        static IEnumerable<string> Signatures(IEnumerable<string> strokes) =>
            strokes.Where(clip => clip.StartsWith("Signature", StringComparison.Ordinal)).Distinct().Order();
    }

    [Fact]
    public void The_stars_play_in_the_league()
    {
        // The squads are read once into an array; a lazy query would read the files again for each
        // name.
        var squads = Directory.GetFiles("Content/JSON", "*.json", SearchOption.AllDirectories).Select(File.ReadAllText).ToArray();

        Assert.Equal(9, StarBatsmen.Names.Length);
        // The quotes around the name make it match a whole JSON string, not a part of a longer
        // name.
        Assert.All(StarBatsmen.Names, name => Assert.Contains(squads, squad => squad.Contains($"\"{name}\"", StringComparison.Ordinal)));
    }

    [Fact]
    public void The_table_knows_every_stroke_that_can_be_chosen()
    {
        var strokes = StrokesOf(0);

        Assert.Empty(strokes.Except(ShotVariables.optimalShotTable.Keys));
        // The count guards the sweep itself: an almost empty set would also pass the check above.
        Assert.InRange(strokes.Count, 90, 110);
    }

    private static HashSet<string> StrokesOf(int star)
    {
        var strokes = new HashSet<string>();
        foreach (var bowler in new[] { "fast", "medium", "spin" })
        {
            for (var height = .1f; height < 1.8f; height += .13f)
            {
                for (var offset = -.95f; offset < 1.4f; offset += .05f)
                {
                    foreach (var direction in directions)
                    {
                        // Even draws are lofted and odd ones are not, so each point of the grid
                        // gets six of both.
                        for (var draw = 0; draw < 12; draw++)
                        {
                            strokes.Add(new ShotChoice(new(offset, height, bowler), draw % 2 == 0, star).For(direction));
                        }
                    }
                }
            }
        }
        return strokes;
    }

    /// <summary>
    /// The usual height stays at .3, so only time, height and side decide. The slog down the track
    /// needs time: with .9 seconds it stays, with .3 it becomes a StraightSlog. The last two rows
    /// keep their stroke even at 1.8.
    /// </summary>
    [Theory]
    [InlineData("DownTheTrackStraightSlog", .9f, .5f, 1, "DownTheTrackStraightSlog")]
    [InlineData("DownTheTrackStraightSlog", .3f, .5f, 1, "StraightSlog")]
    [InlineData("StraightDrive", .4f, 1, 2, "BackFootDrive")]
    [InlineData("StraightDrive", .4f, 1.8f, 1, "BackfootPush")]
    [InlineData("CoverDrive2", .4f, 1.8f, 3, "UpperCut")]
    [InlineData("MidWicketPush", .4f, 1, -3, "HookShot")]
    [InlineData("FrontFootDefense", .4f, 1.8f, -1, "FrontFootDefense")]
    [InlineData("BouncerNew_02", .4f, 1.8f, 1, "BouncerNew_02")]
    public void A_stroke_that_does_not_fit_the_ball_looks_like_one_that_does(string stroke, float seconds, float height, int side, string shown) =>
        Assert.Equal(shown, StrokeMotion.For(ShotVariables.optimalShotTable[stroke], seconds, height, usual: .3f, side));

    /// <summary>
    /// Here the ball stays at .4 while the stroke's usual height lies between .9 and 1.6. SquareCut
    /// replaces UpperCut in the first row and is itself replaced in the second.
    /// </summary>
    [Theory]
    [InlineData("UpperCut", 1.6f, 4, "SquareCut")]
    [InlineData("SquareCut", .9f, 4, "Spin_CoverPoint")]
    [InlineData("PullShot", 1.1f, -3, "OnSideSlog")]
    public void Nobody_squats_for_a_low_ball_to_play_a_stroke_for_high_ones(string stroke, float usual, int side, string shown) =>
        Assert.Equal(shown, StrokeMotion.For(ShotVariables.optimalShotTable[stroke], seconds: .8f, height: .4f, usual, side));
}
