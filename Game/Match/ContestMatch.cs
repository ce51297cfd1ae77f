namespace Game;

/// <summary>A contest of strokes: no toss and no walks, nobody is asked for players, and nothing is shown again. Who is out bats on.</summary>
public abstract class ContestMatch : GameModel
{
    protected static readonly MatchRules rules = new()
    {
        HasOpening = false,
        MayOverstep = false,
        HasMilestones = false,
        HasReplays = false,
        HasReplaysOfMoments = false,
        HasReviews = false,
        HasHints = false,
        HasBoosters = false,
    };

    public override MatchRules Rules => rules;

    protected override void Introduce()
    {
        afterEffect();
        NewGame();
        SetStrikerHand();
    }

    protected override void WalkOut() => CutScenesScript.fieldersEntryNextScene();

    protected override void AskForOpeners() => Next(OpenInOrder);

    protected override void AskForBowler() => Next(callAfterDroneCameraAnim);

    protected override void GoOnAfterReplay(bool isOurs)
    {
        if (isOurs)
        {
            Next(CheckForOverComplete);
        }
    }

    private void OpenInOrder() => TakeOpeners(0, 1);
}
