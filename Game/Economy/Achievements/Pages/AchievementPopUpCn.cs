namespace Game;

/// <summary>
/// The toast of menu and match: what was achieved, or nearly, comes in from above, one after the other, whatever game time does.
/// </summary>
public sealed class AchievementPopUpCn : SingletonScript<AchievementPopUpCn>
{
    private readonly AchievementToast toast = new();

    /// <summary>The player reads the page of a match that stands still: no toast lies over it, and those that wait are shown later.</summary>
    public static bool IsMatchPaused => GroundPlay.Live is { GameModelScript.Pause.isGamePaused: true };

    protected override void Arrived() => new SceneObject("AchievementToast", Owner) { On = false }.Add(toast);

    protected override void Step()
    {
        if (!toast.Owner.On && !CONTROLLER.isLoadingpage && !IsMatchPaused && AchievementNews.Next() is { } note)
        {
            toast.Show(note);
        }
    }
}

internal sealed class AchievementToast : Screen
{
    private const float TransitionTime = .5f, WaitTime = 1, Above = 167, Beside = -600;

    private readonly Medal trophy = new(70);
    private readonly Text heading = new("", TextStyle.Label, Tone.Slate5),
        detail1 = new("", TextStyle.Strong, Tone.Ink), detail2 = new("", TextStyle.Strong, Tone.Good.Dark(.45f));
    private readonly Layers slip = new();

    public override int Order => PageLayer.Toast;

    /// <summary>The page outlives the first scene, so its parts must hang on it before that scene ends: they would go with it.</summary>
    protected override void Ready() => _ = Tree;

    public void Show(AchievementNote note)
    {
        (trophy.Level, trophy.Part, trophy.Sign) = (note.Level, 1, SignOf(note));
        (heading.Value, detail1.Value, detail2.Value) = (note.Heading, note.Detail, note.Name);
        (heading.On, detail1.On, detail2.On) = (note.Heading.Length > 0, note.Detail.Length > 0, note.Name.Length > 0);
        Owner.On = true;
        Run(ComeAndGo);
    }

    protected override void Step() => Tree.Alpha = AchievementPopUpCn.IsMatchPaused ? 0 : 1;

    protected override Widget Layout()
    {
        slip.Fill(
            new Plate(new Skin(Tone.Chalk, Radius: 8, Shadow: 14), (18, 10),
                new Row(16, trophy, new Column(-2, heading, detail1, detail2).Packed(Side.Start), new Space(6))));
        return new Layers(slip);
    }

    private IEnumerator<Wait> ComeAndGo()
    {
        // Before a ball batsman and keeper stand in the middle, and on the right is what the bowler may change. On the left hints come
        // first, and below are the controls.
        var isBeforeBall = GroundPlay.Live is { action: GroundAction.ZoomToBowler or (>= GroundAction.BatsmanWaiting and <= GroundAction.BeforeContact) };
        var outside = isBeforeBall ? Vector3.UnitX * Beside : Vector3.UnitY * Above;
        _ = isBeforeBall ? slip.At(0, 0, 40, 236)
            // Where no map of the field lies on the right it stands there: in the middle are raised hands and bats.
            : GroundPlay.Live is { mainCamera.Enabled: false } ? slip.At(1, 0, -40, 20)
            : slip.At(.5f, 0, 0, 20);
        slip.LocalPosition = outside;
        slip.MoveTo(default, TransitionTime, local: true).Ease(Ease.OutBack).RealTime();
        yield return new Wait(TransitionTime + WaitTime, Real: true);

        slip.MoveTo(outside, TransitionTime, local: true).Ease(Ease.InQuad).RealTime();
        yield return new Wait(TransitionTime, Real: true);

        Owner.On = false;
    }

    private static Icon SignOf(AchievementNote note) =>
        TarvoAchievementData.All.FirstOrDefault(data =>
            data.Achievement == note.Heading || note.Name.Contains($"[{data.Achievement}]", StringComparison.Ordinal))?.Sign ?? Icon.Star;
}
