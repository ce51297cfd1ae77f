using System.Numerics;

namespace Engine;

/// <summary>
/// Mouse and keyboard, as the window reports them; tests and scripts report in its place. Every press and every
/// release reaches exactly one step, even when both fall between two.
/// </summary>
public static class Devices
{
    private static readonly List<Report> waiting = [];

    /// <summary>The mouse moved, in pixels from the bottom left.</summary>
    public static void Move(float x, float y) => waiting.Add(new(null, false, () => Input.MoveMouse(new Vector2(x, y))));

    public static void Press() => waiting.Add(new(null, true, Input.BeginTouch));

    public static void Release() => waiting.Add(new(null, true, Input.EndTouch));

    /// <param name="again">True where a held key repeats.</param>
    public static void Press(Key key, bool again = false) => waiting.Add(new(key, !again, () => Input.Press(key, again)));

    public static void Release(Key key) => waiting.Add(new(key, true, () => Input.Release(key)));

    public static void Turn(float wheel) => waiting.Add(new(null, false, () => Input.Turn(wheel)));

    public static void Type(string letters) => waiting.Add(new(null, false, () => Input.Type(letters)));

    internal static void Clear() => waiting.Clear();

    /// <summary>Hands the step all reports but a second press or release of the same button, and what follows that.</summary>
    internal static void TakeStep()
    {
        Input.BeginStep();
        if (waiting.Count == 0)
        {
            return;
        }
        var reports = waiting.ToArray();
        waiting.Clear();
        var used = new HashSet<Key?>();
        var late = new HashSet<Key?>();
        foreach (var report in reports)
        {
            if (late.Contains(report.Button) || (report.Switches && !used.Add(report.Button)))
            {
                late.Add(report.Button);
                waiting.Add(report);
            }
            else
            {
                report.Tell();
            }
        }
    }

    /// <param name="Button">A key, or null for the mouse.</param>
    /// <param name="Switches">True for a press or a release.</param>
    private sealed record Report(Key? Button, bool Switches, Action Tell);
}
