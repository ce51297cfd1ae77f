namespace Game;

/// <summary>The main camera of a live ball: a long lens, which must look past everybody who is nearer to it than what happens.</summary>
internal sealed class LiveCamera(FilmedPlay play, Camera lens, CameraSystem rig)
{
    /// <summary>Metres from the camera within which nobody is in its picture.</summary>
    private const float ClearMetres = 24;

    /// <summary>Pixels beside the picture at which nothing of a man shows any more.</summary>
    private const float PixelsOfAMan = 120;

    /// <summary>The part of the picture's height that the score strip covers: no hat looks out from behind it.</summary>
    private const float ScoreStrip = .12f;

    public Camera Lens => lens;

    /// <summary>Moves it from place to place.</summary>
    public CameraSystem Rig => rig;

    /// <summary>Turns and zooms it.</summary>
    public CameraHand Hand { get; } = new(lens);

    public Vector3 Place => lens.Owner.Position;

    /// <summary>Who gets the ball now would appear out of nothing in the middle of the picture.</summary>
    public bool LacksWhoComes => LeftOutTaker is { } man && IsSeen(man);

    private SceneObject? LeftOutTaker => (play.Holder ?? play.Next?.Body) is { } man && lens.Without.Contains(man) ? man : null;

    /// <summary>1 where something that goes this way flies to the right across the picture of a camera, -1 where to the left.</summary>
    public static float SideOf(Vector3 eye, Vector3 place, Vector3 way) => MathF.CopySign(1, Vector3.Cross(way, eye - place).Y);

    public void LeaveOut(IEnumerable<SceneObject> people) => lens.Without = [.. people];

    /// <summary>Everybody who is so near to a place, with the stumps there.</summary>
    public IEnumerable<SceneObject> NearTo(Vector3 place, float metres) => play.Everybody.Where(man => GroundPlan.Distance(place, play.SeenPlace(man)) < metres)
        .Concat(play.Wickets.Where(stumps => GroundPlan.Distance(place, stumps.Position) < metres));

    /// <summary>
    /// Nobody vanishes before the viewer's eyes: whoever is in the picture already runs out of it. And who may still get the ball
    /// comes into it on his feet.
    /// </summary>
    public void LeaveOutWhoIsNear() => LeaveOut(lens.Without.Union(NearTo(Place, ClearMetres).Except(play.Hopefuls).Where(one => !IsSeen(one))));

    /// <summary>Who goes for the ball is seen: if the first one misses it, the next one gets it.</summary>
    public void ShowWhoComes()
    {
        if (LeftOutTaker is { } man)
        {
            LeaveOut(lens.Without.Where(other => other != man));
        }
    }

    /// <summary>Umpires neither come nor go where one sees it: outside the picture they leave it until the throw comes back to them.</summary>
    public void LeaveUmpiresBehind()
    {
        var comesBack = play.Ball.Status == BallStatus.Throw;
        foreach (var umpire in play.Umpires)
        {
            if (lens.Without.Contains(umpire) == comesBack && !IsSeen(umpire))
            {
                LeaveOut(comesBack ? lens.Without.Where(other => other != umpire) : lens.Without.Append(umpire));
            }
        }
    }

    private bool IsSeen(SceneObject man)
    {
        var head = lens.OnScreen(play.SeenPlace(man) + Vector3.UnitY * Framing.Tall);
        return head.Z > 0 && head.X > -PixelsOfAMan && head.X < App.Size.X + PixelsOfAMan && head.Y > App.Size.Y * ScoreStrip;
    }
}
