namespace Game;

/// <summary>What commentary and crowd hear about play.</summary>
public abstract partial class GroundPlay
{
    private void CommentaryForShotMade()
    {
    }
}
