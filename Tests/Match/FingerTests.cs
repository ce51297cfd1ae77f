/*
 * Measures how long the umpire is in the picture after a catch, over seeded matches. WatchedScene
 * adds Eyes to each ground it builds, and Eyes lets the one shared Watch look once in each late
 * step. Watch adds up the time for the current ball and stores it when the report of the next one
 * appears.
 */
namespace Tests;

public sealed class FingerTests
{
    /// <summary>The picture leaves the catcher in time for the umpire's raised finger.</summary>
    [Fact]
    public void After_a_catch_the_umpire_is_seen_giving_it()
    {
        var watch = new Watch();
        // Goes on to further seeds until six catches are measured, so the number of matches
        // depends on how often a catch falls.
        for (var seed = 1; watch.Seconds.Count < 6; seed++)
        {
            Assert.Null(SoakMatch.Play(seed, overs: 1, replays: false, scene: () => new WatchedScene(watch)).Fault);
        }

        Assert.All(watch.Seconds, seconds => Assert.InRange(seconds, 1.2f, 4));
    }

    private sealed class WatchedScene(Watch watch) : GroundScene
    {
        public override void Build()
        {
            base.Build();
            // Forgets the last ball of the match before. Otherwise a catch there would be closed
            // by the first report of this match.
            watch.Begin();
            new SceneObject("Watch", Root).Add(new Eyes(watch));
        }
    }

    private sealed class Eyes(Watch watch) : Component
    {
        protected override void LateStep() => watch.Look();
    }

    /// <summary>For how long the umpire is in the picture after each catch.</summary>
    private sealed class Watch
    {
        private BallReport? ball;
        private float seconds;

        public List<float> Seconds { get; } = [];

        public void Begin() => ball = null;

        public void Look()
        {
            var ground = GroundController.instance!;
            // A changed report means a new ball. Only then is the time of the old one complete, so
            // a catch is stored here and the sum starts again at 0.
            if (ground.report != ball)
            {
                if (ball is { Wicket: WicketType.Caught })
                {
                    Seconds.Add(seconds);
                }
                (ball, seconds) = (ground.report, 0);
            }
            else if (Camera.Current?.Owner.Name == "UmpireCamera" && ground.isUmpireInAction)
            {
                seconds += Clock.Step;
            }
        }
    }
}
