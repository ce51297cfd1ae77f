/*
 * Builds the far strip of one country in layers on a shared brush, where later paint covers
 * earlier paint. Paint picks the layers by country, then adds the glow of the night and a last
 * band of mist. The helpers take a distance, set it as brush.Away and scatter their things with
 * brush.Draw. Trees, Firs and Woods place themselves between brush.TopAt and Horizon, and in every
 * country that has them a Ridge is painted just before the first of them.
 */
namespace Game;

/// <summary>Paints what lies on the horizon of each country: from its hills down to the trees before them, the farthest first.</summary>
internal sealed partial class FarLand(SceneryBrush brush, Country country)
{
    private const int FarWidth = Backdrop.FarWidth;
    private const float Horizon = Backdrop.Horizon;

    /// <summary>
    /// The order of calls within a case is the order of depth, so a new layer belongs where its
    /// distance falls among the others.
    /// </summary>
    public void Paint()
    {
        switch (country)
        {
            case Country.Harbour:
                Ridge(1, .78f, 20, 95, 9, new(.42f, .52f, .58f));
                Ridge(2, .52f, 4, 70, 7, new(.36f, .46f, .44f));
                Houses(150, .50f, 8, 22, [new(.95f, .93f, .88f), new(.90f, .80f, .68f), new(.74f, .84f, .88f)], 2.4f);
                Cranes(9, .34f);
                Lighthouse();
                break;
            // Each row of chimneys is followed by nearer sheds, which cover the feet of the
            // chimneys.
            case Country.Works:
                Ridge(1, .80f, 20, 110, 8, new(.42f, .42f, .36f));
                Chimneys(16, .62f, 130, 230);
                Sheds(46, .55f);
                Chimneys(9, .34f, 210, 360);
                Sheds(34, .32f);
                break;
            case Country.City:
                Towers(170, .56f, 110, 300, 3);
                Towers(130, .34f, 70, 340, 4);
                Towers(90, .16f, 50, 230, 5);
                break;
            // Trees are given the distance of the ridge they stand on, .24 and then .07, and must
            // be painted before the next ridge hides the lower slopes.
            case Country.Downs:
                Ridge(1, .46f, 40, 190, 7, new(.33f, .45f, .34f), relief: 1.1f);
                Ridge(2, .24f, 25, 140, 6, new(.38f, .50f, .26f), relief: 1.2f, isFarmed: true);
                Trees(1500, .24f, 7, 14, new(.22f, .33f, .15f));
                Ridge(3, .07f, 5, 80, 5, new(.42f, .53f, .24f), relief: 1.1f, isFarmed: true);
                Trees(2600, .07f, 10, 20, new(.22f, .35f, .14f));
                break;
            case Country.Marsh:
                Ridge(1, .82f, 8, 36, 7, new(.40f, .46f, .32f));
                Trees(300, .72f, 10, 30, new(.32f, .40f, .22f));
                Mills(7, .50f);
                // This mist lies over the mills but under the poplars, which come later; the
                // second, lower one then veils the feet of the poplars as well.
                brush.Mist(Horizon - 60, Horizon, .8f);
                Poplars(130, .40f);
                brush.Mist(Horizon - 40, Horizon, .7f);
                break;
            case Country.Castle:
                Ridge(1, .74f, 30, 150, 6, new(.40f, .46f, .34f), relief: .6f);
                Ridge(2, .50f, 10, 90, 5, new(.40f, .48f, .26f), relief: .9f, isFarmed: true);
                Trees(900, .46f, 9, 18, new(.30f, .38f, .17f));
                Keep();
                Houses(230, .34f, 18, 46, [Masonry.Stone, Masonry.Stone * .92f, new(.88f, .80f, .68f), new(.80f, .62f, .50f)], 3.4f);
                Spires(7, .30f);
                break;
            case Country.Forest:
                // Each row is nearer, lower and has bigger firs: the ridge goes from .38 away and
                // at most 230 high to .08 and 92. Four rows are the limit of these formulas, as a
                // fifth would have a distance of -.02.
                for (var row = 0; row < 4; row++)
                {
                    Ridge(row, .38f - row * .10f, 40 - row * 10, 230 - row * 46, 6 - row, new(.12f, .21f, .14f), relief: 1);
                    Woods(10000, .36f - row * .10f, 13 + row * 4, 27 + row * 6);
                    Firs(160, .36f - row * .10f, 18 + row * 4, 34 + row * 6);
                    brush.Mist(Horizon - 110 + row * 20, Horizon, .34f);
                }
                break;
            // Mountains come here, as does any country without a case.
            default:
                // Range must come first: it keeps the brighter of its own colour and what a texel
                // already holds, so it would shine through darker hills painted before it.
                brush.Range(Horizon, 1080);
                brush.Mist(Horizon - 150, Horizon, .5f);
                Ridge(3, .26f, 20, 110, 6, new(.20f, .30f, .25f), relief: .4f);
                Firs(520, .24f, 14, 34);
                brush.Mist(Horizon - 70, Horizon, .5f);
                break;
        }
        // The glow goes over the finished land, centred on the horizon, and takes its colour from
        // the country's climate.
        if (brush.IsNight)
        {
            for (var lamp = 0; lamp < 12; lamp++)
            {
                brush.Glow(brush.Draw(0, FarWidth), Horizon, brush.Draw(500, 1200), brush.Draw(90, 260), Climate.Of(country).Glow * brush.Draw(.35f, .8f));
            }
        }
        // The last layer for every country: it veils the line where all feet meet the horizon, and
        // reaches 4 rows below it.
        brush.Mist(Horizon - 26, Horizon + 4, .92f);
    }

    private void Ridge(int layer, float away, float least, float most, int period, Vector3 colour, float relief = 1, bool isFarmed = false)
    {
        // Away must be set before the brush paints, and stays set afterwards.
        brush.Away = away;
        brush.Ridge(layer, Horizon, least, most, period, colour, relief, isFarmed);
    }

    /// <summary>Woods that run along the slopes, and a few trees by themselves between them.</summary>
    private void Trees(int count, float away, float least, float most, Vector3 colour)
    {
        brush.Away = away;
        // Hedges part the fields.
        for (var hedge = 0; hedge < count / 16; hedge++)
        {
            // down is the share of the way from the top of the land to the horizon, and fall is
            // how many rows the hedge sinks for each column.
            var (x, down, fall, length) = (brush.Draw(0, FarWidth), brush.Draw(.05f, .8f), brush.Draw(-.5f, .5f), brush.Draw(60, 260));
            for (var along = 0f; along < length; along += brush.Draw(1.5f, 4))
            {
                var top = brush.TopAt(x + along);
                // The hedge stays at least 3 rows under the top of the land. A fall of -.5 would
                // otherwise lift it 100 rows after 200 columns, up into the sky.
                brush.Shadow(x + along, MathF.Max(top + 3, top + down * (Horizon - top) + along * fall),
                    brush.Draw(1.2f, 3.6f), colour * brush.Draw(.8f, 1.2f));
            }
        }
        // left counts trees and not groups, and the last wood is never cut short, so a few dozen
        // more than count may be painted.
        for (var left = count; left > 0;)
        {
            // The power draws trees towards the crest: an even .5 becomes about .33. Six groups in
            // ten are woods, the others single trees.
            var (x, down, isWood) = (brush.Draw(0, FarWidth), MathF.Pow(brush.Draw(0, 1), 1.6f), brush.Draw(0, 1) < .6f);
            var (trees, fall) = (isWood ? (int)brush.Draw(14, 46) : 1, brush.Draw(-.22f, .22f));
            // A wood widens with its number of trees: 30 trees of at most 20 rows spread 60
            // columns to either side and up to 14 rows in depth. A single tree has no depth.
            var (half, deep) = (trees * most * .10f, isWood ? most * .7f : 0);
            left -= trees;
            // The feet are drawn once and kept in an array, because both loops below need the same
            // places; a lazy query would draw new ones for the second loop. Sorting by foot puts
            // the higher, farther trees first.
            var feet = Enumerable.Range(0, trees).Select(_ =>
            {
                var aside = brush.Draw(-1, 1) * half;
                var top = brush.TopAt(x + aside);
                // Trees stand below the crest: what rises above it alone would seem to float.
                return (At: x + aside, Foot: MathF.Min(Horizon, top + least * .5f + down * (Horizon - top) * .8f + aside * fall + brush.Draw(0, deep)));
            }).OrderBy(static tree => tree.Foot).ToArray();
            // All shadows of a wood come before its trees, so none falls across a crown. They are
            // shifted to the right, away from the light.
            foreach (var (at, foot) in feet)
            {
                brush.Shadow(at + most * .25f, foot, most * .62f, colour * .62f);
            }
            foreach (var (at, foot) in feet)
            {
                brush.Tree(at, foot + 1, brush.Draw(least, most), colour * brush.Draw(.82f, 1.12f), trunk: isWood ? .1f : .25f);
            }
        }
    }

    private void Firs(int count, float away, float least, float most)
    {
        brush.Away = away;
        for (var fir = 0; fir < count; fir++)
        {
            var at = brush.Draw(0, FarWidth);
            // Firs go from the top of the land down to .7 of the way to the horizon, far ones
            // first. The few added rows loosen the order, and the minimum keeps feet from passing
            // the horizon.
            brush.Conifer(at, MathF.Min(Horizon, float.Lerp(brush.TopAt(at), Horizon, fir * .7f / count) + brush.Draw(3, 20)),
                brush.Draw(least, most), new Vector3(.18f, .31f, .21f) * brush.Draw(.8f, 1.1f));
        }
    }

    /// <summary>Firs from so far away that each is a lit and a shaded side.</summary>
    private void Woods(int count, float away, float least, float most)
    {
        brush.Away = away;
        for (var fir = 0; fir < count; fir++)
        {
            var (at, tall, tone) = (brush.Draw(0, FarWidth), brush.Draw(least, most), new Vector3(.17f, .29f, .20f) * brush.Draw(.75f, 1.2f));
            // The foot sinks by half the height, so firs on the crest show only their upper half
            // against the sky: one of 20 rows stands 10 below the top and rises 10 above it.
            var foot = float.Lerp(brush.TopAt(at), Horizon, fir * .75f / count) + tall * .5f;
            // Dark below, where they stand in each other's shade: else the slopes would be a curtain of streaks.
            foreach (var (low, top, half, light) in new[] { (0f, .72f, .30f, .58f), (.26f, .88f, .23f, .80f), (.54f, 1f, .16f, 1.12f) })
            {
                // Each of the three tiers is two triangles that share a tip. They meet at .2 of
                // the half width right of the middle, so the lit left face is wider than the
                // shaded right one. For a fir of 20 the lowest tier is 6 to either side and 14.4
                // high.
                brush.Block(tone * light, new(at - tall * half, foot - tall * low), new(at, foot - tall * top), new(at + tall * half * .2f, foot - tall * low));
                brush.Block(tone * light * .74f, new(at + tall * half * .2f, foot - tall * low),
                    new(at, foot - tall * top), new(at + tall * half, foot - tall * low));
            }
        }
    }

    private void Poplars(int count, float away)
    {
        brush.Away = away;
        // Poplars stand in rows of ten, so a count of 130 gives 13 rows and a remainder below ten
        // is dropped.
        for (var row = 0; row < count / 10; row++)
        {
            var (x, gap) = (brush.Draw(0, FarWidth), brush.Draw(12, 26));
            for (var tree = 0; tree < 10; tree++)
            {
                var (at, tall) = (x + tree * gap, brush.Draw(46, 74));
                for (var part = 0; part < 9; part++)
                {
                    // Nine small crowns, one above another, make one slim poplar. At a height of
                    // 66 they are 6 rows apart, and the last starts at 48 and ends at 65. They
                    // grow lighter upwards, from .9 to 1.14.
                    brush.Tree(at + brush.Draw(-2, 2), Horizon - tall * part / 11, 17, new Vector3(.34f, .42f, .20f) * (.9f + part * .03f));
                }
            }
        }
    }
}
