/*
 * Checks where hair lies on the head, in the head's own coordinates with the face towards positive
 * Z. One test gathers the points of all locks for each sex and style, bare-headed and under a cap;
 * the other asks Hair.Photo how much photographed hair grows at chosen places.
 */
using System.Numerics;
using People;
using People.Faces;

namespace Tests;

public class LockTests
{
    [Theory]
    [InlineData(Headwear.None)]
    [InlineData(Headwear.Cap)]
    public void No_lock_hangs_over_eyes_nose_or_mouth(Headwear headwear)
    {
        foreach (var sex in Enum.GetValues<Sex>())
        {
            foreach (var style in Enum.GetValues<HairStyle>())
            {
                var look = new FigureLook { Sex = sex, Headwear = headwear, Face = new Face { HairStyle = style } };
                var hair = new Hair(look);
                var scalp = new Scalp(new HeadField(look.Face, sex, hair, new Beard(look.Face, sex)));
                var locks = TiedHair.Drawn(scalp, hair).Concat(TiedHair.Build(hair));
                // The forbidden box reaches .05 to either side of the middle, so locks may still
                // hang beside the face.
                Assert.All(locks.SelectMany(part => part.Points),
                    point => Assert.False(point is { Y: > 1.60f and < 1.718f, Z: > .045f, X: > -.05f and < .05f }, $"{style} hair, {sex}: {point}"));
            }
        }
    }

    [Fact]
    public void Photographed_hair_grows_on_the_head_and_not_in_the_face()
    {
        foreach (var style in new[] { HairStyle.Cropped, HairStyle.Parted, HairStyle.Swept, HairStyle.Fringe, HairStyle.Curly, HairStyle.Undercut })
        {
            var hair = new Hair(new FigureLook { Face = new Face { HairStyle = style } });
            // Top, side and back of the head must be nearly full, with .9 or more.
            Assert.All((Vector3[])[new(0, 1.82f, 0), new(.06f, 1.79f, .02f), new(0, 1.74f, -.11f)],
                place => Assert.InRange(hair.Photo(place)!.Value.Growth, .9f, 1));
            // Forehead, temple, cheek and nape must be nearly bare. A place without a photo gives
            // null and fails the test too.
            Assert.All((Vector3[])[new(0, 1.70f, .09f), new(.04f, 1.72f, .07f), new(.05f, 1.66f, .05f), new(0, 1.60f, -.08f)],
                place => Assert.InRange(hair.Photo(place)!.Value.Growth, 0, .1f));
        }
    }
}
