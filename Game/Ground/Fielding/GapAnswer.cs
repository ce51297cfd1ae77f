namespace Game;

/// <summary>What the computer's captain does about a player who hits ball after ball the same way: men go and stand there.</summary>
public sealed class GapAnswer
{
    private const int StrokesOfAHabit = 7; // of those remembered, the same way
    private const float DegreesOfOneWay = 20; // to either side

    // Metres from the bat.
    private const float Ring = 25; // to the man who stops the single
    private const float Deep = 56; // to the man who saves the four

    /// <summary>Metres from the middle of the pitch: who stands farther out guards the rope, and only so many may.</summary>
    private const float Circle = 40;

    /// <summary>More men behind square on the leg side would be a no-ball.</summary>
    private const int MostBehindSquare = 2;

    /// <summary>Metres to either side of the middle that stay free behind the bowler's stumps, where he runs in.</summary>
    private const float RunUp = 4;

    private static readonly Vector3 bat = new(0, 0, GroundPlay.creaseEdge);

    /// <summary>Where the batsman's last strokes went, in degrees over the ground.</summary>
    public Queue<float> Ways { get; set; } = [];

    /// <param name="way">Where a stroke sends the ball, in degrees over the ground.</param>
    public void Note(float way)
    {
        Ways.Enqueue(way);
        if (Ways.Count > Learned.MostWays)
        {
            Ways.Dequeue();
        }
    }

    /// <summary>Moves a man of the ring and one of the deep into each way that he likes: those who stand nearest to it and may go there.</summary>
    public void Close(IList<Vector3> places, string batsmanHand)
    {
        var free = Enumerable.Range(0, places.Count).ToList();
        foreach (var way in Habits())
        {
            Send(way, Ring);
            Send(way, Deep);
        }

        void Send(float way, float distance)
        {
            var place = bat + GroundPlan.Direction(way) * distance;
            var isFull = IsBehindSquare(place) && places.Count(IsBehindSquare) >= MostBehindSquare;
            // A man of the deep may come in, but none of the ring may go out.
            var men = free.Where(man => (IsDeep(places[man]) || !IsDeep(place)) && (!isFull || IsBehindSquare(places[man]))).ToArray();
            if (men.Length == 0)
            {
                return;
            }
            var nearest = men.MinBy(man => (IsDeep(places[man]) != IsDeep(place), GroundPlan.Between(way, GroundPlan.Bearing(bat, places[man]))));
            var isInTheWay = !IsDeep(place) && place.Z < -GroundPlay.creaseEdge && Math.Abs(place.X) < RunUp;
            places[nearest] = isInTheWay ? place with { X = places[nearest].X < 0 ? -RunUp : RunUp } : place;
            free.Remove(nearest);
        }

        bool IsBehindSquare(Vector3 place) => place.Z > GroundPlay.creaseEdge && place.X > 0 == (batsmanHand == "right");
    }

    private static bool IsDeep(Vector3 place) => GroundPlan.FromCentre(place) > Circle;

    private IEnumerable<float> Habits()
    {
        var left = Ways.ToList();
        while (left.Count >= StrokesOfAHabit)
        {
            var way = left.MaxBy(one => left.Count(other => IsSame(one, other)));
            if (left.RemoveAll(other => IsSame(way, other)) >= StrokesOfAHabit)
            {
                yield return way;
            }
            else
            {
                yield break;
            }
        }
    }

    private static bool IsSame(float one, float other) => GroundPlan.Between(one, other) <= DegreesOfOneWay;
}
