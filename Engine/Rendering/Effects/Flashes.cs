using System.Numerics;

namespace Engine;

/// <summary>Cameras that go off here and there among many places, for a moment each.</summary>
/// <param name="places">In the object's own space.</param>
public sealed class Flashes(IReadOnlyList<Vector3> places) : Visual(Last)
{
    private const float MomentsInASecond = 15;

    private readonly Sparks sparks = new();

    /// <summary>How many of the places flash at the same time, 0 to 1.</summary>
    public float Share { get; set; } = .006f;

    internal override bool Prepare(Painter painter) => Share > 0;

    internal override void Draw(Painter painter)
    {
        sparks.Clear();
        var moment = (uint)(Clock.Now * MomentsInASecond);
        for (var i = 0; i < places.Count; i++)
        {
            var chance = unchecked(((uint)i * 2654435761 ^ moment * 2246822519) * 3266489917);
            chance ^= chance >> 15;
            if ((chance & 0xffff) < Share * 0xffff)
            {
                var place = Owner.ToWorld(places[i]);
                sparks.AddFacing(painter.Lens, place, .34f, new Vector4(1, 1, 1, 1), glows: true);
                sparks.AddFacing(painter.Lens, place, 1.1f + (chance >> 16 & 7) * .12f, new Vector4(.75f, .86f, 1, .28f), glows: true);
            }
        }
        sparks.Draw(painter, null, soft: true);
    }
}
