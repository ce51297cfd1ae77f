using System.Numerics;
using Game;
using People;
using People.Anatomy;
using People.Animation;
using People.Output;
using People.Paint;

namespace Tools.Crowd;

/// <summary>
/// Draws people from the front as the crowd's shader wants them: red is a shirt, green skin and hair, and blue all else that
/// somebody wears or has brought, each as bright as the light on it, which falls from the upper left.
/// </summary>
/// <param name="fineness">Samples for a texel, each way.</param>
internal sealed class CrowdCanvas(int width, int height, Vector2 metres, int fineness)
{
    /// <summary>The atlas is finer than a spectator ever shows.</summary>
    private const int AtlasLevel = 1;

    private static readonly Vector3 sun = Vector3.Normalize(new(-.66f, .70f, .26f));

    private readonly int wide = width * fineness, high = height * fineness;
    private readonly Vector2 scale = new Vector2(width, height) * fineness / metres;
    private readonly Sample[] samples = [.. Enumerable.Repeat(new Sample(default, 0, float.NegativeInfinity), width * height * fineness * fineness)];

    /// <param name="place">Puts a point of the figure, which faces +z, into the picture: metres from its lower left corner, and towards the viewer.</param>
    /// <param name="dye">Turns a colour of the figure's atlas, whether it is skin or hair, and its place on the figure at rest
    /// into shares of clothes and skin.</param>
    public void Draw(Figure figure, Pose pose, Func<Vector3, Vector3> place, Func<Vector3, bool, Vector3, Vector3> dye)
    {
        var mesh = figure.Mesh(DetailLevel.Close);
        var origin = place(Vector3.Zero);
        var points = new Point[mesh.Vertices.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var vertex = mesh.Vertices.Span[i];
            var (at, normal) = Bend(figure.Skeleton, pose, vertex);
            points[i] =
                new(place(at), Vector3.Normalize(place(normal) - origin), new Vector2(vertex.Texture.X, vertex.Texture.Y) / ushort.MaxValue, vertex.Position);
        }
        var size = Atlas.SizeOf(AtlasLevel);
        var texels = figure.Atlas.Level(AtlasLevel).Span;
        var indices = mesh.Indices.Span;
        for (var i = 0; i < indices.Length; i += 3)
        {
            Fill(points[indices[i]], points[indices[i + 1]], points[indices[i + 2]], texels, size, dye);
        }
    }

    /// <summary>Hangs a cloth between two hands.</summary>
    /// <param name="dye">Its colour so far along it, from 0 to 1.</param>
    public void Hang(Vector3 from, Vector3 to, float metres, Func<float, Vector3> dye)
    {
        var (start, end) = (OnPicture(from), OnPicture(to));
        for (var x = Math.Max(0, (int)start.X); x < Math.Min(wide, end.X); x++)
        {
            var along = (x - start.X) / (end.X - start.X);
            // The cloth sags in the middle.
            var top = float.Lerp(start.Y, end.Y, along) + along * (1 - along) * .18f * scale.Y;
            for (var y = Math.Max(0, (int)top); y < Math.Min(high, top + metres * scale.Y); y++)
            {
                samples[y * wide + x] = new(dye(along), .5f - .5f * along, MathF.Max(from.Z, to.Z));
            }
        }
    }

    /// <summary>Puts a flat thing before whatever is behind it, its middle at a place.</summary>
    public void Hold(Vector3 place, Vector2 metres, Vector3 colour)
    {
        var (middle, half) = (OnPicture(place), metres * scale / 2);
        for (var y = Math.Max(0, (int)(middle.Y - half.Y)); y < Math.Min(high, middle.Y + half.Y); y++)
        {
            for (var x = Math.Max(0, (int)(middle.X - half.X)); x < Math.Min(wide, middle.X + half.X); x++)
            {
                if (place.Z > samples[y * wide + x].Depth)
                {
                    samples[y * wide + x] = new(colour, .75f - .4f * (x - middle.X) / half.X, place.Z);
                }
            }
        }
    }

    /// <summary>Rows of RGBA texels. What is empty keeps its neighbours' colour, so that edges have no dark line.</summary>
    public byte[] Develop()
    {
        var (texels, colours) = (new byte[width * height * 4], new Vector4[width * height]);
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var sum = Vector4.Zero;
                for (var part = 0; part < fineness * fineness; part++)
                {
                    var (across, down) = (x * fineness + part % fineness, y * fineness + part / fineness);
                    if (samples[down * wide + across].Depth > float.NegativeInfinity)
                    {
                        sum += new Vector4(Light(across, down), 1);
                    }
                }
                colours[y * width + x] = sum;
            }
        });
        for (var i = 0; i < colours.Length; i++)
        {
            var (x, y, near) = (i % width, i / width, colours[i]);
            for (var reach = 1; near.W == 0 && reach < 4; reach++)
            {
                for (var down = Math.Max(0, y - reach); down <= Math.Min(height - 1, y + reach); down++)
                {
                    for (var across = Math.Max(0, x - reach); across <= Math.Min(width - 1, x + reach); across++)
                    {
                        near += colours[down * width + across];
                    }
                }
            }
            var bytes = Vector4.Clamp(near / MathF.Max(near.W, 1), Vector4.Zero, Vector4.One) * 255;
            texels[i * 4] = (byte)bytes.X;
            texels[i * 4 + 1] = (byte)bytes.Y;
            texels[i * 4 + 2] = (byte)bytes.Z;
            texels[i * 4 + 3] = (byte)(colours[i].W * 255 / (fineness * fineness));
        }
        return texels;
    }

    /// <summary>What is covered by an arm, a chin or the neighbour lies in their shadow, and less sky reaches hollows.</summary>
    private Vector3 Light(int x, int y)
    {
        const int steps = 14;
        const float reach = .24f;
        var here = samples[y * wide + x];
        var (lit, open) = (1f, 0f);
        for (var step = 1; step <= steps; step++)
        {
            var way = sun * (reach * step / steps);
            var above = DepthAt(x + way.X * scale.X, y - way.Y * scale.Y) - here.Depth - way.Z;
            if (above is > .012f and < .25f)
            {
                lit = MathF.Min(lit, step / (float)steps * .5f);
            }
        }
        for (var side = 0; side < 8; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.PI / 4);
            var above = DepthAt(x + cos * .045f * scale.X, y - sin * .045f * scale.Y) - here.Depth;
            open += 1 - Math.Clamp(above * 9, 0, 1) * (above < .3f ? 1 : 0);
        }
        return here.Colour * (.07f + .29f * open / 8 + .80f * Math.Clamp(here.Sun * 1.2f + .10f, 0, 1) * lit);
    }

    /// <summary>
    /// How much more or less a fold of cloth looks towards the sun: they hang from the shoulders, from one more than from the
    /// other, and lie across the legs.
    /// </summary>
    private static float Fold(Vector3 rest)
    {
        var bend = Noise.At(rest.X * 6 + 40, rest.Y * 4 + 40, 128, 61) * 4.6f;
        var across = (rest.Y - (rest.Y > 1 ? .30f : -.25f) * MathF.Abs(rest.X) + .22f * rest.X) * 13 + bend + 40;
        return .80f * (Height(across) - Height(across + .4f));

        float Height(float at) => Noise.At(rest.X * 4 + (rest.Z > 0 ? 40 : 80), at, 128, 62);
    }

    private float DepthAt(float x, float y) =>
        x < 0 || y < 0 || x >= wide || y >= high ? float.NegativeInfinity : samples[(int)y * wide + (int)x].Depth;

    private void Fill(Point a, Point b, Point c, ReadOnlySpan<byte> texels, int size, Func<Vector3, bool, Vector3, Vector3> dye)
    {
        var (p, q, r) = (OnPicture(a.Place), OnPicture(b.Place), OnPicture(c.Place));
        var area = Cross(q - p, r - p);
        if (area == 0)
        {
            return;
        }
        var (low, top) = (Vector2.Min(p, Vector2.Min(q, r)), Vector2.Max(p, Vector2.Max(q, r)));
        for (var y = Math.Max(0, (int)low.Y); y <= Math.Min(high - 1, (int)top.Y); y++)
        {
            for (var x = Math.Max(0, (int)low.X); x <= Math.Min(wide - 1, (int)top.X); x++)
            {
                var at = new Vector2(x + .5f, y + .5f);
                var (first, second) = (Cross(q - at, r - at) / area, Cross(r - at, p - at) / area);
                var third = 1 - first - second;
                var depth = a.Place.Z * first + b.Place.Z * second + c.Place.Z * third;
                if (first < 0 || second < 0 || third < 0 || depth <= samples[y * wide + x].Depth)
                {
                    continue;
                }
                var skin = a.Skin * first + b.Skin * second + c.Skin * third;
                var normal = Vector3.Normalize(a.Normal * first + b.Normal * second + c.Normal * third);
                var texel = texels.Slice((Math.Min(size - 1, (int)(skin.Y * size)) * size + Math.Min(size - 1, (int)(skin.X * size))) * 4, 4);
                var (rest, isSkin) = (a.Rest * first + b.Rest * second + c.Rest * third, IsSkin(skin * AtlasLayout.Size));
                samples[y * wide + x] = new(
                    dye(new Vector3(texel[0], texel[1], texel[2]) / 255, isSkin, rest), Vector3.Dot(normal, sun) + (isSkin ? 0 : Fold(rest)), depth);
            }
        }
    }

    private Vector2 OnPicture(Vector3 place) => new(place.X * scale.X, high - place.Y * scale.Y);

    private static float Cross(Vector2 one, Vector2 other) => one.X * other.Y - one.Y * other.X;

    private static bool IsSkin(Vector2 at) =>
        new[] { AtlasLayout.Head, AtlasLayout.Ear, AtlasLayout.HairTail, AtlasLayout.Arm, AtlasLayout.Palm, AtlasLayout.Finger }
        .Any(region => at.X >= region.X && at.Y >= region.Y && at.X < region.X + region.Width && at.Y < region.Y + region.Height);

    private static (Vector3 Place, Vector3 Normal) Bend(Skeleton skeleton, Pose pose, FigureVertex vertex)
    {
        var (place, normal) = (Vector3.Zero, Vector3.Zero);
        var rest = new Vector3((sbyte)vertex.Normal.X, (sbyte)vertex.Normal.Y, (sbyte)vertex.Normal.Z) / 127;
        foreach (var (bone, weight) in new[]
        {
            (vertex.Bones.X, vertex.Weights.X), (vertex.Bones.Y, vertex.Weights.Y), (vertex.Bones.Z, vertex.Weights.Z), (vertex.Bones.W, vertex.Weights.W),
        })
        {
            var share = weight / 255f;
            place += (Vector3.Transform(vertex.Position - skeleton[(Bone)bone], pose.Turns[bone]) + pose.Places[bone]) * share;
            normal += Vector3.Transform(rest, pose.Turns[bone]) * share;
        }
        return (place, Vector3.Normalize(normal));
    }

    private readonly record struct Point(Vector3 Place, Vector3 Normal, Vector2 Skin, Vector3 Rest);

    /// <param name="Sun">How much it looks towards the sun.</param>
    private readonly record struct Sample(Vector3 Colour, float Sun, float Depth);
}
