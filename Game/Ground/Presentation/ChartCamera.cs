namespace Game;

/// <summary>The introduction's camera flies over the empty ground while a chart is drawn on it.</summary>
public sealed class ChartCamera(Camera lens)
{
    private const float Risen = 30;

    /// <summary>What the camera hangs on where it flies in an arc.</summary>
    private readonly SceneObject introCameraPivot = new("IntroCameraPivot");

    /// <summary>Up from behind the bowler until the whole field can be seen.</summary>
    public void FilmWagonWheel()
    {
        Film(new(new(0, 8, -70), new(35, 0, 0), 86));
        introCameraPivot.Vary(0, 1, 1, _ => { }).Then(() =>
        {
            Hang(new Vector3(0, 0, 35), default);
            introCameraPivot.TurnTo(new Vector3(Risen, 0, 0), 3).RealTime();
        });
    }

    /// <summary>Along the pitch from the side, then round to behind the striker.</summary>
    public void FilmBowlingSimulation()
    {
        Film(new(new(-12, 2, -10), new(5, 90, 0), 60));
        lens.Owner.MoveTo(new Vector3(-15, 2, 10), 3).Ease(Ease.OutSine).RealTime().Then(() =>
        {
            Hang(new Vector3(0, 2, 10), new Vector3(0, 60, 0));
            introCameraPivot.MoveTo(new Vector3(0, 1.5f, -1), 2).Ease(Ease.OutSine).RealTime();
            introCameraPivot.TurnTo(new Vector3(0, 150, 0), 2).Ease(Ease.OutSine).RealTime();
        });
    }

    /// <summary>The chart is over, or another one begins.</summary>
    public void Leave()
    {
        introCameraPivot.StopTweens();
        lens.Owner.PutUnder(null, stay: true);
        lens.FieldOfView = 40;
    }

    private void Film(Shot from)
    {
        Leave();
        from.Take(lens);
    }

    private void Hang(Vector3 place, Vector3 angles)
    {
        (introCameraPivot.Position, introCameraPivot.Angles) = (place, angles);
        lens.Owner.PutUnder(introCameraPivot, stay: true);
    }
}
