namespace Game;

/// <summary>Places what explains an umpire's decision.</summary>
public static class ReviewPictures
{
    private static readonly Vector3 cold = new(.12f), red = new(.85f, .05f, .03f);

    public static void Place(Scene scene)
    {
        new SceneObject("BallPath", scene.Root) { On = false }.Add(new BallPath(red, hasStrip: true));
        new SceneObject("ReviewCard", scene.Root) { On = false }.Add(new ReviewCard());
        new SceneObject("SoundTrace", scene.Root) { On = false }.Add(new SoundTrace());
        new SceneObject("HeatMark", scene.Root) { On = false }.Add(new ModelView(new Model(Mark), new Material { Tint = new Vector3(1, .32f, .04f), Glow = 2.5f, KeepsColour = true }));
        var ball = scene.Find("Ball/Seen/BallSkin")!.Get<ModelView>()!.Material;
        new SceneObject("HeatLook", scene.Root) { On = false }.Add(new IRCamera(scene.Find("ReplayCamera")!.Get<Camera>()!, new IRMat(ball, cold)));
    }

    /// <summary>A touch warms the wood.</summary>
    private static MeshBuilder Mark()
    {
        var mesh = new MeshBuilder();
        mesh.Ball(default, new Vector3(.012f, .045f, .022f));
        return mesh;
    }
}
