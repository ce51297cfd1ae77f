/*
 * Adds to the scene what a review shows, all of it switched off, and builds the meshes for two of
 * the pieces. ReviewFilm finds five of them by object name, so a name changed here must change
 * there too.
 */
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
        // Keeps its colour, so it still glows orange while the camera shows warmth.
        new SceneObject("HeatMark", scene.Root) { On = false }
            .Add(new ModelView(new Model(Mark), new Material { Tint = new Vector3(1, .32f, .04f), Glow = 2.5f, KeepsColour = true }));
        new SceneObject("LitCrease", scene.Root) { On = false, Position = new Vector3(0, .03f, -8.8f) }
            .Add(new ModelView(new Model(Crease), new Material { Tint = red, Glow = 2 }));
        // The ball and ReplayCamera must already be in the scene. IRMat recolours this material
        // while HeatLook is on, then restores it.
        var ball = scene.Find("Ball/Seen/BallSkin")!.Get<ModelView>()!.Material;
        new SceneObject("HeatLook", scene.Root) { On = false }.Add(new IRCamera(scene.Find("ReplayCamera")!.Get<Camera>()!, new IRMat(ball, cold)));
    }

    /// <summary>The line behind which the bowler's heel must come down.</summary>
    private static MeshBuilder Crease()
    {
        var mesh = new MeshBuilder();
        // Half sizes: the strip measures 3.66 by .056 metres.
        var (half, wide) = (new Vector3(1.83f, 0, 0), new Vector3(0, 0, .028f));
        mesh.Quad(-half - wide, half - wide, half + wide, wide - half, Vector3.UnitY);
        return mesh;
    }

    /// <summary>A touch warms the wood.</summary>
    private static MeshBuilder Mark()
    {
        var mesh = new MeshBuilder();
        // Longest in Y, which runs along the blade once the mark hangs under the bat.
        mesh.Ball(default, new Vector3(.012f, .045f, .022f));
        return mesh;
    }
}
