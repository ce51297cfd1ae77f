using People.Anatomy;

namespace Game;

/// <summary>Somebody's back, on which others lay their hands: round, and farthest out between the shoulder blades.</summary>
public static class Back
{
    /// <summary>
    /// How many metres above the middle of his chest those are, and how far behind it, beside the way from his spine to a
    /// shoulder's joint: cloth gives way a little.
    /// </summary>
    private const float BladesHeight = .07f, Depth = .56f;

    /// <summary>How much nearer it comes to the sides, and up and down: metres by the square of the way.</summary>
    private static readonly Vector2 roundness = new(1.3f, .8f);

    /// <param name="place">Metres from the middle of his chest, to his right and up.</param>
    /// <returns>Where his shirt is there, and the way that a palm looks which lies on it, both in the world.</returns>
    public static (Vector3 Place, Vector3 Inwards) At(Motion one, Vector2 place)
    {
        var (chest, turn) = one.Player.PoseOf((int)Bone.Chest);
        var body = one.Owner.Get<FigureView>()?.Model;
        var depth = Depth * (body?.Joints ?? Skeleton.Standard.Joints)[(int)Bone.LeftArm].X;
        var from = place - new Vector2(0, BladesHeight);
        var shirt = new Vector3(place, Vector2.Dot(roundness, from * from) - depth) + (body?.Shifts?.Ways[(int)Bone.Chest] ?? default);
        var inwards = Vector3.Normalize(new Vector3(-2 * roundness * from, 1));
        return (InTheWorld(shirt), InTheWorld(shirt + inwards) - InTheWorld(shirt));

        Vector3 InTheWorld(Vector3 there) => one.Owner.ToWorld(chest + Vector3.Transform(there, turn));
    }
}
