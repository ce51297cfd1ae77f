using SkiaSharp;

namespace Engine;

/// <summary>A list of rows of one height, however many: each is made when it comes into view and goes when it has left.</summary>
public sealed class LongList : Widget
{
    private readonly Rows rows;
    private readonly ScrollView view;

    /// <param name="make">Makes a row by its place.</param>
    /// <param name="columns">How many stand side by side.</param>
    public LongList(int count, float height, float gap, Func<int, Widget> make, int columns = 1)
    {
        rows = new Rows(height, gap, make, columns) { Count = count };
        Fill(view = new ScrollView(rows) { HasSoftEnds = true });
        rows.View = view;
    }

    /// <summary>Shows so many rows, all of them made anew.</summary>
    public void Refresh(int count)
    {
        rows.Count = count;
        rows.Fill();
    }

    /// <summary>Scrolls until a row can be seen, also right after the list has come or changed.</summary>
    public void Reveal(int place)
    {
        Overlay.LayOut();
        view.Reveal(rows.PlaceOf(place));
    }

    protected override SKSize Measure(float room) => view.Wanted(room);

    private sealed class Rows(float height, float gap, Func<int, Widget> make, int columns) : Widget
    {
        /// <summary>Rows made beyond either end of the view: the keyboard finds the next one there.</summary>
        private const int Ahead = 1;

        private readonly Dictionary<int, Widget> made = [];

        public int Count { get; set; }

        public ScrollView? View { get; set; }

        private int Lines => (Count + columns - 1) / columns;

        public SKRect PlaceOf(int place)
        {
            var width = (Box.Width - gap * (columns - 1)) / columns;
            return SKRect.Create(Box.Left + place % columns * (width + gap), Box.Top + place / columns * (height + gap), width, height);
        }

        protected override SKSize Measure(float room) => new(room, Math.Max(0, Lines * (height + gap) - gap));

        protected override void Arrange(SKRect box)
        {
            var top = View!.Scrolled.Y;
            var first = Math.Max(0, (int)(top / (height + gap)) - Ahead) * columns;
            var end = Math.Min(Count, ((int)((top + View.Box.Height) / (height + gap)) + 1 + Ahead) * columns);
            foreach (var (place, row) in made.Where(each => each.Value.Gone || ((each.Key < first || each.Key >= end) && !Overlay.IsCarrying(null))).ToArray())
            {
                row.Remove();
                made.Remove(place);
            }
            for (var place = first; place < end; place++)
            {
                if (!made.TryGetValue(place, out var row))
                {
                    made[place] = row = make(place);
                    row.PutUnder(this, stay: false);
                }
                row.Place(PlaceOf(place));
            }
        }
    }
}
