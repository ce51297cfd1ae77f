using System.Diagnostics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws each page of a scene once before its first pictures, which hide it: drivers make a program when it is first used,
/// which would halt play for a moment.
/// </summary>
public static class Rehearsal
{
    private static readonly Queue<Screen> due = [];
    private static Scene? scene;

    /// <summary>Nothing is drawn by way of a kept picture now.</summary>
    public static bool IsDirect { get; private set; }

    public static bool IsOver => scene == World.Scene && due.Count == 0;

    /// <summary>Draws some of the pages that are left.</summary>
    /// <param name="milliseconds">After which the rest has to wait for the next picture.</param>
    internal static void GoOn(WindowSurface surface, double milliseconds)
    {
        if (scene != World.Scene)
        {
            scene = World.Scene;
            due.Clear();
            foreach (var page in World.Components.OfType<Screen>().Where(static _ => scene is { RehearsesPages: true }))
            {
                due.Enqueue(page);
            }
            if (due.Count > 0)
            {
                EarlyCode.Compile(World.Components.Select(static each => each.GetType()));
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

    /// <summary>
    /// Draws all parts of a page, also those that wait for their moment: as kept pictures, straight into the window, and tilted where
    /// they turn. Drivers take each for a program of its own, which fills a megabyte.
    /// </summary>
    private static void Draw(Screen page, SKCanvas canvas)
    {
        Draw(page, canvas, .5f, degrees: 0);
        Draw(page, canvas, 1, degrees: 0);
        if (page.HasTurningParts)
        {
            Draw(page, canvas, 1, degrees: 1);
        }
    }

    private static void Draw(Screen page, SKCanvas canvas, float alpha, float degrees)
    {
        var (hiding, before) = (new List<Action>(), canvas.Save());
        Uncover(page.Tree, alpha, !page.Showing, hiding);
        canvas.RotateDegrees(degrees);
        IsDirect = alpha == 1;
        try
        {
            Overlay.Draw(page, canvas);
        }
        finally
        {
            IsDirect = false;
            canvas.RestoreToCount(before);
            hiding.ForEach(static hide => hide());
        }
    }

    /// <param name="alpha">For parts that do not show yet.</param>
    /// <param name="isUnseen">Nobody is told that parts come and go.</param>
    private static void Uncover(Widget part, float alpha, bool isUnseen, List<Action> hiding)
    {
        var before = part.Alpha;
        if (before <= 0)
        {
            part.Alpha = alpha;
            hiding.Add(() => part.Alpha = before);
        }
        if (!part.On && isUnseen)
        {
            part.On = true;
            hiding.Add(() => part.On = false);
        }
        foreach (var inner in part.Children.OfType<Widget>())
        {
            Uncover(inner, alpha, isUnseen, hiding);
        }
    }
}
