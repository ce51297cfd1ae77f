using People.Animation;

namespace Game;

/// <summary>The cup on its stand, the boards behind the winners and what rains on them.</summary>
public sealed class Trophy
{
    /// <summary>Metres from the middle of the cup to each handle, and from its foot to them.</summary>
    public const float Handle = .17f, HandleHeight = .2f;

    private const float StandHeight = .93f, BoardHeight = .95f, BoardWidth = 4.4f;

    private readonly SceneObject stage;

    /// <param name="colour">The champions'.</param>
    public Trophy(Staging scene, Vector3 place, Vector3 colour)
    {
        stage = new SceneObject("Trophy") { Position = scene.Place };
        Part("Stand", place, new Model(Stand), new Material { TakesShadows = true });
        Cup = PlaceCup(stage, place with { Y = StandHeight + HandleHeight }, colour);
        Part("CeremonyAdBoard", new Vector3(place.X, 0, place.Z + 3), new Model(Board), new Material { Glow = .2f, Texture = Assets.Read<Texture>("Ground/Textures/Banners/League") });
        foreach (var (x, tint) in new[] { (-4.2f, colour), (4.2f, new Vector3(1, .83f, .35f)), (-3.6f, Vector3.One), (3.6f, colour) })
        {
            Part("Ribbons", new Vector3(place.X + x, .4f, place.Z + 1.6f), null, null).Add(new Particles(Paper(tint)));
        }
    }

    public SceneObject Cup { get; }

    public static SceneObject PlaceCup(SceneObject parent, Vector3 place, Vector3 colour)
    {
        var cup = new SceneObject("Cup", parent) { LocalPosition = place };
        cup.Add(new ModelView(new Model(Metal), new Material { Glow = .12f }) { ThrowsShadow = true });
        cup.Add(new ModelView(new Model(Enamel), new Material { Tint = colour }));
        return cup;
    }

    public void Remove() => stage.Remove();

    private static ParticleLook Paper(Vector3 tint) => new()
    {
        Burst = 60,
        Rate = 70,
        Duration = 7,
        Life = 4,
        Speed = 6.5f,
        Spread = 24,
        Gravity = 2.6f,
        Size = .11f,
        EndSize = .09f,
        Colour = new Vector4(tint, 1),
        EndColour = new Vector4(tint, .8f),
    };

    private static MeshBuilder Stand()
    {
        var mesh = new MeshBuilder { Colour = new Vector3(.13f, .15f, .2f) };
        mesh.Bar(default, new Vector3(0, StandHeight - .04f, 0), .2f, .17f, sides: 24);
        mesh.Colour = new Vector3(.85f, .68f, .3f);
        mesh.Bar(new Vector3(0, StandHeight - .04f, 0), new Vector3(0, StandHeight, 0), .2f, .2f, sides: 24);
        return mesh;
    }

    private static MeshBuilder Metal()
    {
        var mesh = new MeshBuilder { Colour = new Vector3(.95f, .78f, .36f) };
        foreach (var (from, to, thick, thin) in new[] { (-.2f, -.17f, .085f, .075f), (-.17f, -.09f, .035f, .02f), (-.09f, -.03f, .02f, .085f), (-.03f, .11f, .085f, .125f), (.11f, .125f, .133f, .133f) })
        {
            mesh.Bar(new Vector3(0, from, 0), new Vector3(0, to, 0), thick, thin, sides: 24);
        }
        foreach (var side in (float[])[-1, 1])
        {
            Vector3[] bow = [new(side * .1f, -.04f, 0), new(side * .155f, -.05f, 0), new(side * Handle, 0, 0), new(side * .165f, .06f, 0), new(side * .11f, .08f, 0)];
            for (var i = 1; i < bow.Length; i++)
            {
                mesh.Bar(bow[i - 1], bow[i], .011f);
            }
        }
        return mesh;
    }

    /// <summary>A band in the champions' colour.</summary>
    private static MeshBuilder Enamel()
    {
        var mesh = new MeshBuilder();
        mesh.Bar(new Vector3(0, .02f, 0), new Vector3(0, .07f, 0), .103f, .117f, sides: 24, closed: false);
        return mesh;
    }

    private static MeshBuilder Board()
    {
        var mesh = new MeshBuilder();
        for (var left = -1.5f * BoardWidth; left < BoardWidth; left += BoardWidth)
        {
            mesh.Quad(new(left, .05f, 0), new(left + BoardWidth, .05f, 0), new(left + BoardWidth, BoardHeight, .1f), new(left, BoardHeight, .1f), -Vector3.UnitZ);
        }
        return mesh;
    }

    private SceneObject Part(string name, Vector3 place, Model? model, Material? material)
    {
        var part = new SceneObject(name, stage) { LocalPosition = place };
        if (model is not null)
        {
            part.Add(new ModelView(model, material!) { ThrowsShadow = true });
        }
        return part;
    }
}

/// <summary>Takes a cup by both handles and lifts it over his head, when it is his turn.</summary>
public sealed class CupLift(Motion motion, SceneObject cup) : Component
{
    /// <summary>Seconds of his clip.</summary>
    private const float Grips = .35f, Lifts = 1, IsUp = 2.1f;

    private const float Bounce = .035f, BouncesOfASecond = 1.25f;

    /// <summary>Where he holds it up, from his feet.</summary>
    private static readonly Vector3 top = new(0, 1.97f, .22f);

    private const string Clip = "Captain";

    private readonly Vector3 rest = cup.Position;

    protected override void LateStep()
    {
        if (motion.Player is not FigurePlayer figure)
        {
            return;
        }
        if (cup.Gone)
        {
            figure.Touch(null, null);
            Enabled = false;
            return;
        }
        if (motion.State != Clip)
        {
            return;
        }
        var seconds = motion.Progress * motion.Length(Clip);
        var part = Math.Clamp((seconds - Lifts) / (IsUp - Lifts), 0, 1);
        part = part * part * (3 - 2 * part);
        var up = top with { Y = top.Y + part * Bounce * MathF.Sin(Math.Max(0, seconds - IsUp) * BouncesOfASecond * MathF.Tau) };
        cup.Position = Vector3.Lerp(rest, Owner.ToWorld(up), part);
        cup.Angles = Owner.Angles;
        figure.Touch(Hold(-1), Hold(1));

        HandPlace? Hold(int side) => seconds < Grips ? null : new HandPlace(Owner.ToLocal(cup.ToWorld(new Vector3(side * Trophy.Handle, 0, 0))), -side * Vector3.UnitX);
    }
}
