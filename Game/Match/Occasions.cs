namespace Game;

/// <summary>What match and ground have seen that is worth a scene before the next over.</summary>
public sealed class Occasions
{
    /// <summary>The batsmen have stood for a while and talk.</summary>
    public bool showBatsmenSpeakingCutscene { get; set; }

    public bool batsmenSpeakingCutScenePlayedOnce { get; set; }

    /// <summary>
    /// The fielders have something to be angry about, and one of them is seen so once. What comes soon after that is forgotten:
    /// he would be angry overs later.
    /// </summary>
    public bool showFielderFrustrationCutScene { get; set => field = value && !fielderFrustrationCutSceneShown; }

    public bool fielderFrustrationCutSceneShown { get; set; }

    /// <summary>A new batsman is to be seen at the crease before he faces his first ball.</summary>
    public bool showNewBatsmanCutscene { get; set; }
}
