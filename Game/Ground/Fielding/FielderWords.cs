namespace Game;

/// <summary>What a fielder who goes for the ball is doing.</summary>
public static class FielderAction
{
    public const string None = "";
    public const string GoForChase = "goForChase";
    public const string GoForField = "goForField";
    public const string GoForQuickCatch = "goForQuickCatch";
    public const string WaitToPick = "waitToPick";
    public const string WaitToPickUp = "waitToPickUp";
    public const string PickupAttempt = "pickupAttempt";
    public const string PickupAttemptButMissed = "pickupAttemptButMissed";
    public const string CatchAttempt = "catchAttempt";
    public const string RopeLineCatchAttempt = "ropeLineCatchAttempt";
    public const string Catched = "catched";
    public const string TouchedBoundary = "touchedBoundary";
    public const string CelebrationRun = "celebrationRun";
    public const string PickedUp = "pickedup";
    public const string Throw = "throw";
    public const string LoopEnd = "loopEnd";
    public const string DiveToField = "diveToField";
    public const string DiveEnd = "diveEnd";
    public const string MisfieldDisappointmentEnd = "misfieldDisappointmentEnd";
    public const string StopChasing = "stopChasing";
    public const string StopAndWatchOtherFielder = "stopAndWatchOtherFielder";
    public const string SuddenStop = "suddenStop";
    public const string StopImmediately = "stopImmediately";
    public const string DuckDown = "duckDown";
}

/// <summary>How a fielder means to meet the ball.</summary>
public static class PickupDirection
{
    public const string Chase = "chase";
    public const string Forward = "forwardPickup";
    public const string FromBehind = "chasePickup";
    public const string QuickCatch = "quickCatch";
}

/// <summary>How a fielder took the ball.</summary>
public static class TakeKind
{
    public const string None = "";
    public const string Save = "saveDive";
    public const string Quick = "quickCatch";
    public const string Dive = "diveCatch";
    public const string Normal = "normalCatch";
}
