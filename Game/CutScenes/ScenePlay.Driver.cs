namespace Game;

/// <summary>What each scene does by itself, step by step, and when it ends.</summary>
public abstract partial class ScenePlay
{
    /// <summary>Length of a scene when nobody says anything, in seconds.</summary>
    private const float UsualSeconds = 8.5f;

    /// <summary>Degrees a second round an idle fielder, and metres a second upwards in one of the views of him.</summary>
    private const float Circling = 6, Rising = .3f;

    /// <summary>When the running scene began, and the unit in which its length is counted.</summary>
    public float SceneTime, diffDivided;

    /// <summary>How long an idle fielder has been on show, and for how long he shall be: .01 a step.</summary>
    public float playbackTime, maxTimeForIdleFielderCutscene;

    /// <summary>Which of its pictures a scene shows.</summary>
    public int BatExitCamCase, BatEntryCamCase, batsmanCutSceneCamCase, batsmanStretchCamCase, batsmenSpeakingCamCase, cutSceneIndex;

    /// <summary>The clip of an idle fielder, and its number.</summary>
    public string animationStr = "";
    public int animNumber;

    /// <summary>Where the fielders go who walk in a scene, in degrees.</summary>
    public readonly float[] fielderGOAngle = new float[10];

    /// <summary>A fixed wait is over.</summary>
    private bool IsWaitOver => Clock.Now > SceneTime + .01f + diffDivided;

    protected override void Step()
    {
        PlayStaging();
        switch (action)
        {
            case SceneAction.WalkOut: WalkOut(); break;
            case SceneAction.BatsmanExit: WalkOff(); break;
            case SceneAction.BatsmanEntry: WalkIn(); break;
            case SceneAction.Ground: Show(BatEntryCamCase, 2); break;
            case SceneAction.Fielder: ShowIdleFielder(); break;
            case SceneAction.Batsman: Show(batsmanCutSceneCamCase, 1.4f); break;
            case SceneAction.BatsmanStretches: Show(batsmanStretchCamCase, 1.4f); break;
            case SceneAction.BatsmenTalk: Show(batsmenSpeakingCamCase, 1.8f); break;
            case SceneAction.Bowler when cutSceneIndex <= 2: Show(cutSceneIndex, .65f); break;
            case SceneAction.TeamGroup: GatherTeam(); break;
            case SceneAction.SecondTeamGroup: GatherTeamAgain(); break;
        }
    }

    /// <summary>A scene lasts as long as what is said during it.</summary>
    private void StartSceneClock()
    {
        SceneTime = Clock.Now;
        var seconds = UsualSeconds;
        if (CONTROLLER.sndController is { } sound)
        {
            sound.timeDiff = seconds = sound.timeDiff == 0 ? UsualSeconds : sound.timeDiff;
        }
        diffDivided = seconds / 3;
    }

    private bool IsOver(float units) => Clock.Now > SceneTime + units * diffDivided;

    /// <summary>Most scenes only move the camera until their time is up.</summary>
    private void Show(int shot, float units)
    {
        if (CutSceneCamera is not null)
        {
            SceneShots.Of(action, shot).Go(CutSceneCamera, cutSceneGO);
        }
        if (IsOver(units))
        {
            bowlNextBall();
        }
    }

    private void ShowIdleFielder()
    {
        playbackTime += .01f;
        if (playbackTime > maxTimeForIdleFielderCutscene)
        {
            destroyGO();
            nextCutScene();
        }
        else if (CutSceneCamera?.Owner is { } eye && cutSceneGO is { } fielder)
        {
            if (animationStr is "ForwardWalk" or "BackwardWalk")
            {
                eye.LookAt(fielder.Position + Vector3.UnitY);
                return;
            }
            var turn = Quaternion.CreateFromAxisAngle(-Vector3.UnitY, Circling * GroundPlay.DEG2RAD * Clock.Delta);
            eye.Position = fielder.Position + Vector3.Transform(eye.Position - fielder.Position, turn);
            eye.Angles -= new Vector3(0, Circling * Clock.Delta, 0);
            if (animNumber == 7)
            {
                eye.LookAt(fielder.Position + new Vector3(0, 1.5f, 0));
                eye.Position += new Vector3(0, Rising * Clock.Delta, 0);
            }
        }
    }

    private void GatherTeam()
    {
        Stride(1);
        if (IsWaitOver)
        {
            nextTeamGroup();
        }
    }

    private void GatherTeamAgain()
    {
        Stride(1);
        Stride(7);
        if (IsWaitOver)
        {
            nextCutScene();
        }
    }

    /// <summary>The second picture of the gathering side is not shown yet.</summary>
    private void nextTeamGroup() => nextCutScene();

    private void Stride(int slot)
    {
        if (Ground is { } ground)
        {
            ground.fielderTransform[slot].Position += GroundPlan.Direction(fielderGOAngle[slot]) * ground.fielderScript[slot].speedValue * Clock.Delta;
        }
    }
}
