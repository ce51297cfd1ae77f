using System.Numerics;

namespace Engine;

/// <summary>
/// Something that shows in the picture. The game moves in steps and a picture may stand between the last two of them,
/// so each visual that moves remembers both.
/// </summary>
public abstract class Visual(int order = 0) : Component
{
    /// <summary>For whatever lets others show through.</summary>
    private protected const int Last = 1000;

    /// <summary>For what no trail or spark may cover.</summary>
    public const int AfterTrails = Last + 1;

    /// <summary>From this order on come the surroundings of a scene, outside its <see cref="Scene.Clearing"/>.</summary>
    public const int Surroundings = 28;

    /// <summary>Whoever has a smaller number is drawn earlier. What hides much of the rest should come first.</summary>
    public int Order { get; set; } = order;

    internal bool IsFar => Order is >= Surroundings and < Last;

    /// <summary>Metres from the camera, where it matters: of one order the nearest is drawn first and hides most.</summary>
    internal float Away { get; private protected set; }

    /// <summary>Its place among all that show: where nothing else decides, whoever was made later lies above the others.</summary>
    internal int Place { get; set; }

    /// <summary>The middle of something that throws a shadow on others, in this picture.</summary>
    internal virtual Vector3? ShadowFrom => null;

    /// <summary>Nothing of it that throws a shadow is further from there, in metres.</summary>
    internal virtual float ShadowReach => 0;

    /// <summary>Tells where in this picture it has edges, if it stands or moves on the ground.</summary>
    internal virtual void Outline(EdgeMap edges) { }

    /// <summary>Keeps where everything stands now, at the end of a step.</summary>
    internal virtual void Remember() { }

    /// <summary>Works out where it stands in this picture; false where the camera doesn't see it.</summary>
    internal abstract bool Prepare(Painter painter);

    internal abstract void Draw(Painter painter);

    /// <summary>Takes large things to the card that only later pictures show.</summary>
    internal virtual void Bring(Painter painter) { }

    /// <summary>Draws how far it moves over the picture while the shutter is open, if it is not part of the ground.</summary>
    /// <param name="before">How the camera saw it as the shutter opened.</param>
    internal virtual void DrawMovement(Painter painter, Lens before) { }

    internal virtual void DrawShadow(Painter painter) { }

    /// <summary>
    /// Draws in every way in which later pictures may draw it, to be covered by the next one: drivers finish a program when it first draws,
    /// and that takes long.
    /// </summary>
    internal virtual void Rehearse(Painter painter)
    {
        if (Prepare(painter))
        {
            Draw(painter);
        }
    }

    internal virtual void RehearseShadow(Painter painter) => DrawShadow(painter);
}
