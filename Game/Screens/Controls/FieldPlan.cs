namespace Game;

/// <summary>The field from above, as large as a page allows. Who is sent elsewhere walks there.</summary>
public sealed class FieldPlan : Widget
{
    /// <summary>Of the way that is left, so much is walked in a step.</summary>
    private const float Pace = .16f;

    private readonly MiniMap map = new(scale: 2.7f);
    private Vector2[] places = [];

    public FieldPlan() => Fill(map);

    /// <summary>Called in each step.</summary>
    public void Follow(GroundPlay ground)
    {
        var colour = ClubColours.Of(CONTROLLER.BowlingTeamIndex).Main;
        Vector2[] goals = [.. ground.fielderTransform[1..].Select(static fielder => new Vector2(fielder.Position.X, fielder.Position.Z))];
        places = places.Length == 0 ? goals : [.. places.Zip(goals, static (place, goal) => Vector2.Lerp(place, goal, Pace))];
        map.People = [.. places.Select(place => (place, colour))];
    }
}
