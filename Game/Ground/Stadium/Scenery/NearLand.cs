/*
 * Paints the near strip from back to front: a row of trees, the houses, the harbour's boats, a
 * second row of trees and then bushes along the foot. Look holds the numbers and colours for the
 * country, and the other methods read them while they draw places and sizes from the shared brush.
 * Everything stands on Foot, and heights are taken off it because rows grow downwards.
 */
namespace Game;

/// <summary>Paints the strip of trees and houses behind the stands. A texel is about a quarter of a metre.</summary>
internal sealed class NearLand(SceneryBrush brush, Country country)
{
    /// <summary>
    /// The last row of the strip.
    /// </summary>
    private const float Foot = Backdrop.NearHeight - 1;

    private const int Boats = 60;

    /// <summary>
    /// White is listed twice, so one hull in three has it.
    /// </summary>
    private static readonly Vector3[] hulls =
    [
        new(.93f, .94f, .95f), new(.90f, .90f, .86f), new(.16f, .25f, .42f), new(.93f, .94f, .95f), new(.62f, .20f, .17f), new(.30f, .46f, .48f),
    ];

    private readonly Look look = Look.Of(country);

    public void Paint()
    {
        // The back row is a little taller than the front one, .7 against .62, so it still shows
        // over it.
        Plant(.7f);
        for (var house = 0; house < look.Houses; house++)
        {
            Build(house);
        }
        // The country is part of the loop's condition, so elsewhere the loop ends before its first
        // boat.
        for (var boat = 0; country == Country.Harbour && boat < Boats; boat++)
        {
            Moor(boat);
        }
        Plant(.62f);
        // Bushes hide where trunks end: a long lens sees them from near.
        for (var bush = 0; bush < look.Trees * 4; bush++)
        {
            // Four bushes for each tree of the look, so 760 at the works. They must come last to
            // cover the feet of all that stands there.
            brush.Puff(Somewhere(), Foot - 2, brush.Draw(9, 20), look.Leaf * brush.Draw(.55f, .95f), 1);
        }
    }

    /// <summary>Towards the sea stand no houses.</summary>
    private float Somewhere() => (country == Country.Harbour ? brush.Draw(.28f, .72f) : brush.Draw(0, 1)) * Backdrop.NearWidth;

    /// <summary>One of two rows of trees.</summary>
    private void Plant(float size)
    {
        // Each call plants half of the look's trees and firs, so Paint must call it twice to reach
        // the full number.
        for (var tree = 0; tree < look.Trees / 2; tree++)
        {
            // With the back row's size the factor is .7 * 1.3 = .91, which gives trees of 40 to 80
            // rows.
            brush.NearTree(Somewhere(), Foot, brush.Draw(44, 88) * size * 1.3f, look.Leaf * brush.Draw(.8f, 1.2f));
        }
        for (var tree = 0; tree < look.Firs / 2; tree++)
        {
            brush.Conifer(Somewhere(), Foot, brush.Draw(60, 118) * size * 1.3f, new Vector3(.17f, .30f, .20f) * brush.Draw(.8f, 1.2f));
        }
    }

    private void Build(int house)
    {
        var tall = brush.Draw(look.Low, look.High);
        // Mountains and works have slate; elsewhere tiles are mixed with grey by a drawn share, so
        // roofs differ from house to house.
        var roof =
            country is Country.Mountains or Country.Works
                ? Masonry.Slate
                : Vector3.Lerp(Masonry.Tiles, new Vector3(.46f, .43f, .41f), brush.Draw(.25f, .8f)) * brush.Draw(.85f, 1.1f);
        // Houses alone are painted at a distance. It must go back to 0 below, or the boats and the
        // front trees would take it over from the shared brush.
        brush.Away = .12f;
        // Walls are taken in turn by the number of the house. Their height is .78 of tall and the
        // roof adds .30, so a tall of 50 gives 39 and 15; the city gets no roof height.
        brush.House(
            Somewhere(), Foot, tall * brush.Draw(.8f, 1.7f), tall * .78f, look.Walls[house % look.Walls.Length] * brush.Draw(.88f, 1.05f),
            roof, country == Country.City ? 0 : tall * .30f, window: 4);
        brush.Away = 0;
    }

    /// <summary>A yacht at its mooring, or every fourth time a boat with a cabin.</summary>
    private void Moor(int boat)
    {
        // Boats keep between -.24 and .27 of the width, clear of the houses and trees, which start
        // at .28. Columns left of 0 are left to the brush. way is 1 or -1 and multiplies each step
        // along the boat, so the same strokes draw it facing either way.
        var (x, half, way) = (brush.Draw(-.24f, .27f) * Backdrop.NearWidth, brush.Draw(13, 26), boat % 2 == 0 ? 1 : -1);
        // The .01 keeps the index at 5 or less even if the draw gives its upper end.
        var hull = hulls[(int)brush.Draw(0, hulls.Length - .01f)];
        // All measures are shares of half the length: with half at 20 the deck lies 7.2 rows above
        // Foot.
        var (deck, bow) = (Foot - half * .36f, x + way * half);
        // The dark underside comes first, and the hull then overlaps it by half a row.
        brush.Block(hull * .55f, new(x - way * half * .86f, Foot - 3), new(bow - way * half * .12f, Foot - 3),
            new(bow - way * half * .2f, Foot + 1), new(x - way * half * .8f, Foot + 1));
        brush.Block(hull, new(x - way * half * .9f, deck + 1), new(bow, deck - half * .10f),
            new(bow - way * half * .14f, Foot - 2.5f), new(x - way * half * .84f, Foot - 2.5f));
        brush.Block(new(.90f, .90f, .88f), new(x - way * half * .35f, deck - half * .17f),
            new(x + way * half * .24f, deck - half * .17f), new(x + way * half * .42f, deck), new(x - way * half * .42f, deck));
        brush.Line(new(.22f, .27f, .32f), 1.6f, x - way * half * .30f, deck - half * .07f, x + way * half * .26f, deck - half * .07f);
        // A boat with a cabin ends here, without mast or sail.
        if (boat % 4 == 0)
        {
            brush.Block(new(.94f, .94f, .92f), new(x - way * half * .2f, deck - half * .42f),
                new(x + way * half * .1f, deck - half * .42f), new(x + way * half * .2f, deck - 1), new(x - way * half * .25f, deck - 1));
            brush.Line(new(.20f, .26f, .32f), 2.4f, x - way * half * .16f, deck - half * .29f, x + way * half * .12f, deck - half * .29f);
            return;
        }
        // Mast, the sail rolled up on its boom, and the stays.
        var (mast, top) = (x + way * half * .12f, deck - half * brush.Draw(1.7f, 2.1f));
        // The mast stands a little before the middle and rises 1.7 to 2.1 times half the length,
        // 34 to 42 rows at 20.
        brush.Line(new(.82f, .84f, .86f), 1.3f, mast, deck, mast, top);
        brush.Line(new(.55f, .58f, .62f), .6f, mast, top, bow, deck);
        brush.Line(new(.55f, .58f, .62f), .6f, mast, top, x - way * half * .88f, deck);
        // The boom runs from the mast towards the stern. Every third number has a blue sail,
        // except those that are also multiples of four, which have returned above.
        brush.Line(boat % 3 == 0 ? new(.18f, .32f, .56f) : new(.86f, .82f, .72f), 2.6f, mast, deck - half * .30f, x - way * half * .62f, deck - half * .27f);
    }

    /// <summary>What stands behind a ground.</summary>
    /// <param name="Low">The lowest and the highest house, in texels.</param>
    private sealed record Look(int Houses, int Trees, int Firs, float Low, float High, Vector3 Leaf, Vector3[] Walls)
    {
        private static readonly Vector3[] village = [Masonry.Stone, new(.88f, .82f, .72f), new(.74f, .56f, .46f)];

        /// <summary>
        /// Mountains take the last arm, as does any country not listed. Only they and the forest
        /// have firs. Trees also sets the number of bushes, so raising it adds four of those for
        /// each tree.
        /// </summary>
        public static Look Of(Country country) => country switch
        {
            Country.Harbour =>
                new(62, 70, 0, 30, 58, new(.30f, .43f, .18f), [new(.94f, .92f, .88f), new(.86f, .66f, .52f), new(.60f, .74f, .80f), new(.88f, .80f, .62f)]),
            Country.Works => new(60, 190, 0, 30, 52, new(.32f, .40f, .22f), [Masonry.Brick, Masonry.Brick * .85f, new(.56f, .54f, .50f)]),
            Country.City => new(110, 80, 0, 50, 112, new(.32f, .40f, .22f), [new(.70f, .68f, .70f), new(.58f, .60f, .68f), new(.78f, .68f, .60f)]),
            Country.Castle => new(80, 180, 0, 28, 46, new(.40f, .44f, .19f), village),
            Country.Downs => new(8, 190, 0, 20, 28, new(.30f, .43f, .18f), village),
            Country.Marsh => new(7, 170, 0, 18, 26, new(.42f, .48f, .24f), village),
            Country.Forest => new(4, 170, 260, 20, 30, new(.21f, .33f, .17f), village),
            _ => new(16, 30, 300, 22, 32, new(.30f, .43f, .18f), [new(.48f, .34f, .24f), new(.86f, .82f, .76f)]),
        };
    }
}
