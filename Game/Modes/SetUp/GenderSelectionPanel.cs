using SkiaSharp;

namespace Game;

/// <summary>The first page of most modes: the men's league or the women's. The last choice is kept for each mode.</summary>
public sealed class GenderSelectionPanel : Panel
{
    /// <summary>By mode, as each row names its own.</summary>
    private static readonly string[] pref_keys = [.. Enum.GetValues<CONTROLLER.GameMode>().Select(static mode => MatchMode.Of(mode).LastLeagueKey)];

    /// <summary>The names of his clubs, which may be others the next time.</summary>
    private readonly Text mensClub = new("", TextStyle.Label, Tone.Text2), womensClub = new("", TextStyle.Label, Tone.Text2);

    protected override Action? Back => GoBack;

    private static string Key => KeyOf(CONTROLLER.gameMode);

    public override void Show()
    {
        Tarvo_WTarvoClick(GetPreviousGenderState());
        (mensClub.Value, womensClub.Value) = (NameOf(ClubOf(isMen: true)), NameOf(ClubOf(isMen: false)));
        base.Show();
    }

    /// <summary>True for the men's league.</summary>
    public static bool GetPreviousGenderState()
    {
        if (CONTROLLER.genderState == CONTROLLER.GenderState.None)
        {
            CONTROLLER.genderState = EncryptedPrefs.HasKey(Key) ? (CONTROLLER.GenderState)EncryptedPrefs.GetInt(Key) : CONTROLLER.GenderState.Men;
            EncryptedPrefs.SetInt(Key, (int)CONTROLLER.genderState);
        }
        return Sides.AreMen;
    }

    /// <summary>The league in which the player was last in a mode.</summary>
    public static CONTROLLER.GenderState LastIn(CONTROLLER.GameMode mode) =>
        EncryptedPrefs.GetInt(KeyOf(mode)) == (int)CONTROLLER.GenderState.Women ? CONTROLLER.GenderState.Women : CONTROLLER.GenderState.Men;

    /// <summary>The mode opens with this league the next time.</summary>
    public static void Keep() => EncryptedPrefs.SetInt(Key, (int)CONTROLLER.genderState);

    /// <summary>
    /// Straight on with the league of the last time. The mode's own page offers the other one, but nobody comes there past a
    /// match that waits.
    /// </summary>
    public void GoOnAsBefore()
    {
        GetPreviousGenderState();
        if (AutoSave.IsMatchLeft)
        {
            Show();
        }
        else
        {
            Next();
        }
    }

    public void Tarvo_WTarvoClick(bool isTarvo) => CONTROLLER.genderState = isTarvo ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women;

    /// <summary>The mode's own page follows.</summary>
    public void Next()
    {
        Keep();
        CONTROLLER.myTeamIndex = MatchMode.Now.HasOwnEleven ? Sides.OwnEleven : CONTROLLER.totalUserData.userData.League.Hid;
        JSONReader.GetTarvoTeams();
        if (MatchMode.Now.HasOwnEleven && AutoSave.IsMatchDecided)
        {
            gameController.tournamentManager.GoOn();
            return;
        }
        if (MatchMode.Now.HasOwnEleven && IsInMatch())
        {
            PopupHandler.instance!.threeActionPopupMax.Show(
                "You're in the middle of a game?", "CONTINUE\nMATCH", "FORFEIT\nTOURNAMENT", "CANCEL",
                gameController.tournamentManager.Show, gameController.tournamentManager.JustForfeit, null);
            return;
        }
        var next = Follower();
        if (next == gameController.squadManager)
        {
            JSONReader.GetMyTeamList();
        }
        next.Show();
        if (next.panel.On)
        {
            Disable();
        }
    }

    public void GoBack()
    {
        gameController.mainMenuManager.Show();
        Disable();
    }

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(),
        Page.Header("Play", "Choose your league", GoBack, Page.Wallet()),
        new Row(24, League("Men's league", mensClub, isMen: true), League("Women's league", womensClub, isMen: false)).Packed(Side.Stretch).Grow(),
        Page.Foot(new Button("Continue", Next, main: true, height: 60).Size(260), ("ESC", "Back"), ("ENTER", "Continue")));

    private static string KeyOf(CONTROLLER.GameMode mode) => pref_keys[(int)mode];

    private Panel Follower() => MatchMode.Now switch
    {
        { HasOwnEleven: true } => gameController.ultimateTeamManeger,
        { HasLeague: true } => gameController.tournamentManager,
        { HasLevels: true } => gameController.superOverManager,
        { HasRoom: true } => gameController.squadManager,
        _ => gameController.quickPlayManager,
    };

    private Button League(string name, Text club, bool isMen) => new Button(
        () => Tarvo_WTarvoClick(isMen),
        new Drawing(0, 0, (canvas, box) => Paint(canvas, box, isMen)),
        new Column(0, club, new Text(name, TextStyle.Title)).Packed(Side.Start).At(0, 1, 30, -26))
    { IsChosen = () => isMen == Sides.AreMen }.Named(isMen ? "Men" : "Women").Grow();

    /// <summary>The league of the own eleven has a match that was left.</summary>
    private static bool IsInMatch()
    {
        LeagueEntry.SetGameModeParameters();
        return AutoSave.HasMatch;
    }

    private static int ClubOf(bool isMen) =>
        Math.Max(0, (isMen ? CONTROLLER.totalUserData.userData.Tarvo : CONTROLLER.totalUserData.userData.WTarvo).Hid);

    private static string NameOf(int club) => CONTROLLER.TeamList.ElementAtOrDefault(club)?.teamName ?? "";

    /// <summary>The captain of the player's club there; the league that is not chosen stands in the dark.</summary>
    private static void Paint(SKCanvas canvas, SKRect box, bool isMen)
    {
        var (club, isChosen) = (ClubOf(isMen), isMen == Sides.AreMen);
        using var card = Outline.Slab(box, 12);
        canvas.Save();
        canvas.ClipPath(card, antialias: true);
        Stripes.Draw(canvas, box, ClubColours.Of(club).Main.Deep(), slant: 0);
        PhotoFigure.Draw(canvas, Photo.Captain(club, !isMen), new SKPoint(box.MidX + 60, box.Bottom + 200), 330);
        PageBackdrop.Shade(canvas, box, Tone.Ink.Fade(isChosen ? 0 : .55f), Tone.Ink.Fade(isChosen ? 0 : .55f));
        PageBackdrop.Shade(canvas, box with { Top = box.Bottom - 170 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.85f));
        canvas.Restore();
        using var edge =
            new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = isChosen ? 4 : 1.5f, Color = isChosen ? Tone.Optic : SKColors.White.Fade(.2f) };
        canvas.DrawPath(card, edge);
    }
}
