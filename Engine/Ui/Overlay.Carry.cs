using SkiaSharp;

namespace Engine;

/// <summary>What the player has picked up, above all pages.</summary>
internal static partial class Overlay
{
    /// <summary>In a list a shorter touch scrolls.</summary>
    private const float HoldSeconds = .2f;

    /// <summary>So near the end of a list it goes on by itself.</summary>
    private const float ListEnd = 44;

    private const float FlightSeconds = .18f;

    private static Carried? carried;
    private static DropPlace? goal;
    private static SKPoint hand;
    private static SKPoint scrolled;
    private static float since;

    /// <summary>The hand has gone farther than it trembles, wherever it is now.</summary>
    private static bool hasLeft;

    /// <summary>What was let go, from where, and when: it flies to where it belongs.</summary>
    private static (Carried Thing, SKPoint From, float Since)? flight;

    /// <summary>True while this part is in the player's hand, or any part for null.</summary>
    public static bool IsCarrying(Carried? thing) => carried is not null && (thing is null || carried == thing);

    public static bool IsAway(Carried thing) => carried == thing || flight?.Thing == thing;

    /// <summary>Where the carried part came from, or would land now.</summary>
    public static bool IsGoal(DropPlace place) => carried is not null && (place == goal || carried.IsUnder(place));

    private static Carried? Gripped(SKPoint point)
    {
        if (Above<Carried>(caught) is not { CanMove: true, Usable: true } thing)
        {
            return null;
        }
        var holds = Above<ScrollView>(thing) is null ? SKPoint.Distance(point, start) > DragStart : Clock.Real - since >= HoldSeconds;
        return holds ? thing : null;
    }

    private static void Lift(Carried thing, SKPoint point)
    {
        caught!.TouchEnded(caught.ToOwn(point), inside: false);
        caught = thing;
        carried = thing;
        flight = null;
        hasLeft = false;
        Reach(point);
        scrolled = new SKPoint(thing.Box.MidX, thing.Box.MidY) - Middle(thing);
    }

    private static void Carry(SKPoint point)
    {
        Reach(point);
        var below = Under(point);
        goal = Above<DropPlace>(below) is { } place && place.Takes(carried!) ? place : null;
        if (Above<ScrollView>(below) is { } list)
        {
            list.Wheel(point.Y < list.Box.Top + ListEnd ? .1f : point.Y > list.Box.Bottom - ListEnd ? -.1f : 0);
        }
    }

    private static void Reach(SKPoint point)
    {
        hand = point;
        hasLeft |= SKPoint.Distance(point, start) > DoubleClickReach;
    }

    /// <summary>Who held a part for a moment and moved nothing has pressed it.</summary>
    private static void PutDown(SKPoint point)
    {
        Carry(point);
        var (thing, place, below) = (carried!, goal, Above<DropPlace>(Under(point)));
        LetGo();
        if (place is not null)
        {
            place.Take(thing);
        }
        else if (below is not null && !thing.IsUnder(below))
        {
            below.Refused?.Invoke(thing);
        }
        else if (!hasLeft && SKPoint.Distance(point, start) <= DragStart)
        {
            thing.Press();
        }
    }

    private static void LetGo()
    {
        flight = (carried!, Middle(carried!) + hand - start, Clock.Real);
        (caught, carried, goal) = (null, null, null);
    }

    /// <summary>What the player holds follows his hand; what he has let go is soon where it belongs.</summary>
    private static void DrawCarried(SKCanvas canvas)
    {
        carried?.DrawInHand(canvas, hand - start - scrolled);
        if (flight is not var (thing, from, begun))
        {
            return;
        }
        var left = 1 - Ease.OutCubic(Math.Clamp((Clock.Real - begun) / FlightSeconds, 0, 1));
        // The page was drawn without it, also when it arrives in this picture.
        if (thing.Visible)
        {
            var home = Middle(thing);
            var way = from - home;
            thing.DrawInHand(canvas, home + new SKPoint(way.X * left - thing.Box.MidX, way.Y * left - thing.Box.MidY), left);
        }
        if (left <= 0 || !thing.Visible)
        {
            flight = null;
        }
    }

    /// <summary>Escape puts the carried part back; with shift an arrow moves the focused one.</summary>
    private static bool MovesCarried(Key key)
    {
        if (carried is not null)
        {
            if (key == Key.Escape)
            {
                LetGo();
                Input.Use(key);
            }
            return true;
        }
        var (right, down) = key switch { Key.Left => (-1, 0), Key.Right => (1, 0), Key.Up => (0, -1), Key.Down => (0, 1), _ => (0, 0) };
        if ((right, down) == (0, 0) || !Input.Held(Key.Shift) || Focused is not Carried { CanMove: true } thing)
        {
            return false;
        }
        var places = showing.SelectMany(screen => Parts<DropPlace>(screen.Tree)).Where(place => place.Takes(thing));
        // Cards may still glide; places stand.
        if (Nearest(Above<DropPlace>(thing) ?? (Widget)thing, places, right, down) is { } next)
        {
            next.Take(thing);
            Arrange();
            Focus(Parts<Carried>(next).FirstOrDefault());
        }
        return true;
    }
}
