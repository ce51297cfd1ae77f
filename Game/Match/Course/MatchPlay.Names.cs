namespace Game;

/// <summary>Names and figures as they are shown.</summary>
public abstract partial class MatchPlay
{
    /// <summary>Close pictures need no shadows far away.</summary>
    public static void SetShadowDistance(float metres) => Quality.Current = Quality.Current with { ShadowDistance = metres };

    /// <summary>The umpire's advertising board.</summary>
    public void umpireAdGO(bool status)
    {
        if (Scene.Current.Find("umpireAdBanner") is { } banner)
        {
            banner.On = status;
        }
    }

    /// <summary>Runs for a hundred balls; 0 before the first ball.</summary>
    public int GetStrikeRate(int playerID)
    {
        var batsman = Sides.Batter(playerID);
        return batsman.BallsPlayed < 1 ? 0 : (int)((float)batsman.RunsScored / batsman.BallsPlayed * 100);
    }

    /// <summary>Names stand in capitals; the strip shows initials and the last name.</summary>
    public void FormatNames()
    {
        foreach (var player in Sides.Batting.PlayerList.Concat(Sides.Bowling.PlayerList))
        {
            (player.PlayerName, player.ScoreboardName) = DisplayName.Of(player.PlayerName);
        }
    }
}
