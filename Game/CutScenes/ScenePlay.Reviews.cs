namespace Game;

/// <summary>What is seen while a side thinks about a review.</summary>
public abstract partial class ScenePlay
{
    /// <summary>Seconds until the umpire's signal has been seen.</summary>
    private const float SignalSeconds = 1.87f;

    /// <summary>Which way the camera leans more and more; neither holds it level.</summary>
    public bool camRotateLeft, camRotateRight;

    /// <summary>1 beside a right-hander, -1 beside a left-hander.</summary>
    public float battingDRSCamPosX = 1;

    public bool askedForReview { get; set; }

    public string drsAppealBy { get; set; } = "";

    public string drsAppealTeam { get; set; } = "";

    public int noReviewSkip { get; set; } = -1;

    /// <summary>The umpire sends the decision upstairs.</summary>
    public void mainumpireAskForReview()
    {
        action = SceneAction.HandedBack;
        if (Ground is { } ground && CutSceneCamera is { } camera)
        {
            (camera.Owner.Position, camera.Owner.Angles, camera.FieldOfView) = (new Vector3(-1, 1.5f, -10.5f), new Vector3(-2, 165, 0), 30);
            ground.mainUmpireAnimation.play("Drs_3rdUmpire");
        }
        After(SignalSeconds, umpirecallForReplay);
    }

    public void umpirecallForReplay()
    {
        HideAllForCutscenes(1);
        GameModelScript.callForReplay();
    }

    /// <summary>Nobody holds a camera quite still: it glides on and leans from one side to the other.</summary>
    private void SwayReviewCamera()
    {
        if (CutSceneCamera?.Owner is not { } eye)
        {
            return;
        }
        var isAtBatsmen = action == SceneAction.BatsmenDiscuss;
        var side = isAtBatsmen ? battingDRSCamPosX : 1;
        eye.Position += (isAtBatsmen ? new Vector3(-.0015f * side, -.001f, .0015f) : new Vector3(-.0035f, -.001f, .005f)) * Clock.Delta;
        if (!camRotateLeft && !camRotateRight)
        {
            return;
        }
        var (least, most) = isAtBatsmen ? (4.5f, 9.5f) : (-2.95f, -2.35f);
        var leansMore = camRotateLeft != isAtBatsmen;
        eye.Angles += new Vector3(camRotateLeft ? -.1f * side : .1f * side, .25f, leansMore ? .9f : -.9f) * Clock.Delta;
        var lean = MathF.IEEERemainder(eye.Angles.Z, 360);
        if (leansMore ? lean > most : lean < least)
        {
            (camRotateLeft, camRotateRight) = (!camRotateLeft, camRotateLeft);
        }
    }

    /// <summary>Where nobody asks, the umpire's decision stands; an appeal that was turned down is looked at once more.</summary>
    private void EndReview()
    {
        if (askedForReview)
        {
            mainumpireAskForReview();
            return;
        }
        action = SceneAction.HandedBack;
        HideAllForCutscenes(1);
        if (drsAppealBy == "bowlingTeam")
        {
            GameModelScript.callForReplay();
        }
    }
}
