namespace Game;

/// <summary>
/// How a match between two machines has ended, as each player sees it: by its result, or before its time. Both may go back
/// to their room for another one.
/// </summary>
public sealed class MP_GameOverScreen : GameOverScreenBase
{
    private readonly MultiplayerManager room;
    private readonly Text
        effort = new("", TextStyle.Label.At(20), Tone.Optic), verdict = new("", TextStyle.Hero), matchDesc = new("", TextStyle.Heading.At(32)) { Lines = 2 },
        club = new("", TextStyle.Label, Tone.Text2), name = new("", TextStyle.Hero.At(60));

    private readonly FigureSlab captain = new(metre: 350, below: 190);
    private readonly Column innings = new(12);
    private readonly Button summary, again = new("Play again", MultiplayerMenus.GoBackToRoom, main: true, height: 60),
        menu = new("Main menu", MultiplayerMenus.GoBackToLandingPage, height: 60);

    /// <summary>Stands in for the way to another match.</summary>
    private readonly Text gone = new("", TextStyle.Label, Tone.Text2, Side.Middle) { Lines = 2 };

    private readonly WaitNote awaits = new("") { On = false };

    private bool hasOneLeft;

    public MP_GameOverScreen(MultiplayerManager room)
    {
        this.room = room;
        summary = new Button("Summary", ShowMatchSummary, height: 60);
    }

    public override bool TakesKeys => true;

    /// <summary>How the match has ended, in a sentence.</summary>
    public string Told => matchDesc.Value;

    /// <summary>Both are still there, and may play once more.</summary>
    private bool CanPlayAgain => !hasOneLeft && room.Link.State == LinkState.Connected && room.Link.Silence < MP_InterruptsHandler.OneSilence;

    /// <summary>Shows a match that was not played to its end.</summary>
    /// <param name="status">"win", "lost", or "none" where nobody has won.</param>
    public void ShowResultScreenDueToDisconnect(string status, EndReason reason)
    {
        var wonBy = status switch { "win" => 0, "lost" => 1, _ => -1 };
        Show(wonBy, EarlyEnd.Tell(status, reason));
        hasOneLeft = reason == EndReason.Left;
        (effort.Value, verdict.Value) = wonBy < 0 ? ("", "No result") : (effort.Value, verdict.Value);
        HideOtherUI();
        MatchCounts.CountDuel(wonBy, isEarly: true);
        CONTROLLER.sndController?.LetCrowdLeave();
        GiveTimeToLook();
        DisplayGameOverScreen();
    }

    public override void DisplayGameOverScreen()
    {
        base.DisplayGameOverScreen();
        GameModelScript.UpdateAction(MatchAction.MatchOver);
        OLNavigationCn.AddBackCallBack(GameQuit);
    }

    /// <summary>From summary and cards the back key leads here again. It has another meaning here, so that struck twice it does not leave the room.</summary>
    public override void HideMe()
    {
        base.HideMe();
        OLNavigationCn.AddBackCallBack(GameModelScript.KeyBoardInput);
    }

    public override void GameQuit() => MultiplayerMenus.GoBackToLandingPage();

    protected override void ShowResult()
    {
        var result = GameModelScript.Result;
        var winner = Rival.Of(room, isMe: gameWonBy == 0);
        Show(gameWonBy, gameWonBy < 0 ? "Both sides made the same score" : $"{winner.Name} WON by {result.Margin}.");
        MatchCounts.CountDuel(gameWonBy, isEarly: false);
    }

    /// <summary>In its first picture the buttons would stand elsewhere.</summary>
    protected override void Shown() => Step();

    protected override void Step()
    {
        again.On = CanPlayAgain;
        menu.Main = gone.On = !again.On;
        gone.Value = $"{room.OpponentName} has gone";
        awaits.On = again.On && room.Meeting.IsOpponentHere;
        awaits.Value = $"{room.OpponentName} waits for another match";
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.72f), Radius: 0), 0) { Blocks = true },
        captain,
        new Drawing(0, 0, static (canvas, box) => PageBackdrop.Shade(canvas, box with { Top = box.Bottom - 260 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.9f))),
        new Column(0, club, name.Size(420)).Packed(Side.Start).At(0, 1, 100, -24),
        new Column(
            0,
            effort,
            verdict,
            new Space(8),
            Marks.Seam(620),
            new Space(16),
            matchDesc,
            new Space(18),
            innings,
            new Space(24),
            new Row(16, summary.Grow(), menu.Grow(), again.Grow(), gone.Grow()).Packed(Side.Middle))
            .Size(620).At(1, .5f, -44, 0),
        awaits.At(1, 1, -44, -36));

    /// <summary>The match may have ended on any page.</summary>
    private void HideOtherUI()
    {
        foreach (var page in GameModelScript.GameUIGO.Children)
        {
            page.On &= page == Owner;
        }
    }

    /// <summary>The winner's captain stands beside it; after a tie one's own.</summary>
    private void Show(int wonBy, string text)
    {
        (effort.Value, verdict.Value) = GameOverScreen.WordsOf(wonBy);
        matchDesc.Value = text;
        var shown = Rival.Of(room, isMe: wonBy != 1);
        (club.Value, name.Value) = (CONTROLLER.TeamList[shown.Club].teamName, shown.Name);
        captain.Arrive(Photo.Captain(shown.Club), ClubColours.Of(shown.Club).Main.Deep().Light(.06f));
        summary.Usable = HasBegun(CONTROLLER.myTeamIndex) || HasBegun(CONTROLLER.opponentTeamIndex);
        var isFirstMine = Sides.FirstClub == CONTROLLER.myTeamIndex;
        // Who leaves at the toss leaves it open who bats first, and each machine would name another side.
        innings.Fill(summary.Usable ? [Innings("First innings", Rival.Of(room, isFirstMine)), Innings("Second innings", Rival.Of(room, !isFirstMine))] : []);
    }

    private static bool HasBegun(int club) =>
        CONTROLLER.TeamList[club] is not { currentMatchBalls: 0, currentMatchExtras: 0, currentMatchWickets: 0 };

    private Plate Innings(string which, Rival who)
    {
        var (total, hasBegun) = (CONTROLLER.TeamList[who.Club], HasBegun(who.Club));
        return new Plate(
            Skin.Card with { Bar = ClubColours.Of(who.Club).Main },
            new Edges(26, 12, 18, 12),
            new Row(
                16,
                new Crest(who.Club, 62),
                new Column(-2, new Text(which, TextStyle.Label.At(15), Tone.Text2), new Text(who.Name, TextStyle.Heading)).Packed(Side.Start).Size(width: 150),
                new Column(
                    -5,
                    new Text(hasBegun ? total.Score : "Yet to bat",
                        hasBegun ? TextStyle.Big.At(38) : TextStyle.Strong),
                    new Text($"in {RunRate.Overs(total.currentMatchBalls)}({total.actualOvers})", TextStyle.Label.At(15), Tone.Text2)
                        .Shown(hasBegun)).Packed(Side.Start).Grow(),
                new Button("Batting", () => ShowCard(who.Club, isBatting: true), height: 42) { Usable = hasBegun }.Size(104),
                new Button("Bowling", () => ShowCard(who.Club, isBatting: false), height: 42) { Usable = hasBegun }.Size(104)));
    }

    /// <param name="batting">Whose innings it is: its place in the list of clubs.</param>
    private void ShowCard(int batting, bool isBatting)
    {
        HideMe();
        if (isBatting)
        {
            GameModelScript.ShowBattingScoreCard();
            GameModelScript.BattingScoreCardScript.DisplayList(batting);
        }
        else
        {
            GameModelScript.ShowBowlingScoreCard();
            GameModelScript.BowlingScoreCardScript.DisplayList(batting == CONTROLLER.myTeamIndex ? CONTROLLER.opponentTeamIndex : CONTROLLER.myTeamIndex);
        }
    }
}
