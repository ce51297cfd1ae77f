namespace Game;

/// <summary>Advertisements. The game shows none, so these only keep what the service sends.</summary>
public static partial class CONTROLLER
{
    public static int CanShowBannerAd = 1, CanShowIntertialAd = 1, fullScreenAdDisplayOver = 6, FullAdCounter;
    public static string CanShowAdInGame = "1", canShowAdMobBannerInGame = "0";
}
