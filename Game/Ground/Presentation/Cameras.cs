namespace Game;

/// <summary>Which of the ground's cameras are on.</summary>
public sealed class Cameras(FieldOfPlay play, Dressing dressing)
{
    private Camera? lastView;

    /// <summary>Between two scenes the last view stays on.</summary>
    public void HoldLastView()
    {
        lastView = Camera.Current ?? lastView ?? play.mainCamera;
        lastView.Enabled = true;
    }

    /// <summary>Something else is shown.</summary>
    public event Action? HasChanged;

    public void LiveViewOnly(bool main)
    {
        HasChanged?.Invoke();
        play.GameModelScript.ShowControls(true);
        play.umpireCamera.Enabled = play.replayCamera.Enabled = play.ultraMotionCamera.Enabled = play.introCamera.Enabled = false;
        (play.mainCamera.Enabled, play.mainCamera.Inset, play.mainCamera.Without) = (main, null, []);
        Formations.Show(play.Umpires, true);
        if (!main)
        {
            play.AlphaBlendWicketKeeper(false);
        }
        // At a cut nobody sees them put on a hat, or take it off.
        dressing.makeUmpireBucketVisible(play.AreHatsWorn);
    }

    /// <summary>Cut-scenes, reviews and the introduction bring cameras of their own.</summary>
    public void turnOffAllCameraForCutScenes()
    {
        LiveViewOnly(false);
        play.cutSceneCamera.Enabled = false;
    }

    /// <summary>Somebody is looked at from near: the ball is not seen any more.</summary>
    public void LookAway(bool isWicket)
    {
        if (isWicket)
        {
            play.GameModelScript.HideAll();
        }
        play.GameModelScript.ShowControls(false);
        (play.mainCamera.Enabled, play.mainCamera.Inset, play.umpireCamera.Enabled, play.ultraMotionCamera.Enabled) = (false, null, false, true);
        play.AlphaBlendWicketKeeper(false);
        play.seenBall.Forget();
    }

    public void LookBack()
    {
        (play.mainCamera.Enabled, play.ultraMotionCamera.Enabled) = (true, false);
        play.GameModelScript.ShowControls(true);
        play.seenBall.Forget();
    }
}
