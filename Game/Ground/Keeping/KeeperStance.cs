namespace Game;

/// <summary>How the keeper waits at his stumps for the return, and what he does from there.</summary>
/// <param name="Variant">0 to 2 and 10 to 15 behind or beside the stumps, 5 and 6 in front of them; from 7 he dives to them.</param>
public readonly record struct KeeperStance(int Variant)
{
    public static readonly KeeperStance Diving = new(7);

    /// <summary>Metres from the stumps: nearer he would stand in them.</summary>
    private const float Nearest = .5f;

    public bool IsInFront => Variant is 5 or 6;

    public bool Dives => this == Diving;

    /// <summary>The clip with which he only takes the ball.</summary>
    public string Gathers => Variant >= 10 ? $"StumpingCollectNew{Variant - 10}" : "KneeCatch2";

    /// <summary>The clip with which he takes the ball and breaks the wicket, or flicks the ball on to it.</summary>
    public string Stumps => Variant >= 10 ? $"StumpingNew{Variant - 10}" : Variant switch
    {
        0 => "Stumping",
        7 => "DiveForward",
        _ => $"Stumping{Variant}",
    };

    /// <summary>From some directions a long throw leaves him the time to dive.</summary>
    /// <param name="angle">Direction of the hit.</param>
    public static bool CanDive(float angle) =>
        angle is (>= 158 and <= 166) or (>= 336 and <= 344) or (>= 23 and <= 32) or (>= 183 and <= 199);

    /// <summary>Where he begins to dive, seen from the stumps, which lie between him and the ball.</summary>
    public static Vector3 DiveFrom(float angle)
    {
        var ball = GroundPlan.Direction(angle);
        var (aside, along) = angle switch
        {
            <= 90 => (3.5f, 2.45f - ball.Z),
            <= 180 => (3.1f, 3.9f),
            <= 210 => (3.3f, 2 - ball.Z),
            _ => (3.1f, 5.45f + ball.Z),
        };
        return new Vector3(-aside * ball.X, 0, -along * ball.Z);
    }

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
