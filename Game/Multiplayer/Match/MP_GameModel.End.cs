namespace Game;

/// <summary>A match ends when it is played, or before; both machines then say the same.</summary>
public sealed partial class MP_GameModel
{
    private const int MostExtras = 6;

    private readonly MP_InterruptsHandler presence = new(room);

    /// <summary>Balls that did not count, of the host's side and of the other one.</summary>
    private readonly int[] extras = [0, 0];

    /// <summary>Seconds in which a match that is played to its end there comes to its end here too.</summary>
    private const int SecondsForLastBall = 60;

    private MatchEnd? theirEnd;
    private double theirEndAt;

    /// <summary>How the match has ended, once it has.</summary>
    public MatchEnd? Ending { get; private set; }

    /// <summary>It ended before both innings were played.</summary>
    public bool IsBrokenOff => Ending is { Reason: not EndReason.Played };

    /// <summary>Nothing more is to come from the other machine.</summary>
    public bool IsOverThere => theirEnd is not null || Ending is not null;

    protected override void OnResult(ScoredBall ball)
    {
        extras[Sides.UserBowls == room.IsHost ? 0 : 1] += ball.IsLegal ? 0 : 1;
        OfferPoke(ball);
        base.OnResult(ball);
    }

    protected override void EndMatch()
    {
        if (Ending is not null)
        {
            // The last ball was also one extra too many.
            return;
        }
        var (ours, theirs) = (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores);
        End(new(EndReason.Played, ours == theirs ? null : ours > theirs == room.IsHost));
        base.EndMatch();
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
        if (theirEnd is not null)
        {
            if (room.Link.Now > theirEndAt + SecondsForLastBall)
            {
                theirEnd = null;
                End(new(EndReason.Apart, HostWon: null));
            }
            return;
        }
        if (presence.Step(agreement.IsWaiting) is { } silence)
        {
            End(silence);
        }
        else if (Array.FindIndex(extras, static count => count > MostExtras) is >= 0 and var side)
        {
            End(new(EndReason.Extras, HostWon: side == 1));
        }
        else if (agreement.IsApart)
        {
            End(new(EndReason.Apart, HostWon: null));
        }
    }

    private void HearEnd(RoomText text)
    {
        if (!agreement.IsOfThisMatch(RoomProperty.question.Of(text)))
        {
            // It comes late, from the match before.
            return;
        }
        (theirEnd, theirEndAt) = (MatchEnd.Form.Read(text), room.Link.Now);
        // The last ball may still be on its way here.
        if (theirEnd.Reason != EndReason.Played || Ending is not null)
        {
            Settle(theirEnd);
        }
    }

    private void End(MatchEnd end)
    {
        room.Tell([.. MatchEnd.Form.Write(end), RoomProperty.question.Is(agreement.Number)]);
        Settle(theirEnd is null ? end : MatchEnd.Of(end, theirEnd));
    }

    private void Settle(MatchEnd end)
    {
        Ending = Ending is null ? end : MatchEnd.Of(Ending, end);
        agreement.Close();
        Limit.Stop();
        if (IsBrokenOff)
        {
            HideAll();
            Clock.Scale = 1;
            (Ground.action, action) = (GroundAction.Parked, MatchAction.MatchOver);
            ShowEarlyEnd(Ending);
        }
    }
}
