using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using Engine;
using Tools.Matches;

namespace Tools.Views;

/// <summary>
/// Milliseconds that a picture took, and those of them that went into its steps, into collecting garbage and into compiling
/// code; and for how long all processors together worked on it.
/// </summary>
internal sealed record TimedPicture(int Number, double Total, double Work, double Steps, double Collecting, double Compiling, long Methods, string Moment)
{
    /// <summary>As a slow machine would draw.</summary>
    private const int StepsForAPicture = 2;

    public static TimedPicture Take(Host host, int number)
    {
        var (collecting, compiling, methods) =
            (GC.GetTotalPauseDuration(), JitInfo.GetCompilationTime(currentThread: true), JitInfo.GetCompiledMethodCount(currentThread: true));
        var (work, watch) = (Environment.CpuUsage.TotalTime, Stopwatch.StartNew());
        host.RunSteps(StepsForAPicture);
        var steps = watch.Elapsed.TotalMilliseconds;
        host.Show();
        return new(
            number, watch.Elapsed.TotalMilliseconds, (Environment.CpuUsage.TotalTime - work).TotalMilliseconds,
            steps, (GC.GetTotalPauseDuration() - collecting).TotalMilliseconds,
            (JitInfo.GetCompilationTime(currentThread: true) - compiling).TotalMilliseconds,
            JitInfo.GetCompiledMethodCount(currentThread: true) - methods, MatchMoment.Now);
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"{Number,6}: {Total,5:f0} ms = steps {Steps:f0} + drawing {Total - Steps:f0}; work {Work:f0}, garbage {Collecting:f0}, {Methods} methods compiled {Compiling:f0}; {Moment}");
}
