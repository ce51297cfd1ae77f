/*
 * Checks ScrollSnap, first its rule for how many pages a drag turns, then a ring of four pages in
 * a running host. Drag moves the pointer, Watch lets steps pass, and Seen reads the page's number
 * from the first control offered.
 */
namespace Tests;

public sealed class CarouselTests
{
    [Theory]
    [InlineData(.03f, false, 0)]
    [InlineData(.06f, false, 1)]
    [InlineData(.01f, true, 1)]
    [InlineData(-1.5f, false, -2)]
    public void A_drag_turns_as_many_pages_as_it_has_touched(float moved, bool isFlick, int pages) =>
        Assert.Equal(pages, ScrollSnap.Turned(moved, isFlick));

    [Fact]
    public void Pages_go_round_and_go_on_by_themselves_once_they_were_turned()
    {
        var ring = new ScrollSnap([.. Enumerable.Range(0, 4).Select(page => new Button($"{page}"))]).Size(200, 100).At(0, 0);
        using var host = TestPage.Show(ring);
        Watch(600);
        Assert.Equal(0, Seen());

        Drag(60);
        Watch(20);
        // The index runs on below zero: -1 shows page 3 of 0 to 3.
        Assert.Equal((3, -1), (Seen(), ring.ActualIndex));
        Watch(370);
        Assert.Equal(0, Seen());
        Watch(360);
        Assert.Equal(1, Seen());

        // Too little to turn it: it springs back, and goes on later.
        Drag(9);
        Watch(20);
        Assert.Equal(1, Seen());
        Watch(370);
        Assert.Equal(2, Seen());

        void Drag(int way)
        {
            TestPage.Hold(host, 50, 40);
            for (var x = 50; x <= 50 + way; x += 3)
            {
                TestPage.Move(host, x, 40);
            }
            TestPage.Release(host);
        }

        // Pages move while they are looked at.
        void Watch(int steps)
        {
            for (var step = 0; step < steps; step++)
            {
                host.RunSteps(1);
                Seen();
            }
        }

        int Seen() => Overlay.Offered().Select(each => int.Parse(((Button)each.Control).Value, System.Globalization.CultureInfo.InvariantCulture)).First();
    }
}
