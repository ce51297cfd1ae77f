using System.Numerics;

namespace Engine;

/// <summary>Shows a rigid thing where its object stands.</summary>
public sealed class ModelView(Model model) : Visual
{
    private Stance before;
    private Stance now;
    private SceneObject? parent;
    private long remembered = -1;

    public Model Model { get; set; } = model;

    public bool CastsShadow { get; set; } = true;

    /// <summary>Light of its own, as a share of its colour.</summary>
    public float Glow { get; set; }

    internal Matrix4x4 Placing(float between) => Stance.Between(before, now, between).ToMatrix();

    internal override void Remember()
    {
        (before, now) = (now, Stance.Of(Owner));
        if (remembered != Clock.Steps - 1 || parent != Owner.Parent || now.IsFarFrom(before))
        {
            before = now;
        }
        (parent, remembered) = (Owner.Parent, Clock.Steps);
    }
}
