namespace Game;

/// <summary>Three, two, one: the game stands until the player is ready for his first ball.</summary>
public sealed class SuperOverStartPlay : LadderPage
{
    private readonly Text
        text = new("", TextStyle.Hero.At(190), align: Side.Middle) { Glow = true },
        goal = new("", TextStyle.Heading, Tone.Optic, Side.Middle) { Glow = true };

    public override int Order => PageLayer.Card;

    public void StartCountDown()
    {
        base.ShowMe();
        Clock.Scale = 0;
        goal.Value = LadderGoal.Of(CONTROLLER.LevelId).Title;
        GameModelScript.ScoreBoardScript.HidePause(true);
        HaltAll();
        Run(Count);
    }

    protected override Widget Layout() => new Layers(new Column(-10, text, goal).At(.5f, .36f));

    private IEnumerator<Wait> Count()
    {
        text.Value = "";
        yield return new Wait(Until: () => !CONTROLLER.isLoadingpage);

        for (var number = 3; number > 0 && !GameModelScript.Pause.isGamePaused; number--)
        {
            text.Value = PlainNumber.Write(number);
            text.Vary(1.25f, 1, .3f, size => text.LocalScale = new System.Numerics.Vector3(size, size, 1)).Ease(Ease.OutCubic).RealTime();
            yield return new Wait(1, Real: true);
        }
        // A pause has come where the player is away, and counts down to play itself.
        if (!GameModelScript.Pause.isGamePaused)
        {
            Clock.Scale = 1;
            GameModelScript.ScoreBoardScript.HidePause(false);
        }
        HideMe();
    }
}
