namespace Game;

/// <summary>The bowling card between overs, and the captain of the computer's side: he chooses who bowls.</summary>
public abstract class BowlingScoreCardBase : MatchPage
{
    private BowlingTurns Turns => GameModelScript.BowlingTurns;

    public override void ShowMe()
    {
        AutoSave.SaveOnce();
        After(0, NavigateToNextPage);
    }

    public void NavigateToNextPage()
    {
        if (!GameModelScript.inningsCompleted)
        {
            if (Turns.currentBowler < 0)
            {
                OverCompleted();
            }
            CONTROLLER.CurrentBowlerIndex = Turns.CurrentPlayer;
        }
        GameModelScript.ShowScoreCard();
    }

    public void RestartGame() => Turns.RestartGame();

    /// <summary>The computer's side takes the field. The ladder and an online room ask for a kind of bowling.</summary>
    public void ResetBowlingCard()
    {
        CONTROLLER.BowlerType = Multiplayer.CurrentOver?.BowlerType ?? CONTROLLER.BowlerType;
        if (MatchMode.Now.HasLevels || MatchMode.Now.HasRoom)
        {
            Turns.GetSuperOverBowlersInTeam(CONTROLLER.BowlTeamIndex);
        }
        else
        {
            Turns.GetBowlersInTeam(CONTROLLER.BowlTeamIndex);
        }
    }

    public void setBowlerAction() => RunUps.Give(CONTROLLER.PlayingTeamList[1]);

    public void SetBowlerIndex() => Turns.lastBowlerIndex = Turns.currentBowler;

    public void OverCompleted() => Turns.GetRandomBowler(fastest: false);

    public void InningsCompleted() => Turns.InningsCompleted();

    public void UpdateScoreCard()
    {
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class BowlingScoreCard : BowlingScoreCardBase;
