namespace Game;

/// <summary>Puts the cameras of the ground into its scene; all but the main one wait switched off.</summary>
internal static class GroundCameras
{
    public static void Place(Scene scene)
    {
        Camera(scene, "Main Camera", new Vector3(0, 10.5f, -75), new Vector3(9, 0, 0), view: 8, on: true);
        Camera(scene, "UmpireCamera", new Vector3(0, 1.5f, -13.5f), new Vector3(-2.5f, 180, 0), view: 61);
        Camera(scene, "IntroCamera", new Vector3(16, 5, -65), default, view: 35);
        Camera(scene, "UltraMotionCamera", default, new Vector3(0, 270, 0), view: 52);
        Camera(scene, "CutSceneCamera", new Vector3(0, 2, -20), default, view: 40);
        new SceneObject("CameraRig", scene.Root).Add(new cameraAnimation());
        Camera(scene, "ReplayCamera", new Vector3(15, 4, -35), default, view: 40);
        Camera(scene, "RunningCamera", new Vector3(7, 4.2f, -66), new Vector3(3.02f, -6.3f, 0), view: 3.2f);
        Camera(scene, "EdgeSideCamera", default, default, view: 26);
        Camera(scene, "EdgeBackCamera", default, default, view: 26);
    }

    private static void Camera(Scene scene, string name, Vector3 place, Vector3 angles, float view, bool on = false)
    {
        var camera = new SceneObject(name, scene.Root) { Position = place, Angles = angles };
        camera.Add(new Camera { FieldOfView = view, Near = .65f, Enabled = on });
    }
}
