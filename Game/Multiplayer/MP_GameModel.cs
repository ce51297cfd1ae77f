namespace Game;

/// <summary>
/// A match between two machines with a player each. Whoever is asked decides, and the other machine waits for him; of a
/// ball the batting machine's result counts.
/// </summary>
public sealed class MP_GameModel(IMatchLink link) : MatchPlay
{
    private static readonly MatchRules rules = new()
    {
        SecondsToWalkOut = .85f,
        HasPowerPlay = false,
        MayPause = false,
        HasReplays = false,
        HasHints = false,
        HasBoosters = false,
    };

    public override MatchRules Rules => rules;

    private bool HasWonToss => tossResultStr == TossResult.UserWon;

    public override Screen[] MakePages() => MatchPages.Common();

    // The toss.

    public override void TakeCall(string call) => Share(MatchTopic.Call, call, base.TakeCall);

    public override void TakeFirstInnings(bool bats) => Share(MatchTopic.FirstInnings, bats, base.TakeFirstInnings);

    protected override void AskForCall() =>
        Ask<string>(MatchTopic.Call, link.Calls, base.AskForCall, call => SettleToss(call, isWon: call != link.Coin));

    protected override void AskForFirstInnings() =>
        Ask<bool>(MatchTopic.FirstInnings, HasWonToss, base.AskForFirstInnings, bats => base.TakeFirstInnings(!bats));

    protected override string ChooseCoin() => link.Coin;

    /// <summary>The other player will say.</summary>
    protected override bool ChooseFirstInnings() => false;

    // Who plays.

    public override void TakeOpeners(int striker, int partner) =>
        Share(MatchTopic.Openers, (striker, partner), pair => base.TakeOpeners(pair.striker, pair.partner));

    public override void TakeBatsman(int player) => Share(MatchTopic.Batsman, player, base.TakeBatsman);

    public override void TakeBowler(int row) => Share(MatchTopic.Bowler, row, base.TakeBowler);

    protected override void AskForOpeners() =>
        Ask<(int Striker, int Partner)>(MatchTopic.Openers, Sides.UserBats, base.AskForOpeners, pair => base.TakeOpeners(pair.Striker, pair.Partner));

    protected override void AskForBatsman() => Ask<int>(MatchTopic.Batsman, Sides.UserBats, base.AskForBatsman, base.TakeBatsman);

    protected override void AskForBowler() => Ask<int>(MatchTopic.Bowler, Sides.UserBowls, base.AskForBowler, base.TakeBowler);

    // One ball after the other.

    public override void TakeDelivery(DeliveryChoice choice) => Share(MatchTopic.Delivery, choice, base.TakeDelivery);

    public override void TakeResult(ScoredBall ball) => Ask<ScoredBall>(
        MatchTopic.Result, Sides.UserBats, () => Share(MatchTopic.Result, ball, base.TakeResult), base.TakeResult);

    public override void BowlNextBall()
    {
        Ground.activateCutSceneGO(true);
        Ground.showAnimation();
    }

    protected override void AskForDelivery() => Ask<DeliveryChoice>(MatchTopic.Delivery, Sides.UserBowls, base.AskForDelivery, base.TakeDelivery);

    /// <summary>Only what comes between two balls can be left: both see the same walks.</summary>
    protected override bool LeaveScene() =>
        (CONTROLLER.ReplayShowing || action is MatchAction.BetweenBalls or MatchAction.ManualField or MatchAction.GenericBoundary or MatchAction.FullBodyBoundary)
        && base.LeaveScene();

    // Overs and innings, with fewer cards between them.

    protected override void ShowFirstCard() => ShowBowlingScoreCard();

    protected override void OpenOver()
    {
        OverCompleted();
        ShowBowlingScoreCard();
    }

    protected override void OpenBreak() => LeaveInnings();

    /// <summary>Both celebrate together.</summary>
    protected override void EndMatch() => Share(MatchTopic.End, true, _ => link.Await<bool>(MatchTopic.End, _ => base.EndMatch()));

    protected override void OnQuit() => link.Close();

    private void Ask<T>(MatchTopic topic, bool isMine, Action ask, Action<T> take)
    {
        if (isMine)
        {
            ask();
        }
        else
        {
            link.Await(topic, take);
        }
    }

    private void Share<T>(MatchTopic topic, T decided, Action<T> take)
    {
        link.Tell(topic, decided);
        take(decided);
    }
}
