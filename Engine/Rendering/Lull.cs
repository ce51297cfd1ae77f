using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A page may stand open for an hour, and without a graphics card every picture of it keeps a small machine busy: those that would
/// look like the last one are left out.
/// </summary>
internal sealed class Lull
{
    /// <summary>
    /// By so much of 255 a colour may change unseen; and by so much, as where players sway a little, while another window has the
    /// focus, or once nobody has done anything for a while.
    /// </summary>
    private const int Unseen = 8, Unwatched = 90;

    /// <summary>Steps of such a while: two minutes.</summary>
    private const int While = 7200;

    /// <summary>
    /// Steps in which pages answer the player, or go on moving. Meanwhile no picture is read back, which would make the next one late.
    /// </summary>
    private const int ForAnswers = 30;

    /// <summary>Most steps from one picture to the next. What a page begins by itself may be seen so much later.</summary>
    private const int Longest = 10;

    private byte[] last = [];
    private int steps = 1;
    private long drawn, ended, moved;

    /// <summary>Another picture is due.</summary>
    public bool IsOver => Clock.Steps - drawn >= steps;

    /// <summary>No page answers the player any more, nor was one just seen to move: pictures may be counted.</summary>
    public bool MayBegin => Clock.Steps - Math.Max(ended, moved) > ForAnswers;

    /// <summary>Something is done, or play is seen.</summary>
    public void End() => (steps, ended) = (1, Clock.Steps);

    /// <summary>Judges by the picture that has just been drawn when the next one is due.</summary>
    public void Count(ReadOnlySpan<byte> picture)
    {
        var isNext = Clock.Steps - drawn <= ForAnswers;
        drawn = Clock.Steps;
        if (last.Length != picture.Length)
        {
            last = new byte[picture.Length];
            End();
        }
        else if (isNext)
        {
            var (before, unseen) = (steps, App.HasFocus && Clock.Steps - ended <= While ? Unseen : Unwatched);
            steps = Math.Clamp(steps * unseen / Math.Max(1, Change(last, picture)), 1, Math.Min(steps + 1, Longest));
            moved = before == 1 && steps == 1 ? drawn : moved;
        }
        picture.CopyTo(last);
    }

    /// <summary>By how much the colour has changed that has changed most.</summary>
    private static int Change(ReadOnlySpan<byte> before, ReadOnlySpan<byte> now)
    {
        var old = MemoryMarshal.Cast<byte, Vector<byte>>(before);
        var present = MemoryMarshal.Cast<byte, Vector<byte>>(now);
        var most = Vector<byte>.Zero;
        for (var i = 0; i < old.Length; i++)
        {
            most = Vector.Max(most, Vector.Max(old[i], present[i]) - Vector.Min(old[i], present[i]));
        }
        var change = 0;
        for (var i = 0; i < Vector<byte>.Count; i++)
        {
            change = Math.Max(change, most[i]);
        }
        return change;
    }
}
