namespace Game;

/// <summary>A whole side reacts.</summary>
public abstract partial class ScenePlay
{
    /// <summary>The middle of the ring in which the side in the field celebrates.</summary>
    private static readonly Vector3 ringPlace = new(-5, 0, -4.4f);

    /// <summary>The side in the field is together while the man whom it got out walks off.</summary>
    public void PlayGroupCelebration()
    {
        if (Ground is not { } ground)
        {
            return;
        }
        ground.ClearStage(ringPlace, room: 0);
        ground.ShowBall(false);
        ground.fielderTransform[9].Position = parked;
        foreach (var (i, (who, clip)) in Stagings.Joy.Index())
        {
            var (away, yaw) = Stagings.InRing(i, Stagings.Joy.Length, Stagings.JoyRadius);
            var figure = FigureOf(who);
            Stand(figure, ringPlace.X + away.X, ringPlace.Z + away.Z, yaw);
            figure.Get<FielderScript>()?.ResetFielderActionVariables();
            MotionOf(who).Speed = 1;
            MotionOf(who).Play(clip);
            (MotionOf(who).Player as FigurePlayer)?.StandAnew();
        }
        var people = Stagings.Joy.Select(static each => MotionOf(each.Who)).ToList();
        Embrace.Begin(people, people, isRing: true);
        Stand(ground.mainUmpireTransform, 4.5872f, 3.0396f, 36.06f);
        ground.mainUmpireAnimation.play("Talk11");
        Stand(ground.sideUmpireTransform, 5.22f, 4.18f, 213.69f);
        ground.sideUmpireAnimation.play("Talk13");
        Attention.Join(MotionOf(Who.Umpire), MotionOf(Who.SideUmpire));
    }

    private static void Stand(SceneObject figure, float x, float z, float yaw) =>
        (figure.Position, figure.Angles) = (new Vector3(x, 0, z), new Vector3(0, yaw, 0));
}
