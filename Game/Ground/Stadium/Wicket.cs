namespace Game;

/// <summary>Stumps and bails, with the lights in them.</summary>
public sealed class Wicket : Component
{
    /// <summary>So much of a stump shines, from its top down.</summary>
    private const float LitPart = .27f;

    private readonly List<SceneObject> lights = [];

    public static void Place(SceneObject stumps, Material wood)
    {
        var wicket = stumps.Add(new Wicket());
        var motion = stumps.Add(new Motion(new WicketClips()));
        motion.Play(WicketClips.Upright);
        var (stump, bail) = (new Model(() => Stump(.019f, WicketFall.StumpHeight)), new Model(() => Bail(.011f)));
        foreach (var bone in new[] { "OffStump", "MiddleStump", "LegStump", "Bail1", "Bail2" })
        {
            motion.Bone(bone).Add(new ModelView(IsBail(bone) ? bail : stump, wood) { ThrowsShadow = true });
        }
        // A brighter light would be white in the picture.
        var glow = new Material { Tint = new Vector3(1, .03f, .02f), Glow = 1.6f };
        var (litStump, litBail) = (new Model(() => Stump(.0205f, LitPart)), new Model(() => Bail(.0135f)));
        foreach (var bone in new[] { "Bail1", "Bail2", "OffStump", "MiddleStump", "LegStump" })
        {
            var light = new SceneObject("Led" + bone, motion.Bone(bone)) { On = false };
            light.Add(new ModelView(IsBail(bone) ? litBail : litStump, glow));
            wicket.lights.Add(light);
        }
    }

    /// <summary>Switches the lights in bails and stumps.</summary>
    public void Shine(bool on) => lights.ForEach(light => light.On = on);

    private static bool IsBail(string bone) => bone.StartsWith("Bail", StringComparison.Ordinal);

    private static MeshBuilder Stump(float radius, float length)
    {
        var (mesh, half) = (new MeshBuilder(), new Vector3(0, WicketFall.StumpHeight / 2, 0));
        mesh.Bar(half - new Vector3(0, length, 0), half, radius);
        return mesh;
    }

    private static MeshBuilder Bail(float radius)
    {
        var mesh = new MeshBuilder();
        mesh.Bar(new Vector3(-.047f, 0, 0), new Vector3(.047f, 0, 0), radius, sides: 6);
        return mesh;
    }
}
