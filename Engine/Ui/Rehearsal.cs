using System.Diagnostics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws each page of a scene once before its first pictures, which hide it: drivers make a program when it is first used,
/// which would halt play for a moment.
/// </summary>
internal static class Rehearsal
{
    private static readonly Queue<Screen> due = [];
    private static Scene? scene;

    public static bool IsOver => scene == World.Scene && due.Count == 0;

    /// <summary>Draws some of the pages that are left.</summary>
    /// <param name="milliseconds">After which the rest has to wait for the next picture.</param>
    public static void GoOn(Surface surface, double milliseconds)
    {
        if (scene != World.Scene)
        {
            scene = World.Scene;
            due.Clear();
            foreach (var page in World.Components.OfType<Screen>().Where(static _ => scene is { RehearsesPages: true }))
            {
                due.Enqueue(page);
            }
        }
        var began = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(began).TotalMilliseconds < milliseconds && due.TryDequeue(out var page))
        {
            if (!page.Owner.Gone)
            {
                Log.Guard(() => Draw(page, surface.Canvas));
                surface.Flush(keepsUnseen: false);
            }
        }
    }

    /// <summary>Draws all parts of a page, also those that wait for their moment.</summary>
    private static void Draw(Screen page, SKCanvas canvas)
    {
        var hiding = new List<Action>();
        Uncover(page.Tree, !page.Showing, hiding);
        try
        {
            Overlay.Draw(page, canvas);
        }
        finally
        {
            hiding.ForEach(static hide => hide());
        }
    }

    /// <param name="isUnseen">Nobody is told that parts come and go.</param>
    private static void Uncover(Widget part, bool isUnseen, List<Action> hiding)
    {
        var alpha = part.Alpha;
        if (alpha <= 0)
        {
            part.Alpha = .5f;
            hiding.Add(() => part.Alpha = alpha);
        }
        if (!part.On && isUnseen)
        {
            part.On = true;
            hiding.Add(() => part.On = false);
        }
        foreach (var inner in part.Children.OfType<Widget>())
        {
            Uncover(inner, isUnseen, hiding);
        }
    }
}
