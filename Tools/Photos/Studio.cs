/*
 * Puts a player or umpire into the pose of a photo and works out what they wear in it. For a pose,
 * a figure is set up in the empty room for a few steps, its posture and perhaps a lifted cup are
 * read, and it is taken out again. Looks are made separately and need no room.
 */
using System.Numerics;
using Engine;
using Game;
using People;
using Tools.Photos.Portraits;
using Tools.Views.Demo;

namespace Tools.Photos;

/// <summary>A room in which players take their poses.</summary>
internal sealed class Studio : Scene
{
    /// <summary>A new figure stands right after so many steps.</summary>
    private const int StepsToStand = 3;

    /// <summary>
    /// Nothing stands here beforehand; each pose brings its own figure.
    /// </summary>
    public override void Build()
    {
    }

    /// <summary>How somebody stands in a pose.</summary>
    public (Posture, LiftedCup?) Place(Host host, PhotoPose pose, FigureModel body)
    {
        var figure = new SceneObject("Sitter", Root) { Angles = new Vector3(0, pose.Yaw, 0) };
        var motion = figure.Add(new Motion(new DemoClips()) { Travels = false, Speed = 0 });
        var view = figure.Add(new FigureView(motion) { Model = body });
        motion.Play(pose.Clip, pose.Part);
        // The posture is read only after these steps, since the clip has just begun to play.
        host.RunSteps(StepsToStand);
        var posture = view.Posture;
        var colour = ClubColours.Of(pose.Club).Main;
        var cup = pose.HasCup ? LiftedCup.Over(figure.ToWorld, new Vector3(colour.Red, colour.Green, colour.Blue) / 255) : null;
        // Last, since the cup needs the figure's place, and the next pose should find the room
        // empty.
        figure.Remove();
        return (posture, cup);
    }

    public static FigureLook LookOf(PhotoPose pose, PlayerInfo player)
    {
        if (pose.Role == Role.Umpire)
        {
            // Umpires wear no club's kit, so only their expression follows the pose.
            var umpire = UmpirePanel.Of(0, 0, pose.IsWoman).Main;
            return umpire with { Face = umpire.Face with { Expression = pose.Mood } };
        }
        var look = PlayerLook.Of(player, pose.Role, ClubKit.Of(pose.Club), pose.IsWoman);
        look = look with
        {
            Face = look.Face with { Expression = pose.Mood },
            Sunglasses = look.Sunglasses == Sunglasses.OnEyes ? Sunglasses.None : look.Sunglasses
        };
        look = look.Headwear == Headwear.SunHat ? look with { Headwear = Headwear.Cap } : look; // a brim hides too much
        look = pose.IsPlain ? look with { ShirtName = "", ShirtNumber = null } : look;
        // This overrules the cap chosen above.
        return pose.IsPlain || pose.IsBust ? look with { Headwear = Headwear.None, Sunglasses = Sunglasses.None } : look;
    }
}
