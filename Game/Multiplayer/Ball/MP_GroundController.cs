namespace Game;

/// <summary>The ground of a match between two machines: docs/two-machines.md tells how they play one ball.</summary>
public sealed partial class MP_GroundController(MultiplayerManager room) : GroundPlay
{
    /// <summary>So many steps of the other machine are known before its ball is played here: they hide the network.</summary>
    private const int StepsBehind = 24;

    /// <summary>With fewer the ball is played a little slower here: better than a picture that stands still.</summary>
    private const int StepsInHand = 8, SlowerBy = 4;

    /// <summary>Steps after the told end for which a ball may still run here.</summary>
    private const int Patience = 120;

    private readonly ToldBall told = new(room);

    /// <summary>How the other machine has scored this ball.</summary>
    private ToldResult? scored;

    private float scale = 1, heldFor;
    private bool isAwaited, isHeld, isTold;

    /// <summary>Everybody has taken his place in this step. Only once the figures have followed do they keep to where they are shown.</summary>
    private bool haveMoved;

    /// <summary>How the ball has ended here while the other machine decides it; it counts only as that one says.</summary>
    public BallReport? Seen { get; private set; }

    /// <summary>The longest time for which this ball stood still because nothing was heard.</summary>
    public float SecondsHeld { get; private set; }

    /// <summary>The ball stands still until more is known of it, or begins later than it does anyway.</summary>
    public bool IsWaiting => isHeld || (isAwaited && heldFor > StepsBehind * Clock.Step);

    /// <summary>This machine's player bats, and needs nobody until the ball has ended.</summary>
    public bool IsOwnBall => told is { IsLive: true, Decides: true } && report is null;

    private MP_GameModel Match => (MP_GameModel)GameModelScript;

    public override bool MachineBats => false;

    public override bool PersonBats => true;

    public override bool PersonFields => true;

    /// <summary>Both players see the same two.</summary>
    public override (int Main, int Side) ChooseUmpires() => (0, 1);

    /// <summary>
    /// Both grounds come to a ball together. Until then the last one stays in the picture. After a scene, or the page on which a
    /// bowler is chosen, everybody takes his place at once: he would be seen to hop there.
    /// </summary>
    public override void BowlNextBall(string batting, string bowling)
    {
        var isBallSeen = CONTROLLER.CurrentBall >= 0 && action is (GroundAction.BeforeContact or GroundAction.AfterContact);
        StandBy();
        (battingBy, bowlingBy) = (batting, bowling);
        isAwaited = false;
        isHeld = false;
        Seen = null;
        scored = null;
        SecondsHeld = 0;
        stepTold = 0;
        stanceTold = null;
        wasOpen = false;
        room.On(RoomProperty.SetBowlerSide, HearStance);
        Match.AskForBall(isBallSeen ? TakePlaces : BeginBall);
        told.Expect(room.Agreement.Number, decides: UserBats);
        if (!isBallSeen)
        {
            TakePlaces();
            StandBy();
            haveMoved = true;
        }
    }

    private void TakePlaces()
    {
        var bowler = Sides.CurrentBowler;
        Dice.Begin(CONTROLLER.CurrentBowlerIndex);
        RunUps.Give(bowler, bowler.bowlType ?? 0);
        room.Agreement.DrawAlike();
        base.BowlNextBall(battingBy, bowlingBy);
    }

    /// <summary>What the bowling player has decided, and how his men stand for it.</summary>
    public ToldDelivery Plan(DeliveryChoice choice) => new(choice, bowlerSide, ChooseField());

    /// <summary>Puts everybody as the bowling player wants them; on his own machine they stand so already.</summary>
    public void Prepare(ToldDelivery delivery)
    {
        if (told.Decides)
        {
            Stand(delivery.Side, delivery.Field);
        }
    }

    /// <summary>The ball begins with a step, on both machines.</summary>
    public override void StartBowling() => (isAwaited, heldFor) = (true, 0);

    protected override void Step()
    {
        told.Exchange();
        if (Match.IsBrokenOff)
        {
            return;
        }
        TellStance();
        heldFor += isAwaited ? Clock.Step : 0;
        if (isAwaited && (told.Decides || told.IsKnown(StepsBehind) || Result is not null))
        {
            SetOff();
        }
        if (isHeld)
        {
            Steer();
            heldFor += Clock.Step;
            SecondsHeld = Math.Max(SecondsHeld, heldFor);
            if (MayGoOn)
            {
                (isHeld, Clock.Scale) = (false, scale);
            }
            return;
        }
        told.Advance();
        TurnBack();
        base.Step();
        // The bowler may have set off in this step, and the mark lie still there already.
        Steer();
        FollowSpot();
        TakeOver();
    }

    protected override void LateStep()
    {
        // A ball that is let go takes its next step first.
        if (isHeld || Clock.Delta == 0)
        {
            return;
        }
        base.LateStep();
        if (haveMoved)
        {
            haveMoved = false;
            WalkingIn.StandBack();
        }
        if (told is { IsLive: true, Decides: false } && (!MayGoOn || IsShort))
        {
            isHeld = true;
            heldFor = 0;
            scale = Clock.Scale;
            Clock.Scale = 0;
        }
    }

    /// <summary>Whether all is known of the next step.</summary>
    private bool MayGoOn =>
        told.IsKnown(told.Moment + 1) || room.Agreement.IsBehind || Match.IsOverThere || Result is { } end && told.Moment >= RoomProperty.moment.Of(end);

    private bool IsShort => told.Moment % SlowerBy == 0 && Result is null && !room.Agreement.IsBehind && !told.IsKnown(told.Moment + StepsInHand);

    /// <summary>How the other machine has scored the ball.</summary>
    private RoomText? Result => told.Decides ? null : told.Last(RoomProperty.validBall);

    private void SetOff()
    {
        isAwaited = false;
        told.Begin();
        // The waits before a delivery last whole steps; two clocks, rounded otherwise, would not agree on the last one.
        Bowling.StartBowling(ago: Clock.Step / 2);
    }

    protected override BallFacts ChooseFacts() => scored?.Facts ?? base.ChooseFacts();

    public override float GetStrikerZPos() => scored?.StrikerWhenCaught ?? base.GetStrikerZPos();

    /// <summary>The batting player's machine tells how the ball counts; the other one keeps its own end back until it hears that.</summary>
    public override BallReport? ChooseReport(BallReport ball)
    {
        if (told.Decides)
        {
            if (report is null)
            {
                told.Tell(ToldResult.Form.Write(new(ball, ChooseFacts(), overStepBall, GetStrikerZPos())));
            }
            return ball;
        }
        Seen ??= isTold ? null : ball;
        return isTold ? ball : null;
    }

    private void TakeOver()
    {
        if (report is not null || Result is not { } text || (Seen is null && told.Moment < RoomProperty.moment.Of(text) + Patience))
        {
            return;
        }
        scored = ToldResult.Form.Read(text);
        overStepBall = scored.IsOverStepped;
        isTold = true;
        BallEnd.ReportBall(scored.Report);
        isTold = false;
    }
}
