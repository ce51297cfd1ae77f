namespace Game;

/// <summary>Rewards for watching: a short film of the game's own, a flight through the ground. Only who sees its end has earned it.</summary>
public sealed class AdIntegrate : SingletonScript<AdIntegrate>
{
    private readonly FilmPage film = new();

    /// <summary>A second request while one is shown does nothing.</summary>
    /// <param name="label">What it is for, as the statistics hear it.</param>
    public void showRewardedVideo(string label, Action rewarded, Action? failed = null)
    {
        if (!film.Owner.On)
        {
            AnalyticsController.Instance.logEvent("RewardedVideoAds", ["Ad_Network_Rewarded_Actions", label]);
            film.Play(rewarded, failed);
        }
    }

    protected override void Arrived() => new SceneObject("Film", Owner) { On = false }.Add(film);
}
