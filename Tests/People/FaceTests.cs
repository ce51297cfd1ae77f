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
        for (var number = 0; number < 40; number++)
        {
            var face = new Face { Head = number, SecondHead = number, Person = number, HairStyle = HairStyle.Bald };
            var look = new FigureLook { Sex = sex, Face = face };
            var head = HeadWrap.Build(new HeadField(face, sex, new Hair(look), new Beard(face, sex)));
            float[] outline = [.. new[] { Cheekbone, NoseBase, Mouth, Chin }.Select(height => Reach(head, height))];
            Assert.Equal(outline.OrderDescending(), outline);
            Assert.InRange(Reach(head, Brow) - outline[0], -.004f, .009f);
        }
    }

    /// <summary>The renderer draws balls into the openings: deeper ones would be seen through a hole, and others would bulge.</summary>
    [Fact]
    public void Every_eyeball_touches_its_lids()
    {
        const float ball = .0121f;
        foreach (var (sex, number) in Enum.GetValues<Sex>().SelectMany(sex => Enumerable.Range(0, 24).Select(number => (sex, number))))
        {
            var look = new FigureLook { Sex = sex, Face = new Face { Head = number, SecondHead = number, Person = number } };
            using var head = FineHead.Create(look, isSmall: true);
            var above = new Vector2(head.Eye.X, head.Eye.Y + head.Lids.X + .001f);
            var lid = head.Meshes[0].Eyes.Vertices.ToArray().MinBy(corner => Vector2.Distance(new(corner.Position.X, corner.Position.Y), above)).Position;
            Assert.InRange(lid.Z - head.Eye.Z - ball, -.004f, .0035f);
        }
    }

    /// <summary>A side has up to eleven people of one kind of head, who are told apart from near by some millimetres of bone and flesh.</summary>
    [Theory]
    [InlineData(Sex.Male)]
    [InlineData(Sex.Female)]
    public void People_with_one_kind_of_head_differ(Sex sex)
    {
        Vector3[][] faces = [.. Enumerable.Range(1, 11).Select(person => FaceOf(new Face { Person = 631 * person, HairStyle = HairStyle.Bald }))];
        for (var one = 0; one < faces.Length; one++)
        {
            for (var other = 0; other < one; other++)
            {
                var most = faces[one].Zip(faces[other], Vector3.Distance).Max();
                Assert.True(most > .002f, $"{sex}, {one} and {other} differ by {most}");
            }
        }

        Vector3[] FaceOf(Face face)
        {
            var bend = new HeadBend(HeadShape.Of(face, sex));
            return [.. Enumerable.Range(0, 50 * 50).Select(number => Sculpture.PlaceAt(number / 50 / 50f, number % 50 / 50f))
                .Where(place => place.Z > .03f && place.Y is > 1.59f and < 1.74f).Select(bend.Bend)];
        }
    }

    /// <summary>How far the head reaches to one side at a height, seen from 35 degrees beside straight ahead.</summary>
    private static float Reach(PartGrid head, float height)
    {
        var (ahead, aside) = MathF.SinCos(float.DegreesToRadians(35));
        return head.Points.Where(place => MathF.Abs(place.Y - height) < .0025f).Max(place => Vector3.Dot(place, new Vector3(aside, 0, ahead)));
    }
}
