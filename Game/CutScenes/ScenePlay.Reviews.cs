namespace Game;

/// <summary>What is seen while a side asks for a review.</summary>
public abstract partial class ScenePlay
{
    public bool askedForReview { get; set; }

    /// <summary>Who asks, "battingTeam" or "bowlingTeam", and who plays that side, "user" or "computer".</summary>
    public string drsAppealBy { get; set; } = "";

    public string drsAppealTeam { get; set; } = "";

    public int noReviewSkip { get; set; } = -1;

    /// <summary>The side talks it over and asks, and the umpire sends the decision upstairs. No click hurries them.</summary>
    public void showBatsmanForDRS(Action goOn)
    {
        var scene =
            drsAppealBy == "battingTeam"
                ? Stagings.BatsmenReview
                : Sides.Bowling.CaptainIndex == Sides.Bowling.KeeperIndex ? Stagings.KeepersReview : Stagings.FieldersReview;
        // The player has thought already.
        Play(drsAppealTeam == "user" ? scene.Next! : scene, () =>
        {
            HideAllForCutscenes(1);
            Ground?.Formations.showAllPlayers(true);
            goOn();
        });
    }
}
