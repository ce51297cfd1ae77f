using System.Numerics;
using People.Animation;

namespace Tests;

/// <summary>Every stroke swings at a ball that comes where its table says.</summary>
public sealed class StrokeTests
{
    private const float BowlersCrease = -8.8f, BallRadius = .036f, HalfABlade = .29f;

    /// <summary>What the eye does not see at that speed.</summary>
    private const float Unseen = .02f;

    /// <summary>A hand that holds the handle has its wrist so far from it.</summary>
    private const float FarthestWrist = .12f;

    private static readonly Vector3 striker = new(.3f, 0, 8.85f), middleOfBlade = new(0, -.52f, 0);

    private static readonly string[] withoutBat = ["leave", "bat_duck", "beaten"];

    private static readonly string[] hands = ["LeftHand", "RightHand"];

    public static TheoryData<bool> Hands => [false, true];

    [Theory]
    [MemberData(nameof(Hands))]
    public void The_bat_meets_the_ball_when_and_where_it_should(bool leftHanded)
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var missed = new List<string>();
        foreach (var stroke in ShotVariables.optimalShotTable.Values)
        {
            var state = (StateClip)CricketClips.Batsmen.For(stroke.Clip);
            if (withoutBat.Contains(state.Motion))
            {
                continue;
            }
            foreach (var (across, up) in new[] { (0f, 0f), (-.2f, 0f), (.2f, .15f), (0f, -.15f) })
            {
                var side = leftHanded ? -1 : 1;
                var batsman = new SceneObject("Batsman") { Position = striker with { X = side * striker.X }, Angles = new Vector3(0, -90 * side, 0) };
                var motion = batsman.Add(new Motion(CricketClips.Batsmen) { Mirrored = leftHanded });
                var script = batsman.Add(new BatsmanScript(motion));
                var usual = UsualPlace(state, stroke) + new Vector3(across, up, 0);
                var ball = new Vector3(side * usual.X, Math.Max(usual.Y, .1f), BowlersCrease + stroke.Length);
                motion.Play("1_PreIdle");
                host.RunSteps(2);

                script.PlayStroke(stroke.Clip, late: 0, ball);
                host.RunSteps((int)MathF.Round(stroke.Seconds / Clock.Step));
                var seen = motion.Bone("bat").ToLocal(ball) - middleOfBlade;
                var apart = new Vector3(seen.X, Math.Max(0, Math.Abs(seen.Y) - HalfABlade), seen.Z).Length();
                var off = hands.Max(hand => OffHandle(motion.Bone("bat").ToLocal(motion.Bone(hand).Position)));
                if (!(apart < BallRadius + Unseen && off < FarthestWrist))
                {
                    missed.Add($"{stroke.Clip} ({state.Motion}) by {apart:f2} m at {ball:f2}, hands {off:f2}");
                }
                batsman.Remove();
            }
        }
        Assert.True(missed.Count == 0, string.Join(Environment.NewLine, missed));
    }

    private static float OffHandle(Vector3 wrist) => new Vector2(wrist.X, wrist.Z).Length();

    /// <summary>Line and height that the stroke is made for.</summary>
    private static Vector3 UsualPlace(StateClip state, Stroke stroke)
    {
        using var file = File.OpenRead(Path.Combine(AppContext.BaseDirectory, "Content", "Motions", state.Motion + ".motion"));
        var motion = ClipFile.Read(file);
        var pose = new Pose();
        motion.Sample(motion.Marks.First(mark => mark.Name == "contact").Seconds, pose);
        var bat = pose.PlaceOf(People.Anatomy.Bone.Bat) + Vector3.Transform(middleOfBlade, pose.TurnOf(People.Anatomy.Bone.Bat));
        Assert.True(stroke.Seconds > 0);
        return new Vector3(striker.X + bat.X, bat.Y, 0);
    }

    private sealed class Empty : Scene
    {
        public override void Build() { }
    }
}
