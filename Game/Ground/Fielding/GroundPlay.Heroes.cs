namespace Game;

/// <summary>All come to who took the wicket, from wherever they stand.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Metres from him to those who celebrate with him, and metres a second in which they come.</summary>
    private const float Ring = 2.2f, JoyfulPace = 7.4f;

    private SceneObject? hero;

    private void RunToHero(Fielder fielder)
    {
        var middle = SeenPlace(hero!);
        var place = middle + GroundPlan.Direction(fielder.Slot * 360f / noOfFielders) * Ring;
        if (!fielder.Script.IsAtEase)
        {
            fielder.Bystander.Stay();
        }
        else if (GroundPlan.Distance(fielder.Bystander.Place, place) > Ring / 2)
        {
            fielder.Bystander.Go(AroundOthers(fielder, place, Elbowroom / 2), JoyfulPace - fielder.Slot * .2f, middle);
        }
        else
        {
            React(fielder, $"Celebration{7 + fielder.Slot % 4}");
        }
    }

    /// <summary>He runs towards somebody, and past him.</summary>
    private static void TurnBeside(Fielder fielder, SceneObject? other)
    {
        if (other is not null && GroundPlan.Distance(fielder.Place, other.Position) > Ring)
        {
            var aside = GroundPlan.Direction(GroundPlan.Bearing(fielder.Place, other.Position) + 90);
            fielder.TurnTo(other.Position + aside * Ring, .25f);
        }
    }
}
