namespace Game;

/// <summary>A batsman raises his bat: fifty, a hundred or more.</summary>
public sealed class Milestones(
    FieldOfPlay play, Cameras cameras, Formations formations, GroundCues groundCues, LiveView liveView, Placement placement)
{
    /// <summary>Runs from a hundred balls.</summary>
    private const int FastScoring = 125;

    // Metres.
    private const float RoomForHim = 15;
    public const float BatsmenSetOff = 2.95f; // from the middle, where the two meet

    // Seconds.
    private const float SecondsAlone = 3.65f; // then his partner comes to him, and they hold each other
    private const float SecondsWithPartner = 2.7f;

    private static readonly string[] hundredClips = ["Batsman_Celebration02", "Batsman_Celebration05"];

    private float celebration_time;

    /// <param name="name">"halfcentury" or "century".</param>
    /// <param name="batsman">His place in the side. The figure on show is the striker's.</param>
    public void batsmanCelebration(string name, int batsman)
    {
        var take = name == "century" ? Dice.ForShow.Below(0, hundredClips.Length) : 0;
        var clip = name == "century" ? hundredClips[take] : "Batsman_Celebration01";
        Clock.Scale = 1;
        StageMilestone();
        play.strikerScript.setAnimationSpeed(1);
        play.strikerScript._playAnimation(clip);
        celebration_time = SecondsAlone + SecondsWithPartner;
        cameras.turnOffAllCameraForCutScenes();
        (play.ultraMotionCamera.Enabled, play.ultraMotionCamera.FieldOfView) = (true, 14);
        play.cameraAnimationScript.anim = play.ultraMotionCamera;
        play.cameraAnimationScript._playAnimation((name == "century" ? "BtCeleb100_Cam" : "BtCeleb50_Cam") + take, SecondsAlone);
        play.Cancel(PartnersMeet);
        play.After(SecondsAlone, PartnersMeet);
        if (name == "halfcentury" && groundCues.CanRemarkOnMilestone)
        {
            GroundCues.Cheer();
            groundCues.RemarkOnMilestone(IsFast(batsman) ? CueEvent.QuickFifty : CueEvent.Fifty);
        }
        play.OnMilestone();
    }

    /// <summary>Seconds that the celebration takes.</summary>
    public float setcelebration_time() => celebration_time;

    public void PlayCenturyCommentary(int batsman) => groundCues.RemarkOnMilestone(IsFast(batsman) ? CueEvent.QuickHundred : CueEvent.Hundred);

    public void PlayHundredFiftyCommentary(int batsman) => groundCues.RemarkOnMilestone(IsFast(batsman) ? CueEvent.QuickHundredFifty : CueEvent.HundredFifty);

    public void PlayTwoHundredCommentary(int batsman) => groundCues.RemarkOnMilestone(CueEvent.TwoHundred);

    public void PlayTripleHundredCommentary(int batsman) => groundCues.RemarkOnMilestone(CueEvent.TripleHundred);

    public void PlayGenericCenturyCommentary(int batsman) => groundCues.RemarkOnMilestone(CueEvent.FurtherHundred);

    /// <summary>The game goes on.</summary>
    public void destroyCelebrationBatsman()
    {
        play.Cancel(PartnersMeet);
        play.cameraAnimationScript._playAnimation("Idle", 0);
        formations.showAllPlayers(true);
        placement.ResetFielders();
        liveView.ShowPitch();
    }

    /// <summary>
    /// The batsmen run to each other, strike gloves and fall into each other's arms. With a left-hander all of it is the mirror image:
    /// his bat stays in his hand, and his partner's motion fits his.
    /// </summary>
    private void PartnersMeet()
    {
        var isLeftHanded = play.strikerScript.isMirror;
        var from = isLeftHanded ? BatsmenSetOff : -BatsmenSetOff;
        Motion[] partners = [Sent(play.strikerScript, from, "BatsmenWin"), Sent(play.runnerScript, -from, "WinsWithBatLow")];
        HandCues.Join(partners);
        play.cameraAnimationScript._playAnimation(isLeftHanded ? "BtCelebPartnersLeft_Cam" : "BtCelebPartners_Cam", SecondsWithPartner);

        Motion Sent(BatsmanPlay batsman, float from, string joy)
        {
            var motion = batsman.Owner.Get<Motion>()!;
            (batsman.Owner.Position, batsman.Owner.Angles) = (new Vector3(0, 0, from), new Vector3(0, from < 0 ? 0 : 180, 0));
            (motion.Mirrored, motion.Travels) = (isLeftHanded, true);
            motion.Play(joy);
            (motion.Player as FigurePlayer)?.StandAnew();
            return motion;
        }
    }

    /// <summary>The batsman stands alone in the middle of the pitch, and looks where the sun is by day.</summary>
    private void StageMilestone()
    {
        play.ballTransform.On = false;
        foreach (var script in (BatsmanPlay[])[play.strikerScript, play.runnerScript])
        {
            script.resetBatsmanAction();
            script.resetLayerVal();
        }
        play.runnerTransform.Position = play.runnerInitPosition;
        play.runnerScript._playAnimation(play.RunnerClip("Idle"));
        play.wicketKeeperTransform.Position = play.KeeperPlace();
        play.wicketKeeperAnimation.play("Idle");
        formations.resetUmpireAction();
        (play.batsmanTransform.Position, play.batsmanTransform.Angles) = (default, new Vector3(0, 200, 0));
        Formations.Show(play.OutFielders.Select(fielder => fielder.Body).Where(body => GroundPlan.FromCentre(body.Position) < RoomForHim), false);
    }

    private bool IsFast(int batsman) => Scorer.GetStrikeRate(batsman) >= FastScoring;
}
