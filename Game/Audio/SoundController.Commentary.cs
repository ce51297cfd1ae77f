namespace Game;

/// <summary>What the match tells the commentators.</summary>
public sealed partial class SoundController
{
    /// <summary>Dots of the over, for the choice of a remark.</summary>
    public static int dotBallCount;

    /// <summary>Lines of a kind that were said lately: play does not ask for a second one.</summary>
    public bool GenField, goodField, DiveField, isSingleRunCompleted;

    public bool hatTrick;

    /// <summary>A replay shows the snickometer, and is talked about.</summary>
    public bool Snickometermode;

    public string mybowlerSideChange = "";

    public CommentaryLanguage ActiveCommentaryLanguage;

    private readonly CommentaryQueue commentary = new();
    private bool isCommented;

    /// <summary>What the last remark was about.</summary>
    private Topic subject;

    /// <summary>Who finds the words.</summary>
    public ICommentator? Commentator { get; set; }

    public bool commentaryIsPlaying => commentary.IsSpeaking;

    /// <summary>The line that is being said, and those that wait.</summary>
    public IReadOnlyList<string> commentaryClips => commentary.Lines;

    /// <param name="code">The hundreds of a <see cref="CueEvent"/>; <paramref name="subType"/> is the rest.</param>
    /// <param name="delay">Seconds before the next line; 0 for the usual gap, less for none.</param>
    public void EnqueueCommentary(int code, int subType, float delay)
    {
        if (isCommented)
        {
            var isHeard = (!CONTROLLER.ReplayShowing || Snickometermode)
                && (code == (int)CueEvent.GoodBatting / 100 || !(CONTROLLER.isHighlightsPlaying || CONTROLLER.isFromYourHighlights));
            var remark = isHeard ? Commentator?.Pick((CueEvent)(code * 100 + subType)) : null;
            if (remark is not null)
            {
                BreakOffFor(remark.Topic);
            }
            commentary.Take(remark, delay);
        }
    }

    public void SkipCommentary() => commentary.Skip();

    public void ForgetCommentary() => commentary.Forget();

    public void FadeCommentary(float seconds) => commentary.Fade(seconds);

    /// <summary>A pause of the match holds what is being said, and the music.</summary>
    public void ToggleCommentaryPlayPause(bool plays)
    {
        commentary.Hold(!plays);
        music.Hold(!plays);
    }

    /// <summary>The match is left.</summary>
    public void DestroyCommentaryAB()
    {
        isCommented = false;
        commentary.End();
    }

    private void BreakOffFor(Topic topic)
    {
        if ((subject, topic) is (Topic.Stroke, Topic.Outcome))
        {
            commentary.BreakOff();
        }
        subject = topic;
    }
}
