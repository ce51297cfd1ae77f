/*
 * Checks where the people on the ground stand, who is shown and which way they face while no ball
 * is in play. The tests set fields of the ground, call its Formations and then read positions,
 * angles, enabled figures and the current camera. xUnit builds the class anew for each test case,
 * so a match serves one case and is disposed with it.
 */
using System.Numerics;

namespace Tests;

/// <summary>Who is on the ground, and where, while no ball is played.</summary>
public sealed class StagingTests : IDisposable
{
    private readonly HeadlessMatch match = new();

    private GroundController Ground => match.Ground;

    public void Dispose() => match.Dispose();

    [Fact]
    public void The_fielders_walk_in_before_the_introductions_camera()
    {
        Ground.Formations.gatherFieldersForIntro();
        Ground.introCamera.Enabled = true;
        // ToArray copies the positions now. A lazy query would run only after the wait, and the
        // distances walked would come out as zero.
        var before = Ground.fielderTransform[1..10].Select(man => man.Position).ToArray();
        match.Wait(4);

        Assert.All(Ground.fielderTransform[1..10].Zip(before), man => Assert.Equal(7.8f, Vector3.Distance(man.First.Position, man.Second), .1f));
        Assert.True(Ground.fielderTransform[1..].Count(IsInPicture) >= 3);
    }

    [Theory]
    [InlineData(false, 0, 15)]
    [InlineData(true, 0, 13)]
    [InlineData(true, 1, 9)]
    public void After_a_chart_all_come_back_who_have_not_left_the_ground(bool inningsIsOver, int innings, int expected)
    {
        (Ground.GameModelScript.inningsCompleted, CONTROLLER.currentInnings) = (inningsIsOver, innings);
        Ground.Formations.TurnOffSkins(true);
        Assert.Equal(0, Shown());
        Assert.Same(Ground.introCamera, Camera.Current);

        Ground.Formations.TurnOffSkins(false);
        Assert.Equal(expected, Shown());
        Assert.Same(Ground.mainCamera, Camera.Current);

        int Shown() => Ground.fielderTransform[1..]
            .Concat([Ground.wicketKeeperTransform, Ground.batsmanTransform, Ground.runnerTransform, Ground.mainUmpireTransform, Ground.sideUmpireTransform])
            .Count(man => man.Get<FigureView>()!.Enabled);
    }

    /// <summary>Whoever celebrates looks at a wicket or at his team beside the pitch.</summary>
    [Theory]
    [InlineData(0, 270, 180)]
    [InlineData(1, 215, 235)]
    [InlineData(2, 90, 0)]
    [InlineData(3, 0, 45)]
    public void A_fielder_turns_to_what_a_scene_is_about(int status, float bearing, float yaw)
    {
        var fielder = Ground.fielderTransform[4];
        (fielder.Position, fielder.Angles) = (default, new Vector3(0, 45, 0));
        // The call returns the bearing and also turns the man, so it must come before his yaw is
        // read. Status 3 leaves him at his 45 degrees.
        Assert.Equal(bearing, Ground.Formations.getAngleBetweenGO(fielder, status), 1f);
        // A whole turn counts as no difference: -180 against 180 gives -360, whose remainder is 0.
        Assert.Equal(0, MathF.IEEERemainder(fielder.Angles.Y - yaw, 360), 1f);
    }

    private static bool IsInPicture(SceneObject man)
    {
        // Z keeps out men behind the camera, whose X and Y could still fall inside the window.
        var seen = Camera.Current!.OnScreen(man.Position);
        return seen.Z > 0 && seen.X > 0 && seen.X < App.Size.X && seen.Y > 0 && seen.Y < App.Size.Y;
    }
}
