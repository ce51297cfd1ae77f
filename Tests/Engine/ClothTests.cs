/*
 * Checks LooseCloth without a host: each round advances Clock, tells the cloth how far its wearer
 * has moved and measures how far it hangs off. Clock.Scale must be set before Clock.Advance.
 */
using System.Numerics;

namespace Tests;

public sealed class ClothTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(.2f)]
    public void Cloth_swings_as_far_in_slow_motion(float scale)
    {
        Clock.Scale = scale;
        var (cloth, furthest) = (new LooseCloth(), 0f);
        for (var seconds = 0f; seconds < 2; seconds += Clock.Delta)
        {
            Clock.Advance();
            // A speed of up to .7 at 19 radians a second swings .7 / 19 = .037 to each side, amid
            // the range below.
            cloth.Follow(Vector3.UnitY * (.7f * MathF.Sin(19 * seconds) * Clock.Delta)); // hips of a runner
            furthest = MathF.Max(furthest, cloth.Between(1).Length());
        }
        Assert.InRange(furthest, .028f, .045f);
    }

    [Fact]
    public void Cloth_does_not_leap_after_a_cut_nor_after_a_pause()
    {
        var (cloth, way) = (new LooseCloth(), Vector3.UnitZ * (7 * Clock.Step));
        Clock.Advance();
        cloth.Follow(way);
        var first = cloth.Between(1);
        foreach (var scale in (float[])[1, 0, 0, 1, 1, 1])
        {
            Clock.Scale = scale;
            Clock.Advance();
            // During a pause the way is zero too, which must not look like a sudden stop.
            cloth.Follow(way * scale);
            Assert.InRange(Vector3.Distance(first, cloth.Between(1)), 0, .001f);
        }
    }
}
