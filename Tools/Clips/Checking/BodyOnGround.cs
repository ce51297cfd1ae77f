using System.Numerics;
using People;
using People.Anatomy;
using People.Animation;
using People.Output;

namespace Tools.Clips.Checking;

/// <summary>Measures how high above the ground somebody hangs who lies or slides on it.</summary>
internal static class BodyOnGround
{
    /// <summary>Metres of the hips above the ground from which on nobody lies.</summary>
    private const float Lying = .145f;

    private static readonly Lazy<(Skeleton Skeleton, FigureVertex[] Trunk)> body = new(static () =>
    {
        var figure = Figure.Create(new FigureLook());
        return (figure.Skeleton,
            [.. figure.Mesh(DetailLevel.Middle).Vertices.ToArray().Where(static point => point.Bones.X is >= (byte)Bone.Hips and <= (byte)Bone.Chest)]);
    });

    public static float Gap(Pose pose) => pose.PlaceOf(Bone.Hips).Y > Lying ? 0 : body.Value.Trunk.Min(point => HeightOf(point, pose));

    private static float HeightOf(FigureVertex point, Pose pose)
    {
        return (Part(point.Bones.X, point.Weights.X) + Part(point.Bones.Y, point.Weights.Y)
            + Part(point.Bones.Z, point.Weights.Z) + Part(point.Bones.W, point.Weights.W)) / byte.MaxValue;

        float Part(byte bone, byte weight) => weight == 0 ? 0
            : weight * (pose.Places[bone] + Vector3.Transform(point.Position - body.Value.Skeleton.Joints[bone], pose.Turns[bone])).Y;
    }
}
