using SkiaSharp;

namespace Engine;

/// <summary>The keyboard goes through the controls of the front page.</summary>
internal static partial class Overlay
{
    /// <summary>What lies so many times as far above or below as it lies beside is in no row with the start.</summary>
    private const float Steepest = 3;

    /// <summary>
    /// So much farther away counts what stands in no row with the start; for the keys up and down what lies beside it and does not reach
    /// over or under it.
    /// </summary>
    private const float Detour = 100;

    /// <summary>The page in front at the last enter or space, what that has pressed, and its step.</summary>
    private static (Screen? Page, Widget? Pressed, long Step) struck;

    /// <summary>The list that the last keys have moved.</summary>
    private static ScrollView? read;

    private static void TakeKey(Key key)
    {
        if (key is Key.Enter or Key.Space && Input.Pressed(key) && IsStruckForOther())
        {
            Input.Use(key);
            return;
        }
        if (key is Key.Left or Key.Right or Key.Up or Key.Down or Key.Tab && Input.Pressed(key))
        {
            // Whoever goes about on a page has seen it.
            struck = (KeyPage, null, struck.Step);
        }
        if (Focused?.TakeKey(key) == true || MovesCarried(key))
        {
            return;
        }
        if (KeyPage is not { } page)
        {
            return;
        }
        switch (key)
        {
            // A key that stays down has answered the page before.
            case Key.Enter or Key.Space when Input.Pressed(key) && (Focused ?? MainButton(page)) is { } chosen:
                Input.Use(key);
                struck.Pressed = IsTaken(chosen) ? MainButton(page) ?? chosen : chosen;
                struck.Pressed.Confirm();
                break;
            case Key.Tab: Focus(Next(page, Input.Held(Key.Shift) ? -1 : 1)); break;
            case Key.Left or Key.Right when Focused is null && page.TurnOver(key == Key.Left ? -1 : 1): break;
            case Key.Left: Focus(Beside(page, -1, 0)); break;
            case Key.Right: Focus(Beside(page, 1, 0)); break;
            case Key.Up: GoAlong(page, -1); break;
            case Key.Down: GoAlong(page, 1); break;
            case Key.PageUp: Parts<Tabs>(page.Tree).FirstOrDefault()?.Turn(-1); break;
            case Key.PageDown: Parts<Tabs>(page.Tree).FirstOrDefault()?.Turn(1); break;
        }
    }

    /// <summary>
    /// As with a double click: where a new page has come since the first stroke, or other controls in place of what that has
    /// pressed, the second one was not meant for them.
    /// </summary>
    private static bool IsStruckForOther()
    {
        var isNew = KeyPage is { } page && (page != struck.Page || (Focused is null or TextField && struck.Pressed is { Visible: false }));
        if (isNew && Clock.Steps - struck.Step < DoubleClickSteps)
        {
            return true;
        }
        struck = (KeyPage, null, Clock.Steps);
        return false;
    }

    /// <summary>
    /// Where nothing lies below, the list round the control moves on, for more may be read there, or else one that is only read. Whoever
    /// reads in that goes up in it first.
    /// </summary>
    private static void GoAlong(Screen page, int down)
    {
        var next = (down < 0 ? OnTop(page) : null) ?? Beside(page, 0, down);
        var list = down > 0 && Above<ScrollView>(Focused) is { IsLong: true } around
            ? around
            : Parts<ScrollView>(page.Tree).FirstOrDefault(static list => list.IsLong && !Focusable(list).Any());
        if (list is not null && (down > 0 ? next == Focused : list == read && list.Part > 0))
        {
            list.Wheel(-down);
            read = list;
        }
        else
        {
            Focus(next);
        }
    }

    /// <summary>What enter does as long as nothing else was chosen.</summary>
    private static Widget? MainButton(Screen page) =>
        Focusable(page.Tree).FirstOrDefault(control => control is Button { Main: true });

    /// <summary>Enter marks one of several, and struck again goes on with it.</summary>
    private static bool IsTaken(Widget widget) => widget is Control { CanBeTakenBack: false, IsChosen: { } isChosen } && isChosen();

    public static void Focus(Widget? widget)
    {
        (Focused, read) = (widget ?? Focused, null);
        if (widget is not null)
        {
            Above<ScrollView>(widget.Parent as Widget)?.Reveal(widget.Box);
        }
    }

    /// <summary>A list that was written anew has the same control at the same place.</summary>
    private static Widget? Heir(Widget left)
    {
        Arrange();
        return KeyPage is { } page
            ? Focusable(page.Tree)
                .FirstOrDefault(each =>
                    (each.GetType(), each.Name, each.Box, (each as Button)?.Value) == (left.GetType(), left.Name, left.Box, (left as Button)?.Value))
            : null;
    }

    private static Widget? Next(Screen page, int step)
    {
        var all = Focusable(page.Tree).ToList();
        var place = Focused is null ? -1 : all.IndexOf(Focused);
        return all.Count == 0 ? null : all[place < 0 ? (step > 0 ? 0 : all.Count - 1) : (place + step + all.Count) % all.Count];
    }

    /// <summary>
    /// A control may be as tall as the page. Where nothing lies beyond its end, what lies over that is reached. None is as wide:
    /// at the end of a row the player stays there. Where one of several is still to be chosen, he begins at the first of them.
    /// </summary>
    private static Widget? Beside(Screen page, int right, int down) => (Focused ?? Marked(page)) is { } start
        ? Nearest(start, Focusable(page.Tree), right, down) ?? (down == 0 ? start : Nearest(start, Focusable(page.Tree), right, down, share: .5f) ?? start)
        : Focusable(page.Tree).FirstOrDefault(static each => each is Control { IsChosen: not null }) ?? Next(page, 1);

    private static Control? OnTop(Screen page) =>
        (Focused ?? Marked(page)) is Control { OnTop: { Visible: true, TakesFocus: true } other } ? other : null;

    /// <summary>What the page itself puts forward, as long as the player has chosen nothing.</summary>
    private static Widget? Marked(Screen page) =>
        Focusable(page.Tree).LastOrDefault(static each => each is Control { IsChosen: { } isChosen } && isChosen())
            ?? MainButton(page)
            ?? Focusable(page.Tree).FirstOrDefault(static each => each is Toggle { Group: not null, Value: true });

    /// <summary>
    /// The nearest one in a direction: its middle lies beyond that end of the start, or it is a part of it. Parts of others are
    /// reached from those. What lies aside counts as farther away.
    /// </summary>
    /// <param name="share">Of the way to that end, which the other's middle has to lie beyond.</param>
    private static T? Nearest<T>(Widget start, IEnumerable<T> others, int right, int down, float share = 1)
        where T : Widget
    {
        var (from, nearest, best) = (Middle(start), (T?)null, float.MaxValue);
        var end = (right != 0 ? start.Box.Width : start.Box.Height) / 2 * share;
        foreach (var other in others)
        {
            var way = Middle(other) - from;
            var (ahead, aside, apart) = right != 0
                ? (way.X * right, way.Y, start.Box.Height + other.Box.Height)
                : (way.Y * down, way.X, start.Box.Width + other.Box.Width);
            var isFlat = Math.Abs(aside) >= ahead * Steepest;
            var isAstray = (right != 0 || isFlat) && Math.Abs(aside) >= apart / 2;
            var distance = ahead + Math.Abs(aside) * 2 + (isAstray ? Detour : 0);
            var isFree = Above<Control>(other.Parent as Widget) is not { } whole || start.IsUnder(whole);
            var isPart = other.IsUnder(start);
            var isOnTheWay = right == 0 || isPart || !isFlat;
            if (isFree && isOnTheWay && ahead > (isPart ? 1 : end) && distance < best)
            {
                (nearest, best) = (other, distance);
            }
        }
        return nearest;
    }

    private static SKPoint Middle(Widget widget) => widget.ToCanvas(new SKPoint(widget.Box.MidX, widget.Box.MidY));

    private static IEnumerable<Widget> Focusable(Widget widget) => Parts<Widget>(widget).Where(static part => part.TakesFocus);

    /// <summary>A widget and all that shows below it, of one kind.</summary>
    private static IEnumerable<T> Parts<T>(Widget widget)
        where T : Widget
    {
        if (!widget.On)
        {
            yield break;
        }
        if (widget is T found)
        {
            yield return found;
        }
        foreach (var part in widget.Children.OfType<Widget>().SelectMany(Parts<T>))
        {
            yield return part;
        }
    }
}
