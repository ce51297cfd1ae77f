/*
 * Turns a set number and a fielder's slot into a spot on the ground. Two fixed tables feed the
 * answer: one holds the nine base places of each set, the other holds only those men who move when
 * a fifth goes deep. Allowed picks the set number that a power play permits, and Place doesn't
 * repeat that check, so the number has to go through Allowed first wherever the restriction
 * counts. Sets are numbered from 1, slots too, while the tables count from 0.
 */
namespace Game;

/// <summary>
/// Where the nine fielders stand for a right-handed striker, as metres across and along the pitch. Sets 1 to 10 attack,
/// with two men in the deep; 11 to 20 defend with four, or with five where the rules allow it.
/// </summary>
public static class FieldSets
{
    /// <summary>
    /// Must equal the number of rows in the table of sets; a higher number would let a set through
    /// that Place can't find.
    /// </summary>
    public const int Count = 20;
    /// <summary>
    /// Both the last close set and the step between a pair of the same number: in a power play set
    /// 13 becomes 13 - 10 = 3, while set 10 stays as it is.
    /// </summary>
    public const int Attacking = 10;

    /// <summary>
    /// The order counts twice. A row's position is its set number less one, and a man's position in
    /// the row is his slot less one. The table for five in the deep names men by slot, so swapping
    /// two men in rows 11 to 20 would send the wrong one to the boundary. X is across the pitch, Y
    /// along it.
    /// </summary>
    private static readonly Vector2[][] sets =
    [
        [new(-4, 20.5f), new(-38, 49), new(-22.5f, 20.5f), new(-24, -.5f), new(-23.5f, -14), new(-14.5f, -31.5f), new(13.3f, -31.5f), new(25, -8), new(51, 32)],
        [new(-4, 20.5f), new(-38, 49), new(-25, 10), new(-23.5f, -14), new(-14.5f, -31.5f), new(13.3f, -31.5f), new(25, -8), new(62.5f, 9.5f), new(18, 29)],
        [new(-4, 20.5f), new(-22.5f, 20.5f), new(-64, -9), new(-23.5f, -14),
            new(-14.5f, -31.5f), new(13.3f, -31.5f), new(25, -8), new(62.5f, 9.5f), new(18, 29)],
        [new(-4, 20.5f), new(-20.5f, 28), new(-25, 10), new(-23.5f, -14), new(-14.5f, -31.5f), new(29, -56), new(25, -8), new(62.5f, 9.5f), new(18, 29)],
        [new(-4, 20.5f), new(-20.5f, 28), new(-25, 10), new(-24, -.5f), new(-23.5f, -14), new(-25, -58), new(13, -31.5f), new(25, -8), new(51, 32)],
        [new(-7, 21), new(-56, 32), new(-25.5f, 6.5f), new(-25.5f, -13.5f), new(-12, -32),
            new(15.5f, -31.5f), new(26.5f, 1.5f), new(55, 33.5f), new(14, 34.5f)],
        [new(-7, 21.5f), new(-52.5f, 36), new(-26.5f, 9), new(-11, -4.5f), new(-14, -32), new(15.5f, -31.5f), new(18.5f, -4), new(26, 16), new(37.5f, 50.5f)],
        [new(-7, 21.5f), new(-24, 17.5f), new(-15.5f, 3), new(-24, -13), new(-14, -32), new(15.5f, -31.5f), new(25.5f, -9), new(61.5f, 14.5f), new(36, 51.5f)],
        [new(-7, 21.5f), new(-52, 37), new(-63.5f, 8), new(-24, -13), new(-14, -32), new(14, -35.5f), new(25.5f, -8), new(26, 15.5f), new(13, 35)],
        [new(-7, 21.5f), new(-52, 37), new(-26.5f, 11), new(-25.5f, -7), new(-14, -32), new(15.5f, -32), new(25.5f, -8), new(21.5f, 13), new(36, 50)],
        [new(-38, 49), new(-22.5f, 20.5f), new(-64, -9), new(-23.5f, -14), new(-25, -58), new(13.3f, -31.5f), new(25, -8), new(62.5f, 9.5f), new(18, 29)],
        [new(-38, 49), new(-22.5f, 20.5f), new(-64, -9), new(-23.5f, -14), new(-14.5f, -31.5f), new(29, -56), new(25, -8), new(62.5f, 9.5f), new(18, 29)],
        [new(-20.5f, 28), new(-25, 10), new(-64, -9), new(-23.5f, -14), new(-25, -58), new(13.3f, -31.5f), new(25, -8), new(62.5f, 9.5f), new(41, 47)],
        [new(-20.5f, 28), new(-25, 10), new(-64, -9), new(-23.5f, -14), new(-25, -58), new(29, -56), new(25, -8), new(62.5f, 9.5f), new(18, 29)],
        [new(-38, 49), new(-22.5f, 20.5f), new(-64, -9), new(-23.5f, -14), new(-14.5f, -31.5f), new(13.3f, -31.5f), new(25, -8), new(62.5f, 9.5f), new(41, 47)],
        [new(-41, 48), new(-57.5f, 25), new(-25, 2), new(-26, -13.5f), new(-14, -32), new(15, -29.5f), new(25, -8), new(61.5f, 12), new(41, 46)],
        [new(-35.8f, 53.1f), new(-58, 26.8f), new(-26.3f, 2.2f), new(-25.2f, -14.8f),
            new(-13.2f, -32.4f), new(27.6f, -57.5f), new(25, -9), new(25, 17), new(35.8f, 50.1f)],
        [new(-15.7f, 32), new(-58, 26.8f), new(-24.6f, 5), new(-18.7f, -14.8f), new(-21.6f, -59.6f),
            new(15.7f, -30.5f), new(25, -5.5f), new(59.8f, 22.3f), new(35.8f, 50.1f)],
        [new(-15.7f, 32), new(-56.9f, 28.6f), new(-24.6f, 5), new(-24.4f, -16.6f), new(-12.4f, -32.7f),
            new(32.7f, -55), new(60.3f, -21.2f), new(57, 30.5f), new(17.5f, 32.5f)],
        [new(-15.7f, 32), new(-56.7f, 28.2f), new(-24.8f, -.1f), new(-51.8f, -39.5f), new(-12.4f, -32.7f),
            new(16.5f, -32.5f), new(24.5f, -7.5f), new(57.5f, 27.4f), new(27.5f, 55.7f)],
    ];

    /// <summary>Who moves, and whereto, for a fifth man in the deep; the first row belongs to set 11.</summary>
    private static readonly (int Fielder, Vector2 Place)[][] fiveInTheDeep =
    [
        [(6, new(24, -57))],
        [(1, new(-17.5f, 32)), (5, new(-19, -60)), (9, new(37, 50))],
        [(6, new(57, -28.5f)), (7, new(13.3f, -31.5f))],
        [(1, new(-17.5f, 32)), (7, new(58, -24))],
        [(6, new(25, -55))],
        [(3, new(-64, -4))],
        [(8, new(62, 12))],
        [(7, new(58.2f, -21.5f))],
        [(9, new(30, 56))],
        [(6, new(32.7f, -55))],
    ];

    /// <summary>In a power play an open field gives way to the close one of the same number.</summary>
    public static int Allowed(int set, bool isPowerPlay) => isPowerPlay && set > Attacking ? set - Attacking : set;

    /// <summary>
    /// Open fields count from 1 again: set 10 is "Close Field 10", set 11 "Open Field 1".
    /// </summary>
    public static string Name(int set) => set <= Attacking ? $"Close Field {set}" : $"Open Field {set - Attacking}";

    /// <param name="set">1 to 20.</param>
    /// <param name="fielder">His slot, 1 to 9.</param>
    /// <param name="batsmanHand">A left-hander's field is mirrored.</param>
    public static Vector3 Place(int set, int fielder, string batsmanHand, bool fiveDeep)
    {
        // A set outside 1 to 20 or a slot outside 1 to 9 throws here; nothing is clamped.
        var place = sets[set - 1][fielder - 1];
        if (fiveDeep && set > Attacking)
        {
            // Close sets have no row here, so for them the wish for five deep is ignored; without
            // that test the index would be negative.
            foreach (var (moved, deep) in fiveInTheDeep[set - Attacking - 1])
            {
                // A man whom the row doesn't name keeps his base place.
                place = moved == fielder ? deep : place;
            }
        }
        // Mirroring comes last, so it covers moved men too: slot 6 of set 11 with five deep goes
        // from (13.3, -31.5) to (24, -57), and to x = -24 for a left-hander. Any text but "left"
        // counts as right-handed.
        return new Vector3(batsmanHand == "left" ? -place.X : place.X, 0, place.Y);
    }
}
