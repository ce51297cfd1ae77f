namespace Game;

/// <summary>The striker between two strokes: every batsman has his own way of waiting.</summary>
public sealed partial class Batting
{
    /// <summary>1 to 4.</summary>
    public int batsmanTappingStyle { get; private set; } = 1;

    private void GetBatsmanTappingStyleId() => batsmanTappingStyle = CONTROLLER.StrikerIndex switch
    {
        5 or 8 => 1,
        2 or 6 => 3,
        1 or 7 => 4,
        _ => 2,
    };

    public void SetStrikerIdleLoop()
    {
        StopPostAnim();
        play.strikerScript._playAnimation($"{batsmanTappingStyle}_IdleLoop");
        play.strikerScript.setAnimationSpeed(batsmanTappingStyle == 1 ? 1 : Dice.ForShow.Real(.75f, .9f));
    }

    public void SetStrikerPreIdle() => FadeStriker("PreIdle");

    public void SetStrikerTappingIdle() => FadeStriker("TappingIdle");

    public void SetStrikerFocusTapping() => FadeStriker("FocusTapping");

    private void FadeStriker(string clip)
    {
        play.strikerScript.setAnimationSpeed(1);
        play.strikerScript.crossFadeAnimation($"{batsmanTappingStyle}_{clip}");
    }

    /// <summary>Some time after his stroke the striker relaxes, unless he runs or the next ball begins.</summary>
    private void PlayPostAnim() => play.strikerScript.crossFadeAnimation($"{batsmanTappingStyle}_IdleLoopVariation");

    /// <summary>His last stroke no longer moves the striker.</summary>
    public void StopPostAnim() => play.Cancel(PlayPostAnim);
}
