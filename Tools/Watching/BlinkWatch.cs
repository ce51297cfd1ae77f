using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tools.Watching;

/// <summary>Finds pages, words and other parts of the interface that show, or go out, for so short that they only flash.</summary>
internal sealed class BlinkWatch
{
    /// <summary>
    /// A tenth of a second. What changes again and again for longer is meant to move, such as a number that counts up.
    /// </summary>
    private const int Shortest = 6;

    /// <summary>Fainter parts are hardly seen.</summary>
    private const float Faintest = .15f;

    private readonly Dictionary<int, Part> parts = [];
    private readonly List<Part> flashes = [];
    private int step;
    private bool isTouched;

    /// <summary>Somebody touches the picture or a key, or just has: what he sends away goes with the next step.</summary>
    private bool isAnswered;

    /// <summary>One step.</summary>
    /// <returns>What has flashed, and how many steps ago that began.</returns>
    public IEnumerable<(int Ago, string What)> Look()
    {
        step++;
        var wasTouched = isTouched;
        isTouched = Input.Touch is not null || Input.Keystrokes.Count > 0;
        isAnswered = isTouched || wasTouched;
        foreach (var page in Overlay.Showing)
        {
            See(page.Tree, page.Owner.Name.GetHashCode(StringComparison.Ordinal), page, alpha: 1, default);
        }
        flashes.Clear();
        foreach (var part in parts.Values)
        {
            part.Settle(step, flashes);
        }
        // Whatever shows and goes together is one thing.
        return flashes.GroupBy(static part => (part.Page, part.Began, part.Ended)).Select(together =>
            (step - together.Key.Began, $"{together.First().Story}{(together.Count() > 1 ? $" and {together.Count() - 1} more" : "")}")).ToList();
    }

    private void See(Widget widget, int key, Screen page, float alpha, Vector3 shift)
    {
        alpha *= widget.Alpha;
        shift += widget.LocalPosition;
        // Nobody sees an empty page come and go.
        var isEmpty = widget is Layers && !widget.Children.Any(static part => part.On);
        if (isEmpty || !widget.On || alpha < Faintest || !page.Tree.Box.IntersectsWith(SKRect.Create(widget.Box.Left + shift.X, widget.Box.Top - shift.Y, widget.Box.Width, widget.Box.Height)))
        {
            return;
        }
        if (!parts.TryGetValue(key, out var part))
        {
            parts[key] = part = new Part(page, this);
        }
        part.Show(step, widget);
        for (var place = 0; place < widget.Children.Count; place++)
        {
            if (widget.Children[place] is Widget child)
            {
                See(child, HashCode.Combine(key, place), page, alpha, shift);
            }
        }
    }

    /// <summary>One place in the tree of a page, whatever stands there.</summary>
    private sealed class Part(Screen page, BlinkWatch watch)
    {
        private const string Nothing = "nothing";

        /// <summary>What it shows now, what it showed before for long enough, and what came first in between.</summary>
        private string now = Nothing, settled = Nothing, flashed = Nothing;
        private int since, seen;
        private bool isSettled = true, isAnswered, hasWords;

        public string Page => page.Owner.Name;

        /// <summary>The last flash.</summary>
        public int Began { get; private set; }

        public int Ended { get; private set; }

        public string Story { get; private set; } = "";

        /// <summary>
        /// Words that give way to others may leave a gap: only where the same ones come back, they have blinked. And who touches the
        /// picture, or a key, sends away what he has seen.
        /// </summary>
        private bool IsMeant => isAnswered || (flashed == Nothing && (settled != now || hasWords));

        public void Show(int step, Widget widget)
        {
            seen = step;
            var next = widget is Text text ? text.Value : widget.GetType().Name;
            if (next != now)
            {
                var words = Words(widget).Take(4).ToArray();
                hasWords = widget is not Text && words.Length > 0;
                Become(step, next, string.Join(' ', [widget.GetType().Name, .. words]));
            }
        }

        public void Settle(int step, List<Part> flashes)
        {
            if (seen != step && now != Nothing)
            {
                Become(step, Nothing, Nothing);
            }
            if (isSettled || step - since < Shortest)
            {
                return;
            }
            if (since > Began && since - Began < Shortest && !IsMeant)
            {
                (Ended, Story) = (since, $"{Page}: {flashed} for {since - Began} steps between {settled} and {now}");
                flashes.Add(this);
            }
            (isSettled, settled) = (true, now);
        }

        private static IEnumerable<string> Words(Widget widget) =>
            widget is Text { Value.Length: > 0 } text ? [$"\"{text.Value}\""]
            : widget.Children.OfType<Widget>().Where(static each => each is { On: true, Alpha: > Faintest }).SelectMany(Words);

        private void Become(int step, string next, string story)
        {
            isAnswered = watch.isAnswered;
            if (isSettled)
            {
                (Began, isSettled, flashed) = (step, false, story);
            }
            (now, since) = (next, step);
        }
    }
}
