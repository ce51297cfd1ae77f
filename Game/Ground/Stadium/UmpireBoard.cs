namespace Game;

/// <summary>The umpire's advertising board: it stands on the grass behind him while he signals, and only his camera shows it.</summary>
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
        board.Add(new ModelView(new Model(Build), new Material { Texture = Assets.Read<Texture>(GroundAssets.UmpireBoard) }) { ThrowsShadow = true });
        board.Add(new UmpireBoard(GroundPlay.Lens("UmpireCamera")));
    }

    protected override void Shown()
    {
        var way = GroundPlan.Direction(90 - camera.Owner.Angles.Y);
        Owner.Position = camera.Owner.Position with { Y = 0 } + (way + new Vector3(-way.Z, 0, way.X) * ToTheLeft) * Away;
        Owner.LookAt(Owner.Position - way);
        LateStep();
    }

    protected override void LateStep() => Owner.Get<ModelView>()!.Enabled = Camera.Current == camera;

    /// <summary>A sheet in a thin frame, which leans back on two feet.</summary>
    private static MeshBuilder Build()
    {
        var bare = new Vector4(.002f, .01f, .004f, .02f); // of the frame, in its picture
        var (mesh, aside, feet) = (new MeshBuilder(), Vector3.UnitX * (Width / 2), Vector3.UnitY * .07f);
        var (up, back) = (new Vector3(0, Height, -.07f), Vector3.UnitZ * -.03f);
        mesh.Quad(feet + aside, feet - aside, feet - aside + up, feet + aside + up, Vector3.UnitZ);
        mesh.Quad(feet + aside + up, feet - aside + up, feet - aside + up + back, feet + aside + up + back, Vector3.UnitY, bare);
        foreach (var side in new[] { aside, -aside })
        {
            mesh.Quad(feet + side, feet + side + back, feet + side + up + back, feet + side + up, side, bare);
            var (foot, half) = (side * .8f, Vector3.UnitX * .025f);
            mesh.Quad(foot - half, foot + half, foot + half + feet, foot - half + feet, Vector3.UnitZ, bare);
        }
        return mesh;
    }
}
