using People;

namespace Game;

/// <summary>What shows in somebody's face, by what he does: the beginnings of motions and states.</summary>
public static class Feelings
{
    private static readonly (string Start, Expression Face)[] rows =
    [
        ("celebrate", Expression.Shouting), ("appeal", Expression.Shouting), ("crowd_in", Expression.Shouting), ("high_ten", Expression.Smiling),
        ("hug", Expression.Smiling), ("dance", Expression.Smiling), ("cheer", Expression.Smiling), ("clap", Expression.Smiling),
        ("touch_gloves", Expression.Smiling), ("bat_raise", Expression.Smiling), ("bat_embrace", Expression.Smiling),
        ("dismay", Expression.Focused), ("bat_dismay", Expression.Focused), ("head_shake", Expression.Focused), ("sigh", Expression.Focused), ("hurt", Expression.Focused),
        ("beaten", Expression.Focused), ("wave", Expression.Smiling), ("lift_cup", Expression.Shouting),
        ("bowl_", Expression.Focused), ("bat_ready", Expression.Focused), ("BatsmanNewExit", Expression.Focused),
    ];

    public static IEnumerable<string> Starts => rows.Select(static row => row.Start);

    /// <summary>Nothing for what leaves him the face that he has.</summary>
    public static Expression? Of(StateClip state) =>
        rows.Where(row => Begins(state, row.Start)).Select(static row => (Expression?)row.Face).FirstOrDefault();

    public static bool Begins(StateClip state, string start) =>
        state.Motion.StartsWith(start, StringComparison.Ordinal) || state.Name.StartsWith(start, StringComparison.Ordinal);
}
