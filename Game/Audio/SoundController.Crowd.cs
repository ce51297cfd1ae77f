namespace Game;

/// <summary>How the spectators take part.</summary>
public sealed partial class SoundController
{
    /// <summary>How big the crowd's next cheer or groan is, from 1.</summary>
    public int weightageValue;

    /// <summary>Seconds that the crowd's next change of mood waits.</summary>
    public float delayBeforeProceeding;

    private readonly CrowdSound crowd = new();

    /// <param name="level">0 for murmur, 1 for applause, 2 for joy.</param>
    /// <param name="fade">Part of the volume that changes in a step of the game.</param>
    public void SwitchToCrowdAmbience(int level, float fade)
    {
        crowd.SwitchTo(level, fade, delayBeforeProceeding);
        delayBeforeProceeding = 0;
    }

    public void RaiseCrowdAmbienceByOneLevel() => SwitchToCrowdAmbience(Math.Min(crowd.Mood + 1, 2), crowd.Mood == 0 ? .05f : .03f);

    public void LowerCrowdAmbienceByOneLevel()
    {
        if (crowd.Mood > 0)
        {
            SwitchToCrowdAmbience(crowd.Mood - 1, .03f);
        }
    }

    /// <summary>A pause holds the crowd of a match against the computer.</summary>
    public void ToggleCrowdAmbience(bool plays)
    {
        if (IsOnGround && (!plays || Clock.Scale > 0))
        {
            crowd.Hold(!plays);
        }
    }

    public void StopCrowdAmbience() => crowd.Stop();

    /// <summary>The match is decided.</summary>
    public void LetCrowdLeave() => crowd.Leave();

    /// <param name="reaction">1 for a cheer, 0 for a gasp.</param>
    public void PlayOneTimeCrowdAmbience(int reaction) => crowd.React(reaction == 1);

    public IEnumerator<Wait> PlayCheerSoundAmbience()
    {
        crowd.Cheer(weightageValue, breaksIn: true);
        yield break;
    }

    public IEnumerator<Wait> PlayCheerAmb()
    {
        crowd.Cheer(weightageValue, breaksIn: false);
        yield break;
    }

    public IEnumerator<Wait> PlayDisappointmentAmbience()
    {
        crowd.Groan(weightageValue, breaksIn: true);
        yield break;
    }

    public IEnumerator<Wait> PlayDisAppointAmb()
    {
        crowd.Groan(weightageValue, breaksIn: false);
        yield break;
    }

    /// <summary>The crowd welcomes the next over.</summary>
    public void PlaycrowdVoice()
    {
        weightageValue = 3;
        Run(PlayCheerSoundAmbience);
    }
}
