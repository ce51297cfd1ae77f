namespace Game;

/// <summary>Nobody needs his run: he waits at home, makes room, strolls, rejoices or leaves.</summary>
public abstract partial class BatsmanPlay
{
    /// <summary>Metres a second at which he walks on after a boundary.</summary>
    private const float JoyfulSpeed = 1.5f;

    /// <summary>For which he stays behind his line after the ball is dead.</summary>
    private const float SecondsAtHome = .5f;

    /// <summary>Share of what he does first when he is out.</summary>
    private const float ShareToTakeItIn = .8f;

    private const string WalksOff = "WalksOff";

    private SideSteps sideSteps = new();

    private Vector3 stood;

    /// <summary>Where play takes him in a second.</summary>
    public Vector3 Way { get; private set; }

    /// <summary>What he does as he walks on after a boundary.</summary>
    private string joy = "";

    /// <summary>Metres a second at which he is about to walk down the pitch, from when on, and what he does until then.</summary>
    private (float Pace, float From, string State) stroll;

    /// <summary>He has time: he walks down the pitch, once those at the stumps have lowered the ball.</summary>
    public void Stroll(SceneObject towards, float pace)
    {
        if (action == BatsmanAction.None && !isBatsmanDiving)
        {
            (targetObj, stroll) = (towards, (pace, Clock.Now + SecondsAtHome, anim.State));
        }
    }

    /// <summary>
    /// Home with nothing to do, he leans out towards the pitch for another run. Once others have the ball he grounds his bat and
    /// stands up.
    /// </summary>
    public void WaitAtHome(bool isFielded)
    {
        var isDone = isFielded
            ? IsLingering || (ShotVariables.optimalShotTable.ContainsKey(currentAnimPlaying) && anim.Progress >= 1)
            : currentAnimPlaying.StartsWith("BatsmanIdle_PostShot", StringComparison.Ordinal)
                || (currentAnimPlaying.Contains("BacktoIdle", StringComparison.Ordinal) && anim.Progress >= 1);
        if (isDone && action == BatsmanAction.None && !isBatsmanDiving)
        {
            Owner.Angles = new Vector3(0, Owner.Position.Z > 0 ? 180 : 0, 0);
            var waits = isFielded ? $"EasesAtCrease{Dice.ForShow.UpTo(1, 3)}" : "LingerAtCrease";
            _crossFade(waits, SecondsToRest / getClipLength(waits));
        }
    }

    /// <summary>He is home, and out of his ground as far as he dares.</summary>
    public bool IsLingering => anim.State == "LingerAtCrease";

    /// <summary>Gives others room beside the place that he has in play, step by step.</summary>
    /// <param name="way">How far he shall be away from there.</param>
    public void StepAside(Vector3 way)
    {
        (Way, stood) = ((Owner.Position - stood) / Clock.Delta, Owner.Position);
        if (sideSteps.Towards(way))
        {
            Figure?.ShowAt(Owner.ToLocal(Owner.Position + sideSteps.Way), 0);
        }
    }

    /// <summary>He is put in his place for another ball.</summary>
    public void StandInPlace()
    {
        sideSteps = new();
        joy = "";
        stroll = default;
    }

    /// <summary>Out: he takes it in, and then he goes, with his bat under his arm.</summary>
    /// <param name="state">How he takes it.</param>
    /// <param name="towards">Where he goes.</param>
    public void TakeLeave(string state, Vector3 towards)
    {
        if (action != BatsmanAction.None || anim.State == WalksOff)
        {
            return;
        }
        if (anim.State != state)
        {
            anim.Speed = 1;
            _crossFade(state, .08f);
        }
        else if (anim.Progress > ShareToTakeItIn)
        {
            Owner.TurnTo(Aim.Angles(Owner.Position, towards) with { X = 0 }, .8f);
            _crossFade(WalksOff, .06f);
        }
    }

    /// <summary>The ball is over the rope: he runs no more, and enjoys it as he walks on.</summary>
    public void Rejoice(string how, SceneObject towards)
    {
        if (!IsRejoicing && !isBatsmanDiving)
        {
            joy = how;
            targetObj = towards;
            batsmanSpeed = 0;
            anim.Speed = 1;
            action = BatsmanAction.SlowDown;
        }
    }

    public bool IsRejoicing => joy.Length > 0;

    /// <summary>Before his animation moves him, or one picture would show his last pose turned round.</summary>
    private void SetOffToStroll()
    {
        var (pace, _, state) = stroll;
        stroll = default;
        if (anim.State != state)
        {
            // A scene has called him away.
            return;
        }
        action = BatsmanAction.GoBeside;
        initalBatsmanSpeed = 0;
        batsmanSpeed = pace;
        anim.Speed = 1;
        anim["Speed"] = 0;
        anim["Direction"] = 0;
        FaceTarget();
        _crossFade("WalkAndRun", .8f);
    }

    private void SlowDown()
    {
        incDecSpeed();
        anim["Speed"] = initalBatsmanSpeed;
        if (initalBatsmanSpeed <= JoyfulSpeed)
        {
            FaceTarget();
            _crossFade(joy, .1f);
            resetSpeed(0, 0);
        }
    }
}
