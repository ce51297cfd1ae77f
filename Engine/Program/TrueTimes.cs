using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// X11 tells when a key or the mouse was pressed, but the window library goes by when it hears of it: after a slow picture,
/// much later.
/// </summary>
internal static unsafe class TrueTimes
{
    /// <summary>Kinds of X11's events: those of keys and mouse from the first to the last, and all of newer devices.</summary>
    private const int FirstOfDevices = 2, LastOfDevices = 6, OfNewerDevices = 35;

    /// <summary>Where an event of a 64-bit process has its time, and where one of a newer device has its record, with the time in another place.</summary>
    private const int Time = 56, Record = 48, TimeInRecord = 40;

    /// <summary>No picture takes so many milliseconds: the display is on another machine, whose clock began at another time.</summary>
    private const int TooLong = 1000;

    /// <summary>Nanoseconds since what is told now has happened.</summary>
    private static ulong late;

    public static void Keep()
    {
        SDL_SetX11EventHook(&Note, 0);
        SDL_SetEventFilter(&Stamp, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Note(nint data, nint told)
    {
        var (kind, record) = (*(int*)told, *(nint*)(told + Record));
        var time = kind is >= FirstOfDevices and <= LastOfDevices ? *(uint*)(told + Time)
            : kind == OfNewerDevices && record != 0 ? *(uint*)(record + TimeInRecord) : 0;
        // Both count milliseconds since the system began.
        var passed = (int)((uint)(Stopwatch.GetTimestamp() / (Stopwatch.Frequency / 1000)) - time);
        late = time != 0 && passed is > 0 and < TooLong ? (ulong)passed * SDL_NS_PER_MS : 0;
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Stamp(nint data, SDL_Event* told)
    {
        told->common.timestamp -= Math.Min(late, told->common.timestamp);
        return true;
    }
}
