using System.Numerics;

namespace Engine;

/// <summary>Whatever of a body is near the ground keeps light from it: soles, and the knees, hands and trunk of who is down.</summary>
public sealed partial class FigureView
{
    /// <summary>How high its bone is where a part lies on the ground, and half the length and width of its shade, in metres.</summary>
    private static readonly (string Bone, float Lying, float Length, float Width)[] parts =
    [
        ("leftToe", .025f, .22f, .13f), ("rightToe", .025f, .22f, .13f),
        ("leftShin", .07f, .20f, .16f), ("rightShin", .07f, .20f, .16f),
        ("leftHand", .04f, .13f, .12f), ("rightHand", .04f, .13f, .12f),
        ("hips", .13f, .32f, .30f), ("chest", .14f, .34f, .32f),
    ];

    private readonly int[] partBones = new int[parts.Length];

    private void FindParts()
    {
        for (var part = 0; part < parts.Length; part++)
        {
            partBones[part] = motion.Player.FindBone(parts[part].Bone);
        }
    }

    /// <summary>Adds the parts of a body that is seen in this picture.</summary>
    internal void AddContacts(Painter painter, List<GroundContact> contacts)
    {
        if (!HasPose || !painter.Lens.Sees(middle, Reach))
        {
            return;
        }
        for (var part = 0; part < parts.Length; part++)
        {
            if (partBones[part] is >= 0 and var bone)
            {
                var (_, lying, length, width) = parts[part];
                var place = Vector3.Lerp(before[bone].Place, now[bone].Place, painter.Between);
                var ahead = Vector3.Transform(Vector3.UnitZ, now[bone].Turn) with { Y = 0 };
                contacts.Add(
                    new GroundContact(place, place.Y - lying * now[bone].Size,
                        ahead.LengthSquared() < .01f ? Vector3.UnitZ : Vector3.Normalize(ahead), length, width));
            }
        }
    }
}

/// <summary>A part of a body that shades the ground below it.</summary>
/// <param name="Above">Metres between them.</param>
internal readonly record struct GroundContact(Vector3 Place, float Above, Vector3 Ahead, float Length, float Width);
