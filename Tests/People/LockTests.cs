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
                var look = new FigureLook { Sex = sex, Headwear = headwear, Face = new Face { HairStyle = style, HasFringe = sex == Sex.Female } };
                var hair = new Hair(look);
                var scalp = new Scalp(new HeadField(look.Face, sex, hair, new Beard(look.Face, sex)));
                var locks = HairLocks.Build(scalp, hair).Concat(LooseHair.Build(scalp, hair)).Concat(TiedHair.Drawn(scalp, hair));
                Assert.All(locks.SelectMany(part => part.Points), point => Assert.False(point is { Y: > 1.60f and < 1.718f, Z: > .045f, X: > -.05f and < .05f }, $"{style} hair, {sex}: {point}"));
            }
        }
    }
}
