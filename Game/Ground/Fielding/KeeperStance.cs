namespace Game;

/// <summary>How the keeper waits at his stumps for the return, and what he does from there.</summary>
/// <param name="Variant">0 to 2 and 10 to 15 behind or beside the stumps, 5 and 6 in front of them.</param>
public readonly record struct KeeperStance(int Variant)
{
    /// <summary>Nearer to the stumps he would stand in them.</summary>
    private const float Nearest = .5f;

    public bool IsInFront => Variant is 5 or 6;

    /// <summary>The clip with which he only takes the ball.</summary>
    public string Gathers => Variant >= 10 ? $"StumpingCollectNew{Variant - 10}" : "KneeCatch2";

    /// <summary>The clip with which he takes the ball and breaks the wicket, or flicks the ball on to it.</summary>
    public string Stumps => Variant >= 10 ? $"StumpingNew{Variant - 10}" : Variant == 0 ? "Stumping" : $"Stumping{Variant}";

    /// <param name="angle">Direction of the hit.</param>
    /// <param name="special">Stances that were not used yet; they are all used before one comes again.</param>
    public static KeeperStance Draw(float angle, bool spin, List<int> special)
    {
        var isBehind = angle is >= 50 and <= 140;
        if (isBehind && !spin && Dice.Below(0, 10) >= 7)
        {
            return new(Dice.UpTo(5, 6));
        }
        if (Dice.Below(0, 10) > 7)
        {
            if (special.Count == 0)
            {
                special.AddRange([10, 11, 12, 13, 14, 15]);
            }
            var drawn = special[Dice.Below(0, special.Count)];
            if (drawn != 14 || angle is < 20 or > 160)
            {
                special.Remove(drawn);
                return new(drawn);
            }
        }
        return new(isBehind ? 0 : Dice.UpTo(0, 2));
    }

    /// <summary>
    /// Where he stands, seen from the stumps: with them between himself and the ball, or in front of them. The usual
    /// place, 0, is marked on the ground.
    /// </summary>
    public Vector3 Place(float angle, bool spin)
    {
        var ball = GroundPlan.Direction(angle);
        if (IsInFront)
        {
            return new Vector3(.25f, 0, .25f) + ball;
        }
        var (aside, behind) = Variant switch
        {
            1 => (spin ? .45f : .6f, .5f),
            2 => (spin ? .6f : .45f, spin ? .3f : .25f),
            10 => (.8f, .25f),
            11 or 12 or 13 => (.9f, .4f),
            14 => (.5f, .01f),
            _ => (.6f, .4f),
        };
        var place = new Vector3(-aside * ball.X, 0, -behind * ball.Z);
        return place * Math.Max(1, Nearest / place.Length());
    }
}
