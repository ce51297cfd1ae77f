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

    // Overs and innings, with fewer cards between them.

    public override void BowlNextBall()
    {
        Play?.Formations.activateCutSceneGO(true);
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
