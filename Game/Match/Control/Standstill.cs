namespace Game;

/// <summary>
/// After a fault of the game itself play usually goes on. Where it stands still instead and nothing asks the player, the
/// match is left for the menu: nobody waits for ever.
/// </summary>
public sealed class Standstill(MatchPlay match) : Component
{
    private const float MostSeconds = 20;

    private readonly int faultsBefore = Log.Faults;
    private (int Match, int Ground) last;
    private float since;

    /// <summary>A page, a control or a hint that holds the ball lets him take his time.</summary>
    private bool IsPlayerAsked => !CONTROLLER.isLoadingpage
        && (Clock.Scale == 0 || PopupHandler.instance?.currentPopUp is not null || match.BowlingControlsScript.Owner.Visible
            || match.GameUIGO.Children.Any(static page => page.On && page.Get<Screen>() is { Order: > PageLayer.Note }));

    /// <summary>Tells the player, once the menu is there, what has become of his match.</summary>
    public static void Tell() => SaveNotice.Tell(AutoSave.HasMatch
        ? "Something went wrong in the match. You can resume it from the menu."
        : "Something went wrong, and the match had to end.");

    protected override void Step()
    {
        var now = (match.action, GroundPlay.Live?.action ?? 0);
        if (Log.Faults == faultsBefore || match.gameQuit || !match.Rules.MayPause || now != last || IsPlayerAsked)
        {
            (last, since) = (now, Clock.Real);
        }
        else if (Clock.Real - since >= MostSeconds)
        {
            Leave();
        }
    }

    /// <summary>The match stays as it was kept after its last whole ball.</summary>
    private void Leave()
    {
        Log.Write($"A match stood still after a fault and was left: match {last.Match}, ground {last.Ground}, ball \"{GroundPlay.Live?.ballStatus}\".");
        CONTROLLER.canAutoSave = false;
        Tell();
        // Whatever else fails on the way out.
        Scene.Load(CONTROLLER.SCENENAME_MAINMENU);
        match.GameQuitted();
    }
}
