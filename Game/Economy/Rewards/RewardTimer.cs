namespace Game;

/// <summary>A wait of hours or days. It runs on while the game is closed: only its end is kept, under its key.</summary>
/// <param name="isSealed">Its end cannot be read or changed by hand.</param>
public sealed class RewardTimer(string key, int seconds, bool isSealed = false)
{
    /// <summary>Time to wait; nothing where it does not run. A clock that was set back never makes the wait longer than it was.</summary>
    public TimeSpan Left
    {
        get
        {
            if (TrustedClock.Read(isSealed ? EncryptedPrefs.GetString(key, "0") : Preferences.Get(key, "0")) is not { } end)
            {
                return TimeSpan.Zero;
            }
            var left = end - TrustedClock.Now;
            if (left.TotalSeconds > seconds)
            {
                Start();
                return TimeSpan.FromSeconds(seconds);
            }
            return left > TimeSpan.Zero ? left : TimeSpan.Zero;
        }
    }

    public bool Runs => Left > TimeSpan.Zero;

    /// <summary>It has been started at some time.</summary>
    public bool IsSet => Preferences.Has(key);

    /// <summary>Such as 05:59:07; whole days are not shown, and yet the first second of one does not look like its end.</summary>
    public string Countdown => Left is { Ticks: > 0 } left && left.Ticks % TimeSpan.TicksPerDay == 0
        ? "23:59:59" : Left.ToString(@"hh\:mm\:ss", System.Globalization.CultureInfo.InvariantCulture);

    public void Start()
    {
        var end = TrustedClock.Write(TrustedClock.Now.AddSeconds(seconds));
        Preferences.Set(key, isSealed ? SealedText.Seal(end) : end);
    }
}
