namespace Game;

/// <summary>The stadium in a match's scene: the half for the time of day, and the screens that ground play writes on.</summary>
public sealed class StadiumAsset : Component
{
    public SceneObject? DayStadium, NightStadium;

    public required SceneObject digitalBoard, digitalCam, DefaultAdBanner, AdBanner, DecisionPendingBanner, DecisionPendingBannerBG;

    public required Material boundary_mat;

    public void ActivateDayStadium() => DayStadium?.On = true;

    public void ActivateNightStadium() => NightStadium?.On = true;

    public void DestroyStadium() => Scene.Current.Find("AssetBundleDownloader")?.Get<AssetBundleDownloader>()?.UnloadAllAssets();

    /// <summary>Hangs a picture that was saved earlier on a board, or the one that the game ships.</summary>
    public void SetDefaultLogo(string saveImageName, Material mat)
    {
        if (ImageSaver.FileExists(saveImageName) && ImageSaver.RetriveTextureForBanner(saveImageName) is { } saved)
        {
            mat.Texture = Texture.Of(saved);
            return;
        }
        var shipped = saveImageName switch
        {
            "cheeryourteamads" => "logo",
            "thirdumpireads" => "thirdumpire",
            "boundaryads" => "BoundaryBanner",
            _ => null,
        };
        mat.Texture = shipped is null ? mat.Texture : Assets.Read<Texture>("Ground/Textures/GroundDefault/" + shipped);
    }
}
