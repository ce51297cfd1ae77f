namespace Game;

/// <summary>What the computer's captain does about a player who hits ball after ball the same way: men go and stand there.</summary>
public sealed class GapAnswer
{
    private const int StrokesRemembered = 10;
    private const int StrokesOfAHabit = 7; // of those remembered, the same way
    private const float DegreesOfOneWay = 20; // to either side

    // Metres from the bat.
    private const float Ring = 25; // to the man who stops the single
    private const float Deep = 56; // to the man who saves the four
    private const float Circle = 42; // who stands farther out guards the rope

    /// <summary>Metres to either side of the middle that stay free behind the bowler's stumps, where he runs in.</summary>
    private const float RunUp = 4;

    private static readonly Vector3 bat = new(0, 0, GroundPlay.creaseEdge);

    private readonly Queue<float> ways = [];

    /// <param name="way">Where a stroke sends the ball, in degrees over the ground.</param>
    public void Note(float way)
    {
        ways.Enqueue(way);
        if (ways.Count > StrokesRemembered)
        {
            ways.Dequeue();
        }
    }

    /// <summary>Moves a man of the ring and one of the deep into each way that he likes: those who stand nearest to it.</summary>
    public void Close(IList<Vector3> places)
    {
        var free = Enumerable.Range(0, places.Count).ToList();
        foreach (var way in Habits())
        {
            Send(way, Ring, free.Where(man => !IsDeep(man)));
            Send(way, Deep, free.Where(IsDeep));
        }

        bool IsDeep(int man) => GroundPlan.Distance(bat, places[man]) > Circle;

        void Send(float way, float distance, IEnumerable<int> men)
        {
            if (men.Select(static man => (int?)man).MinBy(man => GroundPlan.Between(way, GroundPlan.Bearing(bat, places[man!.Value]))) is { } nearest)
            {
                var place = bat + GroundPlan.Direction(way) * distance;
                var isInTheWay = distance < Circle && place.Z < -GroundPlay.creaseEdge && Math.Abs(place.X) < RunUp;
                places[nearest] = isInTheWay ? place with { X = places[nearest].X < 0 ? -RunUp : RunUp } : place;
                free.Remove(nearest);
            }
        }
    }

    private IEnumerable<float> Habits()
    {
        var left = ways.ToList();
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
