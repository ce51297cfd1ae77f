using People;

namespace Game;

/// <summary>What shows in somebody's face, by what he does: the beginnings of motions and states.</summary>
public static class Feelings
{
    /// <summary>Seconds before and after a throw or catch in which the effort shows.</summary>
    public const float Exertion = .3f;

    private static readonly (string Start, Expression Face)[] rows =
    [
        ("joy_walk", Expression.Smiling), ("joy", Expression.Shouting), ("celebrate_fists", Expression.Roaring),
        ("celebrate_run", Expression.Roaring), ("celebrate_knees", Expression.Roaring),
        (JoyStates.Name, Expression.Shouting), ("appeal", Expression.Roaring), ("triumph_fist", Expression.Roaring), ("triumph_kneel_arms", Expression.Smiling),
        ("triumph_laugh", Expression.Smiling), ("triumph", Expression.Shouting), ("celebrate", Expression.Shouting),
        ("crowd_in", Expression.Shouting), ("cheer", Expression.Shouting), ("lift_cup", Expression.Shouting),
        ("hug", Expression.Smiling), ("dance", Expression.Smiling), ("clap", Expression.Smiling), ("wave", Expression.Smiling),
        ("walk_listen", Expression.Smiling), ("walk_clap", Expression.Smiling), ("walk_look", Expression.Smiling), ("walk_loosen", Expression.Smiling),
        ("touch_gloves", Expression.Smiling), ("bat_raise", Expression.Smiling), ("shake_hands", Expression.Confident),
        ("bat_shake", Expression.Confident), ("Exit_Fielder", Expression.Smiling),
        ("dismay", Expression.Dismayed), ("rue_", Expression.Dismayed), ("bat_dismay", Expression.Dismayed),
        ("beaten", Expression.Straining), ("walk_sad", Expression.Dismayed), ("walk_off", Expression.Dismayed),
        ("head_shake", Expression.Dismayed), ("sigh", Expression.Dismayed), ("BatsmanNewExit", Expression.Dismayed),
        ("BatsmanExit", Expression.Dismayed), ("Exit_DynamicBat", Expression.Dismayed),
        ("talk", Expression.Talking), ("walk_talk", Expression.Talking), ("bat_talk", Expression.Talking),
        ("ask_review", Expression.Talking), ("Exit_Talking", Expression.Talking),
        ("hurt", Expression.Straining), ("dive", Expression.Straining), ("leap", Expression.Straining),
        ("slide", Expression.Straining), ("slog", Expression.Straining),
        ("bat_joy", Expression.Shouting), ("toss_", Expression.Confident), ("pose_", Expression.Confident),
        ("bat_caught", Expression.Dismayed), ("vain_run", Expression.Dismayed), ("fumble", Expression.Dismayed),
        ("lofted_drive", Expression.Straining), ("pull", Expression.Straining),
        ("helicopter", Expression.Straining), ("throw", Expression.Straining), ("keep_dive", Expression.Straining),
        ("bowl_", Expression.Focused), ("bat_ready", Expression.Focused), ("keep_ready", Expression.Focused),
        ("slip_ready", Expression.Focused), ("ready_field", Expression.Focused),
        ("catch", Expression.Focused), ("cover_drive", Expression.Focused), ("straight_drive", Expression.Focused), ("square_", Expression.Focused),
        ("sweep", Expression.Focused), ("flick", Expression.Focused), ("forward_defence", Expression.Focused),
    ];

    public static IEnumerable<string> Starts => rows.Select(static row => row.Start);

    /// <summary>Nothing for what leaves him the face that he has.</summary>
    public static Expression? Of(StateClip state) =>
        rows.Where(row => Begins(state, row.Start)).Select(static row => (Expression?)row.Face).FirstOrDefault();

    public static bool Begins(StateClip state, string start) =>
        state.Motion.StartsWith(start, StringComparison.Ordinal) || state.Name.StartsWith(start, StringComparison.Ordinal);
}
