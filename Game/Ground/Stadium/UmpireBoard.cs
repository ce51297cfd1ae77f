namespace Game;

/// <summary>The label of the umpires' sponsor: it hangs in the picture of one who signals, beside him, and only his camera shows it.</summary>
public sealed class UmpireBoard(Camera camera) : Component
{
    /// <summary>Metres from the camera: in each of the umpire's pictures it shows the grass there, and never the pitch.</summary>
    public const float Away = 41;

    /// <summary>Metres to the left of where the camera looks, for each metre from it: on the right are the words.</summary>
    private const float ToTheLeft = .07f;

    // Metres of the printed sheet.
    public const float Width = 1.6f;
    public const float Height = .44f;

    public static void Place(Scene scene)
    {
        var board = new SceneObject("umpireAdBanner", scene.Root) { On = false };
        board.Add(new ModelView(new Model(Build), new Material { Texture = Assets.Read<Texture>(GroundAssets.UmpireBoard) }));
        board.Add(new UmpireBoard(GroundPlay.Lens("UmpireCamera")));
    }

    public static void umpireAdGO(bool status)
    {
        if (Scene.Current.Find("umpireAdBanner") is { } banner)
        {
            banner.On = status;
        }
    }

    protected override void Shown()
    {
        var way = GroundPlan.Direction(90 - camera.Owner.Angles.Y);
        Owner.Position = camera.Owner.Position with { Y = 0 } + (way + new Vector3(-way.Z, 0, way.X) * ToTheLeft) * Away;
        Owner.LookAt(Owner.Position - way);
        LateStep();
    }

    protected override void LateStep() => Owner.Get<ModelView>()!.Enabled = Camera.Current == camera;

    /// <summary>Seen from its front, +x is on the left.</summary>
    private static MeshBuilder Build()
    {
        var (mesh, aside, up) = (new MeshBuilder(), Vector3.UnitX * (Width / 2), Vector3.UnitY * Height);
        mesh.Quad(aside, -aside, up - aside, up + aside, Vector3.UnitZ);
        return mesh;
    }
}
