namespace Game;

/// <summary>What several topics of a match read or change. Everything else stands with its topic.</summary>
public abstract partial class MatchPlay
{
    /// <summary>The step the match is at; see <see cref="MatchAction"/>.</summary>
    public int action = MatchAction.NextBall;

    public void UpdateAction(int pageID) => action = pageID;

    /// <summary>The player has left the match.</summary>
    public bool gameQuit;

    public bool inningsCompleted;

    /// <summary>For a free hit the field stays as it was, unless another striker faces it.</summary>
    public bool IsFieldHeld => Ground.getLineFreeHitBall() && CONTROLLER.noBallFacedBatsmanId == CONTROLLER.StrikerIndex;
}
