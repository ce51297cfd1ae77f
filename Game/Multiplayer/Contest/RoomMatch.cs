namespace Game;

/// <summary>Each member of an online room bats against the computer. The contest plans the bowling, calls for the balls and ends it all.</summary>
public sealed class RoomMatch : ContestMatch
{
    private static readonly MatchRules roomRules = rules with { MayPause = false, HasWides = false };

    /// <summary>Balls of which the others have heard.</summary>
    private int told;

    /// <summary>Everybody is in his place, and the bowler waits until the contest calls for the ball.</summary>
    private bool isReady;

    /// <summary>Nobody is left to bat, or no ball.</summary>
    private bool isOver;

    /// <summary>The player has been told that the server is gone.</summary>
    private bool isBrokenOff;

    public override MatchRules Rules => roomRules;

    private static bool IsAllOut => Sides.BattingClub.currentMatchWickets >= CONTROLLER.totalWickets;

    private MultiplayerGroundController Board => Page<MultiplayerGroundController>();

    private ContestOver Over => Page<ContestOver>();

    public override Screen[] MakePages() => MatchPages.With(base.MakePages(), new MultiplayerGroundController(), new ContestOver());

    /// <summary>The plan asks for a kind of bowling.</summary>
    public override void ResetBowlingCard()
    {
        CONTROLLER.BowlerType = Multiplayer.CurrentOver?.BowlerType ?? CONTROLLER.BowlerType;
        var hasBegun = Sides.BattingClub.currentMatchBalls > 0;
        BowlingTurns.GetSuperOverBowlersInTeam(CONTROLLER.BowlTeamIndex, rests: hasBegun ? Sides.Bowling.PlayerList[CONTROLLER.CurrentBowlerIndex] : null);
    }

    /// <summary>The others hear of the ball, and everybody takes his place for the next one.</summary>
    public override void CheckForOverComplete()
    {
        Tell(Scorer.transferRunScore);
        isOver = IsAllOut || Multiplayer.CurrentOver is null;
        if (isOver)
        {
            // For whoever ends last the result comes first.
            After(MultiplayerGroundController.SecondsUnseen, ScoreBoardScript.ShowMe);
            return;
        }
        if (Scorer.IsOverComplete)
        {
            NewOver();
        }
        else
        {
            BowlNextBall();
        }
    }

    /// <summary>Nobody keeps the others waiting with a scene.</summary>
    public override void BowlNextBall()
    {
        Play?.Formations.activateCutSceneGO(true);
        Ground.showAnimation();
    }

    protected override void Step()
    {
        base.Step();
        if (gameQuit || isBrokenOff || CONTROLLER.isLoadingpage || Over.Owner.On)
        {
            return;
        }
        if (Multiplayer.reward is { } reward)
        {
            End(reward);
        }
        else if (ServerManager.Instance is { IsOpen: false })
        {
            isBrokenOff = true;
            Board.ShowServerDisconnectedPopup();
        }
        else if (told < Multiplayer.ballsCalled)
        {
            GoOn();
        }
    }

    protected override void AskForDelivery() => isReady = true;

    public override bool ChooseInningsEnd() => false;

    protected override void OpenOver()
    {
        ResetBowlingCard();
        OverCompleted();
        Next(callAfterDroneCameraAnim);
    }

    protected override void OnQuit()
    {
        base.OnQuit();
        ServerManager.Instance?.ExitRoom();
    }

    /// <summary>The contest has called for a ball that this player has not played yet.</summary>
    private void GoOn()
    {
        if (isReady)
        {
            isReady = false;
            Board.HideWait();
            base.AskForDelivery();
        }
        else if (isOver)
        {
            Tell(0);
        }
    }

    private void Tell(int runs)
    {
        told++;
        var club = Sides.BattingClub;
        // The server tells it too, a few pictures later.
        Multiplayer.Count(Multiplayer.OwnId, club.currentMatchScores, club.currentMatchWickets, runs);
        ServerManager.Instance?.SendMatchScore(club.currentMatchScores, club.currentMatchWickets, runs);
        Board.ShowWait(IsAllOut);
    }

    /// <summary>The contest is over, whatever happens on the ground.</summary>
    private void End(int reward)
    {
        CancelAll();
        HaltAll();
        GroundControllerScript.HaltAll();
        // Whoever was asked whether he wants to leave has nothing to lose by it any more.
        PopupHandler.instance?.currentPopUp?.Disable();
        HideAll();
        Clock.Scale = 1;
        Ground.Park();
        action = MatchAction.MatchOver;
        Over.ShowMultiPlayerGameOver(reward);
    }

    /// <summary>Nobody can halt a contest, only leave it.</summary>
    protected override void Halt() => PopupHandler.instance!.twoActionPopup.Show(
        "Are you sure you want to quit the match? Your fee is lost then, and the others play on.", "YES", "NO",
        () =>
        {
            ContestPurse.GiveUp();
            GameQuitted();
        },
        null,
        costs: true);
}
