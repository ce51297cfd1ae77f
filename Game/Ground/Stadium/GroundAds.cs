namespace Game;

/// <summary>The boards and banners of a match. What stands on them depends on the league.</summary>
public sealed class GroundAds : Component
{
    /// <summary>Boards on the boundary, boards behind the stumps, and two sizes of advertisements on the outfield.</summary>
    public Material[] GroundAds_Material { get; } = [new(), new(), new(), new()];

    public Material stadiumAdBanner { get; } = new() { Glow = .2f };

    public Material sideScreenAdBanner { get; } = new() { Glow = .2f };

    public Material thirdUmpireBanner { get; } = new() { Glow = .2f };

    protected override void Ready()
    {
        stadiumAdBanner.Texture = Assets.Read<Texture>("Ground/Textures/Banners/" + GroundAssets.League);
        sideScreenAdBanner.Texture = thirdUmpireBanner.Texture = Assets.Read<Texture>("Ground/Textures/Banners/" + (MatchMode.Now.Boards ?? "League"));
        for (var board = 0; board < GroundAds_Material.Length; board++)
        {
            GroundAds_Material[board].Texture = Assets.Read<Texture>(GroundAssets.BoardsOfLeague(board));
        }
    }
}
