namespace Game;

/// <summary>Plays whatever a <see cref="Staging"/> says. All scenes share its camera, and those who stand in for the batsmen.</summary>
public sealed class Stage(ScenePlay scenes, MatchPlay match)
{
    /// <summary>Seconds after which a scene ends even if its leader never comes to the end.</summary>
    private const float Grace = 2;

    /// <summary>Where a figure waits that is not on show.</summary>
    public static readonly Vector3 Parked = new(5000);

    /// <summary>The batsmen who stand in for others in close pictures.</summary>
    public readonly SceneObject? batsmanCutScene = Scene.Current.Find("Batsman_CutScene"), runnerCutScene = Scene.Current.Find("Runner_CutScene");

    public readonly Camera? CutSceneCamera = Scene.Current.Find("CutSceneCamera")?.Get<Camera>();

    private Staging.Take? take;
    private Action? afterStaging;
    private SceneObject? leader;
    private float stagingBegan, stagingSeconds;

    /// <summary>What is on show; nothing between two scenes.</summary>
    public Staging? Running { get; private set; }

    /// <summary>Begins a scene. It ends by itself or by <see cref="EndStaging"/>, and then goes on exactly once.</summary>
    /// <param name="begins">What comes with its first picture.</param>
    public void Play(Staging scene, Action goOn, Action? begins = null)
    {
        (Running, afterStaging) = (scene, goOn);
        if (scenes.Ground is not { } ground)
        {
            EndStaging();
            return;
        }
        take = null;
        Clock.Scale = 1;
        ground.Batting.StopPostAnim();
        scenes.ChangingRoom.AwaitPeople(() =>
        {
            begins?.Invoke();
            Begin(scene, ground);
        });
    }

    private void Begin(Staging scene, GroundPlay ground)
    {
        ground.Formations.ShowBall(scene.HasBall);
        TakeOver(ground);
        ground.Formations.ClearStage(scene.Place, scene.Room);
        // The bowler with the ball is filmed in one way, which costs no draw.
        take = scene.HasBall ? scene.Takes[0] : scenes.ChooseTake(scene);
        take = scene.IsAtTheStumps && Who.IsLeftHanded(scene.Cast[0].Who) ? take.Mirrored : take;
        ClearTheView(scene, take, ground.Formations);
        foreach (var actor in scene.Cast)
        {
            Act(scene, actor);
        }
        BringTogether(scene);
        if (scene.HasBall)
        {
            ground.Bowling.GiveBallToBowler();
        }
        leader = FigureOf(scene.Cast[0].Who);
        (stagingBegan, stagingSeconds) = (Clock.Now, SecondsOf(scene));
        CutSceneCamera!.FieldOfView = take.View;
        Film(scene, take);
    }

    /// <summary>Nobody stands before the lens, wherever it goes.</summary>
    private static void ClearTheView(Staging scene, Staging.Take take, Formations formations)
    {
        for (var part = 0f; part <= 1; part += .25f)
        {
            var along = WayOf(scene, scene.Cast[0]) * (scene.Seconds ?? 0) * part;
            formations.ClearSight(EyeOf(scene, take, part) + along, scene.OnGround(take.At) + along);
        }
    }

    /// <summary>Puts somebody in his place and has him begin.</summary>
    private void Act(Staging scene, Staging.Actor actor)
    {
        var (figure, motion) = (FigureOf(actor.Who), MotionOf(actor.Who));
        figure.On = true;
        figure.Get<Visual>()!.Enabled = true;
        (figure.Position, figure.Angles) = (scene.OnGround(new Vector3(actor.X, 0, actor.Z)), new Vector3(0, scene.Yaw + actor.Yaw, 0));
        figure.Get<BatsmanPlay>()?.resetBatsmanAction();
        figure.Get<BatsmanPlay>()?.resetLayerVal();
        figure.Get<FielderScript>()?.ResetFielderActionVariables();
        motion.Speed = actor.Pace > 0 ? Who.ClipsOf(actor.Who).SpeedAt(actor.Pace, actor.Clip) : actor.Speed;
        (motion.Mirrored, motion.Travels) = (!actor.IsRightHanded && Who.IsLeftHanded(actor.Who), true);
        motion.Play(actor.Clip, scene.From + actor.Ahead);
        if (motion.Player is FigurePlayer player)
        {
            player.StandAnew();
            player.HasLost = actor.LosesTo == scenes.Ceremony.wonBy;
        }
    }

    /// <summary>Whose hands and eyes meet.</summary>
    private void BringTogether(Staging scene)
    {
        foreach (var people in scene.Together)
        {
            HandCues.Join(MotionsOf(people));
        }
        foreach (var people in scene.Embracing)
        {
            Embrace.BeginHug(MotionOf(people[0]), MotionOf(people[1]), isCut: true);
        }
        foreach (var people in scene.Rows)
        {
            Embrace.BeginRow(MotionsOf(people));
        }
        if (scene.IsPosed)
        {
            Attention.Give(CutSceneCamera!.Owner, MotionsOf(scene.Cast.Select(static actor => actor.Who)));
        }
        foreach (var people in scene.Talking)
        {
            Attention.Join(MotionsOf(people));
        }
    }

    /// <summary>As long as it is to take, or until the leader's clip comes to its end.</summary>
    private static float SecondsOf(Staging scene)
    {
        var leader = MotionOf(scene.Cast[0].Who);
        return scene.Seconds ?? leader.Length(scene.Cast[0].Clip) * (scene.Until - scene.From) / leader.Speed;
    }

    /// <summary>Ends what a staging shows, if any does, and goes on from there.</summary>
    public void EndStaging()
    {
        var goOn = afterStaging;
        StopStaging();
        goOn?.Invoke();
    }

    /// <summary>Whoever waited for the end has gone on by himself. The last picture stays until there is another one.</summary>
    public void StopStaging()
    {
        (Running, afterStaging) = (null, null);
        scenes.ChangingRoom.Forget();
    }

    /// <summary>Nothing is on show any more.</summary>
    public void LeaveStage()
    {
        StopStaging();
        GiveBack();
        hideBatsmanCutScene(2, false);
    }

    /// <summary>One sees what the camera of the scenes sees, and no page of play.</summary>
    public void TakeOver(GroundPlay ground)
    {
        match.cutScenePreview();
        AnimationManager.GiveWay();
        ground.Cameras.turnOffAllCameraForCutScenes();
        (CutSceneCamera!.Enabled, CutSceneCamera.Near, CONTROLLER.CanBlinkEye) = (true, .3f, true);
    }

    /// <summary>The cameras of play show theirs again.</summary>
    public void GiveBack() => CutSceneCamera?.Enabled = false;

    /// <summary>Shows or hides the batsmen who stand in for others in scenes.</summary>
    /// <param name="which">0 the batsman, 1 the runner, 2 both.</param>
    public void hideBatsmanCutScene(int which, bool shown)
    {
        foreach (var (figure, number) in new[] { (batsmanCutScene, 0), (runnerCutScene, 1) })
        {
            if (figure is not null)
            {
                figure.Position = shown ? figure.Position : Parked;
                figure.On = which == 2 || which == number ? shown : figure.On;
            }
        }
    }

    /// <summary>A leader who does something else than he should has finished.</summary>
    public void PlayStaging()
    {
        if (Running is not { } scene || take is null)
        {
            return;
        }
        foreach (var actor in scene.Cast.Where(static actor => actor.Pace > 0))
        {
            FigureOf(actor.Who).Position += WayOf(scene, actor) * Clock.Delta;
        }
        Film(scene, take);
        var lead = leader!.Get<Motion>()!;
        var isOver = scene.Seconds is { } seconds ? Clock.Now > stagingBegan + seconds : lead.Progress >= scene.Until;
        if (lead.State != scene.Cast[0].Clip || isOver || Clock.Now > stagingBegan + stagingSeconds + Grace)
        {
            Continue(scene);
        }
    }

    /// <summary>How far the scene moves him in a second.</summary>
    private static Vector3 WayOf(Staging scene, Staging.Actor actor) => GroundPlan.Direction(90 - scene.Yaw - actor.Yaw) * actor.Pace;

    private void Continue(Staging scene)
    {
        if (scene.Next is { } next)
        {
            if (next.IsSad)
            {
                scenes.Ceremony.TurnToLosers();
            }
            Play(next, afterStaging!);
        }
        else
        {
            EndStaging();
        }
    }

    private void Film(Staging scene, Staging.Take shot)
    {
        var part = Math.Clamp((Clock.Now - stagingBegan) / stagingSeconds, 0, 1);
        part = part * part * (3 - 2 * part);
        var eye = CutSceneCamera!.Owner;
        var lead = scene.Cast[0];
        var along = scene.IsFollowed || lead.Pace > 0 ? leader!.Position - scene.OnGround(new Vector3(lead.X, 0, lead.Z)) : default;
        eye.Position = EyeOf(scene, shot, part) + along;
        eye.LookAt(scene.OnGround(shot.At) + along);
    }

    /// <summary>Where the camera is after a part of its way, from 0 to 1.</summary>
    private static Vector3 EyeOf(Staging scene, Staging.Take shot, float part)
    {
        var (from, to) = (shot.From, shot.To);
        var way = GroundPlan.Direction(float.Lerp(from.Bearing, to.Bearing, part)) * float.Lerp(from.Distance, to.Distance, part);
        return scene.OnGround(way + shot.At with { Y = float.Lerp(from.Height, to.Height, part) });
    }

    private static SceneObject FigureOf(string who) => Scene.Current.Find(who)!;

    private static Motion MotionOf(string who) => FigureOf(who).Get<Motion>()!;

    private static Motion[] MotionsOf(IEnumerable<string> people) => [.. people.Select(MotionOf)];
}
