using System.Numerics;
using Engine;

namespace Tools.Watching;

/// <summary>From where a camera looks, and how.</summary>
internal readonly record struct Viewpoint(Camera? Lens, Vector3 Place, Vector3 Ahead, float View)
{
    /// <summary>A camera that moves, turns or zooms farther in a step has cut: metres, degrees and times.</summary>
    private const float Leap = 2, Whirl = 12, Zoom = 1.3f;

    /// <summary>A camera that turns by this share of the picture's height has cut too, as a long lens does with few degrees.</summary>
    private const float Shift = .1f;

    /// <summary>From where the picture would be drawn now.</summary>
    public static Viewpoint Now => Camera.Current is { Owner: var eye } lens
        ? new(lens, eye.Position, eye.ToWorld(Vector3.UnitZ) - eye.Position, lens.FieldOfView)
        : default;

    public bool HasCutSince(Viewpoint before) =>
        before.Lens != Lens || Vector3.Distance(before.Place, Place) > Leap
        || float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(before.Ahead, Ahead), -1, 1))) > MathF.Min(Whirl, Shift * View)
        || MathF.Max(before.View / View, View / before.View) > Zoom;
}
