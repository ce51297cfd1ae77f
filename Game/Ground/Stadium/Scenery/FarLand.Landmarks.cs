/*
 * Paints the landmarks of the harbour, the marsh and the castle out of the brush's lines, blocks,
 * towers and glows. Paint calls each landmark after the hills or houses that lie behind it. Rows
 * grow downwards, so Horizon minus a number is a place above the horizon, and sizes are mostly
 * shares of one drawn height. Each landmark sets brush.Away before its first stroke, and the value
 * stays set for whatever is painted next. Later strokes cover earlier ones, so the order within a
 * method decides what stands in front.
 */
using SkiaSharp;

namespace Game;

/// <summary>What a place is known by: cranes and a lighthouse, mills, a castle on its hill.</summary>
internal sealed partial class FarLand
{
    private void Cranes(int count, float away)
    {
        // One distance serves the whole row of cranes, as nothing in the loop changes it.
        brush.Away = away;
        for (var crane = 0; crane < count; crane++)
        {
            // Cranes stand .021 of the width apart, and those after the fifth move on by another
            // .28, which leaves a gap in the row. From crane 4 on x passes FarWidth (.92 + .084 =
            // 1.004), so columns beyond the width are left to the brush. Odd cranes face the other
            // way through side.
            var (x, tall, side) = (FarWidth * (.92f + crane * .021f + (crane > 4 ? .28f : 0)), brush.Draw(120, 190), crane % 2 == 0 ? 1 : -1);
            var (steel, y) = ((crane % 3 == 1 ? new Vector3(.52f, .25f, .17f) : new(.26f, .35f, .43f)) * brush.Draw(.8f, 1.1f), Horizon - tall);
            // The legs lean inwards, from .12 of the height on either side at the horizon to .06
            // at the top. At .4 of the way up they are .096 out, which the crossbar of .1 just
            // reaches.
            Lattice(steel, 9, x - tall * .12f, Horizon, x - tall * .06f, y);
            Lattice(steel * .7f, 9, x + tall * .12f, Horizon, x + tall * .06f, y);
            brush.Line(steel * .85f, 3, x - tall * .1f, Horizon - tall * .4f, x + tall * .1f, Horizon - tall * .4f);
            // The jib rises by .2 of the height over its whole length, from .25 behind the legs to
            // .75 before them. The two stays below must end at these same points.
            Lattice(steel, 8, x - side * tall * .25f, y, x + side * tall * .75f, y - tall * .2f);
            brush.Line(steel * .8f, 1.2f, x, y - tall * .34f, x + side * tall * .75f, y - tall * .2f);
            brush.Line(steel * .8f, 1.2f, x, y - tall * .34f, x - side * tall * .25f, y);
            Lattice(steel, 6, x, y, x, y - tall * .34f);
            // The house with its winch, the counterweight, and what hangs on the rope.
            brush.Block(steel * 1.3f, new(x - 11, y - 5), new(x + 11, y - 5), new(x + 11, y + 9), new(x - 11, y + 9));
            brush.Block(steel * .5f, new(x - side * tall * .25f - 6, y - 4), new(x - side * tall * .25f + 6, y - 4),
                new(x - side * tall * .25f + 6, y + 8), new(x - side * tall * .25f - 6, y + 8));
            // The rope hangs .6 out, which is .85 of the way along the jib, so the steel there is
            // .2 * .85 = .17 of the height above y. Change the jib's slope and this start must
            // follow.
            brush.Line(steel * .5f, 1, x + side * tall * .6f, y - tall * .17f, x + side * tall * .6f, y + tall * .3f);
            if (brush.IsNight)
            {
                brush.Glow(x, y - tall * .34f, 18, 18, new(.8f, .16f, .08f));
            }
        }
    }

    /// <summary>Two bars of steel with slanting ones between them.</summary>
    private void Lattice(Vector3 colour, float wide, float x, float y, float toX, float toY)
    {
        // The two ends must differ: a way of no length has no direction, and normalizing it would
        // give NaN.
        var (from, way) = (new Vector2(x, y), new Vector2(toX - x, toY - y));
        var aside = Vector2.Normalize(new(-way.Y, way.X)) * wide / 2;
        // Each part is about as long as the lattice is wide, so the slanting bars lie near 45
        // degrees: a length of 150 at width 9 gives 16 parts. A lattice shorter than its width
        // gets none, and the loop that divides by parts does not run.
        var parts = (int)(way.Length() / wide);
        Bar(colour, 2, from + aside, from + way + aside);
        Bar(colour * .7f, 2, from - aside, from + way - aside);
        for (var part = 0; part < parts; part++)
        {
            // The side changes with each part, so a bar starts where the last one ended and they
            // form one zigzag.
            var across = part % 2 == 0 ? aside : -aside;
            Bar(colour * .85f, 1.2f, from + way * part / parts + across, from + way * (part + 1) / parts - across);
        }

        void Bar(Vector3 shade, float thick, Vector2 at, Vector2 to) => brush.Line(shade, thick, at.X, at.Y, to.X, to.Y);
    }

    private void Lighthouse()
    {
        brush.Away = .24f;
        const float x = FarWidth * .31f;
        for (var band = 0; band < 6; band++)
        {
            // Bands are 30 rows apart but 31 high, so each overlaps the next by a row and no sky
            // shows between them. The last is 26 - 5 * 2.2 = 15 wide, less than the lamp room of
            // 18 above it.
            brush.Tower(x, Horizon - 30 * band, 26 - band * 2.2f, Horizon - 30 * band - 31, band % 2 == 0 ? new(.95f, .94f, .92f) : new(.78f, .24f, .20f));
        }
        brush.Tower(x, Horizon - 180, 18, Horizon - 196, new(1, .92f, .62f));
        brush.Glow(x, Horizon - 188, 60, 60, brush.IsNight ? new(.9f, .8f, .5f) : new(.1f, .1f, .06f));
    }

    private void Mills(int count, float away)
    {
        brush.Away = away;
        for (var mill = 0; mill < count; mill++)
        {
            // Each mill keeps to the middle of its own share of the width, so two never meet: of
            // seven, mill 2 lies between 2.2 / 7 and 2.8 / 7. The turn stops at 1.5 because four
            // sails look the same again after a quarter turn, about 1.57.
            var (x, tall, turn) = (FarWidth * (mill + brush.Draw(.2f, .8f)) / count, brush.Draw(90, 150), brush.Draw(0, 1.5f));
            brush.Tower(x, Horizon, tall * .32f, Horizon - tall * .8f, new(.88f, .84f, .74f), .62f);
            brush.Tower(x, Horizon - tall * .8f, tall * .2f, Horizon - tall * .9f, new(.34f, .34f, .32f), .5f);
            for (var sail = 0; sail < 4; sail++)
            {
                var (sin, cos) = MathF.SinCos(turn + sail * MathF.PI / 2);
                // The sails reach .56 of the height from a hub at .8, so the lowest tip stays .24
                // above the horizon.
                var (hub, reach) = (new SKPoint(x, Horizon - tall * .8f), tall * .56f);
                // A sail lies wholly on one side of its arm, 9 wide near the hub and 11 at the
                // tip; (-sin, cos) is the direction across the arm.
                brush.Block(new Vector3(.80f, .78f, .72f) * (sail % 2 == 0 ? 1 : .8f),
                    new(hub.X + cos * reach * .15f, hub.Y + sin * reach * .15f), new(hub.X + cos * reach, hub.Y + sin * reach),
                    new(hub.X + cos * reach - sin * 11, hub.Y + sin * reach + cos * 11),
                    new(hub.X + cos * reach * .15f - sin * 9, hub.Y + sin * reach * .15f + cos * 9));
            }
        }
    }

    /// <summary>Old walls over a wooded hill, seen from two sides.</summary>
    private void Keep()
    {
        const float hill = 150;
        const float half = 640;
        foreach (var x in new[] { FarWidth * .54f, FarWidth * .06f })
        {
            // The walls come first and the hill after them at a smaller distance, so that earth
            // and trees cover the feet of the walls.
            brush.Away = .50f;
            Wall(x - 30, 78, 118);
            Wall(x - 128, 34, 88);
            Wall(x + 118, 38, 96);
            Wall(x + 52, 26, 104);
            // The long low wall comes after the four high towers and hides their lower parts; the
            // two small towers then stand before it.
            Wall(x - 5, 270, 46);
            Wall(x - 62, 24, 66);
            Wall(x + 84, 24, 62);
            brush.Away = .42f;
            // Earth below the trees, or the sky would show between them.
            const int trees = 2600;
            const int steps = 48;
            // The outline has 49 points, with aside from -1 to 1. The crest is 0 at both ends, so
            // the shape closes along Horizon + 2.
            brush.Block(new(.27f, .33f, .18f),
                [.. Enumerable.Range(0, steps + 1).Select(step => step / (steps * .5f) - 1)
                    .Select(aside => new SKPoint(x + aside * half, Horizon + 2 - CrestAt(aside)))]);
            for (var tree = 0; tree < trees; tree++)
            {
                var aside = brush.Draw(-1, 1);
                var leaf = new Vector3(.31f, .38f, .18f) * (1 - .22f * aside) * brush.Draw(.70f, 1.14f);
                // The first tree stands on the crest and later ones lower down, so nearer trees
                // cover farther ones: at the middle, tree 1300 of 2600 stands 75 rows up. Without
                // the cast to float the division would give 0 and all would stand on the crest.
                brush.Tree(x + aside * half, Horizon - CrestAt(aside) * (1 - tree / (float)trees), brush.Draw(10, 19), leaf, trunk: .1f);
            }
        }

        // One wave of a cosine: 150 rows at the middle, 75 at half way and 0 at either end.
        static float CrestAt(float aside) => hill * (.5f + .5f * MathF.Cos(aside * MathF.PI));

        void Wall(float middle, float wide, float tall)
        {
            const float foot = Horizon - hill + 6;
            var stone = Masonry.Stone * brush.Draw(.80f, .94f);
            // The wall goes 50 rows below its foot because the hill falls away to the sides. At
            // 128 from the middle the earth is about 134 rows up while the foot is at 144, and the
            // wall would hang in the air.
            brush.Tower(middle, foot + 50, wide, foot - tall, stone);
            // Rain has stained the stones, and slits look out.
            for (var mark = 0; mark < wide * tall / 26; mark++)
            {
                // The range ends earlier on the right since each mark runs up to 4 to the right
                // from here.
                var (left, up) = (middle + brush.Draw(-.48f, .42f) * wide, foot - brush.Draw(.02f, .98f) * tall);
                brush.Line(stone * brush.Draw(.66f, 1), 1.3f, left, up, left + brush.Draw(1, 4), up);
            }
            for (var slit = 0; slit < wide / 18; slit++)
            {
                var (left, up) = (middle + brush.Draw(-.35f, .35f) * wide, foot - brush.Draw(.4f, .85f) * tall);
                brush.Line(stone * .4f, 1.6f, left, up, left, up - 5);
            }
            for (var tooth = -wide / 2; tooth < wide / 2 - 3; tooth += 7)
            {
                // Teeth are 4 wide with gaps of 3, and start a row inside the wall so that no seam
                // shows. Those right of .2 of the width are in shade: a wall of 34 has teeth at
                // -17, -10, -3, 4 and 11, and only the last is dark.
                brush.Block(stone * (tooth > wide * .2f ? .62f : .95f), new(middle + tooth, foot - tall + 1),
                    new(middle + tooth, foot - tall - 5), new(middle + tooth + 4, foot - tall - 5), new(middle + tooth + 4, foot - tall + 1));
            }
        }
    }
}
