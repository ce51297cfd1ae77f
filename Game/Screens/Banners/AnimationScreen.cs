namespace Game;

/// <summary>Shows a hat-trick's banner and hands back to the match when it is over.</summary>
public sealed class AnimationScreen : MatchPage
{
    public const int HatTrick = 3;

    public void StartAnimation(int type)
    {
        if (type == HatTrick && AnimationManager.Instance is not null)
        {
            AnimationManager.Completed -= StopAnimation;
            AnimationManager.Completed += StopAnimation;
            AnimationManager.ChangeAndPlayAnimation(SpriteList.HattrickSprite);
        }
        else
        {
            After(BannerPose.Length, GameModelScript.Replays.AnimationCompleted);
        }
    }

    /// <summary>The banner is over, whichever word it ended with. A match between two machines may have ended meanwhile.</summary>
    public void StopAnimation()
    {
        AnimationManager.Completed -= StopAnimation;
        if (!(CONTROLLER.IsRealTimeMultiplayer && CONTROLLER.gameCompleted))
        {
            GameModelScript.Replays.AnimationCompleted();
        }
    }
}
