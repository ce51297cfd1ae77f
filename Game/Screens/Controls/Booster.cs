namespace Game;

/// <summary>
/// A boost for one ball: a power hit while the player bats, a special delivery while he bowls. Each is taken from his
/// stock.
/// </summary>
public sealed class Booster : MatchPage
{
    private static readonly Spot besideLoft = new(1, 1, -204, -136), besideMeter = new(1, 1, -354, -130), besideMeterOnTheLeft = new(0, 1, 354, -130);

    private readonly CallButton button;

    /// <summary>Wide enough for "Special" and a stock of hundreds.</summary>
    public Booster() => button = new CallButton(Icon.Bolt, "Power", ON_OFF) { Width = 176, CanBeTakenBack = true };

    public override int Order => PageLayer.Note;

    public bool isOn => Calls.IsBoosted;

    private static int Stock => Sides.UserBats ? CONTROLLER.PowerHitCount : CONTROLLER.SpecialDeliveryCount;

    private Calls Calls => GameModelScript.GroundControllerScript.Calls;

    /// <summary>The player's tap.</summary>
    public void ON_OFF() => Calls.Boost(!isOn);

    /// <summary>Before a ball: on show only while any are left.</summary>
    public void checkBoosterEnabled()
    {
        interact(true);
        CheckBoosterForOnResume();
    }

    /// <summary>After a pause, as it was. It does not come back to a batsman who has played his stroke.</summary>
    public void CheckBoosterForOnResume()
    {
        if (Sides.UserBats && !button.Usable)
        {
            return;
        }
        Owner.On = GameModelScript.Rules.HasBoosters && Stock > 0;
        (button.Word, button.Count) = (Sides.UserBats ? "Power" : "Special", $"{Stock}");
        FollowPlay();
        GameModelScript.InGameSFXScript.ShowMe();
    }

    public override void HideMe()
    {
        base.HideMe();
        GameModelScript.InGameSFXScript.HideMe();
    }

    /// <summary>Withdrawn while the ball is in play.</summary>
    public void interact(bool enable) => button.Usable = enable;

    /// <summary>The bat has met the ball, or never will: whoever chose a power hit now would lose it for nothing.</summary>
    public void Withdraw()
    {
        interact(false);
        HideMe();
    }

    protected override void Step()
    {
        var ground = GameModelScript.GroundControllerScript;
        if (Sides.UserBats && ground.action is GroundAction.BeforeContact or GroundAction.AfterContact && ground.Batting.HasPassedTheBat)
        {
            Withdraw();
        }
        FollowPlay();
        // The hint on the ball's spot lies there, and by then nothing can be changed.
        button.On = Sides.UserBats || !GameModelScript.classicControllerTutorialScript.IsClassTutorialMadeTimeFreeze;
    }

    protected override Widget Layout() => new Layers(button);

    /// <summary>The meter changes sides with the bowler, who is seen whole.</summary>
    private void FollowPlay()
    {
        button.Spot = Sides.UserBats ? besideLoft : CONTROLLER.BowlerSide == "right" ? besideMeterOnTheLeft : besideMeter;
        button.Lit = isOn ? Tone.Optic : null;
    }
}
