using People.Anatomy;
using People.Animation;

namespace Game;

/// <summary>The run-ups of all bowlers, from the first step to the end of the follow-through.</summary>
internal static class RunUpStates
{
    /// <summary>Where the ball leaves the hand: how far along the pitch, and beside the line that he runs on.</summary>
    private const float ReleaseZ = -8.8f, ReleaseAside = .05f;

    /// <summary>The camera turns to the pitch so long after the first step.</summary>
    private const float Zoom = .1f;

    /// <summary>Seconds from the first step of a bowler who collects himself before it.</summary>
    private const float Pause = 1.5f;

    private const float FollowThrough = 1.6f;

    private const string Release = "releaseTheBallCurve";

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
    public static string NameOf(int id, int action) =>
        Name(id switch { <= 12 => 0, <= 14 => 1, <= 16 => 3, _ => 2 }, action, isLeft: id % 2 == 0);

    private static string Name(int kind, int action, bool isLeft) => $"RunUp {kinds[kind]} {action}{(isLeft ? " left" : "")}";

    private static StateClip State(int kind, int action)
    {
        var run = RunUps.Of(kind, action);
        var motion = $"bowl_{kinds[kind]}_{action}";
        var release = Zoom + run.timeToReachCrease + (kind == 3 && action == 0 ? Pause : 0);
        return new StateClip(Name(kind, action, isLeft: false), motion, release + FollowThrough, Travel: Way(Motions.Of(motion), ReleaseZ - run.initialOTWPos.Z))
            .At(Zoom, "camZoomCurve")
            .At(release - .8f, "freezeTheSpotCurve")
            .At(release - .8f, "MPFreezeTheSpotCurve")
            .At(release - .1f, "noBallCurve")
            .At(release, Release)
            .At(release + .7f, "fieldingCurve");
    }

    /// <summary>The way of the whole clip that brings the hand to the place of release.</summary>
    private static Vector3 Way(People.Animation.Clip motion, float ahead)
    {
        var moment = motion.Marks.First(mark => mark.Name == Release).Seconds;
        var pose = new Pose();
        motion.Sample(moment, pose);
        var hand = pose.PlaceOf(Bone.RightHand);
        return new Vector3(ReleaseAside + hand.X, 0, ahead - hand.Z) * (motion.Length / moment);
    }
}
