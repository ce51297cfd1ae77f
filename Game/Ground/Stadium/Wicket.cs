namespace Game;

/// <summary>Stumps and bails, with the lights in them.</summary>
public sealed class Wicket : Component
{
    private readonly List<SceneObject> lights = [];

    public static void Place(SceneObject stumps, Material wood)
    {
        var wicket = stumps.Add(new Wicket());
        var motion = stumps.Add(new Motion(new WicketClips()));
        motion.Play(WicketClips.Upright);
        var (stump, bail) = (new Model(() => Stump(.019f)), new Model(() => Bail(.011f)));
        foreach (var bone in new[] { "OffStump", "MiddleStump", "LegStump", "Bail1", "Bail2" })
        {
            motion.Bone(bone).Add(new ModelView(IsBail(bone) ? bail : stump, wood) { ThrowsShadow = true });
        }
        var glow = new Material { Tint = new Vector3(1, .22f, .12f), Glow = 4 };
        var (litStump, litBail) = (new Model(() => Stump(.0205f)), new Model(() => Bail(.0135f)));
        foreach (var bone in new[] { "Bail1", "Bail2", "OffStump", "LegStump" })
        {
            var light = new SceneObject("Led" + bone, motion.Bone(bone)) { On = false };
            light.Add(new ModelView(IsBail(bone) ? litBail : litStump, glow));
            wicket.lights.Add(light);
        }
    }

    /// <summary>Switches the lights in both bails, the off stump and the leg stump.</summary>
    public void Shine(bool on) => lights.ForEach(light => light.On = on);

    private static bool IsBail(string bone) => bone.StartsWith("Bail", StringComparison.Ordinal);

    private static MeshBuilder Stump(float radius)
    {
        var (mesh, half) = (new MeshBuilder(), new Vector3(0, WicketFall.StumpHeight / 2, 0));
        mesh.Bar(-half, half, radius);
        return mesh;
    }

    private static MeshBuilder Bail(float radius)
    {
        var mesh = new MeshBuilder();
        mesh.Bar(new Vector3(-.047f, 0, 0), new Vector3(.047f, 0, 0), radius, sides: 6);
        return mesh;
    }
}
