using System.Numerics;

namespace Engine;

/// <summary>
/// Poses one figure for its <see cref="Motion"/>. All places are in the figure's own space: metres, y up, +z ahead,
/// +x on its right.
/// </summary>
public interface IClipPlayer
{
    /// <summary>False where the game moves the figure by itself: the clip then leads nowhere, fades included.</summary>
    bool Travels { get; set; }

    /// <summary>Starts a clip part-way while the pose on show fades out.</summary>
    /// <param name="from">Seconds of the clip that are left out.</param>
    /// <param name="fade">Seconds of the clip that the fade takes; 0 jumps.</param>
    /// <param name="turned">
    /// Degrees by which the figure was turned to its right since its last step; null when it was put somewhere else.
    /// </param>
    void Start(ClipFacts clip, float from, float fade, bool mirrored, float? turned);

    /// <summary>Lets time pass and tells the way that the figure moves.</summary>
    /// <param name="seconds">Seconds of the clip: its playback speed is in them.</param>
    /// <param name="pace">The value of the parameter that the clip names as its pace.</param>
    Vector3 Advance(float seconds, float pace);

    /// <summary>
    /// The clip has moved the figure, for those whose feet shall not slide. Play may still move it in this step: feet belong
    /// where it is as its pose is asked for.
    /// </summary>
    void Stand(SceneObject figure)
    {
    }

    int Bones { get; }

    /// <summary>The number of a bone, or -1.</summary>
    int FindBone(string name);

    BonePose PoseOf(int bone);

    /// <summary>What shows in the figure's face, as in <see cref="FigureModel.Mood"/>; null for what its model shows.</summary>
    Vector4? Mood => null;
}

/// <summary>Where a bone starts and how it is turned, in the figure's space.</summary>
public readonly record struct BonePose(Vector3 Place, Quaternion Turn);
