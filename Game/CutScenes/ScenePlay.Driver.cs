namespace Game;

/// <summary>The scenes in which figures are moved step by step, and the clock that ends them.</summary>
public abstract partial class ScenePlay
{
    /// <summary>Length of a scene when nobody says anything, in seconds.</summary>
    private const float UsualSeconds = 8.5f;

    /// <summary>When the running scene began, and the unit in which its length is counted.</summary>
    public float SceneTime, diffDivided;

    /// <summary>Which of its pictures a scene shows, from 1.</summary>
    public int BatExitCamCase, BatEntryCamCase;

    protected override void Step()
    {
        GoOnIfDressed();
        PlayStaging();
        switch (action)
        {
            case SceneAction.WalkOut: WalkOut(); break;
            case SceneAction.BatsmanExit when Running is null: WalkOff(); break;
            case SceneAction.BatsmanEntry: WalkIn(); break;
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
}
