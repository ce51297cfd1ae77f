using People.Animation;

namespace Game;

/// <summary>
/// Brings the hands of who breaks a wicket to its bails. His clip is written for one place beside it, and he stands
/// wherever the throw has led him.
/// </summary>
public sealed class BailHands(Motion motion, params SceneObject[] wickets) : Component
{
    private const string Mark = "StumpingCurve";

    /// <summary>Seconds in which the hands come there, and for which they stay.</summary>
    private const float Before = .14f, Stay = .05f;

    /// <summary>From farther away he only goes through the motions, in metres.</summary>
    private const float Farthest = 1.25f;

    /// <summary>Metres over the ground, from the middle to each palm, and what the gloves themselves fill.</summary>
    private const float Height = .71f, Aside = .05f, Apart = .04f;

    private bool touches;

    protected override void LateStep()
    {
        if (motion.Player is not FigurePlayer figure)
        {
            return;
        }
        var wicket = motion.Until(Mark) is <= Before and >= -Stay ? wickets.MinBy(each => GroundPlan.Distance(each.Position, Owner.Position))! : null;
        if (wicket is not null && GroundPlan.Distance(wicket.Position, Owner.Position) < Farthest)
        {
            touches = true;
            var bails = figure.ForHim(Owner.ToLocal(wicket.Position with { Y = Height }));
            var way = Vector3.Normalize(bails with { Y = 0 });
            figure.Touch(Palm(-1), Palm(1), Before);

            HandPlace Palm(int side) => new(bails - way * Apart + new Vector3(way.Z, 0, -way.X) * (side * Aside), way);
        }
        else if (touches)
        {
            touches = false;
            figure.Touch(null, null, Before);
        }
    }
}
