namespace Game;

/// <summary>The player's hands while his side bats. What he may call for, <see cref="Calls"/> knows.</summary>
public abstract partial class MatchPlay
{
    /// <summary>His striker awaits the ball, or plays it.</summary>
    public void ShowBattingInterface(bool awaits)
    {
        action = awaits ? MatchAction.Batting : MatchAction.None;
        BattingControlsScript.ShowMe(awaits, false);
    }
}
