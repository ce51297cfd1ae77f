using System.Numerics;
using Engine;
using Game;
using Tools.Matches;
using Tools.Watching;

namespace Tools.Duel;

/// <summary>Tells what one copy of the game sees of a match, line by line, to be compared with the other one.</summary>
internal sealed class Witness(MultiplayerManager room, Action<string> tell)
{
    /// <summary>Seconds after a question opens at which a picture of it is taken.</summary>
    private const float UntilPicture = 1.2f;

    private readonly MP_GroundController ground = (MP_GroundController)GroundPlay.Live!;
    private int question, balls, faults;
    private float askedAt, filmsAt = float.PositiveInfinity;
    private float closedAt;
    private bool isOpen, isScored, hasMet, wasBrokenOff;
    private int? seconds;
    private string stage = "", scene = "";
    private int action;
    private Vector3[] places = [];

    /// <summary>Takes a picture, named by the question, where pictures are wanted.</summary>
    public Action<int>? Film { get; init; }

    /// <summary>Tells what a player would take for a fault of the picture, if anybody looks.</summary>
    public Viewer? Viewer { get; init; }

    public MP_GameModel Match => (MP_GameModel)ground.GameModelScript;

    /// <summary>The match is over, and this side has told how.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>What the result page says, whoever reads it.</summary>
    private string Page
    {
        get
        {
            var (side, player) = PlayerOfTheMatch.Choose(Match.Result.WonBy);
            return $"{Match.Result.Winner}{Match.Result.Told}, {(player < 0 ? "" : CONTROLLER.PlayingTeamList[side].PlayerList[player].ScoreboardName)}";
        }
    }

    /// <summary>Called after each step.</summary>
    public void Look()
    {
        if (HasEnded)
        {
            return;
        }
        SeeStage();
        SeeScene();
        SeePicture();
        SeeQuestion();
        SeeBall();
        SeeFielders();
        TakePicture();
        if (Match.Limit.SecondsShown != seconds)
        {
            seconds = Match.Limit.SecondsShown;
            tell($"clock {seconds}");
        }
        if (Match.Ending is not null && (Match.IsBrokenOff || Match.action is MatchAction.Earnings or MatchAction.MatchOver))
        {
            (HasEnded, wasBrokenOff) = (true, Match.IsBrokenOff);
            // Who has given up in the step in which he hears of the end lacks the last ball.
            if (Match.Ending.Reason == EndReason.Extras || !Match.IsBrokenOff)
            {
                tell($"card end {Standing.Card}");
            }
            if (!Match.IsBrokenOff)
            {
                tell($"page {Page}");
            }
            tell($"refused {room.Refused}");
            foreach (var line in Log.Lines.Take(3))
            {
                tell($"note {line}");
            }
        }
    }

    /// <summary>The end may still change as long as the other side can be heard.</summary>
    public void Close()
    {
        tell($"over {Match.Ending}");
        var (status, told) = (Match.Ending?.HostWon is not { } hostWon ? "none" : hostWon == room.IsHost ? "win" : "lost", ((MP_GameOverScreen)Match.GameOverScreenScript).Told);
        if (wasBrokenOff && !Match.gameQuit && told != EarlyEnd.Tell(status, Match.Ending!.Reason))
        {
            tell($"fault he reads \"{told}\", but it is {Match.Ending}");
        }
    }

    private void SeeStage()
    {
        hasMet |= Match.squadScript.Owner.On;
        var now = hasMet ? DuelStage.Of(Match, ground) : DuelStage.Loading;
        if (now != stage)
        {
            stage = now;
            tell($"stage {now}");
            if (now == DuelStage.Toss)
            {
                tell($"toss by {Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!.LookOf(Who.Guest).ShirtName}");
            }
        }
    }

    /// <summary>Only what follows a wicket: other scenes may be left before they have begun here.</summary>
    private void SeeScene()
    {
        var now = ((ScenePlay)Match.CutScenesScript).Stage.Running?.Name ?? "";
        if (now != scene && now.StartsWith("Joy", StringComparison.Ordinal))
        {
            tell($"scene {now}");
        }
        scene = now;
    }

    private void SeePicture()
    {
        Viewer?.Look();
        foreach (var fault in Viewer?.Faults.Skip(faults) ?? [])
        {
            faults++;
            tell($"note {(room.IsHost ? "host" : "guest")}, {stage}, {fault}");
        }
    }

    private void SeeQuestion()
    {
        if (room.Agreement.Number != question)
        {
            (question, askedAt, isOpen) = (room.Agreement.Number, Clock.Real, false);
            if (Match.Toss.tossResultStr.Length > 0 && Match.action != MatchAction.Toss)
            {
                tell($"card {question} {Standing.Card}");
            }
        }
        closedAt = room.Agreement.IsOpen ? Clock.Real : closedAt;
        if (room.Agreement.IsOpen && !isOpen)
        {
            isOpen = true;
            filmsAt = Clock.Real + UntilPicture;
            tell(FormattableString.Invariant($"waited {Clock.Real - askedAt:f2}"));
        }
    }

    /// <summary>Within an over the last ball stays in the picture until both are ready for the next one.</summary>
    private void SeeFielders()
    {
        var (actionBefore, placesBefore) = (action, places);
        (action, places) = (ground.action, [.. ground.fielderTransform.Skip(1).Select(static man => man.Position)]);
        if (CONTROLLER.CurrentBall >= 0 && actionBefore == GroundAction.AfterContact && action == GroundAction.Waiting
            && places.Zip(placesBefore, Vector3.Distance).Max() is > 1 and var metres)
        {
            tell(FormattableString.Invariant($"fault a fielder jumps {metres:f0} m after ball {balls}"));
        }
    }

    private void TakePicture()
    {
        if (Film is not null && Clock.Real > filmsAt)
        {
            filmsAt = float.PositiveInfinity;
            Film(question);
        }
    }

    private void SeeBall()
    {
        if (ground.report is not { } ball)
        {
            isScored = false;
        }
        else if (!isScored)
        {
            isScored = true;
            balls++;
            tell(FormattableString.Invariant($"ball {Clock.Real - closedAt:f2}"));
            tell($"speed {Match.ScoreBoardScript.BallSpeedLabel.Value}");
            if (Sides.UserBowls)
            {
                tell(ball == ground.Seen ? "alike" : $"unlike ball {balls}: {ball} shown as {ground.Seen}");
                tell(FormattableString.Invariant($"held {ground.SecondsHeld:f2}"));
            }
            else
            {
                tell($"result {BallKind.Of(ball)}{(CONTROLLER.isFreeHitBall ? ", then a free hit" : "")}");
            }
        }
    }
}
