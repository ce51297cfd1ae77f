namespace Game;

/// <summary>All come to who took the wicket, from wherever they stand.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Metres from him to those who celebrate with him, and metres a second in which they come.</summary>
    private const float Ring = 2.2f, JoyfulPace = 7.4f;

    /// <summary>Metres beside him that the picture which cuts to him does not show, and how many come in from there.</summary>
    private const float OutOfThePicture = 6.5f;
    private const int FirstComers = 4;

    private SceneObject? hero;
    private bool isHeroFilmed;

    /// <summary>The picture cuts to him, and nobody has seen how far the first of them had to run.</summary>
    private void BringFirstComers()
    {
        if (hero is null || isHeroFilmed || shot != LiveShot.Close)
        {
            return;
        }
        isHeroFilmed = true;
        var middle = SeenPlace(hero);
        var aside = GroundPlan.Direction(GroundPlan.Bearing(mainCamera.Owner.Position, middle) + 90);
        var comers = OutFielders.Where(fielder => fielder.Bystander.IsCelebrating)
            .OrderBy(fielder => GroundPlan.Distance(fielder.Bystander.Place, middle)).Take(FirstComers);
        foreach (var (number, fielder) in comers.Index())
        {
            var away = OutOfThePicture + number * 1.7f;
            var place = middle + aside * (number % 2 == 0 ? away : -away) - GroundPlan.Direction(GroundPlan.Bearing(default, middle)) * number;
            if (GroundPlan.Distance(fielder.Bystander.Place, middle) > away)
            {
                fielder.Bystander.ComeFrom(place, middle, JoyfulPace);
            }
        }
    }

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
