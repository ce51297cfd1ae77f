using System.Numerics;
using Engine;
using Game;

namespace Tools.Watching;

/// <summary>What the main camera shows at a moment of play.</summary>
/// <param name="Stands">The share of the picture above the score strip that is not lawn.</param>
/// <param name="Person">How much of the picture's height the nearest player fills.</param>
/// <param name="ShowsTaker">Who goes for the ball and is nearest to it is in the picture.</param>
/// <param name="Striker">His height in pixels.</param>
internal readonly record struct LivePicture(float Stands, float Person, bool ShowsBall, bool ShowsTaker, float Striker)
{
    private const int Across = 32, Down = 18;

    /// <summary>Metres to the foot of the boards, half a man, and up to his face.</summary>
    private const float Boards = 70, HalfMan = .9f, Face = 1.65f;

    /// <summary>The score strip hides what lies lower, in parts of the picture's height.</summary>
    private const float Strip = .13f;

    /// <summary>Metres beside a man within which another hides him.</summary>
    private const float Shoulders = .35f;

    private const float LeastStands = .08f, LeastPerson = .1f;

    public bool IsLawnAlone => Stands < LeastStands;

    public bool IsEmpty => Person < LeastPerson;

    /// <summary>How much of the picture's height a player fills, 0 while neither his belt nor his face is in it.</summary>
    public static float HeightOf(SceneObject person, GroundPlay ground, Camera camera)
    {
        var place = ground.SeenPlace(person);
        var at = camera.OnScreen(place + Vector3.UnitY);
        var isInIt = IsSeen(at) || IsSeen(camera.OnScreen(place + Vector3.UnitY * Face));
        return isInIt && !camera.Without.Contains(person) ? HalfMan / (at.Z * MathF.Tan(camera.FieldOfView * MathF.PI / 360)) : 0;
    }

    /// <summary>Whether somebody stands between a camera and a player, and hides most of him.</summary>
    public static bool IsHidden(SceneObject person, GroundPlay ground, Camera camera)
    {
        var eye = camera.Owner;
        var at = eye.ToLocal(ground.SeenPlace(person));
        return Anybody(ground).Except(camera.Without).Select(other => eye.ToLocal(ground.SeenPlace(other)))
            .Any(other =>
                other.Z > 0 && other.Z < at.Z - HalfMan && SightAt(other.Z / at.Z) < HalfMan * 2 && MathF.Abs(other.X - (at.X / at.Z * other.Z)) < Shoulders);

        // A high camera sees him over whoever is near to it.
        float SightAt(float part) => float.Lerp(eye.Position.Y, HalfMan, part);
    }

    public static LivePicture Of(GroundPlay ground, Camera camera)
    {
        var half = MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        var people = Everybody(ground).Except(camera.Without)
            .Select(person => camera.OnScreen(ground.SeenPlace(person) + Vector3.UnitY)).Where(IsSeen);
        return new LivePicture(
            1 - Lawn(camera.Owner, half), people.Select(at => HalfMan / (at.Z * half)).DefaultIfEmpty().Max(),
            IsSeen(camera.OnScreen(ground.ballTransform.Position)), TakerOf(ground) is { } taker && HeightOf(taker, ground, camera) > 0,
            HalfMan / (camera.OnScreen(ground.batsmanTransform.Position).Z * half) * App.Size.Y);
    }

    /// <summary>Who goes for the ball and is nearest to it.</summary>
    public static SceneObject? TakerOf(GroundPlay ground) =>
        ground.Fielding.activeFielderNumber.Select(slot => ground.fielderTransform[slot])
            .MinBy(body => GroundPlan.Distance(body.Position, ground.ballTransform.Position));

    /// <summary>With the umpires, whom nobody wants to see.</summary>
    public static IEnumerable<SceneObject> Anybody(GroundPlay ground) => Everybody(ground).Concat([ground.mainUmpireTransform, ground.sideUmpireTransform]);

    private static IEnumerable<SceneObject> Everybody(GroundPlay ground) =>
        ground.fielderTransform.Skip(1).Concat([ground.wicketKeeperTransform, ground.batsmanTransform, ground.runnerTransform]);

    private static bool IsSeen(Vector3 at) => at.Z > 0 && at.X > 0 && at.X < App.Size.X && at.Y > App.Size.Y * Strip && at.Y < App.Size.Y;

    private static float Lawn(SceneObject eye, float half)
    {
        var (lawn, seen) = (0, 0);
        for (var cell = 0; cell < Across * Down; cell++)
        {
            var (x, y) = ((cell % Across + .5f) / Across * 2 - 1, (cell / Across + .5f) / Down * 2 - 1);
            if (y < Strip * 2 - 1)
            {
                continue;
            }
            seen++;
            var way = eye.ToWorld(new Vector3(x * half * App.Size.X / App.Size.Y, y * half, 1)) - eye.Position;
            var hit = eye.Position - way * (eye.Position.Y / MathF.Min(way.Y, -1e-6f));
            lawn += way.Y < 0 && GroundPlan.FromCentre(hit) < Boards ? 1 : 0;
        }
        return lawn / (float)seen;
    }
}
