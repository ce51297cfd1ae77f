namespace Game;

/// <summary>A match ends when it is played, or before; both machines then say the same.</summary>
public sealed partial class MP_GameModel
{
    /// <summary>Seconds in which a match that is played to its end there comes to its end here too.</summary>
    private const int SecondsForLastBall = 60;

    /// <summary>Four are run off a no-ball, and a throw gives four more away.</summary>
    private const int MostRunsOfABall = 9;

    private readonly MP_InterruptsHandler presence = new(room, PelrinKestScript.OwnAddress);

    /// <summary>Of this player's side and of the other one.</summary>
    private readonly ExtrasLimit ownExtras = new(), theirExtras = new();

    private MatchEnd? theirEnd;
    private double? theirEndAt;

    /// <summary>How the match has ended, once it has.</summary>
    public MatchEnd? Ending { get; private set; }

    /// <summary>The match ended here before both innings were played, also if the other machine has played them to their end meanwhile.</summary>
    public bool IsBrokenOff { get; private set; }

    /// <summary>Nothing more is to come from the other machine.</summary>
    public bool IsOverThere => theirEnd is not null || Ending is not null;

    protected override void OnResult(ScoredBall ball)
    {
        if (!ball.IsLegal)
        {
            (Sides.UserBowls ? ownExtras : theirExtras).Add(isWide: !ball.IsFaced);
        }
        OfferPoke(ball);
        base.OnResult(ball);
    }

    /// <summary>With its last ball the match is decided, and nobody loses it by leaving while that ball's scenes still run.</summary>
    protected override void OnBallOver(ScoredBall ball)
    {
        base.OnBallOver(ball);
        // The last ball may also be one extra too many.
        if (Ending is null && inningsCompleted && CONTROLLER.currentInnings > 0 && !ownExtras.IsBroken && !theirExtras.IsBroken)
        {
            var (ours, theirs) = (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores);
            End(new(EndReason.Played, ours == theirs ? null : ours > theirs == room.IsHost));
        }
    }

    protected override void EndMatch()
    {
        if (Ending is not null && !IsBrokenOff)
        {
            base.EndMatch();
        }
    }

    protected override void OnQuit() => Leave();

    /// <summary>The player gives the match up.</summary>
    public void Leave()
    {
        if (Ending is null)
        {
            End(new(EndReason.Left, HostWon: !room.IsHost));
        }
    }

    private void LookForEnd()
    {
        if (Ending is not null)
        {
            return;
        }
        if (ownExtras.IsBroken || theirExtras.IsBroken)
        {
            End(new(EndReason.Extras, HostWon: theirExtras.IsBroken == room.IsHost));
        }
        else if (agreement.IsApart)
        {
            End(new(EndReason.Apart, HostWon: null));
        }
        else if (presence.Step(isWaiting: agreement.IsWaiting || OwnGround.IsWaiting) is { } silence && !(room.Link.Now < theirEndAt + SecondsForLastBall))
        {
            End(silence);
        }
    }

    /// <summary>The other machine may not know yet that nobody has to hurry any more.</summary>
    private void HearSeconds(RoomText text)
    {
        if (Ending is null)
        {
            Limit.Hear(text);
        }
    }

    private void HearEnd(RoomText text)
    {
        if (!agreement.IsOfThisMatch(RoomProperty.question.Of(text)))
        {
            // This end comes late, from the match before.
            return;
        }
        var end = MatchEnd.Form.Read(text);
        var isClaim = end.HostWon != room.IsHost;
        if (isClaim && !MayClaim(end.Reason))
        {
            return;
        }
        theirEnd = end;
        theirEndAt ??= room.Link.Now;
        if (Ending is null && isClaim && presence.Doubts(end.Reason))
        {
            // Each says that it was not his fault: then nobody wins.
            End(end with { HostWon = room.IsHost });
        }
        // The last ball may still be on its way here, and is to stand on this card too.
        else if (end.Reason is not (EndReason.Played or EndReason.Extras) || IsBrokenOff)
        {
            Settle(end);
        }
    }

    /// <summary>Whether the other player may say so when he has not lost by it.</summary>
    private bool MayClaim(EndReason reason) => reason switch
    {
        EndReason.Played => MayBeLastBall,
        EndReason.Idle => false,
        EndReason.Extras => ownExtras.IsReached,
        EndReason.Left => presence.IsLate,
        _ => true,
    };

    private static bool MayBeLastBall
    {
        get
        {
            var club = Sides.BattingClub;
            return CONTROLLER.currentInnings > 0
                && (club.currentMatchBalls + 1 >= club.actualOvers * RunRate.BallsOfAnOver
                    || club.currentMatchWickets + 1 >= CONTROLLER.totalWickets
                    || club.currentMatchScores + MostRunsOfABall >= CONTROLLER.TargetToChase);
        }
    }

    private void End(MatchEnd end)
    {
        room.Tell([.. MatchEnd.Form.Write(end), RoomProperty.question.Is(agreement.Number)]);
        IsBrokenOff = end.Reason != EndReason.Played;
        Settle(theirEnd is null || end.Reason == EndReason.Played ? end : MatchEnd.Of(end, theirEnd));
    }

    private void Settle(MatchEnd end)
    {
        var known = Ending;
        Ending = known is null ? end : MatchEnd.Of(known, end);
        if (Ending == known)
        {
            // Both have found the same, and he may look at the cards already.
            return;
        }
        IsBrokenOff |= Ending.Reason != EndReason.Played;
        agreement.Close();
        Limit.Stop();
        // Whoever was asked whether he wants to leave has nothing to lose by it any more.
        PopupHandler.instance?.currentPopUp?.Disable();
        if (IsBrokenOff)
        {
            HideAll();
            Clock.Scale = 1;
            Ground.Park();
            action = MatchAction.MatchOver;
            ShowEarlyEnd(Ending);
        }
    }
}
