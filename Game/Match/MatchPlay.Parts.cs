/*
 * Finds the parts a match works with. The properties mostly just choose a type, and the first read
 * of one makes Found or Page search the scene and remember the result in a shared dictionary.
 * Found serves what a match cannot do without and throws when the scene lacks it; Page makes a
 * missing screen under GameUIGO. What is remembered is not looked up again, even if the scene
 * changes.
 */
namespace Game;

/// <summary>Whom the match works with. A page that the scene has not placed is made when it is first needed.</summary>
public abstract partial class MatchPlay
{
    /// <summary>The interface of play, hidden as a whole for some pictures.</summary>
    public readonly SceneObject GameUIGO = new("GameUI");

    public readonly BowlingTurns BowlingTurns = new();

    /// <summary>
    /// Keyed by the type asked for, not by the name in the scene: the ground is kept under
    /// IMatchGround, whatever class stands behind it.
    /// </summary>
    private readonly Dictionary<Type, object> parts = [];

    public IMatchGround Ground => Found<IMatchGround>("GroundController");

    /// <summary>
    /// The same part as Ground, but the cast throws where the ground is some other IMatchGround.
    /// </summary>
    public GroundPlay GroundControllerScript => (GroundPlay)Ground;

    public IMatchScenes CutScenesScript => Found<IMatchScenes>("CutScenes");

    public IMatchIntro IntroScript => Found<IMatchIntro>("Intro");

    public IMatchDress LoadCharacterAssetScript => Found<IMatchDress>("LoadCharacterAssets");

    /// <summary>Who dresses the ground; a match on paper has none.</summary>
    public AssetBundleDownloader? ABDScript => Scene.Current.Find("AssetBundleDownloader")?.Get<AssetBundleDownloader>();

    public Scoreboard ScoreBoardScript => Page<Scoreboard>();

    public BatsmanRecord BatsmanRecordScript => Page<BatsmanRecord>();

    public BatsmanInfo BatsmanInfoScript => Page<BatsmanInfo>();

    public CommentaryUI commentaryUIScript => Page<CommentaryUI>();

    public MatchCaption Caption => Page<MatchCaption>();

    public AnimationScreen AnimationScreenScript => Page<AnimationScreen>();

    public BattingControls BattingControlsScript => Page<BattingControls>();

    public Booster BoosterScript => Page<Booster>();

    public BowlingControls BowlingControlsScript => Page<BowlingControls>();

    public ClassicControllerTutorial classicControllerTutorialScript => Page<ClassicControllerTutorial>();

    public BatsmanSelection BatsmanSelectionScript => Page<BatsmanSelection>();

    public BowlerSelection BowlerSelectionScript => Page<BowlerSelection>();

    public BattingScoreCard BattingScoreCardScript => Page<BattingScoreCard>();

    public BowlingScoreCard BowlingScoreCardScript => Page<BowlingScoreCard>();

    public MatchRecord MatchRecordScript => Page<MatchRecord>();

    public MatchSummary MatchSummaryScript => Page<MatchSummary>();

    public TossPanelBanner TossPanelBanner => Page<TossPanelBanner>();

    public PreTossPage PreTossScript => Page<PreTossPage>();

    public PostTossPage PostTossScript => Page<PostTossPage>();

    public Squad squadScript => Page<Squad>();

    public PreviewScreen PreviewScreenScript => Page<PreviewScreen>();

    public FieldSetup FieldSetupScript => Page<FieldSetup>();

    public PauseGameScreen PauseGameScreenScript => Page<PauseGameScreen>();

    public ResumeGame ResumeGameScript => Page<ResumeGame>();

    public GameOverScreen GameOverScreenScript => Page<GameOverScreen>();

    public MatchEarnings MatchEarningsScript => Page<MatchEarnings>();

    public BatsmanCelebration BatsmanCelebrationScript => Page<BatsmanCelebration>();

    public FreeHitValidation FreeHitValidationScript => Page<FreeHitValidation>();

    public InGameSuperOver inGameSuperOverScript => Page<InGameSuperOver>();

    private T Found<T>(string name)
        where T : class
    {
        if (!parts.TryGetValue(typeof(T), out var part))
        {
            // Fails both when the object is absent and when it carries no T. Nothing is stored
            // then, so a later call searches again.
            part = Scene.Current.Find(name)?.Get<T>() ?? throw new InvalidOperationException($"The match has no \"{name}\".");
            parts.Add(typeof(T), part);
        }
        return (T)part;
    }

    /// <summary>
    /// The name of the type is the name looked for in the scene, so after renaming a screen class a
    /// placed object is no longer found and a new page is made instead.
    /// </summary>
    private T Page<T>()
        where T : Screen, new()
    {
        if (!parts.TryGetValue(typeof(T), out var part))
        {
            // A new page starts with On false, so that merely asking for it does not show it.
            part = Scene.Current.Find(typeof(T).Name)?.Get<T>() ?? new SceneObject(typeof(T).Name, GameUIGO) { On = false }.Add(new T());
            parts.Add(typeof(T), part);
        }
        return (T)part;
    }
}
