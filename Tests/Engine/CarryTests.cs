/*
 * Checks how cards are carried between DropPlaces by pointer and by keys. Every test shows a page
 * of places, each holding one Carried card, and plays strokes and drags through TestPage. The
 * places write into heard: "A to B" for a card that was dropped, "A" for one that was pressed.
 * Except in Exchange a drop is only written down, so the cards stay where they were.
 */
namespace Tests;

public sealed class CarryTests
{
    private readonly List<string> heard = [];

    [Fact]
    public void A_card_is_put_into_the_place_below_the_hand()
    {
        using var host = TestPage.Show(new Row(0, Place("A"), Place("B"), Place("C", takes: false)).Size(300, 100).At(0, 0));
        // Only the first drag is heard: C takes nothing, and at 700 there is no place. The card is
        // still in A each time, and the click presses it.
        Drag(host, 50, 150);
        Drag(host, 50, 250);
        Drag(host, 50, 700);
        TestPage.Click(host, 50, 50);
        Assert.Equal(["A to B", "A"], heard);
    }

    [Fact]
    public void Escape_puts_a_card_back_and_does_nothing_else()
    {
        using var host = TestPage.Show(new Row(0, Place("A"), Place("B")).Size(200, 100).At(0, 0));
        TestPage.Hold(host, 50, 50);
        TestPage.Move(host, 150, 50);
        Devices.Press(Key.Escape);
        host.RunSteps(1);
        // Whoever carries a card uses the key up, so nothing else may see it in this step.
        Assert.False(Input.Pressed(Key.Escape));
        TestPage.Release(host);
        Assert.Empty(heard);
    }

    [Fact]
    public void In_a_list_a_quick_drag_scrolls_and_a_held_card_is_carried()
    {
        using var host = TestPage.Show(new ScrollView(new Column(0, [.. "ABCDEF".Select(name => Place($"{name}"))])).Size(100, 300).At(0, 0));
        TestPage.Hold(host, 50, 150);
        TestPage.Move(host, 50, 50);
        TestPage.Release(host);
        Assert.Empty(heard);

        // The quick drag has scrolled the list by 100, so C now lies at 150, where B was. After 15
        // steps of holding, the same movement carries instead of scrolling.
        TestPage.Hold(host, 50, 150);
        host.RunSteps(15);
        TestPage.Move(host, 50, 250);
        TestPage.Release(host);
        Assert.Equal(["C to D"], heard);
    }

    [Fact]
    public void Shift_and_an_arrow_move_the_card_in_focus()
    {
        using var host = TestPage.Show(new Row(0, Place("A"), Place("B")).Size(200, 100).At(0, 0));
        TestPage.Strike(host, Key.Right);
        TestPage.StrikeWith(host, Key.Shift, Key.Right);
        // The focus has gone on to B, and as the drop moved nothing, Enter presses the card B.
        TestPage.Strike(host, Key.Enter);
        Assert.Equal(["A to B", "B"], heard);
    }

    /// <summary>The next stroke comes before the cards have arrived.</summary>
    [Fact]
    public void Shift_and_more_arrows_lead_the_same_card_along()
    {
        using var host = TestPage.Show(new Row(0, Exchange("A"), Exchange("B"), Exchange("C")).Size(300, 100).At(0, 0));
        TestPage.Strike(host, Key.Right);
        TestPage.StrikeWith(host, Key.Shift, Key.Right, Key.Right, Key.Left);
        Assert.Equal(["A to B", "A to C", "A to B"], heard);

        DropPlace Exchange(string name)
        {
            // The lambda below needs the place it belongs to, which exists only after the
            // constructor; it runs no sooner than a drop.
            DropPlace place = null!;
            return place = new DropPlace(
                _ => true,
                card =>
                {
                    heard.Add($"{card.Name} to {name}");
                    // Both must be read before the cards change parents. Afterwards each card is
                    // set off by the distance between the places, so it starts where it was seen:
                    // from A at 0 to B at 100, the card gets -100 and the other +100.
                    var (other, from) = ((Carried)place.Children[0], (DropPlace)card.Parent!);
                    other.PutUnder(from, stay: false);
                    card.PutUnder(place, stay: false);
                    (card.LocalPosition, other.LocalPosition) = (new(from.Box.Left - place.Box.Left, 0, 0), new(place.Box.Left - from.Box.Left, 0, 0));
                },
                new Carried(null).Named(name)).Size(100, 100);
        }
    }

    [Fact]
    public void A_card_that_comes_back_is_not_pressed()
    {
        using var host = TestPage.Show(new Row(0, Place("A"), Place("B")).Size(200, 100).At(0, 0));
        TestPage.Hold(host, 50, 50);
        TestPage.Move(host, 150, 50);
        TestPage.Move(host, 50, 50);
        TestPage.Release(host);
        // Neither a press nor a drop on its own place, though the pointer ends where it began.
        Assert.Empty(heard);
    }

    private static void Drag(Host host, float from, float to)
    {
        TestPage.Hold(host, from, 50);
        TestPage.Move(host, (from + to) / 2, 50);
        TestPage.Move(host, to, 50);
        TestPage.Release(host);
    }

    private DropPlace Place(string name, bool takes = true) => new DropPlace(
        _ => takes, card => heard.Add($"{card.Name} to {name}"), new Carried(() => heard.Add(name)).Named(name)).Size(100, 100);
}
