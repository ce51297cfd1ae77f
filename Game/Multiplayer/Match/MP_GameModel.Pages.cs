namespace Game;

/// <summary>What the two players see of their match besides its play: for whom they wait, what they call to each other, and how it has ended.</summary>
public sealed partial class MP_GameModel
{
    private const int RunsToBeGladOf = 4;

    private MP_Scoreboard strip = null!;
    private PelrinChat chat = null!;
    private Interruption interruption = null!;
    private Awaited awaited = null!;

    /// <summary>This player's last seconds run, and he has not bowled.</summary>
    private bool MustBowl => agreement.Topic == RoomProperty.bowlingSpeed && Limit.SecondsShown is not null;

    /// <summary>A page is read or answered, and nothing else is to be seen on it.</summary>
    private bool HasPage => GameUIGO.Children.Any(static page => page.On && page.Get<Screen>() is { TakesKeys: true });

    /// <summary>Somebody walks in, out or off, and there is time to say something.</summary>
    private bool IsScene => action is MatchAction.CutScene or MatchAction.OpenersWalk or MatchAction.StrikerIntro
        or MatchAction.BatsmanInfo or MatchAction.BatsmanRecord;

    public override Screen[] MakePages()
    {
        (strip, chat, interruption, awaited) = (new(room, Limit), new(room), new(room, () => presence.HasLostNetwork), new());
        return
        [
            .. MatchPages.Instead(
                MatchPages.Common(), strip, new MP_MatchRecord(room), new MP_Squad(room), new MP_PreTossPage(room), new MP_PostTossPage(),
                new MP_BatsmanSelection(room), new MP_BowlerSelection(), new MP_BowlingScoreCard(), new MP_MatchSummary(), new MP_GameOverScreen(room)),
            new FieldWatch(room), Limit, chat, interruption, awaited,
        ];
    }

    /// <summary>The match goes on meanwhile.</summary>
    protected override void Halt()
    {
        if (!chat.CloseChatBox() && Ending is null)
        {
            PopupHandler.instance!.twoActionPopup.Show(
                $"Are you sure you want to quit the match? {room.OpponentName} wins then.",
                "YES", "NO", MultiplayerMenus.GoBackToLandingPage, null, costs: true);
        }
    }

    /// <summary>Whoever has something to be glad of may tease the other player.</summary>
    private void OfferPoke(ScoredBall ball)
    {
        if (Sides.UserBowls ? ball.IsWicket : ball.Runs >= RunsToBeGladOf)
        {
            chat.OfferPoke();
        }
    }

    private void ShowWaiting()
    {
        chat.Owner.On = !HasPage;
        chat.SetChatButtonState(ScoreBoardScript.Owner.On || IsScene);
        if (presence.IsSilent && Ending is null && !OwnGround.IsOwnBall)
        {
            interruption.ShowMe();
        }
        else
        {
            interruption.HideMe();
        }
        var isAwaited = Ending is null && presence.IsAwaited;
        awaited.Owner.On = isAwaited && !strip.Owner.On;
        strip.Waiting = isAwaited || (Ending is null && Sides.UserBats && agreement.IsWaiting) ? "Waiting for opponent" : "";
        strip.Warning = MustBowl && ownIdleBalls.Warning.Length > 0 ? (ownIdleBalls.Warning, IdleLimit.Advice)
            : ownExtras.Warning.Length > 0 ? (ownExtras.Warning, ownExtras.Advice)
            : (ownIdleBalls.Notice, IdleLimit.Advice);
    }

    /// <summary>The other player's decision may still change what is known of the end.</summary>
    private void ShowEarlyEnd(MatchEnd end)
    {
        if (!gameQuit)
        {
            StopAll();
            // The cards lead back to the result, and not on to a next ball.
            inningsCompleted = CONTROLLER.gameCompleted = true;
            var status = end.HostWon is not { } hostWon ? "none" : hostWon == room.IsHost ? "win" : "lost";
            ((MP_GameOverScreen)GameOverScreenScript).ShowResultScreenDueToDisconnect(status, end.Reason);
        }
    }

    /// <summary>Whatever was shown or asked is so no more, and nothing follows it: a ball or scene that runs would go on to the next one.</summary>
    private void StopAll()
    {
        CancelAll();
        if (IsReady)
        {
            // Before, the match is only being made ready, which the loading page waits for.
            HaltAll();
            OwnGround.HaltAll();
        }
        foreach (var page in GameUIGO.Children)
        {
            page.On = false;
            page.Get<Screen>()?.CancelAll();
        }
        foreach (var director in new[] { (Component)CutScenesScript, (Component)IntroScript })
        {
            director.CancelAll();
            director.Owner.On = false;
        }
    }
}
