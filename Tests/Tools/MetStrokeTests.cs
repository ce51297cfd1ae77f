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
            met.Sample(new MotionMoment(seconds), pose);
            Assert.All(BodySides.Both,
                side => Assert.InRange(Math.Max(BodyOverlap.OfForearm(side, pose), BodyOverlap.OfElbow(side, pose)), float.MinValue, MostInside));
        }
    }

    /// <summary>Before he hits it he has his hands at his shoulder: they went through his chest, and his elbows leapt by half a metre.</summary>
    [Theory]
    [InlineData("square_cut", 90)]
    [InlineData("pull", -150)]
    [InlineData("sweep", -30)]
    public void A_level_bat_that_turns_to_where_the_ball_goes_does_not_lead_his_hands_through_him(string name, float bearing)
    {
        var stroke = TestClips.Baked(name).Clip.Turned(90);
        var contact = stroke.Marks.First(mark => mark.Name == "contact").Seconds;
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(bearing));
        var met = new MetStroke(stroke, 0, contact, MetStroke.ContactOf(stroke, contact) + new Vector3(0, 0, -TooClose), new Vector3(cosine, 0, sine));
        var pose = new Pose();
        for (var seconds = contact - .25f; seconds < contact + .25f; seconds += Step)
        {
            met.Sample(new MotionMoment(seconds), pose);
            met.Finish(new MotionMoment(seconds), pose);
            met.MakeRoom(new MotionMoment(seconds), pose);
            Assert.All(BodySides.Both, side => Assert.InRange(BodyOverlap.OfForearm(side, pose), float.MinValue, MostInside));
        }
    }

    /// <summary>In slow replays one saw it go through the pad of his front leg.</summary>
    [Theory]
    [InlineData("straight_drive", 180)]
    [InlineData("cover_drive", 150)]
    [InlineData("checked_drive", 120)]
    public void A_bat_passes_beside_the_pads(string name, float bearing)
    {
        var stroke = TestClips.Baked(name).Clip.Turned(90);
        var contact = stroke.Marks.First(mark => mark.Name == "contact").Seconds;
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(bearing));
        var met = new MetStroke(stroke, 0, contact, MetStroke.ContactOf(stroke, contact) + new Vector3(0, 0, -TooClose / 2), new Vector3(cosine, 0, sine));
        var pose = new Pose();
        for (var seconds = contact - .1f; seconds < contact + .1f; seconds += Step)
        {
            met.Sample(new MotionMoment(seconds), pose);
            met.Finish(new MotionMoment(seconds), pose);
            met.MakeRoom(new MotionMoment(seconds), pose);
            Assert.All(BodySides.Both, side => Assert.InRange(BodyOverlap.OfBatInPad(side, pose), float.MinValue, 0));
        }
    }

    /// <param name="bearing">Of the ball off the bat: 0 back to the bowler, 90 to the off side and -90 to the leg side of a right-hander.</param>
    /// <param name="least">Degrees by which the bat turns, towards the off side where they are more than 0.</param>
    [Theory]
    [InlineData("straight_drive", 60, 25, 45)]
    [InlineData("glance", -140, -75, -40)]
    [InlineData("flick", -160, -75, -20)]
    [InlineData("cover_drive", -162, -101, -70)]
    [InlineData("straight_drive", 180, -5, 5)]
    public void A_bat_looks_where_the_ball_goes_but_never_turns_its_back_to_it(string name, float bearing, float least, float most)
    {
        var stroke = TestClips.Baked(name).Clip.Turned(90);
        var contact = new MotionMoment(stroke.Marks.First(mark => mark.Name == "contact").Seconds);
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(bearing));
        var met = new MetStroke(stroke, 0, contact.Seconds, MetStroke.ContactOf(stroke, contact.Seconds), new Vector3(cosine, 0, sine));
        var pose = new Pose();
        met.Sample(contact, pose);
        var before = Looks();
        met.MakeRoom(contact, pose);

        Assert.InRange(MathF.IEEERemainder(Looks() - before, 360), least, most);

        float Looks()
        {
            var face = Vector3.Transform(Vector3.UnitZ, pose.TurnOf(Bone.Bat));
            return float.RadiansToDegrees(MathF.Atan2(face.Z, face.X));
        }
    }
}
