namespace Game;

/// <summary>
/// A contest of strokes: no toss and no walks, nobody is asked for players, and nothing is shown again. After a wicket the next man
/// stands there at once.
/// </summary>
public abstract class ContestMatch : GameModel
{
    protected static readonly MatchRules rules = new()
    {
        HasOpening = false,
        MayOverstep = false,
        HasInterludes = false,
        HasMilestones = false,
        HasReplays = false,
        HasReplaysOfMoments = false,
        HasReviews = false,
        HasHints = false,
        HasBoosters = false,
    };

    public override MatchRules Rules => rules;

    /// <summary>The player's club bats against another one, which the dice choose, by day on one of his grounds.</summary>
    public static void Prepare(string difficulty, int overs)
    {
        var opponent = Ladder.DrawOpponent();
        CONTROLLER.SetRandomStadium();
        new NewMatch
        {
            Own = CONTROLLER.myTeamIndex,
            Opponent = opponent,
            Overs = overs,
            Wickets = 10,
            Difficulty = difficulty,
            Ground = CONTROLLER.selectedGround,
            Weather = "sunny",
            HasToss = false,
            Camera = 1,
            Controls = 0,
        }.Settle();
        JSONReader.GetOppTeamList();
    }

    protected override void Introduce()
    {
        afterEffect();
        NewGame();
        SetStrikerHand();
    }

    protected override void WalkOut() => CutScenesScript.fieldersEntryNextScene();

    protected override void AskForOpeners() => Next(OpenInOrder);

    protected override void AskForBowler() => Next(callAfterDroneCameraAnim);

    public override void GoOnAfterReplay(bool isOurs)
    {
        if (isOurs)
        {
            Next(CheckForOverComplete);
        }
    }

    private void OpenInOrder() => TakeOpeners(0, 1);
}
