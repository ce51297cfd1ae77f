namespace Game;

/// <summary>What play asks to be heard.</summary>
public sealed partial class SoundController
{
    /// <summary>Dots of the over, for the choice of a remark.</summary>
    public static int dotBallCount;

    public bool hatTrick, isSingleRunCompleted;

    public string mybowlerSideChange = "";

    /// <param name="code">See <see cref="BatSound"/>.</param>
    public void PlayOnFieldSoundFx(int code)
    {
    }

    /// <summary>A pause of the match holds what is being said.</summary>
    public void ToggleCommentaryPlayPause(bool plays)
    {
    }

    public void ToggleCrowdAmbience(bool plays)
    {
    }

    public void SkipCommentary()
    {
    }

    public void DestroyCommentaryAB()
    {
    }

    public IEnumerator<Wait> PlayCheerSoundAmbience()
    {
        yield break;
    }
}
