namespace Game;

/// <summary>What a fielder close to the bat is called.</summary>
public static class CloseCatcher
{
    private static readonly (string Name, float From, float To)[] offSide =
    [
        ("CustomSlip1", 95, 110), ("CustomSlip2", 110, 125), ("CustomSlip3", 125, 135), ("CustomSlip4", 135, 152),
        ("CustomShortoffSide", 180, 360),
    ];

    private static readonly (string Name, float From, float To)[] legSide =
    [
        ("CustomShortLegSlip", 0, 90), ("CustomlegSlip", 110, 120), ("CustomShortLeg", 300, 360), ("CustomShortlegSide", 180, 300),
    ];

    /// <param name="way">From the striker to the fielder.</param>
    public static string? Name(Vector3 way, string batsmanHand)
    {
        // Seen as for a right-hander: 90 degrees is straight behind him, his off side lies at -x.
        var toLeg = batsmanHand == "left" ? -way.X : way.X;
        var bearing = (float.RadiansToDegrees(MathF.Atan2(way.Z, toLeg)) + 360) % 360;
        foreach (var (name, from, to) in toLeg < 0 ? offSide : legSide)
        {
            if (bearing >= from && bearing < to)
            {
                return name;
            }
        }
        return null;
    }
}
