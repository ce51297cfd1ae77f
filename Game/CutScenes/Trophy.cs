/*
 * Builds the prize-giving set from outlines in code: a turned stand with rings and label, the cup,
 * a framed wall behind it and four sources of paper ribbons. Trophy hangs these parts under one
 * root at the scene's place, and Remove takes that root away. PlaceCup and PlaceWall are static,
 * so a cup or a wall can also be put under another parent. CupLift then moves a cup that is
 * already in its place: it reads the seconds of the captain's clip, sets the cup's position from
 * them and lays his hands on the handles.
 */
using System.Reflection;
using People.Animation;

namespace Game;

/// <summary>The cup on its stand, the wall behind the winners and what rains on them.</summary>
public sealed class Trophy
{
    /// <summary>Metres from the middle of the cup to each handle, and from its foot to where hands hold them.</summary>
    public const float Handle = .17f, HandleHeight = .15f;

    /// <summary>
    /// The stand's height is both the top of the plinth outline and the level at which the cup's
    /// foot is set, so a change here keeps the two together.
    /// </summary>
    private const float StandHeight = .93f, WallHeight = 2.3f, HalfWall = 2.9f, WallBehind = 3;

    private static readonly Shader gold = new("model.vert", "gold.frag", Assembly.GetExecutingAssembly());

    /// <summary>Half its thickness and height above the foot, from bottom to top and down inside. Two alike make an edge.</summary>
    private static readonly Vector2[]
        foot = [new(.078f, 0), new(.078f, .034f), new(.078f, .034f), new(.070f, .04f), new(.070f, .04f), new(0, .04f)],
        bowl =
        [
            new(.062f, .040f), new(.062f, .050f), new(.050f, .058f), new(.026f, .068f),
            new(.017f, .080f), new(.019f, .088f), new(.030f, .094f), new(.030f, .101f), new(.018f, .107f),
            new(.020f, .116f), new(.042f, .126f), new(.066f, .144f), new(.083f, .170f),
            new(.094f, .205f), new(.101f, .245f), new(.107f, .285f), new(.116f, .318f), new(.130f, .340f),
            new(.134f, .347f), new(.131f, .352f), new(.122f, .345f), new(.106f, .310f), new(.092f, .240f), new(.070f, .170f), new(0, .145f),
        ],
        plinth =
        [
            new(.31f, 0), new(.31f, .07f), new(.31f, .07f), new(.28f, .085f), new(.28f, .085f), new(.27f, .12f),
            new(.20f, .19f), new(.155f, .32f), new(.140f, .50f), new(.150f, .68f), new(.19f, .80f), new(.235f, .85f),
            new(.235f, .85f), new(.235f, StandHeight), new(.235f, StandHeight), new(0, StandHeight),
        ],
        lowerRing = [new(.285f, .084f), new(.293f, .095f), new(.285f, .108f), new(.268f, .112f)],
        upperRing = [new(.225f, .845f), new(.243f, .852f), new(.247f, .866f), new(.243f, .880f), new(.232f, .884f)];

    /// <summary>
    /// Parent of the parts that the constructor makes; their places are therefore counted from the
    /// scene's place, not from the middle of the world.
    /// </summary>
    private readonly SceneObject stage;

    /// <param name="colour">The champions'.</param>
    public Trophy(Staging scene, Vector3 place, Vector3 colour)
    {
        stage = new SceneObject("Trophy") { Position = scene.Place };
        // The height in place is dropped here and replaced for the cup and the ribbons, so just
        // its X and Z matter.
        var ground = place with { Y = 0 };
        Part("Stand", ground, Turned(new(.10f, .12f, .17f), plinth), new Material { TakesShadows = true });
        Part("StandRings", ground, Turned(Vector3.One, lowerRing, upperRing), new Material { Shader = gold });
        Part("Label", ground, new Model(Label), new Material { TakesShadows = true, Texture = Assets.Read<Texture>(GroundAssets.CupLabel) });
        // The cup's origin lies level with its handles, not at its foot: .93 + .15 puts it at
        // 1.08, and the foot then rests on the stand at .93.
        Cup = PlaceCup(stage, place with { Y = StandHeight + HandleHeight }, colour);
        var behind = ground + new Vector3(0, 0, WallBehind);
        PlaceWall(stage, behind);
        Part("WallFrame", behind, new Model(Frame), new Material());
        foreach (var (x, tint) in new[] { (-3.1f, colour), (3.1f, new Vector3(1, .80f, .35f)), (-2.5f, Vector3.One), (2.5f, colour) })
        {
            // These parts have no model and carry just particles. They stand 1.4 behind the cup,
            // between it and the wall at 3.
            Part("Ribbons", new Vector3(place.X + x, .4f, place.Z + 1.4f), null, null).Add(new Particles(Paper(tint)));
        }
    }

    public SceneObject Cup { get; }

    /// <summary>
    /// The place is the point between the handles, so to set the foot at some height, add
    /// HandleHeight to it. Metal and enamel are two models because the gold needs a shader of its
    /// own and the band takes the tint.
    /// </summary>
    public static SceneObject PlaceCup(SceneObject parent, Vector3 place, Vector3 colour)
    {
        var cup = new SceneObject("Cup", parent) { LocalPosition = place };
        cup.Add(new ModelView(new Model(Metal), new Material { Shader = gold }) { ThrowsShadow = true });
        cup.Add(new ModelView(new Model(Enamel), new Material { Tint = colour }));
        return cup;
    }

    public static void PlaceWall(SceneObject parent, Vector3 place) =>
        new SceneObject("CeremonyAdBoard", parent) { LocalPosition = place }.Add(
            new ModelView(new Model(Wall), new Material { Glow = .04f, Texture = Assets.Read<Texture>(GroundAssets.Wall) }) { ThrowsShadow = true });

    public void Remove() => stage.Remove();

    /// <summary>Shot up from both sides, it hangs in the air and comes down turning.</summary>
    private static ParticleLook Paper(Vector3 tint) => new()
    {
        Burst = 90,
        Rate = 55,
        Duration = 6,
        Life = 7,
        Speed = 13,
        Spread = 26,
        Gravity = 2.8f,
        Drag = 1.9f,
        Size = .055f,
        EndSize = .055f,
        Spin = 460,
        Tumbles = true,
        Colour = new Vector4(tint, 1),
        EndColour = new Vector4(tint, 1),
        Texture = Sheet,
    };

    /// <summary>
    /// One white pixel, made at first use and then shared by all ribbons; their colour comes from
    /// the look.
    /// </summary>
    private static Texture Sheet => field ??= new Texture(1, 1, new byte[] { 255, 255, 255, 255 });

    /// <summary>
    /// Several outlines go into one mesh round the same axis, as the two rings of the stand do, so
    /// they need one part and one material.
    /// </summary>
    private static Model Turned(Vector3 colour, params Vector2[][] outlines) => new(() =>
    {
        var mesh = new MeshBuilder { Colour = colour };
        foreach (var outline in outlines)
        {
            mesh.Turn(default, outline);
        }
        return mesh;
    });

    public static MeshBuilder Metal()
    {
        var mesh = new MeshBuilder();
        // Lowered by HandleHeight because outlines count from the foot, while the cup's origin is
        // level with the handles.
        mesh.Turn(new Vector3(0, -HandleHeight, 0), bowl);
        foreach (var side in (float[])[-1, 1])
        {
            // Each handle starts and ends at the bowl: its first point is .275 above the foot,
            // where the bowl is about .1055 wide from its axis, against .105 here. The seventh
            // point must stay at Handle and height 0, since CupLift puts the hands there.
            Vector3[] bow =
            [
                new(side * .105f, .125f, 0), new(side * .135f, .150f, 0), new(side * .165f, .145f, 0), new(side * .184f, .115f, 0), new(side * .187f, .075f, 0),
                new(side * .181f, .035f, 0), new(side * Handle, 0, 0), new(side * .148f, -.020f, 0), new(side * .115f, -.022f, 0), new(side * .072f, -.002f, 0),
            ];
            for (var i = 1; i < bow.Length; i++)
            {
                mesh.Bar(bow[i - 1], bow[i], .0095f);
                // A ball as thick as the bars fills the gap where two of them meet at an angle.
                mesh.Ball(bow[i], new Vector3(.0095f), sides: 8);
            }
        }
        return mesh;
    }

    /// <summary>A foot of dark wood, and a band in the champions' colour.</summary>
    public static MeshBuilder Enamel()
    {
        var mesh = new MeshBuilder { Colour = new Vector3(.16f) };
        mesh.Turn(new Vector3(0, -HandleHeight, 0), foot);
        mesh.Colour = Vector3.One;
        // The band must lie just outside the bowl, or the gold would cover it. Its lower edge is
        // .212 above the foot, where the bowl measures about .0952 and the band .0965. Whoever
        // changes the bowl's outline must check this.
        mesh.Bar(new Vector3(0, .062f, 0), new Vector3(0, .094f, 0), .0965f, .1022f, sides: 32, closed: false);
        return mesh;
    }

    /// <summary>A plate of brass that lies round the front of the stand.</summary>
    private static MeshBuilder Label()
    {
        const int columns = 10;
        const float halfWidth = .68f; // in radians
        (float Radius, float Height)[] edges = [(.158f, .70f), (.146f, .54f)];
        var mesh = new MeshBuilder();
        mesh.Grid(columns, 1, (column, row) =>
        {
            var part = column / (float)columns;
            // Angles run from -.68 to .68 round the stand, with 0 at its front, which looks
            // towards -Z. Column 5 of 10 gives part .5, angle 0 and so a point straight ahead.
            var (across, ahead) = MathF.SinCos((2 * part - 1) * halfWidth);
            // Row 0 is the upper edge. Both radii are a little more than the plinth's at that
            // height, .158 against about .157 at .70, so that the plate is not swallowed by the
            // wood.
            var (radius, height) = edges[row];
            return (new Vector3(across * radius, height, -ahead * radius), new Vector2(part, row));
        }, isUnderside: true);
        return mesh;
    }

    private static MeshBuilder Wall()
    {
        var mesh = new MeshBuilder();
        // It faces -Z, towards the cup that stands before it.
        mesh.Quad(new(-HalfWall, .06f, 0), new(HalfWall, .06f, 0), new(HalfWall, WallHeight, 0), new(-HalfWall, WallHeight, 0), -Vector3.UnitZ);
        return mesh;
    }

    private static MeshBuilder Frame()
    {
        var mesh = new MeshBuilder { Colour = new Vector3(.62f, .65f, .70f) };
        var top = WallHeight + .03f;
        mesh.Bar(new(-HalfWall, top, 0), new(HalfWall, top, 0), .035f);
        foreach (var x in (float[])[-HalfWall - .03f, HalfWall + .03f])
        {
            mesh.Bar(new(x, 0, 0), new(x, top + .03f, 0), .035f);
            // A strut slopes from six tenths of the frame's height to the ground .9 behind the
            // wall, where it is hidden from the front.
            mesh.Bar(new(x, top * .6f, .02f), new(x, 0, .9f), .025f);
        }
        return mesh;
    }

    /// <summary>
    /// Without a model it returns a bare object to hang something else on; with one, a material
    /// must be given too.
    /// </summary>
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

/// <summary>When it is his turn he takes a cup by both handles, swings it up past his face, shows it beside him and lifts it again.</summary>
public sealed class CupLift(Motion motion, SceneObject cup) : Component
{
    /// <summary>Seconds of his clip: when he takes it, has it over his head, lowers it, shows it and has it up again.</summary>
    private const float Grips = .35f, Lifts = 1, IsUp = 1.8f, Lowers = 4.2f, Shows = 4.9f, LiftsAgain = 5.9f, IsUpAgain = 6.5f;

    /// <summary>
    /// One bounce lasts .8 seconds, so exactly three fit between IsUp and Lowers, and he begins to
    /// lower the cup from the middle of a bounce's range.
    /// </summary>
    private const float Bounce = .035f, BouncesOfASecond = 1.25f;

    /// <summary>Where he holds it up and where he shows it, from his feet, and how far a swing between them goes round his face.</summary>
    private static readonly Vector3 top = new(0, 2.0f, .22f), beside = new(-.30f, 1.20f, .42f), roundTheFace = new(-.36f, 0, .06f);

    private const string Clip = "Captain";

    /// <summary>
    /// Taken once, when this component is made, so the cup must already stand in its place by then.
    /// </summary>
    private readonly Vector3 rest = cup.Position;

    protected override void LateStep()
    {
        if (motion.Player is not FigurePlayer figure)
        {
            return;
        }
        if (cup.Gone)
        {
            // With the cup gone there is nothing to hold: the hands are let go once, and the
            // component switches itself off.
            figure.Touch(null, null);
            Enabled = false;
            return;
        }
        if (motion.State != Clip)
        {
            return;
        }
        // Time comes from the clip and not from a clock, so the cup keeps up with his arms at
        // whatever speed the clip plays.
        var seconds = motion.Progress * motion.Length(Clip);
        // Until IsUp the sine is of 0, so the bounce sets in without a jump.
        var up = top with { Y = top.Y + Bounce * MathF.Sin(Math.Max(0, seconds - IsUp) * BouncesOfASecond * MathF.Tau) };
        // The resting place is turned into his own space at each step, so the cup stays on its
        // stand until Lifts even if he moves.
        var place = Swing(Owner.ToLocal(rest), up, Part(Lifts, IsUp));
        // The difference is 0 while he holds it up, grows to 1 as he shows it and falls back to 0
        // as he lifts it again, so one swing serves both ways.
        cup.Position = Owner.ToWorld(Swing(place, beside, Part(Lowers, Shows) - Part(LiftsAgain, IsUpAgain)));
        cup.Angles = Owner.Angles;
        // Comes after the cup has been moved and turned, because Hold reads its new place;
        // earlier, the hands would trail a step behind.
        figure.Touch(Hold(-1), Hold(1));

        float Part(float from, float to)
        {
            // Eases in and out: at second 1.2 of the lift from 1 to 1.8 the plain share is .25,
            // and the eased one about .16.
            var part = Math.Clamp((seconds - from) / (to - from), 0, 1);
            return part * part * (3 - 2 * part);
        }

        HandPlace? Hold(int side) =>
            seconds < Grips ? null : new HandPlace(Owner.ToLocal(cup.ToWorld(new Vector3(side * Trophy.Handle, 0, 0))), -side * Vector3.UnitX);
    }

    /// <summary>
    /// The detour is 0 at both ends and greatest halfway, so the cup still starts and arrives
    /// exactly where it should.
    /// </summary>
    private static Vector3 Swing(Vector3 from, Vector3 to, float part) => Vector3.Lerp(from, to, part) + roundTheFace * MathF.Sin(part * MathF.PI);
}
