namespace Game;

/// <summary>A page on which one of two players decides, and the other one looks on.</summary>
public interface IDecisionPage<in T>
{
    /// <param name="isMine">This machine's player decides.</param>
    void Ask(bool isMine);

    /// <summary>The other player has pointed at something.</summary>
    void Look(int pick)
    {
    }

    /// <summary>It is decided: the page shows how, and takes nothing more.</summary>
    void Settle(T answer);

    void HideMe();
}
