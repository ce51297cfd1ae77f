namespace Game;

/// <summary>Rewards for watching: a short film of the game's own, a flight through the ground. Only who sees its end has earned it.</summary>
public sealed class AdIntegrate : SingletonScript<AdIntegrate>
{
    private readonly FilmPage film = new();

    /// <summary>A second request while one is shown does nothing.</summary>
    /// <param name="kind">What it is for, as the statistics hear it.</param>
    /// <param name="spot">Where it was asked for, which they hear first.</param>
    public void showRewardedVideo(string kind, Action rewarded, Action? failed = null, string? spot = null)
    {
        if (!film.Owner.On)
        {
            if (spot is not null)
            {
                AnalyticsController.Instance.logEvent("RewardedVideoAds", ["Ad_Network_Rewarded_Actions", $"Spot_Generated_{spot}"]);
            }
            AnalyticsController.Instance.logEvent($"RV_{kind}");
            film.Play(Reward, failed);
        }

        void Reward()
        {
            rewarded();
            AnalyticsController.Instance.LogEvent("RewardedVideoAds", "RewardCompleted");
        }
    }

    protected override void Arrived() => new SceneObject("Film", Owner) { On = false }.Add(film);
}
