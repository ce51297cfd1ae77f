namespace Game;

/// <summary>The board of a contest in play: the player's own score, and how all members stand.</summary>
public sealed class MultiplayerGroundController : MatchPage, IMatchStrip
{
    /// <summary>So many faces have a name for the server.</summary>
    public const int Faces = 5;

    /// <summary>Whoever ends his ball last waits for nobody but the server: what tells him to wait would only flash up.</summary>
    public const float SecondsUnseen = .7f;

    /// <summary>Whoever hammers on the keys does not flood the others.</summary>
    private const float SecondsBetweenFaces = .5f;

    /// <summary>For which a face is seen. Whoever was lucky has to look at the last one for longer.</summary>
    private const float SecondsSeen = 3, SecondsOfLast = 6.75f;

    public static MultiplayerGroundController? instance { get; private set; }

    private readonly ContestTable table = new();
    private readonly WaitNote WaitForOthersPanel = new("") { On = false };
    private readonly Crest TeamLogoScoreBoard = new(0, 54);
    private readonly Text abbreviation = new("", TextStyle.Heading.At(32)),
        Bottom_ScoreText = new("", TextStyle.Big.At(48), Tone.Ink), length = new("", TextStyle.Label.At(17));
    private readonly TitledText Bottom_OversText = new();
    private readonly Row ThisOverDatasGO = new(6);
    private readonly Column corner;
    private readonly Button[] faces;
    private float nextFaceAt;

    public MultiplayerGroundController()
    {
        faces = [.. Enumerable.Range(0, Faces).Select(FaceButton)];
        corner = new Column(10, table, new Row(8, faces)).Packed(Side.Start);
    }

    public override void ShowMe()
    {
        base.ShowMe();
        UpdateScoreCard();
    }

    public void HidePause(bool hide)
    {
    }

    /// <summary>The others would have to wait.</summary>
    public bool isPauseBtnActive() => false;

    public void UpdateCurrentBallInfo() => UpdateScoreCard();

    public void NewOver() => UpdateScoreCard();

    public void UpdateScoreCard()
    {
        var club = Sides.BattingClub;
        StripLook.Name(TeamLogoScoreBoard, abbreviation);
        Bottom_ScoreText.Value = $"{club.currentMatchWickets} / {club.currentMatchScores}";
        Bottom_OversText.Value = $"OVERS {RunRate.Overs(club.currentMatchBalls)}({club.actualOvers})";
        length.Value = $"{LadderGoal.InWords(club.actualOvers)} overs each";
        ThisOverDatasGO.Fill([.. club.ballByBallUpdate.Select(static code => new BallMark(code))]);
    }

    /// <summary>Somebody's score has changed, or he has left.</summary>
    public void SortAndRankScores()
    {
        Multiplayer.playerScores = MultiplayerScore.Sort(Multiplayer.playerScores);
        table.Show(Multiplayer.playerScores);
    }

    public void ShowWait(bool isAllOut)
    {
        WaitForOthersPanel.Value = isAllOut ? "All out: the others bat on" : "Waiting for the others";
        After(SecondsUnseen, TellWhoIsAwaited);
    }

    public void HideWait()
    {
        Cancel(TellWhoIsAwaited);
        WaitForOthersPanel.On = false;
    }

    /// <summary>Somebody makes one of the faces.</summary>
    public void AnimateEmoticon(string member, int face) =>
        table.Say(member, Reaction.All[face], face == Faces - 1 ? SecondsOfLast : SecondsSeen);

    /// <summary>The contest was broken off.</summary>
    public void ShowServerDisconnectedPopup() =>
        PopupHandler.instance!.singleActionPopup.Show(NetworkCheck.IsOnline ? "Server disconnected." : ServiceLink.Offline, "OK", GameModelScript.GameQuitted);

    protected override void Ready()
    {
        base.Ready();
        instance = this;
        SortAndRankScores();
    }

    protected override void Removed() => instance = instance == this ? null : instance;

    protected override void Step()
    {
        for (var face = 0; face < Faces; face++)
        {
            if (Input.Pressed(Key.One + face))
            {
                faces[face].Press();
            }
        }
    }

    /// <summary>The small picture of the runners lies there, and may have come in this very step.</summary>
    protected override void LateStep() => corner.On = GameModelScript.Play is not { Director.ShowsRunning: true };

    protected override Widget Layout() => new Layers(
        StripLook.Foot(),
        corner.At(0, 0, 40, 28),
        WaitForOthersPanel.At(1, 1, -40, -100),
        new Column(
            0,
            new Row(0, Marks.Note(length)).Size(height: 30),
            new Plate(
                StripLook.Surface,
                0,
                new Row(
                    0,
                    StripLook.Club(TeamLogoScoreBoard, abbreviation),
                    new Plate(new Skin(Tone.Chalk, Radius: 0), (18, 0), new Row(14, Bottom_ScoreText, Bottom_OversText).Packed(along: Side.Middle)).Size(272),
                    new Space(22),
                    new Row(6, new Text("This over", TextStyle.Label, Tone.Text2), new Space(10), ThisOverDatasGO)
                        .Grow()).Packed(Side.Stretch)).Size(height: 68))
        .Size(1200).At(.5f, 1, 0, -20));

    private void TellWhoIsAwaited() => WaitForOthersPanel.On = true;

    private Button FaceButton(int face) =>
        new Button(() => ButtonEvent(face), Reaction.All[face].Draw(30).At(.5f, .5f), Marks.KeyHint($"{face + 1}").At(1, 1, 4, 4))
        { Surface = Skin.Glass with { Radius = 8 } }.Size(53, 44).Named(Reaction.All[face].Word);

    private void ButtonEvent(int face)
    {
        if (Clock.Real >= nextFaceAt)
        {
            nextFaceAt = Clock.Real + SecondsBetweenFaces;
            AnimateEmoticon(Multiplayer.OwnId, face);
            ServerManager.Instance?.SendEmoticon(face);
        }
    }
}
