using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using System.Security;
using Microsoft.Win32;

namespace Engine;

/// <summary>Since when the machine runs. No player can set that, and each system tells it in its own way.</summary>
public static partial class Uptime
{
    private const string
        StartFile = "/proc/sys/kernel/random/boot_id", UptimeFile = "/proc/uptime", StartOfMac = "kern.bootsessionuuid",
        StartsOfWindows = @"HKEY_LOCAL_MACHINE\SYSTEM\CurrentControlSet\Control\Session Manager\Memory Management\PrefetchParameters";

    /// <summary>The clock of macOS that goes on in its sleep and that nobody sets.</summary>
    private const int SteadyClock = 4;

    /// <summary>A name for this run of the machine, empty where it has none, and the seconds since its start, sleep included.</summary>
    public static (string Start, long Seconds) Ask()
    {
        try
        {
            return OperatingSystem.IsWindows() ? AskWindows() : OperatingSystem.IsMacOS() ? AskMac() : AskLinux();
        }
        catch (Exception problem)
            when (problem is IOException or UnauthorizedAccessException or SecurityException or DllNotFoundException or EntryPointNotFoundException)
        {
            return ("", 0);
        }
    }

    private static (string Start, long Seconds) AskLinux() =>
        (File.ReadAllText(StartFile).Trim(), long.Parse(File.ReadAllText(UptimeFile).Split('.')[0], System.Globalization.CultureInfo.InvariantCulture));

    /// <summary>Windows counts its starts.</summary>
    [SupportedOSPlatform("windows")]
    private static (string Start, long Seconds) AskWindows() => ($"{Registry.GetValue(StartsOfWindows, "BootId", null)}", (long)(GetTickCount64() / 1000));

    private static (string Start, long Seconds) AskMac()
    {
        var name = new byte[64];
        nint length = name.Length;
        return sysctlbyname(StartOfMac, name, ref length, 0, 0) == 0
            ? (System.Text.Encoding.ASCII.GetString(name, 0, (int)length).TrimEnd('\0'), (long)(clock_gettime_nsec_np(SteadyClock) / 1_000_000_000))
            : ("", 0);
    }

    /// <summary>The clock of .NET is to leave out the time asleep.</summary>
    [LibraryImport("kernel32.dll")]
    private static partial ulong GetTickCount64();

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int sysctlbyname(string name, byte[] value, ref nint length, nint newValue, nint newLength);

    [LibraryImport("libc")]
    private static partial ulong clock_gettime_nsec_np(int clock);
}
