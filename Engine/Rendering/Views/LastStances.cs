using System.Numerics;

namespace Engine;

/// <summary>Where a thing stood after the last two steps, for pictures in between.</summary>
internal sealed class LastStances
{
    private Stance before;
    private Stance now;
    private SceneObject? parent;
    private long remembered = -1;

    /// <summary>How often it has gone elsewhere at once.</summary>
    public int Cuts { get; private set; }

    /// <summary>Where it went then.</summary>
    public Stance AfterCut { get; private set; }

    public void Remember(SceneObject owner)
    {
        (before, now) = (now, Stance.Of(owner));
        if (remembered != Clock.Steps - 1 || parent != owner.Parent || now.IsFarFrom(before))
        {
            before = AfterCut = now;
            Cuts++;
        }
        else if (now.TurnsSharply(before))
        {
            // A spinning ball still flies evenly.
            before = before with { Turn = now.Turn };
        }
        (parent, remembered) = (owner.Parent, Clock.Steps);
    }

    public Matrix4x4 At(float between) => Stance.Between(before, now, between).ToMatrix();
}
