using SkiaSharp;

namespace Game;

/// <summary>What a place is known by: cranes and a lighthouse, mills, a castle on its hill.</summary>
internal sealed partial class FarLand
{
    private void Cranes(int count, float away)
    {
        brush.Away = away;
        for (var crane = 0; crane < count; crane++)
        {
            var (x, tall, side) = (FarWidth * (.92f + crane * .021f + (crane > 4 ? .28f : 0)), brush.Draw(120, 190), crane % 2 == 0 ? 1 : -1);
            var (red, y) = (new Vector3(.80f, .34f, .24f) * brush.Draw(.8f, 1.1f), Horizon - tall);
            brush.Line(red, 5, x - tall * .12f, Horizon, x - tall * .06f, y);
            brush.Line(red * .7f, 5, x + tall * .12f, Horizon, x + tall * .06f, y);
            brush.Line(red * .85f, 3, x - tall * .1f, Horizon - tall * .4f, x + tall * .1f, Horizon - tall * .4f);
            brush.Line(red, 6, x - side * tall * .25f, y, x + side * tall * .75f, y - tall * .2f);
            brush.Line(red * .8f, 2, x, y - tall * .34f, x + side * tall * .75f, y - tall * .2f);
            brush.Line(red * .8f, 2, x, y - tall * .34f, x - side * tall * .25f, y);
            brush.Line(red, 4, x, y, x, y - tall * .34f);
            if (brush.IsNight)
            {
                brush.Glow(x, y - tall * .34f, 18, 18, new(.8f, .16f, .08f));
            }
        }
    }

    private void Lighthouse()
    {
        brush.Away = .24f;
        const float x = FarWidth * .31f;
        for (var band = 0; band < 6; band++)
        {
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
            var (x, tall, turn) = (FarWidth * (mill + brush.Draw(.2f, .8f)) / count, brush.Draw(90, 150), brush.Draw(0, 1.5f));
            brush.Tower(x, Horizon, tall * .32f, Horizon - tall * .8f, new(.88f, .84f, .74f), .62f);
            brush.Tower(x, Horizon - tall * .8f, tall * .2f, Horizon - tall * .9f, new(.34f, .34f, .32f), .5f);
            for (var sail = 0; sail < 4; sail++)
            {
                var (sin, cos) = MathF.SinCos(turn + sail * MathF.PI / 2);
                var (hub, reach) = (new SKPoint(x, Horizon - tall * .8f), tall * .56f);
                brush.Block(new Vector3(.80f, .78f, .72f) * (sail % 2 == 0 ? 1 : .8f), new(hub.X + cos * reach * .15f, hub.Y + sin * reach * .15f), new(hub.X + cos * reach, hub.Y + sin * reach),
                    new(hub.X + cos * reach - sin * 11, hub.Y + sin * reach + cos * 11), new(hub.X + cos * reach * .15f - sin * 9, hub.Y + sin * reach * .15f + cos * 9));
            }
        }
    }

    private void Keep()
    {
        brush.Away = .40f;
        foreach (var x in new[] { FarWidth * .54f, FarWidth * .06f })
        {
            for (var fold = 0; fold < 40; fold++)
            {
                brush.Tree(x + brush.Draw(-1, 1) * 260, Horizon - 10 - 120 * brush.Draw(0, .5f), 60, new Vector3(.34f, .42f, .22f));
            }
            brush.Block(new(.42f, .48f, .28f), new(x - 420, Horizon), new(x - 190, Horizon - 130), new(x + 170, Horizon - 138), new(x + 400, Horizon));
            brush.House(x, Horizon - 110, 300, 74, Masonry.Stone, Masonry.Slate, 0, 7);
            foreach (var (aside, wide, tall) in new[] { (-150f, 46f, 150f), (140f, 50f, 140f), (-30f, 70f, 220f), (62f, 34f, 180f), (-92f, 30f, 170f) })
            {
                brush.Tower(x + aside, Horizon - 105, wide, Horizon - 105 - tall, Masonry.Stone * brush.Draw(.92f, 1.05f));
                // Rain has stained the stones; slits look out, and a ledge runs below the battlements.
                for (var stone = 0; stone < tall * wide / 50; stone++)
                {
                    var (left, up) = (x + aside + brush.Draw(-.47f, .34f) * wide, Horizon - 108 - brush.Draw(0, .96f) * tall);
                    brush.Line(Masonry.Stone * brush.Draw(.72f, .98f), 1.6f, left, up, left + brush.Draw(2, 6), up);
                }
                for (var slit = 0; slit < tall / 34; slit++)
                {
                    var (middle, up) = (x + aside + (slit % 2 * .34f - .24f) * wide, Horizon - 132 - slit * 30);
                    brush.Line(Masonry.Stone * .34f, 3, middle, up, middle, up - 9);
                }
                brush.Tower(x + aside, Horizon - 98 - tall, wide * 1.12f, Horizon - 105 - tall, Masonry.Stone * .9f);
                for (var tooth = -2; tooth <= 2; tooth++)
                {
                    brush.Tower(x + aside + tooth * wide * .23f, Horizon - 104 - tall, wide * .13f, Horizon - 114 - tall, Masonry.Stone);
                }
                if (wide < 40)
                {
                    brush.Block(Masonry.Tiles, new(x + aside - wide * .6f, Horizon - 105 - tall), new(x + aside, Horizon - 160 - tall), new(x + aside + wide * .6f, Horizon - 105 - tall));
                }
            }
            brush.Line(new(.75f, .2f, .2f), 2, x - 30, Horizon - 325, x - 30, Horizon - 372);
            brush.Block(new(.75f, .16f, .2f), new(x - 30, Horizon - 372), new(x + 6, Horizon - 362), new(x - 30, Horizon - 350));
        }
    }
}
