namespace Game;

/// <summary>Where everybody stands in scenes that show the whole ground.</summary>
public abstract partial class GroundPlay
{
    private const float WalkingIn = 3;

    /// <summary>The nine fielders, then the bowler.</summary>
    private static readonly Vector2[] introPlaces =
        [new(-17, 20), new(-42, 11), new(-45, -8), new(-23, -26), new(-13, -46), new(20, -41), new(-31, -20), new(48, 8.07f), new(30, 37), new(-2, -11)];

    /// <summary>A fielder for a scene: who took the ball last, if he is not the bowler, or anybody.</summary>
    public SceneObject getRandomFielder()
    {
        ResetFielders();
        Show([fielder10Transform], true);
        var last = CutSceneFielder;
        CutSceneFielder = null;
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
        fielder10Transform.Position = BowlerPlace.Start("left", "right", "fast", default, default);
    }

    /// <summary>The fielders walk in from all over the ground, seen from the long side.</summary>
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
        var isRight = currentBatsmanHand == "right";
        new Shot(isRight ? new(48, 10, -55) : new(-57, 10, -50), new(5.25f, isRight ? -36 : 21, 0), 25).Take(introCamera);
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
        Face(fielder, place);
        return GroundPlan.Bearing(fielder.Position, place);
    }

    private IEnumerator<Wait> setSpeedToFielders()
    {
        yield return .075f;
        for (var slot = 1; slot < noOfFielders; slot++)
        {
            fielderScript[slot].UpdateSpeed();
            fielderScript[slot].PlayAnimation("Locomotion");
            Face(fielderTransform[slot], stump1Crease.Position);
        }
        wicketKeeperAnimation.crossFadeCatch("Idle", .1f);
        while (fielderScript[1].speedValue > 0)
        {
            yield return 0;
            foreach (var fielder in OutFielders)
            {
                fielder.Body.Position = fielder.Body.ToWorld(Vector3.UnitZ * fielder.Script.speedValue * Clock.Delta);
            }
        }
    }

    /// <summary>The batsmen talk in the middle while a chart is shown beside them.</summary>
    private void positionTheBatsmen()
    {
        mainUmpireAnimation.reset();
        sideUmpireAnimation.reset();
        Face(mainUmpireTransform, sideUmpireTransform.Position);
        Face(sideUmpireTransform, mainUmpireTransform.Position);
        (batsmanTransform.Position, runnerTransform.Position) = (new Vector3(-3, 0, 0), new Vector3(-3, 0, -1));
        Face(batsmanTransform, runnerTransform.Position);
        Face(runnerTransform, batsmanTransform.Position);
        strikerScript._playAnimation("Idle5");
        runnerScript._playAnimation("Idle5");
    }
}
