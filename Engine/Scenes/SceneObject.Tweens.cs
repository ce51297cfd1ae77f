using System.Numerics;

namespace Engine;

public partial class SceneObject
{
    /// <summary>Moves evenly to a place, from where the object stands when the tween begins.</summary>
    public Tween MoveTo(Vector3 target, float seconds, bool local = false) => new(this, seconds, () =>
    {
        var start = local ? LocalPosition : Position;
        return part =>
        {
            var place = part == 1 ? target : Vector3.Lerp(start, target, part);
            if (local)
            {
                LocalPosition = place;
            }
            else
            {
                Position = place;
            }
        };
    });

    /// <summary>Turns the shorter way.</summary>
    public Tween TurnTo(Vector3 angles, float seconds, bool local = false) => new(this, seconds, () =>
    {
        var (start, target) = (local ? LocalTurn : FullTurn, Rotation.From(angles));
        return part =>
        {
            var facing = part == 1 ? target : Quaternion.Slerp(start, target, part);
            if (local)
            {
                LocalTurn = facing;
            }
            else
            {
                FullTurn = facing;
            }
        };
    });

    /// <summary>Hands every value on the way to <paramref name="each"/>; the last call carries the exact end.</summary>
    public Tween Vary(float from, float to, float seconds, Action<float> each) =>
        new(this, seconds, () => part => each(part == 1 ? to : from + (to - from) * part));

    public void StopTweens()
    {
        foreach (var tween in World.Tweens)
        {
            if (tween.Owner == this)
            {
                tween.Stop();
            }
        }
    }
}
