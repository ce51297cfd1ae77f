namespace Game;

/// <summary>What play changes on the ground itself: the big screen, the lights in the stumps and the signs of a free hit.</summary>
public sealed class Dressing(FieldOfPlay play)
{
    /// <summary>The picture on the big screen while nothing else is shown.</summary>
    private const string defaultDisplayContent = "DisplayContent/Bravalogo";

    private int ledLightBlinkCount;

    // Of the lights in the stumps.
    private const int Flashes = 7;
    private const float FlashSeconds = .3f; // and as long until the next one

    private static readonly string[] extras =
        ["Stadium", "Skydoom", "ExtendedView", "OutField/Fence_Adboard", "OutField/RopeLine", "BoundaryBanner"];

    private Routine? _ledCoroutine;

    public SceneObject? brokenWicket { get; private set; }

    /// <summary>When a wicket was broken; -1 on most balls.</summary>
    public float wicketBrokenAt { get; private set; } = -1;

    public StadiumAsset? StadiumAssetScript => Scene.Current.Find("Stadium")?.Get<StadiumAsset>();

    /// <summary>The stands turn with the ends, so places count as they are seen from them.</summary>
    public bool IsAmongSpectators(Vector3 place) =>
        StadiumAssetScript is { } stadium
        && StadiumPlans.Now.IsAmongSpectators(stadium.Owner.ToLocal(place));

    public void DestroyStadium() => StadiumAssetScript?.DestroyStadium();

    public void ShowStadiumExtras(bool shown)
    {
        foreach (var path in extras)
        {
            if (Scene.Current.Find(path) is { } extra)
            {
                extra.On = shown;
            }
        }
    }

    /// <summary>The big screen shows its usual picture again.</summary>
    /// <param name="newInnings">False clears it only where the third umpire was asked.</param>
    public void SetDefaultDigitalDisplayContent(bool newInnings)
    {
        if (StadiumAssetScript is not { } stadium || (!newInnings && !CONTROLLER.stumpingAttempted && !CONTROLLER.runoutThirdUmpireAppeal))
        {
            return;
        }
        stadium.boundary_mat.Texture = Assets.Read<Texture>(defaultDisplayContent);
        stadium.DefaultAdBanner.On = stadium.DecisionPendingBanner.On = stadium.digitalCam.On = false;
        stadium.digitalBoard.On = stadium.AdBanner.On = stadium.DecisionPendingBannerBG.On = true;
    }

    public void ShowPendingOnBigScreen(bool shown)
    {
        if (StadiumAssetScript is { } stadium)
        {
            stadium.DecisionPendingBanner.On = shown;
        }
    }

    /// <summary>The lights in a broken wicket flash, in night matches.</summary>
    public IEnumerator<Wait> blinkLedLights(SceneObject stumps)
    {
        if (!Weather.Now.IsNight)
        {
            yield break;
        }
        var wicket = stumps.Get<Wicket>()!;
        for (ledLightBlinkCount = 1; ledLightBlinkCount <= Flashes; ledLightBlinkCount++)
        {
            wicket.Shine(true);
            yield return FlashSeconds;
            resetLedStumps();
            yield return FlashSeconds;
        }
        ledLightBlinkCount = 0;
    }

    public void resetLedStumps()
    {
        play.stump1.Get<Wicket>()!.Shine(false);
        play.stump2.Get<Wicket>()!.Shine(false);
    }

    public void switchOffLedLights()
    {
        if (_ledCoroutine is { } blinking)
        {
            ledLightBlinkCount = 0;
            blinking.Halt();
            resetLedStumps();
        }
    }

    /// <summary>Both umpires wear a yellow hat from the signal of a no-ball until the free hit is bowled.</summary>
    public void makeUmpireBucketVisible(bool shown)
    {
        foreach (var umpire in play.Umpires)
        {
            umpire.Get<UmpireBucket>()!.Show(shown);
        }
    }

    /// <summary>A wicket breaks: its pieces fly and its lights go on.</summary>
    public void BreakApart(SceneObject stumps, string clip)
    {
        (wicketBrokenAt, brokenWicket) = (Clock.Now, stumps);
        play.Tape.NoteBails();
        stumps.Get<Motion>()!.Play(clip);
        GroundCues.Sound?.PlayOnFieldSoundFx(play.ballStatus == BallStatus.Bowled && !play.IsSpinner ? StumpsRule.LoudBreak : StumpsRule.Break);
        LightUp(stumps);
    }

    public void LightUp(SceneObject stumps)
    {
        _ledCoroutine?.Halt();
        _ledCoroutine = play.Run(blinkLedLights(stumps));
    }

    public void ResetStumps()
    {
        wicketBrokenAt = -1;
        switchOffLedLights();
        foreach (var stumps in new[] { play.stump1, play.stump2 })
        {
            var fall = stumps.Get<Motion>()!;
            fall.Mirrored = false;
            fall.Play(WicketClips.Upright);
        }
    }
}
