/*
 * Each step starts from the owner's present angles, so smoothing keeps no state; subclasses pause
 * it through Holds.
 */
namespace Game;

/// <summary>Turns its object towards a target after every step's animation.</summary>
public class SmoothLookAt : Component
{
    public SceneObject? target;
    public float damping = 6;
    public bool smooth = true;

    protected virtual bool Holds => false;

    protected override void LateStep()
    {
        // Coinciding positions leave no direction to aim in.
        if (target is null || Holds || target.Position == Owner.Position)
        {
            return;
        }
        var wanted = Aim.Angles(Owner.Position, target.Position);
        // With damping 6, a Delta of .02 passes .12 to Between.
        Owner.Angles = smooth ? Aim.Between(Owner.Angles, wanted, Clock.Delta * damping) : wanted;
    }
}
