namespace Game;

/// <summary>Where everybody stands in scenes that show the whole ground.</summary>
public abstract partial class GroundPlay
{
    /// <summary>How long the fielders are seen on their way before the second innings.</summary>
    public const float GatheringSeconds = 5;

    private const float WalkingIn = 2;

    /// <summary>Where the nine fielders start before the second innings, then the bowler.</summary>
    private static readonly Vector2[] introPlaces =
        [new(-17, 20), new(-42, 11), new(-45, -8), new(-23, -26), new(-13, -46), new(20, -41), new(-31, -20), new(48, 8.07f), new(30, 37), new(-2, -11)];

    /// <summary>Where the nine of them go.</summary>
    private static readonly Vector2[] gatheringPlaces =
        [new(-2.65f, 20.5f), new(-25, 10), new(-22, -9), new(-5, -5), new(-25, -25), new(13.3f, -31.5f), new(25, -8), new(20, 10), new(-41, -47)];

    /// <summary>A fielder for a scene: who took the ball last, if he is not the bowler, or anybody.</summary>
    public SceneObject getRandomFielder()
    {
        ResetFielders();
        Show([fielder10Transform], true);
        var last = Fielding.CutSceneFielder;
        Fielding.CutSceneFielder = null;
        return last is null || last == fielder10Transform ? fielderTransform[Dice.ForShow.Below(1, noOfFielders)] : last;
    }

    /// <summary>The fielders have walked out: the first field stands, whatever comes after.</summary>
    public void setFieldersAfterEntry()
    {
        for (var slot = 1; slot < noOfFielders; slot++)
        {
            fielderTransform[slot].Position = FieldSets.Place(1, slot, "right", fiveDeep: false);
        }
        wicketKeeperTransform.Position = At("WicketKeeperInitPos4RHBFast").Position;
        fielder10Transform.Position = BowlerPlace.Start("left", "right", RunUps.Of(0, 0));
    }

    /// <summary>The fielders walk to their places, and some of them towards the camera.</summary>
    public void gatherFieldersForIntro()
    {
        action = GroundAction.Parked;
        mainCamera.Enabled = false;
        for (var slot = 1; slot <= noOfFielders; slot++)
        {
            fielderTransform[slot].Position = new Vector3(introPlaces[slot - 1].X, 0, introPlaces[slot - 1].Y);
            fielderScript[slot].ResetFielderActionVariables();
            fielderScript[slot].speedValue = WalkingIn;
        }
        wicketKeeperTransform.Position = new Vector3(0, 0, 15);
        resetUmpireAction();
        new Shot(new(2, 1.5f, -24), new(-8, -62, 0), 42).Take(introCamera);
        introCamera.Owner.MoveTo(new Vector3(-2, 1.4f, -22.5f), GatheringSeconds).Ease(Ease.InOutSine);
        fielderScript[10].PlayAnimation("Idle");
        Run(setSpeedToFielders());
    }

    /// <summary>Turns a fielder towards a wicket, 0 the bowler's and 2 the striker's, or towards the side of the pitch, 1.</summary>
    /// <returns>Where that is, in degrees as strokes are counted.</returns>
    public float getAngleBetweenGO(SceneObject fielder, int status)
    {
        Vector3? point = status switch
        {
            0 => directHitStump2Spot.Position,
            1 => new Vector3(-10, 0, -7),
            2 => directHitStump1Spot.Position,
            _ => null,
        };
        if (point is not { } place)
        {
            return 0;
        }
        Fielding.Face(fielder, place);
        return GroundPlan.Bearing(fielder.Position, place);
    }

    private IEnumerator<Wait> setSpeedToFielders()
    {
        yield return .075f;
        foreach (var fielder in Fielding.OutFielders)
        {
            fielder.Script.UpdateSpeed();
            fielder.Script.PlayAnimation("Locomotion");
        }
        wicketKeeperAnimation.crossFadeCatch("Idle", .1f);
        while (action == GroundAction.Parked)
        {
            yield return 0;
            for (var slot = 1; slot < noOfFielders; slot++)
            {
                WalkTowards(fielderTransform[slot], gatheringPlaces[slot - 1]);
            }
        }
    }

    private static void WalkTowards(SceneObject fielder, Vector2 place)
    {
        var target = new Vector3(place.X, 0, place.Y);
        Fielding.Face(fielder, target);
        fielder.Position += GroundPlan.Direction(90 - fielder.Angles.Y) * WalkingIn * Clock.Delta;
    }

    /// <summary>The batsmen talk in the middle while a chart is shown beside them.</summary>
    private void positionTheBatsmen()
    {
        mainUmpireAnimation.reset();
        sideUmpireAnimation.reset();
        Fielding.Face(mainUmpireTransform, sideUmpireTransform.Position);
        Fielding.Face(sideUmpireTransform, mainUmpireTransform.Position);
        (batsmanTransform.Position, runnerTransform.Position) = (new Vector3(-3, 0, 0), new Vector3(-3, 0, -1));
        Fielding.Face(batsmanTransform, runnerTransform.Position);
        Fielding.Face(runnerTransform, batsmanTransform.Position);
        strikerScript._playAnimation("Idle5");
        runnerScript._playAnimation("Idle5");
    }
}
