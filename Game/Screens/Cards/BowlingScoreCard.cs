namespace Game;

/// <summary>The bowling card, and the captain of the computer's side: he chooses who bowls.</summary>
public abstract class BowlingScoreCardBase() : ScoreCard(
    "Bowling",
    new("Bowler", 260, TextStyle.Name),
    new("", 0, TextStyle.Label),
    Figure("Overs"), Figure("Maidens"), Figure("Runs"), Figure("Wickets"), Figure("Economy"))
{
    private BowlingTurns Turns => GameModelScript.BowlingTurns;

    public override void UpdateScoreCard() => DisplayList(CONTROLLER.BowlingTeamIndex);

    /// <summary>In an innings all bowlers are told of; after it, who has bowled, were it only a wide.</summary>
    public override void DisplayList(int TeamID)
    {
        var side = SideOf(TeamID);
        var bowlers = Enumerable.Range(0, side.PlayerList.Length)
            .Where(place => side.PlayerList[place] is var player && player.isBowler && (side.inningsPlayed != "yes" || player.BowlerList is not { BallsBowled: 0, RunsGiven: 0 }))
            .ToArray();
        Begin(TeamID, batting: TeamID == CONTROLLER.myTeamIndex ? CONTROLLER.opponentTeamIndex : CONTROLLER.myTeamIndex, bowlers.Length);
        for (var row = 0; row < bowlers.Length; row++)
        {
            var (name, bowler) = (side.PlayerList[bowlers[row]].ScoreboardName, side.PlayerList[bowlers[row]].BowlerList);
            rows[row].Show(
                TeamID, side.inningsPlayed != "yes" && side == Sides.Bowling ? LookOf(bowlers[row]) : RowLook.Plain,
                name, bowler.Style, RunRate.Overs(bowler.BallsBowled), $"{bowler.Maiden}", $"{bowler.RunsGiven}", $"{bowler.Wicket}",
                OnGroundText.GetEconRate(bowler.RunsGiven, bowler.BallsBowled));
        }
    }

    /// <summary>The chosen bowler takes the ball, or the innings is left.</summary>
    public void callAfterDroneCameraAnim()
    {
        if (GameModelScript.inningsCompleted)
        {
            GameModelScript.ShowScoreCard();
            return;
        }
        if (Turns.currentBowler < 0)
        {
            OverCompleted();
        }
        var before = Sides.CurrentBowler.bowlType;
        CONTROLLER.CurrentBowlerIndex = Turns.CurrentPlayer;
        GameModelScript.ShowScoreCard();
        Announce(Sides.CurrentBowler, before);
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

    public void OverCompleted() => Turns.currentBowler = GameModelScript.ChooseBowler(fastest: false);

    public void InningsCompleted() => Turns.InningsCompleted();

    protected override void GoOn()
    {
        if (MatchMode.Now.HasLeague && !CONTROLLER.isDroneCameraShownForTheMatch)
        {
            CONTROLLER.sndController?.PlaycrowdVoice();
        }
        callAfterDroneCameraAnim();
        CONTROLLER.isFromAutoPlay = false;
    }

    private static CardColumn Figure(string title) => new(title, 100, TextStyle.Number, Side.End);

    /// <summary>Another kind of bowling is introduced, but not in the first over or the last.</summary>
    private static void Announce(BowlerInfo bowler, int? before)
    {
        const int weak = 4;
        CONTROLLER.BowlerType = bowler.bowlType ?? CONTROLLER.BowlerType;
        if (!CONTROLLER.isFromAutoPlay && bowler.bowlType != before && BowlingTurns.GetCurrentOver() is var over && over > 1 && over < CONTROLLER.totalOvers)
        {
            new Cue(CueEvent.NewBowler, bowler.bowlingSkill < 50 ? weak : CONTROLLER.BowlerType).Say();
        }
    }

    private RowLook LookOf(int player)
    {
        var row = Array.IndexOf(Turns.BowlersIndexArray, player);
        return row < 0 ? RowLook.Plain
            : row == Turns.currentBowler ? RowLook.Marked
            : Turns.CheckRemainingOvers(row) ? RowLook.Faint : RowLook.Plain;
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class BowlingScoreCard : BowlingScoreCardBase;
