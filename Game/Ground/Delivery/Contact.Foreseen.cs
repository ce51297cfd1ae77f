namespace Game;

/// <summary>A ball that gets past the bat is seen to pass it.</summary>
public sealed partial class Contact
{
    /// <summary>So many steps before, one can tell what the ball will meet: the legs still move.</summary>
    private const int StepsAhead = 7;

    /// <summary>So long the bat keeps clear of a ball that lies against the pads or drops off them.</summary>
    private const int StepsAtThePads = 3;

    /// <summary>Play decides only as the ball is at the pads, when a bat can no longer swerve. It counts on the bat without that.</summary>
    public void LeadTheBatPast()
    {
        if (!batting.batsmanMadeShot || Batting.IsLeave(batting.shotPlayed) || batting.IsPlayedWell || !play.strikerScript.IsSwinging)
        {
            return;
        }
        if (savedSummary.Length == 0)
        {
            if (WayPastTheBat() is { } way)
            {
                play.strikerScript.LeadBatPast(way);
            }
            else
            {
                play.strikerScript.LeadBatBack();
            }
        }
        else if (savedSummary == "onPads")
        {
            play.strikerScript.LeadBatPast([.. play.seenBall.Ahead(StepsAtThePads).Select((place, step) => SeenFromBat(place, step))]);
        }
    }

    /// <summary>Where the ball will be from now on, step by step, as seen from the bat; nowhere if it may still meet the ball, null if it does.</summary>
    private List<Vector3>? WayPastTheBat()
    {
        var ball = play.ballTransform.Position;
        var (delivery, ofStep) = (play.delivery!, play.horizontalSpeed * Clock.Delta);
        var gone = GroundPlan.Distance(play.ballOriginGO.Position, ball);
        // The step in which it pitches ends on its spot.
        var pitches = play.ballNoOfBounce > 0 ? int.MaxValue : (int)MathF.Ceiling((delivery.Length - gone) / ofStep);
        var way = new List<Vector3> { SeenFromBat(ball, 1) };
        for (var step = 1; step <= StepsAhead; step++)
        {
            var next = After(step);
            play.ballTransform.Position = next;
            var (met, left) = play.strikerScript.LookAhead(step, 0, () => FindContact() is { } met ? (met, WayToSkin(met)) : default);
            play.ballTransform.Position = ball;
            if (met == play.batCollider)
            {
                return null;
            }
            if (met is not null && met != stump1Collider)
            {
                var (from, to, steps) = (After(step - 1), After(step, left), SeenBall.StepsTo(left, play.horizontalSpeed));
                way.AddRange(Enumerable.Range(1, steps + StepsAtThePads)
                    .Select(each => SeenFromBat(Vector3.Lerp(from, to, Math.Min((float)each / steps, 1)), step, each)));
                return way;
            }
            way.Add(SeenFromBat(next, step + 1));
        }
        return batting.batRadius > 0 ? [] : way;

        Vector3 After(int step, float further = 0) => ball + delivery.PlaceAfter(Way(step) + further) - delivery.PlaceAfter(gone);

        float Way(int step) => step < pitches ? gone + step * ofStep : delivery.Length + (step - pitches) * ofStep;
    }

    /// <param name="steps">From now on.</param>
    /// <param name="since">Steps after the ball has met the pads: from there the stroke has its own pace.</param>
    private Vector3 SeenFromBat(Vector3 place, int steps, int since = 0) =>
        play.strikerScript.LookAhead(steps, since, () => play.batSeen.Parent!.ToLocal(place));
}
