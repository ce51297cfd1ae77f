namespace Game;

/// <summary>Tells the player how each thing is done, until he switches the hints off.</summary>
public sealed class ClassicControllerTutorial : MatchPage
{
    private static readonly Dictionary<string, string> disPlayText = new()
    {
        ["PaceTutorial"] = "Tap while the meter oscillates to set the pace of the delivery",
        ["TurnTutorial"] = "Tap while the arrows flicker to set the turn of your delivery",
        ["SpinTutorial"] = "Tap while the ball oscillates to set the spin of your delivery",
        ["ShotExecutionTutorial"] = "Swipe in the direction you want to hit the ball",
    };

    /// <summary>The hint on show; empty when there is none.</summary>
    public string currentTutorial = "";

    /// <summary>A hint has stopped game time until the player acts.</summary>
    public bool IsClassTutorialMadeTimeFreeze;

    private readonly Toggle tutorialToggle;
    private readonly Text text = new("", TextStyle.Label.At(17));
    private readonly Widget DisplayBoxSmall, tutorialWidget;

    public ClassicControllerTutorial()
    {
        tutorialToggle = new Toggle(true, value => GameModelScript.GroundControllerScript.TutorialToggleChanged(value));
        tutorialWidget = new Plate(
            new Skin(Tone.Ink.Fade(.6f), Radius: 8), (14, 6), new Row(12, new Text("Hints", TextStyle.Label.At(17)), tutorialToggle));
        DisplayBoxSmall = Marks.Note(text);
    }

    public override void ShowMe()
    {
        tutorialToggle.Value = true;
        base.ShowMe();
    }

    public void DisableTutorials() => DisplayBoxSmall.On = false;

    /// <summary>All of it shows only beside the controls that it is about, while the strip stands below them.</summary>
    protected override void Step()
    {
        MatchPage controls = Sides.UserBats ? GameModelScript.BattingControlsScript : GameModelScript.BowlingControlsScript;
        tutorialWidget.On = controls.Owner.Visible && GameModelScript.ScoreBoardScript.Owner.Visible;
        currentTutorial = !tutorialWidget.On ? "" : Sides.UserBats ? OfBatting() : OfBowling();
        text.Value = disPlayText.GetValueOrDefault(currentTutorial, "");
        DisplayBoxSmall.On = text.Value.Length > 0;
    }

    protected override Widget Layout() => new Layers(
        tutorialWidget.At(0, 0, 40, 28),
        DisplayBoxSmall.At(0, 1, 40, -222));

    private string OfBatting()
    {
        var canPlay = GameModelScript.BattingControlsScript.LoftBtn.On && !GameModelScript.GroundControllerScript.touchDeviceShotInput;
        return canPlay ? "ShotExecutionTutorial" : "";
    }

    private string OfBowling() => GameModelScript.BowlingControlsScript.action switch
    {
        0 => "PaceTutorial",
        1 => BowlingControls.IsSpinner ? "SpinTutorial" : "TurnTutorial",
        _ => "",
    };
}
