using System.Numerics;
using Engine;
using Game;
using People;
using SkiaSharp;
using Tools.Views.Demo;

namespace Tools.Photos;

/// <summary>A dark room with a large soft lamp before a player and weak ones behind his shoulders.</summary>
internal sealed partial class Studio : Scene
{
    private const int Fineness = 1300;

    /// <summary>A new figure stands right after so many steps.</summary>
    private const int StepsToStand = 3;

    /// <summary>Fine heads that were seen within the last second stay, and leave no room for others.</summary>
    private const int StepsToForget = 65;

    /// <summary>Each needs a picture of its own to reach the card.</summary>
    private const int TexturesOfHead = 2;

    /// <summary>Between the raised hands.</summary>
    private static readonly Vector3 cupPlace = new(0, 2, .2f);

    private Camera camera = null!;
    private Light key = null!, rim = null!;

    public override void Build()
    {
        (Air.Sky, Air.Earth) = (new(.66f, .70f, .75f), new(.36f, .35f, .34f));
        key = new SceneObject("Key", Root).Add(new Light { Colour = new(3.55f, 3.65f, 3.60f) });
        rim = new SceneObject("Rim", Root).Add(new Light { ThrowsShadows = false });
        camera = new SceneObject("Eye", Root).Add(new Camera { FieldOfView = 20, Enabled = false });
    }

    public SKImage Take(Host host, Pose pose, FigureModel body)
    {
        var figure = new SceneObject("Sitter", Root) { Angles = new Vector3(0, pose.Yaw, 0) };
        var motion = figure.Add(new Motion(new DemoClips()) { Travels = false, Speed = 0 });
        figure.Add(new FigureView(motion) { Model = body });
        motion.Play(pose.Clip, pose.Part);
        if (pose.HasCup)
        {
            var colour = ClubColours.Of(pose.Club).Main;
            Trophy.PlaceCup(figure, cupPlace, new Vector3(colour.Red, colour.Green, colour.Blue) / 255);
        }
        host.RunSteps(StepsToStand);
        var hips = motion.Bone("Hips").Position;
        (camera.Owner.Position, camera.Owner.Angles) = (new Vector3(hips.X, .95f, hips.Z - 9), new Vector3(-1.5f, 0, 0));
        for (var texture = 0; texture < TexturesOfHead; texture++)
        {
            using var trial = camera.Photograph(figure, 16, 16);
        }
        using var whole = Expose(camera, figure, Fineness);
        var picture = CutOut.WithShadow(whole);
        figure.Remove();
        body.Skin.Leave();
        host.RunSteps(StepsToForget);
        host.Show(); // the window's next picture clears the card of what this one needed
        return picture;
    }

    public static FigureLook LookOf(Pose pose, PlayerInfo player)
    {
        if (pose.Role == Role.Umpire)
        {
            var grey = new Face { Skin = BodyColours.Skin(4), Hair = People.Paint.Colour.Parse("8f8b84"), HairStyle = HairStyle.Cropped, Jaw = 1.12f, Cheeks = 1.1f, Age = .8f, Expression = pose.Mood };
            return new FigureLook { Role = Role.Umpire, Headwear = Headwear.SunHat, Kit = ClubKit.Umpire, Face = grey };
        }
        var look = PlayerLook.Of(player, pose.Role, ClubKit.Of(pose.Club), pose.IsWoman);
        look = look with { Face = look.Face with { Expression = pose.Mood }, Sunglasses = look.Sunglasses == Sunglasses.OnEyes ? Sunglasses.None : look.Sunglasses };
        look = pose.IsPlain ? look with { ShirtName = "", ShirtNumber = null } : look;
        return pose.IsPlain || pose.IsBust ? look with { Headwear = Headwear.None, Sunglasses = Sunglasses.None } : look;
    }

    public static FigureModel Dress(FigureLook look) => Body.Of(Figure.Create(look), hasFineHead: true, firstLevel: 0);
}
