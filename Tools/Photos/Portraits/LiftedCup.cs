using System.Numerics;
using Game;

namespace Tools.Photos.Portraits;

/// <summary>The cup over somebody's head, as triangles in the world.</summary>
/// <param name="Metal">Three places for each.</param>
/// <param name="Enamel">The foot and the band, whose colour is the champions'.</param>
internal sealed record LiftedCup(Vector3[] Metal, Vector3[] Enamel, Vector3 Colour)
{
    /// <summary>Between the raised hands.</summary>
    private static readonly Vector3 place = new(0, 2, .2f);

    public static LiftedCup Over(Func<Vector3, Vector3> toWorld, Vector3 colour)
    {
        Vector3[] Lifted(Engine.MeshBuilder mesh) =>
            [.. mesh.Triangles.SelectMany(each => new[] { each.A, each.B, each.C }).Select(corner => toWorld(place + corner))];
        return new LiftedCup(Lifted(Trophy.Metal()), Lifted(Trophy.Enamel()), colour);
    }
}
