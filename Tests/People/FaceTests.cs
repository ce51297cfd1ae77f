using System.Numerics;
using People;
using People.Faces;
using People.Shapes;

namespace Tests;

public class FaceTests
{
    private const float Brow = 1.725f, Cheekbone = 1.687f, NoseBase = 1.660f, Mouth = 1.638f, Chin = 1.605f;

    /// <summary>Turned away, the far side of a face is all that tells bone from flesh: it falls inwards from the cheekbone.</summary>
    [Theory]
    [InlineData(Sex.Male)]
    [InlineData(Sex.Female)]
    public void A_turned_face_narrows_from_the_cheekbone_to_the_chin(Sex sex)
    {
        for (int number = 0; number < 8; number++)
        {
            var face = new Face { Head = number, SecondHead = number, HairStyle = HairStyle.Bald };
            var look = new FigureLook { Sex = sex, Face = face };
            var head = HeadWrap.Build(new HeadField(face, sex, new Hair(look), new Beard(face, sex)));
            float[] outline = [.. new[] { Cheekbone, NoseBase, Mouth, Chin }.Select(height => Reach(head, height))];
            Assert.Equal(outline.OrderDescending(), outline);
            Assert.InRange(Reach(head, Brow) - outline[0], -.003f, .009f);
        }
    }

    /// <summary>How far the head reaches to one side at a height, seen from 35 degrees beside straight ahead.</summary>
    private static float Reach(Grid head, float height)
    {
        var (ahead, aside) = MathF.SinCos(Curve.Radians(35));
        return head.Points.Where(place => MathF.Abs(place.Y - height) < .0025f).Max(place => Vector3.Dot(place, new Vector3(aside, 0, ahead)));
    }
}
