using System.Numerics;
using Engine;
using Game;
using People;
using People.Paint;

namespace Tools.Views.Demo;

/// <summary>A full ground with everybody in motion, to look at and to measure.</summary>
internal sealed class DemoScene(Vector3 eye, Vector3 at, float fieldOfView) : Scene
{
    private static readonly Kit blue = new();

    private static readonly Kit gold = new()
    {
        Shirt = Colour.Parse("e8b021"),
        Trim = Colour.Parse("15603a"),
        Trousers = Colour.Parse("e8b021"),
        Headwear = Colour.Parse("15603a"),
        Lettering = Colour.Parse("15603a"),
    };

    private static readonly Kit umpire = new()
    {
        Shirt = Colour.Parse("d8584e"),
        Trim = Colour.Parse("23262c"),
        Trousers = Colour.Parse("23262c"),
        Headwear = Colour.Parse("efece2"),
    };

    private static readonly (Role Role, Kit Kit, Headwear Headwear, float X, float Z, float Yaw, string Clip)[] cast =
    [
        (Role.Batsman, gold, Headwear.Helmet, .22f, 8.72f, 180, "bat_idle"),
        (Role.Batsman, gold, Headwear.Helmet, 1.45f, -9, 0, "back_up"),
        (Role.Bowler, blue, Headwear.None, -.8f, -14, 0, "bowl_fast_0"),
        (Role.Keeper, blue, Headwear.Cap, -.35f, 18.5f, 180, "keep_ready"),
        (Role.Fielder, blue, Headwear.Cap, -2.6f, 19, 176, "slip_ready"),
        (Role.Fielder, blue, Headwear.Cap, -4.4f, 19, 172, "slip_ready"),
        (Role.Fielder, blue, Headwear.Cap, -21, 14, 100, "slip_ready"),
        (Role.Fielder, blue, Headwear.Cap, 19, -12, 320, "slip_ready"),
        (Role.Fielder, blue, Headwear.Cap, -9, -24, 20, "run"),
        (Role.Fielder, blue, Headwear.Cap, 12, -22, 340, "slip_ready"),
        (Role.Fielder, blue, Headwear.Cap, 22, 2, 290, "slip_ready"),
        (Role.Fielder, blue, Headwear.Cap, -40, 30, 120, "stand"),
        (Role.Fielder, blue, Headwear.Cap, 36, 30, 230, "stand"),
        (Role.Umpire, umpire, Headwear.SunHat, -.02f, -12.4f, 0, "stand"),
        (Role.Umpire, umpire, Headwear.SunHat, 21, 9.4f, 270, "stand"),
    ];

    static DemoScene() => GroundAssets.Register();

    public override IEnumerable<string> Needs => GroundAssets.Needs;

    public override void Build()
    {
        GroundLayout.Place(this);
        GroundDressing.Place(this);
        var camera = new SceneObject("Camera", Root) { Position = eye };
        var way = Vector3.Normalize(at - eye);
        camera.Angles = new Vector3(-MathF.Asin(way.Y), MathF.Atan2(way.X, way.Z), 0) * (180 / MathF.PI);
        camera.Add(new Camera { FieldOfView = fieldOfView });
        var bodies = cast.AsParallel().AsOrdered().Select((each, number) => Body.Of(Figure.Create(Look(number, each.Role, each.Kit, each.Headwear)))).ToList();
        for (var i = 0; i < cast.Length; i++)
        {
            var (_, _, _, x, z, yaw, clip) = cast[i];
            var figure = new SceneObject($"Figure{i}", Root) { Position = new Vector3(x, 0, z), Angles = new Vector3(0, yaw, 0) };
            var motion = figure.Add(new Motion(new DemoClips()));
            figure.Add(new FigureView(motion) { Model = bodies[i] });
            motion.Play(clip, i * .17f % 1);
            motion.Travels = false;
        }
    }

    private static FigureLook Look(int number, Role role, Kit kit, Headwear headwear) => new()
    {
        Role = role,
        Kit = kit,
        Headwear = headwear,
        ShirtName = role == Role.Umpire ? "" : "VANCE",
        ShirtNumber = role == Role.Umpire ? null : number + 3,
    };
}
