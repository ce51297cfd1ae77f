using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>All screens together: lays them out, draws them over the picture and hands them touches and keys.</summary>
internal static partial class Overlay
{
    private const float ReferenceWidth = 1280;
    private const float ReferenceHeight = 720;
    private const float DragStart = 8;

    /// <summary>Two presses so near to each other, in steps and on the canvas, are one double click.</summary>
    public const int DoubleClickSteps = 24;

    private const float DoubleClickReach = 24;

    /// <summary>In which whoever sees a new page looks at it.</summary>
    private const int StepsToLook = 60;

    private static readonly List<Screen> showing = [];
    private static readonly List<(Screen Screen, float Since)> fading = [];
    private static (int Width, int Height) pixels = ((int)ReferenceWidth, (int)ReferenceHeight);
    private static Widget? caught;
    private static Dragged? dragged;

    /// <summary>What the player has chosen last; behind another page it waits until that is gone.</summary>
    private static Widget? chosen;
    private static Widget? below;

    /// <summary>What the last press met, and in which step; a drag is no press.</summary>
    private static (Widget? Widget, long Step) met;

    /// <summary>The step from which presses count again.</summary>
    private static long restsUntil;

    private static SKPoint start;
    private static SKPoint last;

    /// <summary>Where the touch has met what it began on, from that one's corner.</summary>
    private static SKPoint grip;

    /// <summary>True while a touch that began on a control lasts: play behind it does not see that touch.</summary>
    public static bool HasTouch => caught is not null;

    /// <summary>A page shows that wants nothing sharp behind it.</summary>
    public static bool Softens => showing.Exists(static screen => screen.Softens);

    /// <summary>The pages of the last layout, from the one behind to the one in front.</summary>
    public static IReadOnlyList<Screen> Showing => showing;

    /// <summary>Pixels for one unit of the canvas, which keeps one reference side and grows on the other.</summary>
    public static float Scale => Math.Min(pixels.Width / ReferenceWidth, pixels.Height / ReferenceHeight);

    private static Widget? Focused
    {
        get => KeyPage is { } page && chosen is { } widget && !widget.IsUnder(page.Tree) ? null : chosen;
        set => chosen = value;
    }

    /// <summary>The page in front, which the keyboard works.</summary>
    private static Screen? KeyPage => showing.FindLast(static screen => screen.TakesKeys);

    /// <summary>Something that shows waits for the player.</summary>
    public static bool AwaitsPlayer => showing.Exists(static screen => screen.AwaitsPlayer);

    /// <summary>The player has chosen nothing on the page in front.</summary>
    public static bool IsFocusFree => Focused is null;

    /// <summary>What the player types goes into a field.</summary>
    public static bool IsWriting => Focused is TextField;

    /// <summary>Nothing that is pressed counts.</summary>
    private static bool IsResting => Clock.Steps < restsUntil;

    private static SKRect Room => new(0, 0, pixels.Width / Scale, pixels.Height / Scale);

    public static bool IsOver(Widget widget) => below == widget;

    public static bool IsFocused(Widget widget) => Focused == widget;

    public static bool IsDragging(Dragged view) => dragged == view;

    public static void Clear()
    {
        caught = null;
        dragged = null;
        Focused = null;
        below = null;
        carried = null;
        goal = null;
        flight = null;
        met = (null, -DoubleClickSteps);
        struck = (null, null, -DoubleClickSteps);
        restsUntil = 0;
        fading.Clear();
    }

    public static void Rest() => restsUntil = Clock.Steps + StepsToLook;

    public static void BeginAnew()
    {
        Focused = null;
        met = (null, Clock.Steps);
        struck = (null, null, Clock.Steps);
    }

    /// <summary>Places everything that shows in the window.</summary>
    public static void LayOut()
    {
        pixels = ((int)App.Size.X, (int)App.Size.Y);
        Arrange();
    }

    public static void Draw(SKCanvas canvas)
    {
        below = Under(ToCanvas(Input.Mouse));
        var before = canvas.Save();
        canvas.Scale(Scale);
        fading.RemoveAll(static each => each.Screen.Owner.Gone || each.Screen.Showing || MathF.Abs(Clock.Real - each.Since) >= each.Screen.FadeSeconds);
        var order = int.MinValue;
        foreach (var screen in showing)
        {
            DrawFading(canvas, order, screen.Order);
            screen.Tree.Draw(canvas);
            DrawMark(canvas, screen);
            order = screen.Order;
        }
        DrawFading(canvas, order, int.MaxValue);
        DrawCarried(canvas);
        canvas.RestoreToCount(before);
    }

    /// <summary>Nothing on its page hides the mark of what the keyboard has chosen.</summary>
    private static void DrawMark(SKCanvas canvas, Screen screen)
    {
        if (Focused is Control { IsHollow: false } control && control.IsUnder(screen.Tree))
        {
            var before = canvas.Save();
            control.Reach(canvas);
            control.PaintMark(canvas);
            canvas.RestoreToCount(before);
        }
    }

    /// <summary>Draws a page, whether or not it shows.</summary>
    public static void Draw(Screen screen, SKCanvas canvas)
    {
        var before = canvas.Save();
        canvas.Scale(Scale);
        screen.Tree.Place(Room);
        screen.Tree.Draw(canvas);
        canvas.RestoreToCount(before);
    }

    /// <summary>Goes on showing a page for a moment after it was hidden, if anybody has seen it.</summary>
    public static void Fade(Screen screen)
    {
        if (showing.Contains(screen))
        {
            fading.Add((screen, Clock.Real));
        }
    }

    /// <summary>Pages that leave show below the next one in front of them.</summary>
    private static void DrawFading(SKCanvas canvas, int above, int upTo)
    {
        foreach (var (screen, since) in fading.Where(each => each.Screen.Order > above && each.Screen.Order <= upTo))
        {
            using var fade = new SKPaint { Color = SKColors.White.Fade(1 - (Clock.Real - since) / screen.FadeSeconds) };
            canvas.SaveLayer(fade);
            screen.Tree.Draw(canvas);
            canvas.Restore();
        }
    }

    /// <summary>Answers what the player did since the last step.</summary>
    public static void TakeStep()
    {
        if (chosen is { Visible: false } left)
        {
            chosen = left.Gone ? Heir(left) : null;
        }
        if (carried is { Visible: false })
        {
            LetGo();
        }
        if (Input.Touch is null && Input.Wheel == 0 && Input.Keystrokes.Count == 0)
        {
            return;
        }
        Arrange();
        if (IsResting)
        {
            Input.DropPresses();
        }
        if (Input.Touch is { Phase: TouchPhase.Began } press && IsMeantForOther(ToCanvas(press.Position)))
        {
            Input.DropTouch();
        }
        if (Input.Touch is { } touch)
        {
            TakeTouch(touch.Phase, ToCanvas(touch.Position));
        }
        if (Input.Wheel != 0)
        {
            Above<ScrollView>(Under(ToCanvas(Input.Mouse)))?.Wheel(Input.Wheel);
        }
        foreach (var (key, letters) in Input.Keystrokes)
        {
            if (key is { } struck)
            {
                TakeKey(struck);
            }
            else
            {
                Focused?.TakeText(letters);
            }
        }
    }

    /// <summary>
    /// The second half of a double click belongs to what the first half met. Where that has given way to a new page, the
    /// player has chosen nothing there. Steps tell it, not seconds: a page that was long in coming has not been seen longer.
    /// Whoever has pressed too soon where an instant control was to come means that.
    /// </summary>
    private static bool IsMeantForOther(SKPoint point) =>
        Clock.Steps - met.Step < DoubleClickSteps && SKPoint.Distance(point, start) < DoubleClickReach && Under(point) is var other && other != met.Widget
        && !(met.Widget is null && other is Control { IsInstant: true });

    private static void TakeTouch(TouchPhase phase, SKPoint point)
    {
        if (SKPoint.Distance(point, start) > DoubleClickReach)
        {
            met.Step = -DoubleClickSteps;
        }
        switch (phase)
        {
            case TouchPhase.Began:
                caught = Under(point);
                Focused = caught is TextField ? caught : null;
                start = point;
                last = point;
                since = Clock.Real;
                met = (caught, Clock.Steps);
                grip = caught is null ? default : caught.ToOwn(point) - caught.Box.Location;
                caught?.TouchBegan(caught.ToOwn(point));
                break;
            case TouchPhase.Ended when carried is not null:
                PutDown(point);
                break;
            case TouchPhase.Ended:
                dragged?.Drop();
                if (caught is { } held)
                {
                    (caught, dragged) = (null, null);
                    held.TouchEnded(held.ToOwn(point), IsStillOn(held, point));
                }
                break;
            case var _ when carried is not null:
                Carry(point);
                break;
            case var _ when Gripped(point) is { } thing:
                Lift(thing, point);
                break;
            default:
                Drag(point);
                break;
        }
    }

    /// <summary>What moves on, such as a popup that drops in, does not get away from a hand that keeps still.</summary>
    private static bool IsStillOn(Widget held, SKPoint point) =>
        Under(point) == held || (SKPoint.Distance(point, start) <= DragStart && Under(held.ToCanvas(held.Box.Location + grip)) == held);

    /// <summary>A touch that moves on a list scrolls it, and the control below it lets go.</summary>
    private static void Drag(SKPoint point)
    {
        if (dragged is null && caught is not null && Above<Dragged>(caught) is { } view && view.Along(point - start) > DragStart)
        {
            dragged = view;
            caught.TouchEnded(caught.ToOwn(point), inside: false);
            caught = view;
        }
        if (dragged is not null)
        {
            dragged.Drag(point - last);
        }
        else
        {
            caught?.TouchMoved(caught.ToOwn(point));
        }
        last = point;
    }

    private static T? Above<T>(Widget? widget)
        where T : Widget
    {
        while (widget is not null and not T)
        {
            widget = widget.Parent as Widget;
        }
        return (T?)widget;
    }

    private static void Arrange()
    {
        showing.Clear();
        foreach (var component in World.Components)
        {
            if (component is Screen { Showing: true } screen)
            {
                showing.Add(screen);
            }
        }
        showing.Sort((one, other) => one.Order.CompareTo(other.Order));
        showing.RemoveRange(0, Math.Max(0, showing.FindLastIndex(screen => screen.Covers)));
        foreach (var screen in showing)
        {
            screen.Tree.Place(Room);
        }
    }

    public static void Reveal(Widget widget)
    {
        Arrange();
        Above<ScrollView>(widget.Parent as Widget)?.Reveal(widget.Box);
    }

    private static Widget? Under(SKPoint point)
    {
        for (var i = showing.Count - 1; i >= 0; i--)
        {
            if (showing[i].Tree.Under(point) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    /// <summary>From window pixels, counted from the bottom left, to units of the canvas from its top left.</summary>
    private static SKPoint ToCanvas(Vector2 point) => new(point.X / Scale, (pixels.Height - point.Y) / Scale);
}
