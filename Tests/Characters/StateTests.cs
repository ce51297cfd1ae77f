/*
 * Holds the clips of all figures to the moments and places that play relies on. Figure creates a
 * motion from a book, Step moves the host on by one step, and tests play a state until Passed
 * reports a mark, then measure hands or bat. One test needs no figure and compares the marks of
 * each state with those in its motion file.
 */
using People.Animation;

namespace Tests;

/// <summary>What play counts on in the clips of its figures.</summary>
public sealed class StateTests : IDisposable
{
    private readonly Host host = new("", 1, window: false, ("Empty", () => new Empty()));

    public void Dispose() => host.Dispose();

    public static TheoryData<(int Kind, int Action)> AllRunUps =>
    [
        .. from kind in Enumerable.Range(0, 4)
           from action in Enumerable.Range(0, RunUps.Count(kind))
           select (kind, action),
    ];

    [Theory]
    [MemberData(nameof(AllRunUps))]
    public void A_run_up_brings_the_ball_to_the_crease_in_its_time((int Kind, int Action) which)
    {
        var (kind, action) = which;
        // Odd actions are bowled with the left arm, which decides both the id below and the hand
        // that is measured.
        var isLeft = action % 2 == 1;
        var run = RunUps.Of(kind, action);
        var motion = Figure(CricketClips.Fielders);
        motion.Owner.Position = run.initialOTWPos;
        motion.Play("Locomotion");
        // Locomotion gets one step before the bowler's action is set, so that the run-up starts
        // out of it.
        Step();
        motion["BowlerAction"] = action;
        // Ids come in pairs, right arm first: kind 2 with action 0 gives 17, with action 1 it
        // gives 18.
        motion["ExtraAnimationId"] = kind switch { 0 => 11, 1 => 13, 2 => 17, _ => 15 } + (isLeft ? 1 : 0);

        string[] marks = ["camZoomCurve", "freezeTheSpotCurve", "noBallCurve", "releaseTheBallCurve", "fieldingCurve"];
        var moments = new List<float>();
        foreach (var mark in marks)
        {
            while (!motion.Passed(mark))
            {
                Step();
            }
            moments.Add(Clock.Now);
            if (mark == "releaseTheBallCurve")
            {
                // The ball leaves the hand here, so the hand itself has to be within 30
                // centimetres at the crease at this mark.
                Assert.InRange(motion.Bone(isLeft ? "LeftHand" : "RightHand").Position.Z, -8.95f, -8.65f);
                motion["ExtraAnimationId"] = 0;
            }
        }
        Assert.Equal(moments.Order(), moments);
        // From the first mark to the fourth, the release, the run-up may miss its promised time by
        // a twentieth of a second.
        Assert.InRange(moments[3] - moments[0], run.timeToReachCrease - .05f, run.timeToReachCrease + .05f);
    }

    /// <summary>What has to be seen at its moment: hands meet balls, bails and gloves.</summary>
    private static readonly string[] seen =
    [
        "contact", "pickCurve", "throwCurve", "releaseTheBallCurve", "noBallCurve", "StumpingCurve", "ballSlipCurve", "missFieldRepick",
        "OutCurve", "NotOutCurve", "FourCurve", "SixCurve", "WideCurve", "FreeHitCurve", "ByeCurve", "NoBallCurve",
    ];

    public static TheoryData<string, ClipBook> Books => new()
    {
        { "fielders", CricketClips.Fielders }, { "batsmen", CricketClips.Batsmen }, { "keeper", CricketClips.Keeper }, { "umpires", CricketClips.Umpires },
    };

    [Theory]
    [MemberData(nameof(Books))]
    public void Every_state_shows_a_motion_of_its_own_at_a_likely_pace(string who, ClipBook book)
    {
        Assert.NotEmpty(who);
        // Others holds further clips of a state, and these are held to the same rule as the state
        // itself.
        Assert.All(((CricketClips)book).Names.Select(book.For).Cast<StateClip>().SelectMany(static state => state.Others.Prepend(state)), state =>
        {
            using var file = File.OpenRead(Path.Combine(AppContext.BaseDirectory, "Content", "Motions", state.Motion + ".motion"));
            var motion = ClipFile.Read(file);
            // Pairs the moment of a mark in the state with its moment in the motion, matching
            // names without regard to case. A mark that the motion lacks ends the test with an
            // exception.
            var marks = state.Marks.Where(mark => seen.Contains(mark.Key, StringComparer.OrdinalIgnoreCase))
                .Select(mark => (mark.Value, motion.Marks.FirstOrDefault(own => own.Name.Equals(mark.Key, StringComparison.OrdinalIgnoreCase))?.Seconds
                    ?? throw new InvalidOperationException($"{state.Motion} has no {mark.Key}")))
                .Order().ToList();
            var (before, beforeOwn) = (0f, 0f);
            foreach (var (seconds, own) in marks)
            {
                // The pace from one mark to the next, the first counted from the start. Marks at 1
                // and 1.5 seconds, met in the motion at 1 and 2, give paces of 1 and then 2, and
                // both pass.
                Assert.InRange((own - beforeOwn) / (seconds - before), .4f, 4);
                (before, beforeOwn) = (seconds, own);
            }
        });
    }

    /// <summary>When a fielder may throw, and from where, depends on his hands as play has them.</summary>
    [Theory]
    [InlineData("Collect StoopAside", "LeftHand")]
    [InlineData("Collect StoopRight", "RightHand")]
    public void Who_is_seen_to_get_down_to_a_ball_keeps_his_hands_where_play_counts_on_them(string take, string hand)
    {
        var motion = Figure(CricketClips.Fielders);
        // Two bones for one hand: the one that is seen and the free one on which play counts.
        var (shown, counted) = (motion.Bone(hand), motion.Bone(FigurePlayer.Free + hand));
        motion.Play(take);
        while (!motion.Passed("pickCurve"))
        {
            Step();
        }
        // At the pick-up the two must differ, the seen hand near the ground and the counted one at
        // the height of the waist.
        Assert.InRange(shown.Position.Y, .05f, .3f);
        Assert.InRange(counted.Position.Y, .6f, .8f);

        motion.Play("Throw1");
        while (!motion.Passed("throwCurve"))
        {
            Step();
        }
        // By the time of the throw they have come together again, so the ball leaves from where
        // the hand is seen.
        Assert.InRange(System.Numerics.Vector3.Distance(shown.Position, counted.Position), 0, .15f);
    }

    /// <summary>From there on he may be given in, though his feet are still short of it, and everybody looks closely.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Who_runs_home_is_seen_to_ground_his_bat_as_it_crosses_the_line(int man)
    {
        // Metres from where he begins to stretch for it: the toe is there when it crosses the line, and when a foot is home too.
        const float line = 2.25f, footIsHome = 3.4f;
        var motion = Figure(CricketClips.Batsmen);
        ((FigurePlayer)motion.Player).Manner = Manner.Plain with { Phase = man };
        motion.Play("ReachCrease_New");

        var heights = new List<float>();
        for (var toe = Toe(); toe.Z < footIsHome; toe = Toe())
        {
            // Only heights between the line and the point where a foot is home are kept; before
            // the line the bat may be at any height.
            heights.AddRange(toe.Z > line ? [toe.Y] : []);
            Step();
        }
        // Without this the check below would pass on an empty list.
        Assert.NotEmpty(heights);
        Assert.All(heights, static height => Assert.InRange(height, 0, .13f));

        // The toe lies .8 metres down from the origin of the bat, in the bat's own space.
        System.Numerics.Vector3 Toe() => motion.Bone("Bat").ToWorld(new(0, -.8f, 0));
    }

    private void Step() => host.RunSteps(1);

    private static Motion Figure(ClipBook clips) => new SceneObject("Figure").Add(new Motion(clips));
}
