namespace Game;

/// <summary>
/// A match between two machines with a player each. Whoever is asked decides, on the page that a match against the computer
/// has for it; the other one looks on, and both go on with the same answer.
/// </summary>
public sealed partial class MP_GameModel(MultiplayerManager room) : MatchPlay
{
    private static readonly MatchRules rules = new()
    {
        SecondsToWalkOut = .85f,
        SecondsOfAnOpener = 3.5f,
        HasPowerPlay = false,
        MayPause = false,
        HasInterludes = false,
        HasReplays = false,
        HasReviews = false,
        HasReviewsOfStumpings = false,
        HasHints = false,
        HasBoosters = false,
    };

    private readonly Agreement agreement = room.Agreement;

    public override MatchRules Rules => rules;

    /// <summary>The players' limits of time.</summary>
    public MP_AfkManager Limit { get; } = new(room);

    private bool HasWonToss => tossResultStr == TossResult.UserWon;

    /// <summary>Before the toss there is nothing to compare.</summary>
    private string HowItStands => action == MatchAction.Toss ? "" : Standing.Sum;

    protected override void Begin()
    {
        agreement.Begin();
        room.On(RoomProperty.SendTimeToOppRPC, HearSeconds);
        room.On(RoomProperty.endReason, HearEnd);
        room.On(RoomProperty.leftScene, HearLeft);
        base.Begin();
    }

    protected override void OpenBooks() => MatchCounts.CountDuelStart(room.IsHost);

    protected override void Step()
    {
        agreement.Step();
        LookForEnd();
        if (!IsBrokenOff)
        {
            if (!presence.IsSilent)
            {
                Limit.Tick();
            }
            GoOnAsDecided();
            LeaveWithOther();
            ShowWaiting();
            base.Step();
        }
    }

    /// <summary>Goes on as soon as both machines have come to this point.</summary>
    public void Meet(Action then) => agreement.Ask(new Question(RoomProperty.begins, Standing: "", IsMine: false)
    {
        Open = () =>
        {
            agreement.Close();
            presence.Begin();
            then();
        },
        Take = static _ => { },
    });

    /// <summary>The other player may have left while the ground was loaded.</summary>
    protected override void Introduce()
    {
        if (!IsBrokenOff)
        {
            base.Introduce();
        }
    }

    /// <summary>The ground is shown until both elevens have been.</summary>
    public override void playReverseMatchInfo()
    {
        if (((MP_Squad)squadScript).IsRead)
        {
            base.playReverseMatchInfo();
        }
        else
        {
            IntroScript.initGameIntro();
        }
    }

    // The toss.

    public override void TakeCall(string call) => agreement.Answer(RoomProperty.tossAskedStatus.Is(call));

    public override void TakeFirstInnings(bool bats) => agreement.Answer(RoomProperty.tossWinnerFirstBatting.Is(bats));

    /// <summary>Where the sides' names would stand, the clock runs.</summary>
    protected override void OnToss()
    {
    }

    /// <summary>Both players see the same captain toss: that of the side which calls.</summary>
    protected override int ChooseWhoTosses() => DrawToss().Calls ? 0 : 1;

    protected override void AskForCall()
    {
        var (coin, calls) = DrawToss();
        Ask(
            RoomProperty.tossAskedStatus, calls, SecondsToCall, PreTossScript,
            () => TakeCall(Dice.OneOf(PreTossPageBase.Heads, PreTossPageBase.Tails)), static _ => true, call =>
            {
                SettleToss(call, coin, isWon: calls == (call == coin));
                coinResult = coin;
            });
    }

    /// <summary>The side on which the coin falls, and whether this player calls: the same until he is asked.</summary>
    private (string Coin, bool Calls) DrawToss()
    {
        agreement.DrawAlike();
        return (ChooseCoin(), room.IsHost == (Dice.Below(0, 2) == 0));
    }

    protected override void AskForFirstInnings() => Ask(
        RoomProperty.tossWinnerFirstBatting, HasWonToss, SecondsToChoose, PostTossScript,
        () => PostTossScript.resultSelection(Dice.Below(0, 2)), static _ => true,
        bats => base.TakeFirstInnings(bats == HasWonToss), SecondsToRead);

    /// <summary>The other player will say.</summary>
    protected override bool ChooseFirstInnings() => false;

    // Who plays.

    public override void TakeOpeners(int striker, int partner) => agreement.Answer(RoomProperty.nwIndex.Is((striker, partner)));

    public override void TakeBatsman(int player) => agreement.Answer(RoomProperty.sIndex.Is(player));

    public override void TakeBowler(int row) => agreement.Answer(RoomProperty.bIndex.Is(row));

    public override void OnPicked(int row) => agreement.Show(row);

    protected override void AskForOpeners()
    {
        Ground.ShowPitch();
        Ask(
            RoomProperty.nwIndex, Sides.UserBats, SecondsToPick, BatsmanSelectionScript, Page<MP_BatsmanSelection>().ChooseRest, static pair => pair.Striker != pair.Partner,
            pair => base.TakeOpeners(pair.Striker, pair.Partner));
    }

    /// <summary>Two players wait for their first ball, and have just seen the fielders walk out.</summary>
    protected override void ShowOpeners()
    {
        if (CONTROLLER.currentInnings == 0)
        {
            showOpenersRecord();
        }
        else
        {
            base.ShowOpeners();
        }
    }

    protected override void AskForBatsman() => Ask(
        RoomProperty.sIndex, Sides.UserBats, SecondsToPick, BatsmanSelectionScript, BatsmanSelectionScript.NavigateToNextPage,
        static player => player > Sides.BattingClub.currentMatchWickets, base.TakeBatsman);

    protected override void AskForBowler() => Ask(
        RoomProperty.bIndex, Sides.UserBowls, SecondsToPick, BowlerSelectionScript, BowlerSelectionScript.NavigateToNextPage, MayBowl, base.TakeBowler);

    private bool MayBowl(int row)
    {
        var rows = Enumerable.Range(0, BowlingTurns.BowlersIndexArray.Length);
        return rows.Contains(row) && (BowlingTurns.CanBowlCurrentOver(row) || !rows.Any(BowlingTurns.CanBowlCurrentOver));
    }

    // Overs and innings, with fewer cards between them.

    public override void BowlNextBall()
    {
        Ground.activateCutSceneGO(true);
        Ground.showAnimation();
    }

    protected override void OpenFirstOver() => ShowBowlingScoreCard();

    protected override void OpenOver()
    {
        HideAll();
        OverCompleted();
        ShowBowlingScoreCard();
    }

    /// <summary>The target stands for a while on both machines.</summary>
    protected override void OpenBreak() => LeaveInnings();

    /// <summary>Both draw the field with which an innings begins, so that nobody hops once the bowling player's machine tells it.</summary>
    public override void SetFieldForMinimalOvers()
    {
        agreement.DrawAlike();
        base.SetFieldForMinimalOvers();
        CONTROLLER.computerFielderChangeIndex = CONTROLLER.fielderChangeIndex;
    }

    /// <summary>Between overs the other player's field stays as he has left it.</summary>
    protected override int ChooseField() => CONTROLLER.computerFielderChangeIndex;
}
