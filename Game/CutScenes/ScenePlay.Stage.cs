/*
 * Runs one staged scene at a time, from placing its cast to the callback that carries the match
 * on. Play sets the actors in place, starts their clips and films the first picture. PlayStaging
 * has to be called repeatedly while the scene lasts: it moves the camera and watches the leader,
 * the first of the cast. A scene that runs out and one that is cut short both leave through
 * EndStaging.
 */
namespace Game;

/// <summary>Plays whatever a <see cref="Staging"/> says.</summary>
public abstract partial class ScenePlay
{
    /// <summary>Seconds after which a scene ends even if its leader never comes to the end.</summary>
    private const float Grace = 2;

    private Staging.Take? take;
    private Action? afterStaging;
    private SceneObject? leader;
    private float stagingBegan, stagingSeconds;

    /// <summary>What is on show; nothing between two scenes.</summary>
    public Staging? Running { get; private set; }

    /// <summary>Begins a scene. It ends by itself or by <see cref="EndStaging"/>, and then goes on exactly once.</summary>
    public void Play(Staging scene, Action goOn)
    {
        (Running, afterStaging) = (scene, goOn);
        if (Ground is not { } ground)
        {
            // Without a ground nothing is shown, but the callback still runs at once, so whoever
            // waits for the scene is not left hanging.
            EndStaging();
            return;
        }
        Clock.Scale = 1;
        ground.StopPostAnim();
        ground.ShowBall(false);
        ground.ClearStage(scene);
        foreach (var actor in scene.Cast)
        {
            Act(actor);
        }
        foreach (var (one, other, grip, from, to) in scene.Meetings)
        {
            Handshake.Begin(MotionOf(one), MotionOf(other), grip, from, to);
        }
        leader = FigureOf(scene.Cast[0].Who);
        (stagingBegan, stagingSeconds) = (Clock.Now, MotionOf(scene.Cast[0].Who).Length(scene.Cast[0].Clip) * scene.Until / scene.Cast[0].Speed);
        take = ChooseTake(scene);
        TakeOver(ground);
        CutSceneCamera!.FieldOfView = take.View;
        Film(scene, take);

        void Act(Staging.Actor actor)
        {
            var (figure, motion) = (FigureOf(actor.Who), MotionOf(actor.Who));
            figure.On = true;
            figure.Get<Visual>()!.Enabled = true;
            (figure.Position, figure.Angles) = (scene.OnGround(new Vector3(actor.X, 0, actor.Z)), new Vector3(0, scene.Yaw + actor.Yaw, 0));
            figure.Get<BatsmanPlay>()?.resetBatsmanAction();
            figure.Get<BatsmanPlay>()?.resetLayerVal();
            figure.Get<FielderScript>()?.ResetFielderActionVariables();
            (motion.Mirrored, motion.Travels, motion.Speed) = (false, true, actor.Speed);
            motion.Play(actor.Clip);
        }
    }

    /// <summary>Ends what a staging shows, if any does, and goes on from there.</summary>
    public void EndStaging()
    {
        // Both fields are emptied before the call, because the callback may itself begin a scene,
        // which clearing them afterwards would wipe out. A second call finds null and does
        // nothing.
        var goOn = afterStaging;
        (Running, afterStaging) = (null, null);
        goOn?.Invoke();
    }

    /// <summary>A leader who does something else than he should has finished.</summary>
    private void PlayStaging()
    {
        if (Running is not { } scene || take is null)
        {
            return;
        }
        Film(scene, take);
        var lead = leader!.Get<Motion>()!;
        if (lead.State != scene.Cast[0].Clip || lead.Progress >= scene.Until || Clock.Now > stagingBegan + stagingSeconds + Grace)
        {
            EndStaging();
        }
    }

    private void Film(Staging scene, Staging.Take shot)
    {
        var part = Math.Clamp((Clock.Now - stagingBegan) / stagingSeconds, 0, 1);
        // Eases the camera in and out: a quarter of the time covers about .16 of the way, half
        // covers half.
        part = part * part * (3 - 2 * part);
        var (from, to) = (shot.From, shot.To);
        // Plain numbers are blended, not the shorter arc: from 350 to 10 the camera swings through
        // 180.
        var bearing = float.Lerp(from.Bearing, to.Bearing, part);
        var way = GroundPlan.Direction(bearing) * float.Lerp(from.Distance, to.Distance, part);
        var eye = CutSceneCamera!.Owner;
        // The blended height replaces the Y of At instead of adding to it.
        eye.Position = scene.OnGround(way + shot.At with { Y = float.Lerp(from.Height, to.Height, part) });
        eye.LookAt(scene.OnGround(shot.At));
    }

    protected virtual Staging.Take ChooseTake(Staging scene)
    {
        var drawn = ChooseWay(scene.Takes.Sum(each => each.Share));
        // Each take uses up its share of the draw until it falls below zero. With shares 1 and 2,
        // a draw of 0 picks the first, 1 or 2 the second; a draw as high as the sum would find
        // none.
        return Array.Find(scene.Takes, each => (drawn -= each.Share) < 0)!;
    }

    private static SceneObject FigureOf(string who) => Scene.Current.Find(who)!;

    private static Motion MotionOf(string who) => FigureOf(who).Get<Motion>()!;
}
