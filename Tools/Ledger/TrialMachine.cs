using Game;

namespace Tools.Ledger;

/// <summary>A machine whose clock can be set, and that can be started again. It knows how much time has really passed.</summary>
internal sealed class TrialMachine
{
    private int starts;
    private DateTime started = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    private TimeSpan wrong;

    public TrialMachine()
    {
        Truth = started;
        TrustedClock.Device = () => Truth + wrong;
        TrustedClock.Machine = () => ($"start {starts}", (long)(Truth - started).TotalSeconds);
    }

    public DateTime Truth { get; private set; }

    public void Pass(int seconds) => Truth = Truth.AddSeconds(seconds);

    public void SetClock(int hours) => wrong = TimeSpan.FromHours(hours);

    /// <summary>It asks for the right time when it starts.</summary>
    public void Restart()
    {
        starts++;
        (started, wrong) = (Truth, TimeSpan.Zero);
    }
}
