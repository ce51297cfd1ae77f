using People.Anatomy;
using People.Animation;

namespace Game;

/// <summary>The run-ups of all bowlers, from the first step to the end of the follow-through.</summary>
internal static class RunUpStates
{
    public const string Release = "releaseTheBallCurve";

    private const string FrontFoot = "noBallCurve";

    /// <summary>Until this mark of his clip the bowler stands at his place and handles the ball, or strolls.</summary>
    public const string SetsOff = "setsOff";

    private static readonly string[] kinds = ["fast", "off-spin", "leg-spin", "medium"];

    public static IEnumerable<StateClip> All =>
        from kind in Enumerable.Range(0, kinds.Length)
        from action in Enumerable.Range(0, RunUps.Count(kind))
        let right = State(kind, action)
        from state in new[]
        {
            right, right with { Name = Name(kind, action, isLeft: true), Mirrored = true, Travel = right.Travel with { X = -right.Travel.X } },
        }
        select state;

    /// <param name="id">11 to 18, even for left-armers.</param>
    public static int KindOf(int id) => id switch { <= 12 => 0, <= 14 => 1, <= 16 => 3, _ => 2 };

    public static string NameOf(int id, int action) => Name(KindOf(id), action, isLeft: id % 2 == 0);

    /// <summary>Metres that he has strolled when he sets off.</summary>
    public static float Stroll(int id, int action)
    {
        var state = (StateClip)CricketClips.Fielders.For(NameOf(id, action));
        return state.Movement.Way(default, new MotionMoment(state.Marks.GetValueOrDefault(SetsOff))).Z;
    }

    /// <summary>Where his hand is as he lets the ball go, from where he starts: to the right, up and ahead.</summary>
    public static Vector3 Hand(int id, int action)
    {
        var state = (StateClip)CricketClips.Fielders.For(Name(KindOf(id), action, isLeft: false));
        var (release, pose) = (new MotionMoment(state.Marks[Release]), new Pose());
        state.Movement.Sample(release, pose);
        var hand = state.Movement.Way(default, release) + Grasp.PalmOf(BodySide.Right, pose);
        return hand with { X = id % 2 == 0 ? hand.X : -hand.X };
    }

    private static string Name(int kind, int action, bool isLeft) => $"RunUp {kinds[kind]} {action}{(isLeft ? " left" : "")}";

    /// <summary>Every bowler has a motion made for his own run. It begins before the time that counts as his run-up.</summary>
    private static StateClip State(int kind, int action)
    {
        var motion = $"bowl_{kinds[kind]}_{action}";
        var clip = Motions.Of(motion);
        var release = Moment(Release);
        return new StateClip(Name(kind, action, isLeft: false), motion, clip.Length, Travel: StateClip.WayOf(motion)) { Fade = .25f }
            .At(release - RunUps.Of(kind, action).timeToReachCrease, "camZoomCurve")
            .At(release - .8f, "freezeTheSpotCurve")
            .At(release - .8f, "MPFreezeTheSpotCurve")
            .At(clip.Marks.FirstOrDefault(known => known.Name == SetsOff)?.Seconds ?? 0, SetsOff)
            .At(Moment(FrontFoot), FrontFoot)
            .At(release, Release)
            .At(release + .7f, "fieldingCurve");

        float Moment(string mark) => clip.Marks.First(known => known.Name == mark).Seconds;
    }
}
