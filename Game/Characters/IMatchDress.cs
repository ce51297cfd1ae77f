namespace Game;

/// <summary>What the match asks of whoever dresses the figures. Players are told by their places in their sides.</summary>
public interface IMatchDress
{
    /// <summary>Everybody wears what he shall.</summary>
    bool IsDressed => true;

    /// <summary>What the next ones will wear is ready too.</summary>
    bool IsPrepared => true;

    void setPrefix();

    void init();

    void showFielder11Assets(bool shown);

    void loadStrikerAppearance(int player);

    void loadNonStrikerAppearance(int player);

    /// <summary>Batsmen have changed ends, or another bowler has the ball: each body shows who now stands there.</summary>
    void FollowPlay()
    {
    }

    /// <summary>Begins to make the bodies of a side that soon takes the field.</summary>
    void PrepareFielders(int side)
    {
    }

    /// <param name="side">0 the player's side, 1 the opponent's.</param>
    void loadFieldersAppearance(int side);

    /// <summary>Fielders' figures become players of the batting side who are not in.</summary>
    void DressMates(string[] figures);

    /// <param name="tosses">The side whose captain has the coin.</param>
    void loadCaptainsAppearance(int tosses = 0);

    /// <summary>The name on a fielder's shirt; empty for a slot that does not exist.</summary>
    string getFielderName(int slot);

    void loadCutSceneBatsmanAppearance(int player);

    void loadCutSceneRunnerAppearance(int player);
}
