namespace Game;

/// <summary>What the match tells the commentators. They speak in matches against the computer only.</summary>
public sealed partial class SoundController
{
    private static readonly int[] strokes =
        [CueEvent.GoodShot, CueEvent.LoftedShot, CueEvent.Defence, CueEvent.Shot, CueEvent.Drive];

    private static readonly int[] outcomes =
        [CueEvent.Four, CueEvent.Six, CueEvent.Catch, CueEvent.DroppedCatch, CueEvent.RunOut];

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
    private int subject;

    /// <summary>Who finds the words.</summary>
    public ICommentator? Commentator { get; set; }

    public bool commentaryIsPlaying => commentary.IsSpeaking;

    /// <summary>The line that is being said, and those that wait.</summary>
    public IReadOnlyList<string> commentaryClips => commentary.Lines;

    /// <param name="delay">Seconds before the next line; 0 for the usual gap, less for none.</param>
    public void EnqueueCommentary(int code, int subType, float delay)
    {
        if (isCommented)
        {
            var isHeard = (!CONTROLLER.ReplayShowing || Snickometermode)
                && (code == CueEvent.Highlights || !(CONTROLLER.isHighlightsPlaying || CONTROLLER.isFromYourHighlights));
            var remark = isHeard ? Commentator?.Pick(code, subType) : null;
            if (remark is not null)
            {
                BreakOff(code);
            }
            commentary.Take(remark, delay);
        }
    }

    public void SkipCommentary() => commentary.Skip();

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

    /// <summary>A remark on a stroke ends where it is known what became of it.</summary>
    private void BreakOff(int code)
    {
        if (outcomes.Contains(code) && strokes.Contains(subject))
        {
            commentary.BreakOff();
        }
        subject = code;
    }
}
