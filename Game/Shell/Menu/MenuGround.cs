using People;

namespace Game;

/// <summary>The player's home ground behind the menu, out of focus: his club warms up there, and the camera wanders along the rope.</summary>
public static class MenuGround
{
    /// <summary>Where somebody warms up, in metres, and what he does.</summary>
    private static readonly (float X, float Z, float Yaw, string State)[] cast =
    [
        (13, -38, 250, "StretchingLegs"), (8, -34, 200, "Jog"), (3, -40, 160, "CasualThrow1"), (-4, -30, 60, "Clapping"),
        (20, -30, 240, "ArmStretch"), (-12, -22, 120, "CheckGroundView"), (-2, -16, 180, "BallShining1"), (26, -40, 220, "Idle2"),
    ];

    private static int HomeGround => Math.Max(0, CONTROLLER.totalUserData.userData.Tarvo.Hid);

    /// <summary>What the ground is made of. The match that is being left still needs its own choices.</summary>
    public static string[] Needs
    {
        get
        {
            var (ground, weather) = (CONTROLLER.selectedGround, CONTROLLER.weatherCondition);
            Choose();
            string[] needs = [.. GroundAssets.Needs];
            (CONTROLLER.selectedGround, CONTROLLER.weatherCondition) = (ground, weather);
            return needs;
        }
    }

    public static void Place(Scene scene)
    {
        Choose();
        GroundLayout.Place(scene);
        GroundDressing.Place(scene);
        var camera = new SceneObject("MenuCamera", scene.Root);
        camera.Add(new Camera { FieldOfView = 50, IsSoft = true });
        camera.Add(new Wandering());
        foreach (var (x, z, yaw, state) in cast)
        {
            var figure = new SceneObject("Player", scene.Root) { Position = new Vector3(x, 0, z), Angles = new Vector3(0, yaw, 0) };
            var motion = figure.Add(new Motion(CricketClips.Fielders) { Travels = false });
            figure.Add(new WarmUp(motion, figure.Add(new FigureView(motion)), state));
        }
    }

    private static void Choose() => (CONTROLLER.selectedGround, CONTROLLER.weatherCondition) = (PlainNumber.Write(HomeGround), "sunny");

    /// <summary>Goes slowly to and fro beside the rope.</summary>
    private sealed class Wandering : Component
    {
        private const float Seconds = 90;

        /// <summary>The first picture is drawn before the first step: from the middle of the pitch, half of it would be black.</summary>
        protected override void Ready() => Step();

        protected override void Step()
        {
            var way = MathF.Sin(Clock.Real * MathF.Tau / Seconds);
            Owner.Position = new Vector3(18 + 9 * way, 2.1f, -50);
            Owner.Angles = new Vector3(-4, -14 - 9 * way, 0);
        }
    }

    /// <summary>Is dressed as soon as his body is made, and repeats what he does.</summary>
    private sealed class WarmUp(Motion motion, FigureView view, string state) : Component
    {
        protected override void Begin() => motion.Play(state, Dice.ForShow.Real(0, 1));

        protected override void Step()
        {
            if (App.HasWindow && view.Model is null && Wardrobe.Fetch(Look) is { IsCompletedSuccessfully: true } body)
            {
                view.Model = body.Result;
            }
            if (motion.Progress >= 1 && motion.State != "Idle1")
            {
                motion.Play(state);
            }
        }

        private static FigureLook Look =>
            new() { Role = Role.Fielder, Headwear = Headwear.Cap, Kit = ClubKit.Of(HomeGround), ShirtName = "", ShirtNumber = null };
    }
}
