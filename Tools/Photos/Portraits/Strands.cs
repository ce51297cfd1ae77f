/*
 * Grows portrait hair as lines of points from root to tip and adds them to three lists, for head,
 * beard and brows; a second run would add to what is there. Roots are drawn by chance over the
 * skin in proportion to its area, and each kind of hair keeps or drops them by its own cover.
 * Short head hair first gets sparse guides, then dense hairs that copy the nearest guide; tied
 * hair also follows ready-made strips. Roots and hairs draw from the same chance, so one more draw
 * anywhere changes what grows after it.
 */
using System.Numerics;
using People;
using People.Faces;
using People.Paint;
using People.Shapes;

namespace Tools.Photos.Portraits;

/// <summary>Grows every hair of a portrait by itself: on the head, in the brows, on lids and cheeks.</summary>
internal sealed class Strands
{
    /// <summary>Places of each hair from its root to its tip.</summary>
    public const int Joints = 8;

    /// <summary>
    /// How far chance turns a beard hair: up to .25 along each axis, added to a combed direction of
    /// length one.
    /// </summary>
    private const float Kink = .25f;

    private readonly FigureLook look;
    private readonly Hair hair;
    private readonly Beard beard;
    /// <summary>
    /// The first places roots and keeps short hairs off the head. The second is built with hair and
    /// beard as well, and loose locks of tied hair are drawn over it.
    /// </summary>
    private readonly HeadField skin, full;
    private readonly HeadShape shape;
    private readonly Chance chance;

    public Strands(FigureLook look, HeadField skin)
    {
        (this.look, this.skin) = (look, skin);
        (hair, beard, shape) = (new Hair(look), new Beard(look.Face, look.Sex), HeadShape.Of(look.Face, look.Sex));
        full = new HeadField(look.Face, look.Sex, hair, beard);
        chance = new Chance(1);
    }

    /// <summary>On the head.</summary>
    public List<Vector3[]> Head { get; } = [];

    public List<Vector3[]> Beard { get; } = [];

    public List<Vector3[]> Brows { get; } = [];

    public void Grow()
    {
        var roots = new Roots(skin, chance);
        if (hair.Style != HairStyle.Bald)
        {
            // Tied hair grows in both ways: long locks here, then short hairs where the hair ends.
            if (hair.IsTied)
            {
                GrowLong();
            }
            GrowShort(roots);
        }
        if (look.Sex == Sex.Male && look.Face.Beard > .25f)
        {
            GrowBeard(roots);
        }
        GrowBrows(roots);
    }

    /// <summary>Hairs follow locks, each of which has a hair that leads it.</summary>
    private void GrowShort(Roots roots)
    {
        var guides = new List<Vector3[]>();
        var near = new Dictionary<(int, int, int), List<Vector3[]>>();
        const float cell = .012f;
        // Floor and not a plain cast, which cuts towards zero: X of -.001 and .001 would both fall
        // into cell 0, and the cells around zero would be twice as wide.
        static (int, int, int) CellOf(Vector3 place) => ((int)MathF.Floor(place.X / cell), (int)MathF.Floor(place.Y / cell), (int)MathF.Floor(place.Z / cell));
        // The first pass only sets guides. They must all stand before the second pass, which looks
        // for the nearest one.
        foreach (var (root, _) in roots.Take(60_000))
        {
            if (hair.Cover(root, .006f) < .2f)
            {
                continue;
            }
            var at = CellOf(root);
            // Guides in one cell keep .0045 apart, so they stay sparse however many roots are
            // tried.
            if (near.TryGetValue(at, out var others) && others.Any(other => Vector3.DistanceSquared(other[0], root) < .0045f * .0045f))
            {
                continue;
            }
            var guide = Lead(root);
            guides.Add(guide);
            (near.TryGetValue(at, out var list) ? list : near[at] = []).Add(guide);
        }
        // These are tries, not hairs: cover, tied hair and a missing guide all drop some.
        var count = hair.IsTied ? 50_000 : 130_000;
        foreach (var (root, _) in roots.Take(count))
        {
            var cover = hair.Cover(root, .011f);
            // Cover is the chance to stay, and clipped places keep a fifth fewer: cover .5, fully
            // clipped, leaves .5 * .8, so four hairs of ten.
            if (chance.NextSingle() > cover * Curve.Mix(1, .8f, hair.Clipped(root)))
            {
                continue;
            }
            // Where hair is still dense .008 further down, the root lies well inside tied hair and
            // gets no short one. Only roots near the lower edge pass.
            if (hair.IsTied && hair.Cover(root - .008f * Vector3.UnitY, .004f) > .9f)
            {
                continue;
            }
            var (x, y, z) = CellOf(root);
            Vector3[]? guide = null;
            var best = float.MaxValue;
            // A cell is .012 wide, so looking one cell to each side finds any guide within .012 of
            // the root, even across a border.
            for (var i = x - 1; i <= x + 1; i++)
            {
                for (var j = y - 1; j <= y + 1; j++)
                {
                    for (var k = z - 1; k <= z + 1; k++)
                    {
                        if (near.TryGetValue((i, j, k), out var list))
                        {
                            foreach (var other in list)
                            {
                                if (Vector3.DistanceSquared(other[0], root) is var distance && distance < best)
                                {
                                    (guide, best) = (other, distance);
                                }
                            }
                        }
                    }
                }
            }
            // No guide is near, so there is no shape to copy.
            if (guide is null)
            {
                continue;
            }
            Head.Add(Follow(guide, root, look.Sex == Sex.Female ? .72f : .84f));
        }
    }

    /// <summary>
    /// Copies the guide, moved to its own root. The distance between both shrinks towards the tip:
    /// with a gather of .84 only 16 % of it is left there, which makes locks pointed.
    /// </summary>
    private Vector3[] Follow(Vector3[] guide, Vector3 root, float gather)
    {
        var line = new Vector3[Joints];
        // Between .65 and 1 of the guide. The product of two draws is mostly small, so few hairs
        // are much shorter.
        var length = 1 - .35f * chance.NextSingle() * chance.NextSingle();
        var whole = Vector3.Distance(guide[0], guide[^1]);
        var astray = Vector();
        for (var joint = 0; joint < Joints; joint++)
        {
            var share = joint / (Joints - 1f);
            var lead = At(guide, share * length);
            // At joint 0 the share is 0, so the line starts exactly at its root. Straying grows
            // with the square of the share and shows mainly at the tip.
            line[joint] = lead + (root - guide[0]) * (1 - gather * share) + astray * ((look.Sex == Sex.Female ? .045f : .05f) * whole * share * share);
        }
        return line;
    }

    private static Vector3 At(Vector3[] line, float share)
    {
        var place = share * (line.Length - 1);
        // The limit lets a share of 1 work: of 8 points place is 7, joint becomes 6, and the blend
        // of 1 gives the last point instead of reading past the end.
        var joint = Math.Min((int)place, line.Length - 2);
        return Vector3.Lerp(line[joint], line[joint + 1], place - joint);
    }

    private Vector3 Vector() => new Vector3(chance.NextSingle(), chance.NextSingle(), chance.NextSingle()) * 2 - Vector3.One;

    /// <summary>
    /// Walks from the root in equal steps and asks anew at each place which way is out and how hair
    /// is combed there, so the guide bends around the head.
    /// </summary>
    private Vector3[] Lead(Vector3 root)
    {
        // Cover just below the root tells how near the lower edge is. Hairs there get down to .45
        // of their length, so the hair does not end in a step.
        float clipped = hair.Clipped(root), edge = hair.Cover(root - .006f * Vector3.UnitY, .006f);
        var length = LengthAt(root, clipped) * Curve.Mix(.45f, 1, edge) * (.85f + .3f * chance.NextSingle());
        var outwards = Scalp.Outwards(root);
        var down = Tangent(new Vector3(root.X * 2, -1, -.3f), outwards);
        // Radians around the outward direction. Noise by place turns neighbours alike and makes
        // whorls; the small second part is each guide's own.
        var swirl = 1.3f * (TileMap.Noise.At(root.X * 5 + .3f, root.Z * 5 + .1f) - .5f) + .10f * (chance.NextSingle() - .5f);
        var line = new Vector3[Joints];
        var place = root;
        var turns = hair.Style switch { HairStyle.Curly => 1.6f, HairStyle.Afro => 3, _ => 0 };
        for (var joint = 0; joint < Joints; joint++)
        {
            line[joint] = place;
            var share = joint / (Joints - 1f);
            outwards = Scalp.Outwards(place);
            var combed = Tangent(hair.Combed(place), outwards);
            combed = Vector3.Transform(combed, Quaternion.CreateFromAxisAngle(outwards, swirl));
            var along = Vector3.Normalize(Vector3.Lerp(combed, down, clipped));
            // Hair rises at the root and bends back to the head further on: the inner mix falls
            // below 0 from joint 5 of 0 to 7. Clipped hair keeps a slight, even lift.
            var lift = Curve.Mix(Curve.Mix(1.1f, -.25f, MathF.Sqrt(share)) * Standing, .12f, clipped);
            var way = Vector3.Normalize(along + outwards * lift);
            if (turns > 0 && clipped < .7f)
            {
                // Turns the step in a circle as the share grows, 1.6 times for curls and 3 for an
                // afro. The start depends on the root's X, so neighbours do not curl in step.
                var (sin, cos) = MathF.SinCos(turns * MathF.Tau * share + 7 * root.X * 30);
                way = Vector3.Normalize(way * .55f + outwards * .35f + (along * sin + Vector3.Cross(along, outwards) * cos) * .9f);
            }
            place += way * (length / (Joints - 1));
            // A step may end under the skin. It is pushed out to .0006 before the next joint is
            // stored, and the walk goes on from there.
            if (skin.Distance(place) is var off && off < .0006f)
            {
                place += outwards * (.0006f - off);
            }
        }
        return line;
    }

    private float Standing => look.Sex == Sex.Female ? .30f : hair.Style switch
    {
        HairStyle.Cropped => .5f,
        HairStyle.Swept or HairStyle.Undercut => .8f,
        HairStyle.Fringe => .45f,
        _ => .5f,
    };

    /// <summary>
    /// Clipping shortens early because of the power: at .5 the mix is already .66, so a top of .034
    /// comes down to about .014.
    /// </summary>
    private float LengthAt(Vector3 root, float clipped)
    {
        var top = hair.Style switch
        {
            HairStyle.Cropped => .016f,
            HairStyle.Curly => .040f,
            HairStyle.Afro => .045f,
            HairStyle.Fringe => .055f,
            HairStyle.Ponytail or HairStyle.Plait or HairStyle.Bun => .012f,
            _ => .034f,
        };
        if (hair.Style == HairStyle.Fringe)
        {
            top = Curve.Mix(top, .038f, Curve.Ease(.04f, .07f, root.Z)); // it ends above the eyes
        }
        return Curve.Mix(top, .0035f, MathF.Pow(clipped, .6f));
    }

    /// <summary>
    /// Takes away the part of the way that points along the normal. The normal must have length
    /// one, and the way must not be parallel to it, or nothing is left to normalize.
    /// </summary>
    private static Vector3 Tangent(Vector3 way, Vector3 normal) => Vector3.Normalize(way - normal * Vector3.Dot(way, normal));

    /// <summary>Locks that lie or hang have many hairs each, and what has come loose a few.</summary>
    private void GrowLong()
    {
        var field = new Scalp(full);
        foreach (var (strip, isWound) in TiedHair.Build(hair).Select(strip => (strip, hair.Style == HairStyle.Plait))
            .Concat(TiedHair.Drawn(field, hair).Select(strip => (strip, HairSheet.IsTuft(strip.Region)))))
        {
            var count = HairSheet.IsTuft(strip.Region) ? 12 : 220;
            for (var number = 0; number < count; number++)
            {
                // Hairs may start beside the strip: across runs from -.9 to 1.9, or from -.25 to
                // 1.25 for wound ones, which must keep their narrow shape.
                float wide = !isWound ? .9f : .25f, across = Curve.Mix(-wide, 1 + wide, chance.NextSingle()),
                    from = (!isWound ? .10f : .04f) * chance.NextSingle(), to = 1 - .14f * chance.NextSingle() * chance.NextSingle();
                // A lock is round: flat ones would lie on each other like shingles. A few hairs have come loose.
                var edge = 2 * (across - .5f) / (1 + 2 * wide);
                // Edge runs from -1 to 1, so the outermost hairs lie .0030 deeper than those in
                // the middle.
                float deep = .0018f * (chance.NextSingle() - .7f) - .0030f * edge * edge, phase = chance.NextSingle() * 6;
                var stray = (chance.NextSingle() < .05f ? .006f : .0012f) * (chance.NextSingle() - .5f);
                // Long lines have 16 or 24 points, short ones 8, beard and brows 4. Readers must
                // go by the length of each array.
                var line = new Vector3[isWound ? 3 * Joints : 2 * Joints];
                for (var joint = 0; joint < line.Length; joint++)
                {
                    float share = joint / (line.Length - 1f), row = Curve.Mix(from, to, share) * (strip.Rows - 1);
                    var first = Math.Min((int)row, strip.Rows - 2);
                    Vector3 On(int side) => Vector3.Lerp(strip[first, side], strip[first + 1, side], row - first);
                    var normal = strip.Normals[first * strip.Columns];
                    var width = .5f + (across - .5f) * Curve.Mix(1, .8f, share);
                    // Lerp does not clamp, so a width below 0 or above 1 lands beside the strip,
                    // as the spread needs.
                    line[joint] = Vector3.Lerp(On(0), On(1), width) + normal * (deep + stray * MathF.Sin(phase + 5 * share));
                }
                var cover = hair.Cover(line[Joints / 2], .020f);
                // Lines whose fifth point is behind Z .03 all stay. Further forward the square of
                // cover decides: at .5 one in four is kept.
                if (line[Joints / 2].Z < .03f || chance.NextSingle() < cover * cover)
                {
                    Head.Add(line); // over the forehead they grow thinly at first
                }
            }
        }
    }

    private void GrowBeard(Roots roots)
    {
        // Beards up to .35 give 0 here and so the shortest stubble; from .9 on they have full
        // length and density.
        float full = Curve.Ease(.35f, .9f, look.Face.Beard), length = Curve.Mix(.0012f, .0056f, full);
        foreach (var (root, home) in roots.Take(420_000))
        {
            var cover = beard.Cover(home, .014f) * Curve.Ease(.85f, 1.5f, beard.Lips(home));
            // Limits are tested on home, the place on the measured head, so that they fit any
            // face. The last factor lets the beard fade out between Y 1.655 and 1.725.
            if (home.Z < -.022f || chance.NextSingle() > cover * Curve.Mix(.30f, .70f, full) * cover * Curve.Ease(1.725f, 1.655f, home.Y))
            {
                continue;
            }
            var outwards = Scalp.Outwards(root with { Y = MathF.Min(root.Y, 1.70f) });
            var way = Tangent(new Vector3(root.X * 3, -1, .1f), outwards) + outwards * .30f + Vector() * Kink;
            Beard.Add(Bent(root, Vector3.Normalize(way), outwards, length * (.5f + .7f * chance.NextSingle()) * Curve.Mix(.5f, 1, cover), full));
        }
    }

    private Vector3[] Bent(Vector3 root, Vector3 way, Vector3 outwards, float length, float curl)
    {
        var line = new Vector3[4];
        // The bend grows from joint to joint, so the hair leaves its root along the given way and
        // then leans back to the skin.
        var bend = Vector() * (.5f * curl) - outwards * .35f;
        var place = root;
        for (var joint = 0; joint < line.Length; joint++)
        {
            line[joint] = place;
            place += Vector3.Normalize(way + bend * (joint / 3f)) * (length / 3);
        }
        return line;
    }

    private void GrowBrows(Roots roots)
    {
        var female = look.Sex == Sex.Female;
        foreach (var (root, home) in roots.Take(500_000))
        {
            var (along, middle, half) = shape.Brow(home.X, look.Sex);
            if (home.Z < .03f || along is < -.05f or > 1.03f || home.Y is < 1.700f or > 1.745f)
            {
                continue;
            }
            // From -1 at the lower edge of the brow to 1 at the upper one; beyond that nothing
            // grows.
            var up = (home.Y - middle) / half;
            if (MathF.Abs(up) > 1 || chance.NextSingle() > (female ? .55f : .75f) * Curve.Ease(-.06f, .25f, along) * Curve.Ease(1.1f, .6f, MathF.Abs(up)))
            {
                continue;
            }
            var lean = Curve.Ease(0, .45f, along);
            // Hairs stand up where the brow begins and lie outwards from .45 on. There upper ones
            // point down (-.45 at the edge) and lower ones up (.15), so they meet in the middle.
            // The sign mirrors the other side.
            var way =
                Vector3.Normalize(new Vector3(MathF.Sign(home.X) * Curve.Mix(.35f, 1.2f, lean), Curve.Mix(1, -.15f - .3f * up, lean), -.25f) + .25f * Vector());
            Brows.Add(Bent(root, Vector3.Normalize(way + .22f * Vector3.UnitZ), Vector3.UnitZ, .0065f * (.6f + .5f * chance.NextSingle()), .2f));
        }
    }

    /// <summary>Places spread evenly over the skin, each with where it lies on the measured head.</summary>
    private sealed class Roots
    {
        private readonly HeadField skin;
        private readonly Chance chance;
        private readonly float[] areas;

        public Roots(HeadField skin, Chance chance)
        {
            (this.skin, this.chance) = (skin, chance);
            areas = new float[(Sculpture.Rows - 1) * (Sculpture.Columns - 1)];
            float sum = 0;
            for (var row = 0; row < Sculpture.Rows - 1; row++)
            {
                for (var column = 0; column < Sculpture.Columns - 1; column++)
                {
                    Vector3 At(int down, int right) => Sculpture.PlaceAt((column + right) / (Sculpture.Columns - 1f), (row + down) / (Sculpture.Rows - 1f));
                    // A running total, so each quad owns a span as wide as its area. Quads that
                    // start below Y 1.54 add nothing and get no share.
                    sum += At(0, 0).Y < 1.54f ? 0 : Vector3.Cross(At(0, 1) - At(0, 0), At(1, 0) - At(0, 0)).Length();
                    areas[row * (Sculpture.Columns - 1) + column] = sum;
                }
            }
        }

        public IEnumerable<(Vector3 Root, Vector3 Home)> Take(int count)
        {
            for (var number = 0; number < count; number++)
            {
                var found = Array.BinarySearch(areas, chance.NextSingle() * areas[^1]);
                // A miss gives the complement of the first larger total: with totals 2, 5, 9 a
                // draw of 4 gives quad 1. The limit guards the end.
                var quad = Math.Min(found < 0 ? ~found : found, areas.Length - 1);
                var (row, column) = Math.DivRem(quad, Sculpture.Columns - 1);
                var home = Sculpture.PlaceAt((column + chance.NextSingle()) / (Sculpture.Columns - 1f), (row + chance.NextSingle()) / (Sculpture.Rows - 1f));
                // Drawn lazily, between the caller's own draws from the same chance.
                yield return (skin.Place(home, Vector3.Zero), home);
            }
        }
    }
}
