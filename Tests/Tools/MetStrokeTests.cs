using System.Numerics;
using People.Anatomy;
using People.Animation;
using Tools.Clips.Checking;

namespace Tests;

public sealed class MetStrokeTests
{
    private const float Step = 1 / 60f;

    /// <summary>Metres that a ball comes nearer to the body than the stroke is made for.</summary>
    private const float TooClose = .2f;

    /// <summary>Cloth and flesh give way.</summary>
    private const float MostInside = .06f;

    [Theory]
    [InlineData("straight_drive")]
    [InlineData("cover_drive")]
    [InlineData("back_drive")]
    [InlineData("flick")]
    [InlineData("glance")]
    public void A_ball_close_to_the_body_does_not_pull_the_arms_through_it(string name)
    {
        var stroke = TestClips.Baked(name).Clip;
        var contact = stroke.Marks.First(mark => mark.Name == "contact").Seconds;
        var met = new MetStroke(stroke, 0, contact, MetStroke.ContactOf(stroke, contact) + new Vector3(TooClose, 0, 0));
        var pose = new Pose();
        for (var seconds = 0f; seconds < stroke.Length; seconds += Step)
        {
            met.Sample(new Moment(seconds), pose);
            Assert.All(Sides.Both,
                side => Assert.InRange(Math.Max(BodyOverlap.OfForearm(side, pose), BodyOverlap.OfElbow(side, pose)), float.MinValue, MostInside));
        }
    }
}
