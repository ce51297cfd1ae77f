using System.Numerics;

namespace Tests;

public sealed class HearingTests
{
    [Fact]
    public void Who_closes_his_eyes_hears_the_ball_pitch_and_the_bat_and_the_crowd_rise_under_it()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController());
        recorder.Began += sound => heard.Add(sound.Split('/')[^1]);
        match.Bowl(spot: new Vector3(-.3f, 0, 4));
        heard.Clear();
        match.PlayUntil(() => match.Ball.Z > 0);
        match.Ground.ShotSelected(true, 1, ComputerDirection.Angle(1));
        match.PlayUntil(() => match.Ground.ballNoOfBounce == 0 && match.Ground.ballHitTheBall);
        match.PlayUntil(() => match.Ground.ballNoOfBounce > 0 || match.Ground.report is not null);

        Assert.StartsWith("Pitch", heard[0], StringComparison.Ordinal);
        Assert.Contains(heard, sound => sound == "StraightDrive_01");
        Assert.Contains(heard, sound => sound is "Applause_01" or "Celebratory_01");
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Four_byes_are_told_but_no_wides(bool isWide, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController()).InitiateGroundAudio();
        recorder.Began += heard.Add;
        match.Bowl(new Vector3(-.6f, 0, 4));
        match.Ground.wicketKeeperTransform.Position += new Vector3(3, 0, 0);
        match.PlayUntil(() => match.Ball.Z > 25);
        match.Ground.Umpiring.wideBall = isWide;
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 90);

        Assert.Equal(isTold, heard.Any(sound => sound.Contains("byes_boundary", StringComparison.Ordinal)));
    }
    [Theory]
    [InlineData(false, "no_ball_wicket")]
    [InlineData(true, "free_hit_catch")]
    public void A_catch_that_does_not_count_is_told(bool isFreeHit, string told)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController()).InitiateGroundAudio();
        recorder.Began += heard.Add;
        for (var ball = 0; ball < 10; ball++)
        {
            match.Bowl(noBall: !isFreeHit);
            match.Ground.lineFreeHit = isFreeHit;
            match.Hit(BallFlight.Arc(ball * 36, 20, 50, 14, .5f));
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
            Assert.Equal(WicketType.None, match.Ground.report!.Wicket);
        }

        Assert.Contains(heard, sound => sound.Contains(told, StringComparison.Ordinal));
    }
}
