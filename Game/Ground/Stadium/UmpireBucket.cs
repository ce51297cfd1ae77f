using People.Anatomy;

namespace Game;

/// <summary>The sign of a free hit: a soft yellow bucket hat, so large that an umpire wears it over his own.</summary>
public sealed class UmpireBucket : Component
{
    /// <summary>Where his head begins, beside its joint; from there the middle of his own hat; and the top of this one above the joint.</summary>
    private static readonly Vector3 neck = new(0, -.047f, -.008f), seat = new(0, .173f, .008f), top = new(0, .25f, 0);

    /// <summary>The hat's top comes late after each movement: the share of its way in a step, and from how many metres on it was a cut.</summary>
    private const float Pace = .12f, Cut = 1.5f;

    /// <summary>The most degrees that it leans, and the metres by which its top has to be late for half of them.</summary>
    private const float MostTilt = 2.5f, HalfLate = .15f;

    /// <summary>How much longer than broad a head is, and what that makes in metres where the brim begins, which is equally wide all round.</summary>
    private const float Length = 1.22f, Longer = .0235f;

    private const int Sides = 40;

    /// <summary>"Free hit" is printed on it so often, that one sees it from every side.</summary>
    private const int Prints = 3;

    private static readonly Vector3 yellow = new(.78f, .83f, .12f), dark = new(.16f, .18f, .22f);

    /// <summary>Half its breadth and its height, from the middle of the top to the edge of the brim, and back below to the forehead.</summary>
    private static readonly Vector2[]
        crown = [new(.001f, .110f), new(.040f, .114f), new(.066f, .114f), new(.080f, .109f), new(.088f, .098f), new(.094f, .076f), new(.100f, .050f)],
        band = [new(.102f, .051f), new(.105f, .038f), new(.108f, .024f)],
        brim = [new(.107f, .025f), new(.122f, .017f), new(.137f, .009f), new(.149f, 0), new(.157f, -.008f), new(.162f, -.016f)],
        binding = [new(.162f, -.016f), new(.165f, -.022f)],
        lining = [new(.165f, -.022f), new(.146f, -.037f), new(.070f, -.039f)],
        print = [new(.0890f, .0985f), new(.0952f, .0763f), new(.1012f, .0503f)];

    private readonly FigureView umpire;
    private readonly SceneObject chest, head, hat;
    private Vector3 late;

    public UmpireBucket(Motion motion, FigureView umpire)
    {
        (this.umpire, chest, head) = (umpire, motion.Bone(nameof(Bone.Chest)), motion.Bone(nameof(Bone.Head)));
        hat = new SceneObject("Umpire Bucket Animated", head) { On = false };
        hat.Add(new ModelView(new Model(Build), new Material { TakesShadows = true }) { ThrowsShadow = true, Wearer = umpire });
        // In the challenge of sixes they wear it without one.
        new SceneObject("FreeHitLogo", hat) { On = !MatchMode.Now.HasBuckets }.Add(
            new ModelView(new Model(Print), new Material { TakesShadows = true, Texture = Assets.Read<Texture>(GroundAssets.FreeHit) }) { Wearer = umpire });
    }

    public void Show(bool shown)
    {
        hat.On = shown;
        Sit();
    }

    protected override void LateStep()
    {
        if (hat.On)
        {
            Sit();
        }
    }

    /// <summary>The hat sits loosely on the umpire's head, wherever that is drawn: also a breeze moves it.</summary>
    private void Sit()
    {
        var now = head.ToWorld(top);
        late = Vector3.Distance(late, now) > Cut ? now : Vector3.Lerp(late, now, Pace);
        var breeze = new Vector3(MathF.Sin(Clock.Now * 1.9f), 0, MathF.Sin(Clock.Now * 3.1f)) * .05f;
        var way = head.ToLocal(late) - top + breeze;
        way *= MostTilt / (way.Length() + HalfLate);
        hat.LocalAngles = new Vector3(way.Z, 0, -way.X);
        hat.LocalScale = new Vector3(umpire.HeadScale);
        hat.Position = head.ToWorld(neck + seat * umpire.HeadScale) + chest.ToWorld(umpire.Model?.Shifts?.Ways[(int)Bone.Head] ?? default) - chest.Position;
    }

    private static MeshBuilder Build()
    {
        var mesh = new MeshBuilder();
        Sew(yellow, crown);
        Sew(dark, band);
        Sew(yellow, brim);
        Sew(dark, binding);
        mesh.Sunlight = static _ => .25f;
        Sew(yellow, lining, isUnderside: true);
        return mesh;

        void Sew(Vector3 colour, Vector2[] rings, bool isUnderside = false)
        {
            mesh.Colour = colour;
            mesh.Grid(Sides, rings.Length - 1, (side, ring) => (Point(rings[ring], side * MathF.Tau / Sides - MathF.PI), default), isUnderside);
        }
    }

    private static MeshBuilder Print()
    {
        var mesh = new MeshBuilder { Colour = yellow };
        mesh.Grid(Sides, print.Length - 1, static (side, ring) => (
            Point(print[ring], side * MathF.Tau / Sides - MathF.PI), new Vector2(-Prints * side / (float)Sides, ring / (print.Length - 1f))));
        return mesh;
    }

    /// <summary>Soft cloth hangs unevenly: lowest over the ears, and higher over the eyes than behind.</summary>
    private static Vector3 Point(Vector2 ring, float angle)
    {
        var (side, ahead) = MathF.SinCos(angle);
        // From where the brim begins to its edge and below.
        var soft = ring.Y < -.02f ? 1 : MathF.Pow(Math.Max(ring.X - .107f, 0) / .058f, 3);
        var dip = soft * (.016f * side * side - .004f * ahead + .002f * MathF.Sin(3 * angle + 1));
        return new Vector3(ring.X * side, ring.Y - dip, Math.Min(ring.X * Length, ring.X + Longer) * ahead);
    }
}
