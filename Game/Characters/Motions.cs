using People.Animation;

namespace Game;

/// <summary>The finished motions, each read when it is first needed.</summary>
internal static class Motions
{
    private static readonly string folder = Path.Combine(AppContext.BaseDirectory, "Content", "Motions");

    private static readonly Dictionary<string, Clip?> read = [];

    /// <summary>A motion by name; where it is missing the figure just stands.</summary>
    public static Clip Of(string name)
    {
        lock (read)
        {
            if (!read.TryGetValue(name, out var clip))
            {
                read[name] = clip = Read(name);
            }
            return clip ?? Of("stand");
        }
    }

    /// <summary>The motion of a state with the state's own moments, length and way.</summary>
    public static Movement Retimed(StateClip state)
    {
        if (state.Pace is not null)
        {
            string[] steps = state.Motion switch { "run_bat" => ["walk_bat", "trot_bat", "run_bat"], "run" => ["walk", "trot", "sprint"], var own => [own] };
            return new Gait(Of(state.Motion == "run_bat" ? "wait_bat" : state.Standing), [.. steps.Select(Of)],
                leads: state.Travel != default, state.Travel == default ? 1 : state.Travel.Z);
        }
        if (state.Halts)
        {
            var braking = Of(state.Motion);
            return new Halt(Of("stand"), braking.Retimed([(0, 0), (braking.Length, braking.Length)], braking.Travel), PaceOf(Of("run")));
        }
        var clip = state.SideOn ? Of(state.Motion).Turned(90) : Of(state.Motion);
        var way = state.Travel with { X = state.Mirrored ? state.Travel.X : -state.Travel.X };
        if (clip.Loops)
        {
            var round = way * (clip.Length / state.Seconds);
            return clip.Travel == round ? clip : clip.Retimed([(0, 0), (clip.Length, clip.Length)], round);
        }
        var start = clip.Length * state.From;
        if (state.Swings)
        {
            return clip.Retimed(
                Swing.Beat(clip, start, clip.Marks.First(static mark => mark.Name == "contact").Seconds, state.Marks["contact"], state.Seconds), way);
        }
        var moments = clip.Marks
            .Where(mark => mark.Seconds > start)
            .Join(state.Marks, mark => mark.Name, known => known.Key, (mark, known) => (Old: mark.Seconds, New: known.Value), StringComparer.OrdinalIgnoreCase)
            .Prepend((start, 0)).Append((clip.Length, state.Seconds));
        return clip.Retimed([.. moments], way);
    }

    private static float PaceOf(Clip steps) => steps.Travel.Z / steps.Length;

    private static Clip? Read(string name)
    {
        try
        {
            using var file = File.OpenRead(Path.Combine(folder, name + ".motion"));
            return ClipFile.Read(file);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException && name != "stand")
        {
            Log.Write($"There is no motion \"{name}\": {problem.Message}");
            return null;
        }
    }
}
