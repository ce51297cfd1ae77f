namespace Game;

/// <summary>What the player may call for; "Cancel" sends his batsmen back.</summary>
public enum Call { None, Loft, Run, Cancel, Dive }

/// <summary>What the player may call for while he bats, one thing at a time, and what he has asked for on this ball.</summary>
public sealed class Calls(FieldOfPlay play)
{
    private bool asksForLoft;

    public Call Offered { get; private set; }

    /// <summary>The player's booster counts for this ball: a power hit while he bats, a special delivery while he bowls.</summary>
    public bool IsBoosted { get; private set; }

    /// <summary>The next stroke goes in the air, as a power hit always does.</summary>
    public bool isLoftClicked => asksForLoft || IsBoosted || MatchMode.Now.HasBuckets;

    /// <summary>The player's side bats, and not in a replay.</summary>
    private static bool IsOwn => Sides.UserBats && !CONTROLLER.ReplayShowing;

    /// <summary>The striker awaits his ball, or plays it: no run can be called yet.</summary>
    public void EnableShot(bool awaits)
    {
        if (!IsOwn)
        {
            play.GameModelScript.UpdateAction(MatchAction.None);
            return;
        }
        play.GameModelScript.ShowBattingInterface(awaits);
        if (awaits && !MatchMode.Now.HasBuckets)
        {
            Offered = Call.Loft;
        }
    }

    /// <summary>The player asks for a loft, or takes it back.</summary>
    public void EnabledLoft()
    {
        if (!IsBoosted)
        {
            asksForLoft = !asksForLoft;
        }
    }

    public void Boost(bool on) => IsBoosted = on;

    /// <summary>The player can choose no other stroke for this ball.</summary>
    public void OnStrokeChosen() => Offer(Call.Loft, false);

    public void EnableRun(bool on)
    {
        if (play.Rules.HasRunning)
        {
            play.GameModelScript.UpdateAction(IsOwn && on ? MatchAction.Running : MatchAction.None);
            Offer(Call.Run, on);
        }
    }

    /// <summary>Who may dive is nearly home.</summary>
    public void EnableCancelRun(bool on) => Offer(Call.Cancel, on && Offered != Call.Dive);

    public void EnableDive(bool on) => Offer(Call.Dive, on);

    /// <summary>Before every ball.</summary>
    public void resetValues() => asksForLoft = IsBoosted = false;

    private void Offer(Call call, bool on)
    {
        if (IsOwn)
        {
            Offered = on ? call : Offered == call ? Call.None : Offered;
        }
    }
}
