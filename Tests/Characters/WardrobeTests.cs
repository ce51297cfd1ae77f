/*
 * Fetches 67 further looks after a worn and an unworn one: the worn look must still give the same
 * object, the unworn one a new one.
 */
using People;

namespace Tests;

public sealed class WardrobeTests
{
    [Fact]
    public void Who_is_on_the_field_keeps_his_body_however_many_others_are_made()
    {
        var (striker, guest) = (Look(1), Look(2));
        Wardrobe.Worn = [striker];
        var (body, left) = (Wardrobe.Fetch(striker), Wardrobe.Fetch(guest));
        for (var number = 3; number < 70; number++)
        {
            Wardrobe.Fetch(Look(number));
        }
        Assert.Same(body, Wardrobe.Fetch(striker));
        Assert.NotSame(left, Wardrobe.Fetch(guest));
        // Worn is static and would outlast this test.
        Wardrobe.Worn = [];

        static FigureLook Look(int number) => new() { ShirtNumber = number };
    }
}
