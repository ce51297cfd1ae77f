using System.Numerics;

namespace Engine;

/// <summary>Shows a rigid thing where its object stands.</summary>
public sealed class ModelView(Model model, Material material) : Visual
{
    private static readonly Shader shade = new("model.vert", "shade.frag");
    private static readonly Shader still = new("model.vert", "shutter.frag", part: "STILL");

    /// <summary>What is wider, in metres, is the ground itself or stands round it.</summary>
    private const float WidestThing = 8;

    private readonly LastStances stances = new();
    private Matrix4x4 placing;

    public Model Model { get; set; } = model;

    public Material Material { get; set; } = material;

    /// <summary>Takes the place of the material's own.</summary>
    public GroundShader? Ground { get; init; }

    /// <summary>Whoever wears it: without him it does not show.</summary>
    public FigureView? Wearer { get; init; }

    /// <summary>True for small things that stand or move on the ground.</summary>
    public bool ThrowsShadow { get; init; }

    /// <summary>The share of the picture's height that it fills at least, however far away it is.</summary>
    public float Smallest { get; set; }

    /// <summary>The share of the picture's height that it fills at most, however near it is.</summary>
    public float Largest { get; set; } = float.PositiveInfinity;

    internal override Vector3? ShadowFrom => ThrowsShadow ? placing.Translation : null;

    internal override float ShadowReach => (Model.Middle.Length() + Model.Radius) * placing.X.AsVector3().Length();

    internal override void Outline(EdgeMap edges)
    {
        if (Radius < WidestThing)
        {
            edges.Add(Middle, Radius);
        }
    }

    private Vector3 Middle => Vector3.Transform(Model.Middle, placing);

    private float Radius => Model.Radius * placing.X.AsVector3().Length();

    internal override void Remember() => stances.Remember(Owner);

    internal override bool Prepare(Painter painter)
    {
        if (Wearer is { Enabled: false } or { Model: null })
        {
            return false;
        }
        placing = stances.At(painter.Between);
        if (Smallest > 0)
        {
            var picture = painter.Lens.MetresFor(1, placing.Translation) / (2 * Model.Radius);
            placing = Matrix4x4.CreateScale(Math.Clamp(1, Smallest * picture, Largest * picture)) * placing;
            // However large it is drawn, it does not sink into the ground.
            placing.Translation = placing.Translation with { Y = MathF.Max(placing.Translation.Y, Radius) };
        }
        return painter.Lens.Sees(Middle, Radius);
    }

    internal override void Draw(Painter painter)
    {
        painter.Use(Ground?.For(painter) ?? Material.Shader);
        painter.Set(Material);
        painter.Gfx.Set("uIsFar", IsFar ? 1f : 0);
        Draw(painter, placing);
    }

    internal override void Rehearse(Painter painter)
    {
        foreach (var shader in Ground?.AllFor(painter.Quality) ?? [Material.Shader])
        {
            painter.Use(shader);
            painter.Set(Material);
            Draw(painter, default);
        }
    }

    private void Draw(Painter painter, Matrix4x4 where)
    {
        painter.Gfx.Set("uPlacing", where);
        if (Material.HasSoftEdges)
        {
            painter.Gfx.SetState(Blending.Over, hidesBacks: true);
        }
        painter.Gfx.Draw(Model.On(painter.Gfx));
        if (Material.HasSoftEdges)
        {
            painter.Gfx.SetState(Blending.None, hidesBacks: true);
        }
    }

    /// <summary>Players watch the ball: it stays sharp.</summary>
    internal override void DrawMovement(Painter painter, Lens before)
    {
        if (Smallest > 0)
        {
            painter.Use(still);
            painter.Gfx.Set("uPlacing", placing);
            painter.Gfx.Draw(Model.On(painter.Gfx));
        }
    }

    internal override void DrawShadow(Painter painter)
    {
        if (ThrowsShadow)
        {
            painter.Use(shade);
            // The edge of a ball's shadow stays narrow, however high it flies: players go by it.
            painter.Gfx.Set("uHeights", 0f);
            painter.Gfx.Set("uPlacing", placing);
            painter.Gfx.Draw(Model.On(painter.Gfx));
        }
    }
}
