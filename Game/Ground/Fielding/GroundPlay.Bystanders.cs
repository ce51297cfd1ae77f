namespace Game;

/// <summary>What those do whom play does not need while the ball lives: nobody stands and waits for the others.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Metres a second: after a ball that he has missed, out of the way of somebody who takes the ball, with the play, and at most and least to a wicket that is thrown at.</summary>
    private const float ChasingOnPace = 6, GivingWayPace = 5.2f, WalkingInPace = 1.5f, QuickestBackUp = 6.3f, SlowestBackUp = 1.8f;

    /// <summary>Seconds from a pick-up to the throw, and metres a second of the ball then.</summary>
    private const float SecondsToThrow = 1.2f, ThrowPace = 22;

    /// <summary>Metres beside the line from the camera to a wicket that stay free.</summary>
    private const float RoomToSee = 2.4f;

    /// <summary>Metres behind a wicket to which the ball is thrown, and how far away somebody still goes there.</summary>
    private const float BehindWicket = 7, FarthestBackUp = 42;

    /// <summary>Who was beaten to the ball goes so many metres aside of the way of the throw, and for each of them so far on.</summary>
    private const float BesideTheThrow = 5.5f, OnHisWay = .3f;

    /// <summary>Metres that who has nothing else to do walks in.</summary>
    private const float WayIn = 9;

    /// <summary>Metres from the man of the moment to those who celebrate with him, and metres a second in which they come.</summary>
    private const float Ring = 2.2f, JoyfulPace = 7.4f;

    /// <summary>Seconds after the hit in which the striker ends his stroke, whatever has become of the ball.</summary>
    private const float FollowThrough = .8f;

    /// <summary>Metres that a keeper needs at the stumps.</summary>
    private const float KeepersRoom = 2.6f;

    /// <summary>Nobody comes nearer to another than this.</summary>
    private const float Elbowroom = 2.4f;

    /// <summary>Who runs behind the keeper's and behind the bowler's wicket, to back up a throw.</summary>
    private (int Keepers, int Bowlers) backUp;

    /// <summary>Where the ball was picked up.</summary>
    private Vector3 thrownFrom;

    /// <summary>Who took the wicket.</summary>
    private SceneObject? hero;

    private void MoveBystanders()
    {
        var (ball, isLive) = (ballTransform.Position with { Y = 0 }, ballStatus is BallStatus.Hit or BallStatus.Throw && ballResult != "wicket");
        if (isLive && !isDead && !ballOnboundaryLine)
        {
            strikerScript.Linger();
            runnerScript.Linger();
            thrownFrom = isFielderthrown ? thrownFrom : ball;
            backUp = backUp == default && ballPickedByFielder ? ChooseBackUp() : backUp;
        }
        else if (ballResult == "wicket" && !takingRun && Clock.Now > ballHitWithBatTime + FollowThrough)
        {
            strikerScript.HangHead();
        }
        strikerScript.StepAside(ballPickedByFielder && !takingRun ? StepForKeeper() : default);
        foreach (var fielder in OutFielders)
        {
            if (fielder.Bystander.IsCelebrating)
            {
                RunToHero(fielder);
            }
            else if (!IsBystander(fielder))
            {
                fielder.Bystander.ComeBack();
            }
            else if (isLive && fielder.Script.IsAtEase)
            {
                var (place, pace) = Errand(fielder, ball);
                fielder.Bystander.Go(AroundOthers(fielder, place), pace, ball);
            }
            else
            {
                fielder.Bystander.Stay();
            }
        }
    }

    /// <summary>A striker who stays at home leaves the stumps to the keeper: a step down the pitch, and one aside.</summary>
    private Vector3 StepForKeeper()
    {
        var way = batsmanTransform.Position - wicketKeeperTransform.Position;
        return way.Length() < KeepersRoom ? new Vector3(way.X < 0 ? -.6f : .6f, 0, -1.2f) : default;
    }

    /// <summary>All come to who took the wicket, from wherever they stand.</summary>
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

    /// <summary>After a throw that misses play needs everybody where it has him.</summary>
    private bool IsBystander(Fielder fielder) => !isDirectHitMissed && (!activeFielderNumber.Contains(fielder.Slot) || fielder.Is(
        FielderAction.StopChasing, FielderAction.StopAndWatchOtherFielder, FielderAction.StopImmediately, FielderAction.SuddenStop, FielderAction.Throw,
        FielderAction.DiveEnd, FielderAction.MisfieldDisappointmentEnd));

    private (Vector3 Place, float Pace) Errand(Fielder fielder, Vector3 ball)
    {
        if (fielder.Slot == backUp.Keepers || fielder.Slot == backUp.Bowlers)
        {
            return isDead ? (fielder.Bystander.Place, 0) : BackUp(fielder, fielder.Slot == backUp.Keepers ? stump1Spot : stump2Spot, ball);
        }
        if (fielder.Is(FielderAction.DiveEnd, FielderAction.MisfieldDisappointmentEnd) && !ballPickedByFielder)
        {
            return (ball, ballOnboundaryLine ? 0 : ChasingOnPace);
        }
        var isBeaten = activeFielderNumber.Contains(fielder.Slot) && !fielder.Is(FielderAction.Throw) && !isFielderthrown;
        return isBeaten ? (OutOfTheWay(fielder, ball), GivingWayPace) : (fielder.Place * (1 - WayIn / Math.Max(GroundPlan.FromCentre(fielder.Place), 2 * WayIn)), WalkingInPace);
    }

    /// <summary>At either end whoever is nearest to where the ball would go if nobody held it.</summary>
    private (int Keepers, int Bowlers) ChooseBackUp()
    {
        var keepers = Nearest(Behind(stump1Spot), except: 0);
        return (keepers, Nearest(Behind(stump2Spot), keepers));

        int Nearest(Vector3 place, int except) => OutFielders
            .Where(fielder => fielder.Slot != except && !activeFielderNumber.Contains(fielder.Slot) && GroundPlan.Distance(fielder.Bystander.Place, place) < FarthestBackUp)
            .MinBy(fielder => GroundPlan.Distance(fielder.Bystander.Place, place))?.Slot ?? -1;
    }

    /// <summary>He is there as the ball comes, and never before the camera that films the wicket.</summary>
    private (Vector3 Place, float Pace) BackUp(Fielder fielder, SceneObject wicket, Vector3 ball)
    {
        var (from, place) = (fielder.Bystander.Place, Behind(wicket));
        if (shot == LiveShot.Wicket)
        {
            var sight = Vector3.Normalize((wicket.Position - mainCamera.Owner.Position) with { Y = 0 });
            var aside = new Vector3(sight.Z, 0, -sight.X);
            aside *= Vector3.Dot(from - wicket.Position, aside) < 0 ? -1 : 1;
            place += aside * Math.Max(0, RoomToSee - Vector3.Dot(place - wicket.Position, aside));
        }
        var seconds = GroundPlan.Distance(ball, wicket.Position) / ThrowPace + (isFielderthrown ? 0 : SecondsToThrow);
        return (place, Math.Clamp(GroundPlan.Distance(from, place) / Math.Max(seconds, .1f), SlowestBackUp, QuickestBackUp));
    }

    private Vector3 Behind(SceneObject wicket) =>
        wicket.Position with { Y = 0 } + GroundPlan.Direction(GroundPlan.Bearing(thrownFrom, wicket.Position)) * BehindWicket;

    /// <summary>He runs out of the way of the throw and of the camera, which both look along one line; the ball goes to the other side.</summary>
    private Vector3 OutOfTheWay(Fielder fielder, Vector3 ball)
    {
        var (bystander, eye) = (fielder.Bystander, mainCamera.Owner.Position);
        var outwards = GroundPlan.Direction(GroundPlan.Bearing(eye, ball));
        var aside = new Vector3(outwards.Z, 0, -outwards.X);
        var off = Vector3.Dot(bystander.Place - eye, aside);
        bystander.Side = bystander.Side != 0 ? bystander.Side : off > Vector3.Dot(GroundPlan.Direction(ballAngle), aside) * BesideTheThrow ? 1 : -1;
        var on = GroundPlan.FromCentre(bystander.Place) < GroundPlan.Rope - 3 ? OnHisWay : 0;
        return bystander.Place + (aside * bystander.Side + outwards * on) * Math.Max(0, BesideTheThrow - off * bystander.Side);
    }

    /// <summary>Where he has to head for, so that he walks through nobody.</summary>
    private Vector3 AroundOthers(Fielder fielder, Vector3 target, float room = Elbowroom)
    {
        var place = fielder.Bystander.Place;
        foreach (var other in Everybody.Where(other => other != fielder.Body))
        {
            var way = place - SeenPlace(other);
            var apart = way.Length();
            if (apart < room && apart > .01f && Vector3.Dot(way, target - place) < 0)
            {
                // Round him on the side on which he has most of his way before him already.
                var aside = new Vector3(way.Z, 0, -way.X);
                target = place + aside * (Vector3.Dot(aside, target - place) < 0 ? -1 : 1) * 3 + way;
            }
        }
        return target;
    }

    /// <summary>Where somebody is in the picture.</summary>
    private Vector3 SeenPlace(SceneObject person) =>
        Array.IndexOf(fielderTransform, person) is >= 1 and < noOfFielders and var slot ? Fielders[slot].Bystander.Place : person.Position;

    private void ResetBystanders()
    {
        (backUp, hero) = (default, null);
        foreach (var fielder in OutFielders)
        {
            fielder.Bystander.Reset();
        }
    }
}
