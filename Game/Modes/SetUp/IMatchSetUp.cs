namespace Game;

/// <summary>A page on which a match is set up. Choosers open above it and hand it what was chosen.</summary>
public interface IMatchSetUp
{
    /// <summary>Every ground can be had for nothing.</summary>
    bool HasFreeGrounds => false;

    /// <summary>Plays on the home ground of a club.</summary>
    void SetStadium(int ground);

    /// <summary>Pays for the match and enters it, or tells why it can't be.</summary>
    void StartGame();
}
