namespace Game;

/// <summary>The run-ups of all bowlers, from the first step to the end of the follow-through.</summary>
internal static class RunUpStates
{
    /// <summary>Where a bowler is when he lets the ball go.</summary>
    private const float ReleaseZ = -8.8f;

    /// <summary>The camera turns to the pitch so long after the first step.</summary>
    private const float Zoom = .1f;

    /// <summary>Seconds from the first step of a bowler who collects himself before it.</summary>
    private const float Pause = 1.5f;

    private static readonly string[] kinds = ["fast", "off-spin", "leg-spin", "medium"];

    public static IEnumerable<StateClip> All =>
        from kind in Enumerable.Range(0, kinds.Length)
        from action in Enumerable.Range(0, RunUps.Count(kind))
        select State(kind, action);

    /// <param name="id">11 to 18, even for left-armers.</param>
    public static string NameOf(int id, int action) => Name(id switch { <= 12 => 0, <= 14 => 1, <= 16 => 3, _ => 2 }, action);

    private static string Name(int kind, int action) => $"RunUp {kinds[kind]} {action}";

    private static StateClip State(int kind, int action)
    {
        var run = RunUps.Of(kind, action);
        var release = Zoom + run.timeToReachCrease + (kind == 3 && action == 0 ? Pause : 0);
        var length = release + 1.6f;
        var isSpin = kind is 1 or 2;

        // The whole way is even, so that he stands at the crease when the ball leaves his hand.
        var way = new Vector3(0, 0, (ReleaseZ - run.initialOTWPos.Z) * length / release);
        return new StateClip(Name(kind, action), isSpin ? "bowl_spin" : "bowl_fast", length, Travel: way)
            .At(Zoom, "camZoomCurve")
            .At(release - .8f, "freezeTheSpotCurve")
            .At(release - .8f, "MPFreezeTheSpotCurve")
            .At(release - .1f, "noBallCurve")
            .At(release, "releaseTheBallCurve")
            .At(release + .7f, "fieldingCurve");
    }
}
