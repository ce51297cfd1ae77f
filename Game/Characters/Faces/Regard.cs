using People.Anatomy;

namespace Game;

/// <summary>Lets somebody's eyes follow the ball while it moves, and else rest on the face of whoever speaks or stands before him.</summary>
/// <param name="company">Everybody who may stand there, himself too.</param>
public sealed class Regard(SceneObject[] company) : Component
{
    /// <summary>Metres and the share of straight ahead within which somebody is before him.</summary>
    private const float Farthest = 7, Narrowest = .6f;

    /// <summary>Seconds until he may look at somebody else.</summary>
    private const float Patience = 1.4f;

    /// <summary>By how many metres a speaker seems nearer than who is silent.</summary>
    private const float Attention = 4;

    /// <summary>Every so many looks go past the other's face.</summary>
    private const int Glance = 4;

    private static readonly Vector3 betweenTheEyes = new(0, .1f, 0);

    private SceneObject? ball, head, other;
    private Vector3 ballWas;
    private float ballMoved, until;
    private int looks = Dice.ForShow.Below(0, Glance);

    public static void Join(SceneObject[] company)
    {
        foreach (var one in company)
        {
            one.Add(new Regard(company));
        }
    }

    protected override void Begin() => (ball, head) = (Scene.Current.Find("Ball"), HeadOf(Owner));

    protected override void LateStep()
    {
        var eyes = Owner.Get<FigureView>()!;
        if (ball is { On: true } && ball.Position != ballWas)
        {
            (ballWas, ballMoved) = (ball.Position, Clock.Now);
        }
        if (ball is { On: true } && Clock.Now < ballMoved + Patience)
        {
            eyes.LookAt = ball.Position;
            return;
        }
        if (Clock.Now >= until || (other is not null && !IsSeen(other)))
        {
            var strays = ++looks % Glance == 0;
            (other, until) = (strays ? null : Foremost(), Clock.Now + (strays ? Patience / 2 : Patience));
        }
        eyes.LookAt = other is null ? null : HeadOf(other).ToWorld(betweenTheEyes);
    }

    private static SceneObject HeadOf(SceneObject figure) => figure.Get<Motion>()!.Bone(nameof(Bone.Head));

    /// <summary>Who is left out of a picture still stands there.</summary>
    private static bool IsSeen(SceneObject figure) =>
        figure.Visible && figure.Get<FigureView>()!.Enabled && Camera.Current?.Without.Contains(figure) != true;

    private SceneObject? Foremost()
    {
        var ahead = Vector3.Normalize(head!.ToWorld(Vector3.UnitZ) - head.Position);
        return company.Where(each => each != Owner && IsBefore(each.Position - Owner.Position) && IsSeen(each))
            .MinBy(each => Vector3.Distance(each.Position, Owner.Position) - (each.Get<Motion>()!.Player is FigurePlayer { Speaks: true } ? Attention : 0));

        bool IsBefore(Vector3 way) => way.Length() is > .1f and < Farthest && Vector3.Dot(Vector3.Normalize(way), ahead) > Narrowest;
    }
}
