namespace Game;

/// <summary>Where everybody stands in scenes that show the whole ground.</summary>
public sealed partial class Formations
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

    /// <summary>
    /// Puts the whole field in its places, and names a fielder for a scene: who took the ball last, if he is not the bowler, or
    /// anybody.
    /// </summary>
    public SceneObject getRandomFielder()
    {
        placement.ResetFielders();
        Show([play.fielder10Transform], true);
        var last = holding.CutSceneFielder;
        holding.OnShown();
        return last is null || last == play.fielder10Transform ? play.fielderTransform[Dice.ForShow.Below(1, FieldOfPlay.noOfFielders)] : last;
    }

    /// <summary>The fielders have walked out: the first field stands, whatever comes after.</summary>
    public void setFieldersAfterEntry()
    {
        for (var slot = 1; slot < FieldOfPlay.noOfFielders; slot++)
        {
            play.fielderTransform[slot].Position = FieldSets.Place(1, slot, "right", fiveDeep: false);
        }
        play.wicketKeeperTransform.Position = FieldOfPlay.At("WicketKeeperInitPos4RHBFast").Position;
        play.fielder10Transform.Position = BowlerPlace.Start("left", "right", RunUps.Of(0, 0));
    }

    /// <summary>The fielders walk to their places, and some of them towards the camera.</summary>
    public void gatherFieldersForIntro()
    {
        play.Park();
        play.mainCamera.Enabled = false;
        for (var slot = 1; slot <= FieldOfPlay.noOfFielders; slot++)
        {
            play.fielderTransform[slot].Position = new Vector3(introPlaces[slot - 1].X, 0, introPlaces[slot - 1].Y);
            play.fielderScript[slot].ResetFielderActionVariables();
            play.fielderScript[slot].speedValue = WalkingIn;
        }
        play.wicketKeeperTransform.Position = new Vector3(0, 0, 15);
        resetUmpireAction();
        new Shot(new(-10, 1.4f, -24), new(1.5f, -85, 0), 20).Take(play.introCamera);
        play.introCamera.Owner.TurnTo(new Vector3(2, -57, 0), GatheringSeconds).Ease(Ease.InOutSine);
        play.fielderScript[10].PlayAnimation("Idle");
        play.Run(setSpeedToFielders());
    }

    /// <summary>Both umpires are back at their places.</summary>
    public void resetUmpireAction()
    {
        var isRight = play.IsRightHander;
        resetUmpirePosAfterToss();
        play.mainUmpireAnimation.reset();
        play.sideUmpireTransform.Position = new Vector3(isRight ? 24 : -24, 0, 9);
        play.sideUmpireTransform.Angles = new Vector3(0, isRight ? 270 : 90, 0);
        play.sideUmpireAnimation.reset();
    }

    public void resetUmpirePosAfterToss() => (play.mainUmpireTransform.Position, play.mainUmpireTransform.Angles) = (play.mainUmpirePlace, default);

    /// <summary>Turns a fielder towards a wicket, 0 the bowler's and 2 the striker's, or towards the side of the pitch, 1.</summary>
    /// <returns>Where that is, in degrees as strokes are counted.</returns>
    public float getAngleBetweenGO(SceneObject fielder, int status)
    {
        Vector3? point = status switch
        {
            0 => play.directHitStump2Spot.Position,
            1 => new Vector3(-10, 0, -7),
            2 => play.directHitStump1Spot.Position,
            _ => null,
        };
        if (point is not { } place)
        {
            return 0;
        }
        Placement.Face(fielder, place);
        return GroundPlan.Bearing(fielder.Position, place);
    }

    private IEnumerator<Wait> setSpeedToFielders()
    {
        yield return .075f;
        foreach (var fielder in play.OutFielders)
        {
            fielder.Script.UpdateSpeed();
            fielder.Script.PlayAnimation("Locomotion");
        }
        play.wicketKeeperAnimation.crossFadeCatch("Idle", .1f);
        while (play.action == GroundAction.Parked)
        {
            yield return 0;
            for (var slot = 1; slot < FieldOfPlay.noOfFielders; slot++)
            {
                WalkTowards(play.fielderTransform[slot], gatheringPlaces[slot - 1]);
            }
        }
    }

    private static void WalkTowards(SceneObject fielder, Vector2 place)
    {
        var target = new Vector3(place.X, 0, place.Y);
        Placement.Face(fielder, target);
        fielder.Position += GroundPlan.Direction(90 - fielder.Angles.Y) * WalkingIn * Clock.Delta;
    }

    /// <summary>The batsmen talk in the middle while a chart is shown beside them.</summary>
    private void positionTheBatsmen()
    {
        play.mainUmpireAnimation.reset();
        play.sideUmpireAnimation.reset();
        Placement.Face(play.mainUmpireTransform, play.sideUmpireTransform.Position);
        Placement.Face(play.sideUmpireTransform, play.mainUmpireTransform.Position);
        (play.batsmanTransform.Position, play.runnerTransform.Position) = (new Vector3(-3, 0, 0), new Vector3(-3, 0, -1));
        Placement.Face(play.batsmanTransform, play.runnerTransform.Position);
        Placement.Face(play.runnerTransform, play.batsmanTransform.Position);
        play.strikerScript._playAnimation("Idle5");
        play.runnerScript._playAnimation("Idle5");
    }

    /// <summary>Only the main camera stays on, for the chart of all overs.</summary>
    public void hideAllCamera()
    {
        cameras.LiveViewOnly(true);
        positionTheBatsmen();
        // At once, or the batsmen would hop there in the view of the last ball.
        positionMainCameraForBarChart();
    }

    public void positionMainCameraForBarChart()
    {
        play.mainCamera.Enabled = true;
        play.mainCamera.FieldOfView = 46;
        play.mainCamera.Owner.Position = new Vector3(0, 30, -78);
        play.mainCamera.Owner.LookAt(new Vector3(0, 3, 6));
    }
}
