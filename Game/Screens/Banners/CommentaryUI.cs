namespace Game;

/// <summary>A caption that slides in, stays a moment and slides out, whatever game time does.</summary>
public sealed class CommentaryUI : MatchPage
{
    private const float transitionTime = .5f, waitTime = 1.75f, InView = -285, Away = -505, Fades = 45;

    private readonly Text text = new("", TextStyle.Heading);
    private readonly Widget BG;

    private Routine? waitRoutine;

    public CommentaryUI()
    {
        BG = Marks.Note(text).At(.5f, .5f);
        BG.LocalPosition = new Vector3(0, Away, 0);
    }

    public void Tell(string news)
    {
        text.Value = news;
        ShowMe();
    }

    public override void ShowMe()
    {
        base.ShowMe();
        Slide(InView).Then(WaitBeforeToHiddenPose);
    }

    public override void HideMe() => Slide(Away);

    /// <summary>A page has come, or the match has ended early, while it slid in.</summary>
    protected override void Hidden()
    {
        BG.StopTweens();
        waitRoutine?.Halt();
        BG.LocalPosition = new Vector3(0, Away, 0);
    }

    /// <summary>The caption is never seen cut by the edge of the picture.</summary>
    protected override void Step() => BG.Alpha = Math.Clamp(1 - (InView - BG.LocalPosition.Y) / Fades, 0, 1);

    protected override Widget Layout() => new Layers(BG);

    private void WaitBeforeToHiddenPose()
    {
        waitRoutine?.Halt();
        waitRoutine = Run(WaitBeforeToHiddenPoseRoutine());
    }

    private IEnumerator<Wait> WaitBeforeToHiddenPoseRoutine()
    {
        yield return new Wait(waitTime, Real: true);
        HideMe();
    }

    private Tween Slide(float height)
    {
        BG.StopTweens();
        return BG.MoveTo(new Vector3(0, height, 0), transitionTime, local: true).RealTime();
    }
}
