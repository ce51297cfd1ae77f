/*
 * Lets fielders drift towards the ball and slow to a halt: Add enters a man in three parallel
 * lists, UpdateInActiveFielders moves all those listed one step on, and Clear empties the lists
 * together.
 */
namespace Game;

/// <summary>Those whom the ball does not concern walk a few steps with it.</summary>
public sealed class Onlookers(FieldOfPlay play, Placement placement)
{
    /// <summary>Metres a second with which they set off.</summary>
    private const float Pace = 2.5f;

    private readonly List<int> inActiveFielderNumber = [];

    /// <summary>How fast each comes to rest.</summary>
    private readonly List<float> inActiveFielderNumberSpeed = [];

    /// <summary>
    /// Current metres a second; one index means the same man in all three lists.
    /// </summary>
    private readonly List<float> inActiveFielderPace = [];

    public void Clear()
    {
        inActiveFielderNumber.Clear();
        inActiveFielderNumberSpeed.Clear();
        inActiveFielderPace.Clear();
    }

    public void Add(Fielder fielder)
    {
        inActiveFielderNumber.Add(fielder.Slot);
        inActiveFielderNumberSpeed.Add(Dice.Real(.8f, 1.3f));
        // Pace only ever falls, so a close catcher, starting at 0, stays at 0.
        inActiveFielderPace.Add(placement.IsCloseCatcher(fielder) ? 0 : Pace);
        fielder.StartRunning();
    }

    public void UpdateInActiveFielders()
    {
        var ball = play.ballTransform.Position with { Y = 0 };
        for (var i = 0; i < inActiveFielderNumber.Count; i++)
        {
            var fielder = play.Fielders[inActiveFielderNumber[i]];
            // Losing .8 to 1.3 each second, a pace of 2.5 lasts about 3.1 to 1.9 seconds; the
            // floor of 0 keeps it from turning negative.
            inActiveFielderPace[i] = play.ballResult == "wicket" || play.ballStatus == BallStatus.Bowled
                ? 0
                : Math.Max(0, inActiveFielderPace[i] - inActiveFielderNumberSpeed[i] * Clock.Delta);
            fielder.RunTo(ball, inActiveFielderPace[i]);
            fielder.Bystander.GoOn();
        }
    }
}
