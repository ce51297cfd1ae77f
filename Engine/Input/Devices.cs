using System.Numerics;

namespace Engine;

/// <summary>
/// Mouse and keyboard, as the window reports them; tests and scripts report in its place. Every press and every
/// release reaches exactly one step, even when both fall between two.
/// </summary>
public static class Devices
{
    private static readonly List<Report> mouse = [], keyboard = [];

    /// <summary>The mouse moved, in pixels from the bottom left.</summary>
    public static void Move(float x, float y) => mouse.Add(new(() => Input.MoveMouse(new Vector2(x, y))));

    public static void Press() => mouse.Add(new(Input.BeginTouch, Change.Press));

    public static void Release() => Release(secondsAgo: 0);

    /// <param name="secondsAgo">Until this step was due. More than a step is time that the game has lost.</param>
    public static void Release(double secondsAgo) =>
        mouse.Add(new(() => Input.EndTouch((float)Math.Clamp(secondsAgo, -Clock.Step, Clock.Step)), Change.Release));

    /// <param name="again">True where a held key repeats.</param>
    public static void Press(Key key, bool again = false) => keyboard.Add(new(() => Input.Press(key, again), again ? Change.None : Change.Press, key));

    public static void Release(Key key) => keyboard.Add(new(() => Input.Release(key), Change.Release, key));

    public static void Turn(float wheel) => mouse.Add(new(() => Input.Turn(wheel)));

    public static void Type(string letters) => keyboard.Add(new(() => Input.Type(letters)));

    internal static void Clear()
    {
        mouse.Clear();
        keyboard.Clear();
    }

    internal static void TakeStep()
    {
        Input.BeginStep();
        if (mouse.Count > 0)
        {
            Tell(mouse);
        }
        if (keyboard.Count > 0)
        {
            Tell(keyboard);
        }
    }

    /// <summary>
    /// Hands the step what was reported, up to a second press or release of the same button. A release after any press waits
    /// too: a key that is held with another one counts for that one.
    /// </summary>
    private static void Tell(List<Report> reports)
    {
        var (told, hasPress) = (0, false);
        var switched = new HashSet<Key?>();
        foreach (var report in reports)
        {
            if (report.Change != Change.None && (!switched.Add(report.Button) || (hasPress && report.Change == Change.Release)))
            {
                break;
            }
            hasPress |= report.Change == Change.Press;
            report.Tell();
            told++;
        }
        reports.RemoveRange(0, told);
    }

    private enum Change
    {
        None,
        Press,
        Release,
    }

    /// <param name="Button">The key; the mouse has only one.</param>
    private sealed record Report(Action Tell, Change Change = Change.None, Key? Button = null);
}
