namespace Game;

/// <summary>The sign of a free hit: a bucket on an umpire's head, and it wobbles.</summary>
public sealed class UmpireBucket : Component
{
    private const float Tilt = 9;

    private readonly SceneObject bucket;

    public UmpireBucket(Motion umpire)
    {
        bucket = new SceneObject("Umpire Bucket Animated", umpire.Bone("Head")) { On = false, LocalPosition = new Vector3(0, .2f, 0) };
        bucket.Add(new ModelView(new Model(Build), new Material { TakesShadows = true }) { ThrowsShadow = true });
    }

    public void Show(bool shown) => bucket.On = shown;

    protected override void Step()
    {
        if (bucket.On)
        {
            bucket.LocalAngles = new Vector3(MathF.Sin(Clock.Now * 7), 0, MathF.Sin(Clock.Now * 5.3f + 1)) * Tilt;
        }
    }

    private static MeshBuilder Build()
    {
        var mesh = new MeshBuilder { Colour = new Vector3(.90f, .94f, .12f) };
        mesh.Bar(default, new Vector3(0, .24f, 0), .17f, .12f, 14);
        mesh.Colour = new Vector3(.16f, .18f, .22f);
        mesh.Bar(new Vector3(0, .01f, 0), new Vector3(0, .035f, 0), .178f, .175f, 14);
        return mesh;
    }
}
