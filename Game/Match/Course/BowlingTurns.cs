namespace Game;

/// <summary>The bowlers of the side in the field, one in each row of its card, and whose turn it is.</summary>
public sealed class BowlingTurns
{
    /// <summary>The bowlers' places in the side's list of players.</summary>
    public int[] BowlersIndexArray { get; private set; } = [];

    /// <summary>The rows of the coming over's bowler and of the last one's; -1 for nobody.</summary>
    public int currentBowler = -1, lastBowlerIndex = -1;

    /// <summary>The bowler with more overs left than all others together, who has to bowl now; null if there is none.</summary>
    public int? MustBowl => BowlerRotation.MustBowl(BallsBowled, lastBowlerIndex, MostBalls);

    /// <summary>The row of the next bowler, if only one man can bowl.</summary>
    public int? OnlyChoice => BowlersIndexArray.Length == 0 ? null
        : MustBowl ?? (Enumerable.Range(0, BowlersIndexArray.Length).Where(CanBowlCurrentOver).ToArray() is [var only] ? only : null);

    public int CurrentPlayer => BowlersIndexArray[currentBowler];

    /// <summary>The over that is about to be bowled, from 1 on.</summary>
    public static int GetCurrentOver() => Sides.BattingClub.currentMatchBalls / RunRate.BallsOfAnOver + 1;

    public static int MostBalls => BowlerRotation.MostBalls(CONTROLLER.totalOvers);

    private int[] BallsBowled => Array.ConvertAll(BowlersIndexArray, player => Sides.Bowler(player).BallsBowled);

    /// <summary>A side takes the field.</summary>
    public void GetBowlersInTeam(int side) => List(CONTROLLER.PlayingTeamList[side].PlayerList, player => player.isBowler);

    /// <summary>Only bowlers of the kind that is asked for; where a side has none, one of the others has to try it.</summary>
    /// <param name="rests">Who has bowled the last over.</param>
    public void GetSuperOverBowlersInTeam(int side, PlayerInfo? rests = null)
    {
        var players = CONTROLLER.PlayingTeamList[side].PlayerList;
        List(players, player => player.isBowler && player != rests && player.BowlerList.bowlType == CONTROLLER.BowlerType);
        if (BowlersIndexArray.Length > 0)
        {
            return;
        }
        List(players, player => player.isBowler && player != rests);
        BowlersIndexArray = [Dice.OneOf(BowlersIndexArray)];
        RunUps.Give(players[BowlersIndexArray[0]].BowlerList, CONTROLLER.BowlerType);
    }

    /// <summary>A saved match goes on with the bowler that it was left with.</summary>
    public void RestartGame() => currentBowler = lastBowlerIndex = Array.IndexOf(BowlersIndexArray, CONTROLLER.CurrentBowlerIndex);

    /// <summary>Somebody is proposed for the next over, or taken in his place.</summary>
    public void OnChosen(int row) => currentBowler = row;

    /// <summary>Play goes on with the bowler who was chosen.</summary>
    public void SetBowlerIndex() => lastBowlerIndex = currentBowler;

    public bool CheckRemainingOvers(int row) => BallsBowled[row] >= MostBalls;

    public bool CanBowlCurrentOver(int row) => row != lastBowlerIndex && !CheckRemainingOvers(row);

    /// <summary>The row of somebody who may bowl the next over.</summary>
    /// <param name="fastest">Fast bowlers come before the others.</param>
    public int GetRandomBowler(bool fastest)
    {
        if (BowlersIndexArray.Length == 0)
        {
            GetBowlersInTeam(CONTROLLER.BowlTeamIndex);
        }
        var kinds = Array.ConvertAll(BowlersIndexArray, player => Sides.Bowler(player).bowlType);
        return fastest
            ? BowlerRotation.Fastest(kinds, BallsBowled, lastBowlerIndex, MostBalls)
            : BowlerRotation.Next(BallsBowled, lastBowlerIndex, MostBalls);
    }

    public void InningsCompleted() => List([], _ => false);

    private void List(PlayerInfo[] players, Func<PlayerInfo, bool> bowls)
    {
        BowlersIndexArray = [.. Enumerable.Range(0, players.Length).Where(player => bowls(players[player]))];
        currentBowler = lastBowlerIndex = -1;
    }
}
