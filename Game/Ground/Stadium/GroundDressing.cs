using System.Reflection;

namespace Game;

/// <summary>Puts turf, sky, light and wickets into a match's scene.</summary>
public static class GroundDressing
{
    private static readonly Shader sky = new("sky.vert", "sky.frag", Assembly.GetExecutingAssembly());

    private static void PlaceStands(Scene scene, StadiumPlan plan)
    {
        var plain = new Material();
        var seats = new Material { Texture = Assets.Read<Texture>("Ground/Textures/Seats") };
        var crowd = Enumerable.Range(0, 8).Select(strip => new Material
        {
            Texture = Assets.Read<Texture>($"Ground/Textures/Crowd/{strip}"),
            Values = { ["uMood"] = new Vector4(.35f, .6f, 0, 0) },
        }).ToArray();
        var stadium = new SceneObject("Stadium", scene.Root);
        for (var stand = 0; stand < plan.Stands.Length; stand++)
        {
            stadium.Add(new ModelView(Assets.Read<Model>(StadiumParts.Path(plan, true, "Walls", stand))!, plain) { Order = 30 });
            stadium.Add(new ModelView(Assets.Read<Model>(StadiumParts.Path(plan, true, "Rows", stand))!, plan.Stands[stand].Shape.IsBank ? plain : seats) { Order = 31 });
            stadium.Add(new CrowdView(Assets.Read<Crowd>(StadiumParts.Path(plan, true, "People", stand) + "/0/1")!, crowd[stand % 8]) { Order = 40 });
        }
    }

    public static void Place(Scene scene)
    {
        new SceneObject("Sun", scene.Root) { Angles = new Vector3(39, 64, 0) }.Add(new Light());
        var plan = StadiumPlans.All[StadiumPlans.Find(CONTROLLER.selectedGround)];
        var lie = Assets.Read<Texture>(StadiumParts.Path(plan, true, "Lie", 0))!;
        PlaceStands(scene, plan);
        var turf = Turf.Material(lie);
        turf.Texture = Assets.Read<Texture>("Ground/Textures/Outfield/Checked");
        turf.Textures["uPitch"] = Assets.Read<Texture>("Ground/Textures/Pitch/Dusty")!;
        new SceneObject("outfield.000", scene.Root).Add(new ModelView(Turf.Model(), turf) { Order = 20 });
        new SceneObject("Skydoom", scene.Root).Add(new SkyView(new Material
        {
            Shader = sky,
            Textures = { ["uNoise"] = Assets.Read<Texture>("Ground/Textures/Noise")! },
            Values = { ["uTop"] = new(.045f, .19f, .70f, 0), ["uRim"] = new(.42f, .72f, 1.22f, 1) },
        })
        { Order = 90 });
        var wicket = new Model(BuildWicket);
        var wood = new Material { TakesShadows = true };
        foreach (var end in new[] { "Stump1", "Stump2" })
        {
            scene.Find(end)!.Add(new ModelView(wicket, wood) { ThrowsShadow = true });
        }
    }

    private static MeshBuilder BuildWicket()
    {
        var mesh = new MeshBuilder { Colour = new Vector3(.97f, .85f, .32f) };
        for (var stump = -1; stump <= 1; stump++)
        {
            var foot = new Vector3(stump * .0953f, 0, 0);
            mesh.Bar(foot, foot + new Vector3(0, .711f, 0), .019f);
        }
        mesh.Colour = new Vector3(.97f, .55f, .28f);
        mesh.Bar(new Vector3(-.1f, .722f, 0), new Vector3(-.004f, .722f, 0), .011f);
        mesh.Bar(new Vector3(.004f, .722f, 0), new Vector3(.1f, .722f, 0), .011f);
        return mesh;
    }
}
