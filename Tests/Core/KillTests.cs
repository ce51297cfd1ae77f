/*
 * Runs the tools' kill trials in a temporary folder and passes what they return to
 * Faults.AssertNone. xUnit makes a new instance for each test, so the two don't share a folder.
 */
using Tools.Saves;

namespace Tests;

public sealed class KillTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>"kills 200" of the tools does the same more often.</summary>
    [Fact]
    public void A_process_killed_while_it_saves_loses_nothing_and_leaves_nothing_half_written() => Faults.AssertNone(KillTrial.Run(folder, kills: 12));

    [Fact]
    public void A_match_killed_at_any_moment_goes_on_to_its_end_and_lacks_one_ball_at_most() => Faults.AssertNone(MatchKillTrial.Run(folder, kills: 2));
}
