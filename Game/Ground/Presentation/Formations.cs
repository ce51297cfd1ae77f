namespace Game;

/// <summary>Shows and hides the people on the ground for scenes, charts and replays.</summary>
public sealed partial class Formations(
    FieldOfPlay play, BackingUp backingUp, Cameras cameras, ChartCamera chartCamera, Dressing dressing, Holding holding,
    Placement placement)
{
    /// <summary>Metres on either side of what a scene's camera sees.</summary>
    private const float RoomForSight = 2.4f;

    private readonly SceneObject fielder11 = FieldOfPlay.At("Fielders/Fielder11");

    public void showAllPlayers(bool shown) => Show(play.Everybody, shown);

    public void showPlayers(bool shown) => showAllPlayers(shown);

    public void hideBatsmen() => Show(play.Batsmen, false);

    public void hideBatsmenAndUmpires(bool shown) => Show([play.fielder10Transform, play.wicketKeeperTransform, .. play.Batsmen, .. play.Umpires], shown);

    /// <summary>Three fielders stay to celebrate, without the ball.</summary>
    public void hideFieldersForCelebration() => Show([.. play.fielderTransform[4..], .. play.Umpires], false);

    /// <summary>
    /// Whoever does not play in a scene keeps out of its picture; in the background he stays. Nobody is on an errand of
    /// the last ball any more: he would be seen beside his place in the scene.
    /// </summary>
    /// <param name="place">The middle of the scene.</param>
    /// <param name="room">Metres round it.</param>
    public void ClearStage(Vector3 place, float room)
    {
        backingUp.ResetBystanders();
        showAllPlayers(true);
        Show(play.Everybody.Where(figure => GroundPlan.Distance(play.SeenPlace(figure), place) < room), false);
    }

    /// <summary>Nobody stands so near to a scene's camera, or before it, that he hides what it films.</summary>
    public void ClearSight(Vector3 eye, Vector3 seen) =>
        Show(play.Everybody.Where(figure => DistanceToLine(play.SeenPlace(figure), eye, seen) < RoomForSight), false);

    private static float DistanceToLine(Vector3 place, Vector3 from, Vector3 to)
    {
        var (way, there) = (new Vector2(to.X - from.X, to.Z - from.Z), new Vector2(place.X - from.X, place.Z - from.Z));
        var part = Math.Clamp(Vector2.Dot(there, way) / Math.Max(way.LengthSquared(), .01f), 0, 1);
        return Vector2.Distance(there, way * part);
    }

    /// <summary>The player's captain leaves after the toss.</summary>
    public void DestroyFielder11() => fielder11.On = false;

    /// <summary>Charts of an over are drawn on an empty ground, which the introduction's camera shows.</summary>
    public void TurnOffSkins(bool hide)
    {
        dressing.ResetStumps();
        play.introCamera.Owner.StopTweens();
        chartCamera.Leave();
        cameras.LiveViewOnly(!hide);
        play.introCamera.Enabled = hide;
        ShowBall(!hide);
        showAllPlayers(!hide);
        // Who has left the ground stays away.
        if (play.GameModelScript.inningsCompleted && CONTROLLER.currentInnings == 0)
        {
            Show(play.Batsmen, false);
        }
        else if (play.GameModelScript.inningsCompleted)
        {
            hideBatsmenAndUmpires(false);
        }
    }

    /// <summary>Nobody runs on into a scene.</summary>
    public void activateCutSceneGO(bool shown) => StopFielders(shown ? FieldOfPlay.noOfFielders : 0);

    /// <summary>The three who celebrate stand still first.</summary>
    public void forTeamCelebration(bool shown) => StopFielders(shown ? 3 : 0);

    public void ShowBall(bool shown) => play.ballTransform.On = shown;

    private void StopFielders(int last)
    {
        for (var slot = 1; slot <= last; slot++)
        {
            play.fielderScript[slot].speedValue = 0;
            play.fielderScript[slot].UpdateSpeed();
        }
    }

    /// <summary>A figure that is not shown goes on moving.</summary>
    public static void Show(IEnumerable<SceneObject> figures, bool shown)
    {
        foreach (var figure in figures)
        {
            if (figure.Get<Visual>() is { } body)
            {
                body.Enabled = shown;
            }
        }
    }
}
