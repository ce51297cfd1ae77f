/*
 * Brings one player at a time out of the paused match to the middle of the ground and films him
 * with a camera of its own. ShowMe notes how the thirteen figures stand, showPreview puts them
 * back and then moves the chosen one, and HideMe restores them and returns to the pause page. The
 * list of places is the shared state: it must be filled before a figure is moved and emptied once
 * they are restored. Step turns the pivot, and the camera hanging from it circles the player.
 */
namespace Game;

/// <summary>While the match stands, its players come to the middle one by one and can be seen from all sides.</summary>
public sealed class GroundCCPreview : MatchPage
{
    /// <summary>Places on the way through the players: fielders, bowler, striker, non-striker and keeper.</summary>
    private const int Bowler = 10, Striker = 11, NonStriker = 12, Keeper = 13;

    private const float DegreesForAPixel = .25f, DegreesOfAKey = 2;

    private readonly Text playerName = new("", TextStyle.Hero.At(56), align: Side.Middle), role = new("", TextStyle.Label.At(18), Tone.Optic, Side.Middle);
    private readonly SceneObject pivotCamGo = new("CCPreviewPivot");
    private readonly List<(SceneObject Figure, Vector3 Place, Vector3 Angles, bool Seen)> places = [];
    private Camera? ccCam;
    private int shown = Striker;

    public override int Order => PageLayer.Top;

    public override bool TakesKeys => true;

    private GroundPlay Ground => GameModelScript.GroundControllerScript;

    public override void ShowMe()
    {
        ccCam ??= MakeCamera();
        // Noted before showPreview moves anybody, or the middle would be taken for a player's own
        // place. A figure without a Visual is noted as unseen.
        places.AddRange(Everybody().Select(figure => (figure, figure.Position, figure.Angles, figure.Get<Visual>()?.Enabled ?? false)));
        ccCam.Enabled = true;
        OLNavigationCn.AddBackCallBack(HideMe);
        base.ShowMe();
        showPreview(shown);
    }

    /// <summary>Everybody stands as he stood, and the pause goes on.</summary>
    public override void HideMe()
    {
        // Without this, hiding a page that is already off would open the pause page.
        if (!Owner.On)
        {
            return;
        }
        PutBack();
        places.Clear();
        ccCam!.Enabled = false;
        base.HideMe();
        GameModelScript.PausePage.ShowMe();
    }

    /// <param name="value">1 to 9 a fielder, 10 the bowler, 11 the striker, 12 his partner, 13 the keeper.</param>
    public void showPreview(int value)
    {
        // Kept so that Turn knows where it is and the next opening begins with the same player.
        shown = value;
        // Whoever was shown before leaves the middle first, otherwise two figures would stand in
        // it.
        PutBack();
        var figure = FigureOf(value);
        (figure.Position, figure.Angles) = (value == Striker ? new Vector3(-.4f, 0, 0) : default, new Vector3(0, 180, 0));
        // A figure that is hidden in play is made visible here; PutBack returns it to the noted
        // state.
        figure.Get<Visual>()?.Enabled = true;
        var (batting, bowling) = (Sides.Batting.PlayerList, Sides.Bowling);
        (playerName.Value, role.Value) = value switch
        {
            Striker => (batting[CONTROLLER.StrikerIndex].PlayerName, "Striker"),
            NonStriker => (batting[CONTROLLER.NonStrikerIndex].PlayerName, "Non-striker"),
            Keeper => (bowling.PlayerList[bowling.KeeperIndex].PlayerName, "Wicketkeeper"),
            _ => (GameModelScript.LoadCharacterAssetScript.getFielderName(value), value == Bowler ? "Bowler" : "Fielder"),
        };
    }

    protected override void Step()
    {
        // A drag of 100 pixels turns by 25 degrees, and a touch that a widget holds does not
        // count.
        var turn = Input.Touch is { Phase: TouchPhase.Moved } touch && !Widget.HasTouch ? touch.Moved.X * DegreesForAPixel : 0;
        turn += Input.Held(Key.Right) ? DegreesOfAKey : Input.Held(Key.Left) ? -DegreesOfAKey : 0;
        pivotCamGo.Angles -= new Vector3(0, turn, 0);
    }

    protected override void Hidden() => ccCam?.Enabled = false;

    protected override Widget Layout() => new Layers(
        new Drawing(0, 0, static (canvas, box) => PageBackdrop.Shade(canvas, box with { Top = box.Bottom - 260 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.9f))),
        new Row(
            24,
            new Button("Back to the pause", HideMe, main: true, height: 60).Size(260),
            new Column(0, role, playerName).Grow(),
            new Row(12, Page.Sign(Icon.Back, () => Turn(-1), 60).Named("Previous player"), Page.Sign(Icon.Next, () => Turn(1), 60).Named("Next player"))
                .Packed(along: Side.End).Size(260))
            .Size(1200).At(.5f, 1, 0, -24),
        Marks.Note(new Text("Drag to walk round", TextStyle.Label)).At(.5f, 0, 0, 28));

    /// <summary>
    /// Goes round at both ends: from 13 one forward gives (12 + 1 + 13) % 13 + 1 = 1, and from 1
    /// one back gives (0 - 1 + 13) % 13 + 1 = 13. Adding Keeper keeps the remainder from being
    /// negative.
    /// </summary>
    private void Turn(int by) => showPreview((shown - 1 + by + Keeper) % Keeper + 1);

    private void PutBack()
    {
        foreach (var (figure, place, angles, seen) in places)
        {
            (figure.Position, figure.Angles) = (place, angles);
            figure.Get<Visual>()?.Enabled = seen;
        }
    }

    private IEnumerable<SceneObject> Everybody() => Enumerable.Range(1, Keeper).Select(FigureOf);

    /// <summary>
    /// Values 1 to 10 index fielderTransform directly, so the bowler is its entry 10.
    /// </summary>
    private SceneObject FigureOf(int value) => value switch
    {
        Striker => Ground.batsmanTransform,
        NonStriker => Ground.runnerTransform,
        Keeper => Ground.wicketKeeperTransform,
        _ => Ground.fielderTransform[value],
    };

    private Camera MakeCamera()
    {
        var eye = new SceneObject("CCPreviewCamera", pivotCamGo) { LocalPosition = new Vector3(0, .75f, -4.2f) };
        return eye.Add(new Camera { FieldOfView = 40, Enabled = false });
    }
}
