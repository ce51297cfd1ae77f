namespace Game;

/// <summary>
/// What all classes of a match see: how it stands, and its ground, its scenes and its pages, as <see cref="MatchPages"/> has placed them.
/// </summary>
public abstract class MatchDay : Component
{
    /// <summary>The step the match is at; see <see cref="MatchAction"/>.</summary>
    public int action = MatchAction.NextBall;

    public bool inningsCompleted;

    /// <summary>The player has left the match.</summary>
    public bool gameQuit;

    public static bool IsLongMatch => CONTROLLER.ChosenOvers > 10;

    /// <summary>The interface of play, hidden as a whole for some pictures.</summary>
    public readonly SceneObject GameUIGO = new("GameUI");

    private readonly Dictionary<Type, object> parts = [];

    /// <summary>What this match leaves out, also on its ground.</summary>
    public virtual MatchRules Rules => MatchRules.Plain;

    public IMatchGround Ground => Found<IMatchGround>("GroundController");

    public GroundPlay GroundControllerScript => (GroundPlay)Ground;

    /// <summary>The ground with its players, and all that is seen and heard of them; a match on paper has none.</summary>
    public GroundPlay? Play => Ground as GroundPlay;

    /// <summary>The picture changes behind a wipe.</summary>
    public bool IsWiped => Play is { Wipe.transitionStart: true };

    public IMatchScenes CutScenesScript => Found<IMatchScenes>("CutScenes");

    public IMatchIntro IntroScript => Found<IMatchIntro>("Intro");

    public IMatchDress LoadCharacterAssetScript => Found<IMatchDress>("LoadCharacterAssets");

    /// <summary>Who dresses the ground; a match on paper has none.</summary>
    public AssetBundleDownloader? ABDScript => Scene.Current.Find("AssetBundleDownloader")?.Get<AssetBundleDownloader>();

    public ScoreboardBase ScoreBoardScript => Page<ScoreboardBase>();

    public BatsmanRecord BatsmanRecordScript => Page<BatsmanRecord>();

    public BatsmanInfo BatsmanInfoScript => Page<BatsmanInfo>();

    public CommentaryUI commentaryUIScript => Page<CommentaryUI>();

    public MatchCaption Caption => Page<MatchCaption>();

    public AnimationScreen AnimationScreenScript => Page<AnimationScreen>();

    public BattingControls BattingControlsScript => Page<BattingControls>();

    public Booster BoosterScript => Page<Booster>();

    public InGameSFX InGameSFXScript => Page<InGameSFX>();

    public BowlingControls BowlingControlsScript => Page<BowlingControls>();

    public ClassicControllerTutorial classicControllerTutorialScript => Page<ClassicControllerTutorial>();

    public BatsmanSelectionBase BatsmanSelectionScript => Page<BatsmanSelectionBase>();

    public BowlerSelectionBase BowlerSelectionScript => Page<BowlerSelectionBase>();

    public BattingScoreCard BattingScoreCardScript => Page<BattingScoreCard>();

    public BowlingScoreCardBase BowlingScoreCardScript => Page<BowlingScoreCardBase>();

    public MatchRecordBase MatchRecordScript => Page<MatchRecordBase>();

    public MatchSummaryBase MatchSummaryScript => Page<MatchSummaryBase>();

    public TossPanelBanner TossPanelBanner => Page<TossPanelBanner>();

    public PreTossPageBase PreTossScript => Page<PreTossPageBase>();

    public PostTossPageBase PostTossScript => Page<PostTossPageBase>();

    public SquadBase squadScript => Page<SquadBase>();

    public PreviewScreen PreviewScreenScript => Page<PreviewScreen>();

    public FieldSetup FieldSetupScript => Page<FieldSetup>();

    public PauseGameScreen PauseGameScreenScript => Page<PauseGameScreen>();

    public GroundCCPreview GroundCCPreview => Page<GroundCCPreview>();

    public ResumeGame ResumeGameScript => Page<ResumeGame>();

    public GameOverScreenBase GameOverScreenScript => Page<GameOverScreenBase>();

    public SeasonEnd SeasonEndScript => Page<SeasonEnd>();

    public ChampionsInfo ChampionsInfoScript => Page<ChampionsInfo>();

    public MatchEarnings MatchEarningsScript => Page<MatchEarnings>();

    public BatsmanCelebration BatsmanCelebrationScript => Page<BatsmanCelebration>();

    public FreeHitValidation FreeHitValidationScript => Page<FreeHitValidation>();

    /// <summary>What shows while the match stands still.</summary>
    public virtual MatchPage PausePage => PauseGameScreenScript;

    /// <summary>The match still stands, and play begins in a moment.</summary>
    public virtual bool IsCountedDown => ResumeGameScript.Owner.On;

    /// <summary>Whether the innings ends with this ball.</summary>
    public abstract bool ChooseInningsEnd();

    public void UpdateAction(int pageID) => action = pageID;

    /// <summary>Goes on to a step. However often a scene reports its end, the step comes once.</summary>
    public void Next(Action step, float delay = 0)
    {
        Cancel(step);
        After(delay, step);
    }

    /// <summary>Strip, preview and controls leave the picture, and the word of the last ball with them: it would shine through any page.</summary>
    public void HideAll()
    {
        AnimationManager.GiveWay();
        ScoreBoardScript.HideMe();
        PreviewScreenScript.HideMe();
        BowlingControlsScript.HideMe();
        BattingControlsScript.HideMe();
    }

    /// <summary>Map, hints and batting controls come and go together, without a change to what each of them offers.</summary>
    public void ShowControls(bool shown)
    {
        foreach (var page in new MatchPage[] { PreviewScreenScript, BattingControlsScript, BoosterScript, InGameSFXScript, classicControllerTutorialScript })
        {
            page.Tree.Alpha = shown ? 1 : 0;
        }
    }

    /// <summary>Close pictures need no shadows far away.</summary>
    public static void SetShadowDistance(float metres) => Quality.Current = Quality.Current with { ShadowDistance = metres };

    public void HideUIMenu(bool hide) => GameUIGO.On = !hide;

    public void cutScenePreview() => PreviewScreenScript.HideMe();

    private T Found<T>(string name)
        where T : class
    {
        if (!parts.TryGetValue(typeof(T), out var part))
        {
            part = Scene.Current.Find(name)?.Get<T>() ?? throw new InvalidOperationException($"The match has no \"{name}\".");
            parts.Add(typeof(T), part);
        }
        return (T)part;
    }

    protected T Page<T>()
        where T : Screen
    {
        if (!parts.TryGetValue(typeof(T), out var part))
        {
            part = GameUIGO.Children.Select(page => page.Get<T>()).FirstOrDefault(page => page is not null)
                ?? throw new InvalidOperationException($"The match has no {typeof(T).Name}.");
            parts.Add(typeof(T), part);
        }
        return (T)part;
    }
}
