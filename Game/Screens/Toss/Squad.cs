namespace Game;

/// <summary>Both elevens in their batting order, while the ground is shown before the toss.</summary>
public abstract class SquadBase : MatchPage
{
    private readonly Eleven user = new(), opponent = new();

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    public override void ShowMe()
    {
        user.Show(0, CONTROLLER.myTeamIndex);
        opponent.Show(1, CONTROLLER.opponentTeamIndex);
        base.ShowMe();
    }

    protected override Widget Layout() => new Plate(
        new Skin(Tone.Ink.Fade(.5f), Radius: 0),
        new Edges(40, 24, 40, 20),
        new Column(
            14,
            new Row(24, user.Grow(), opponent.Grow()).Packed(Side.Stretch).Grow(),
            Foot()))
    { Blocks = true };

    /// <summary>What stands below the elevens.</summary>
    protected abstract Widget Foot();

    protected void Continue() => GameModelScript.IntroScript.EndPreview();
}

/// <summary>In a match against the computer.</summary>
public sealed class Squad : SquadBase
{
    protected override void Step()
    {
        if (Input.Pressed(Key.S))
        {
            Continue();
        }
    }

    protected override Widget Foot() => Page.Foot(new Button("Go to the toss", Continue, main: true, height: 60), ("S", "Continue"));
}
