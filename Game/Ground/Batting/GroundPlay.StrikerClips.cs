namespace Game;

/// <summary>The striker between two strokes: every batsman has his own way of waiting.</summary>
public abstract partial class GroundPlay
{
    /// <summary>1 to 4.</summary>
    private int batsmanTappingStyle = 1;

    private void GetBatsmanTappingStyleId() => batsmanTappingStyle = CONTROLLER.StrikerIndex switch
    {
        5 or 8 => 1,
        2 or 6 => 3,
        1 or 7 => 4,
        _ => 2,
    };

    private void SetStrikerIdleLoop()
    {
        StopPostAnim();
        strikerScript._playAnimation($"{batsmanTappingStyle}_IdleLoop");
        strikerScript.setAnimationSpeed(batsmanTappingStyle == 1 ? 1 : Dice.ForShow.Real(.75f, .9f));
    }

    private void SetStrikerPreIdle() => FadeStriker("PreIdle");

    private void SetStrikerTappingIdle() => FadeStriker("TappingIdle");

    private void SetStrikerFocusTapping() => FadeStriker("FocusTapping");

    private void FadeStriker(string clip)
    {
        strikerScript.setAnimationSpeed(1);
        strikerScript.crossFadeAnimation($"{batsmanTappingStyle}_{clip}");
    }

    /// <summary>Some time after his stroke the striker relaxes, unless he runs or the next ball begins.</summary>
    private void PlayPostAnim() => strikerScript.crossFadeAnimation($"{batsmanTappingStyle}_IdleLoopVariation");

    /// <summary>His last stroke no longer moves the striker.</summary>
    public void StopPostAnim() => Cancel(PlayPostAnim);
}
