namespace Tests;

/// <summary>
/// Some matches in which whoever throws at the stumps misses them. How long the ball is fetched then is kept, and how long the
/// umpire is seen who gives somebody out caught.
/// </summary>
public sealed class WatchedMatches
{
    public WatchedMatches()
    {
        for (var seed = 1; seed <= 7; seed++)
        {
            Faults.Add(SoakMatch.Play(seed, overs: 1, replays: false, scene: () => new WatchedScene(this)).Fault);
        }
    }

    public List<string?> Faults { get; } = [];

    /// <summary>Seconds from each missed throw to the end of the ball.</summary>
    public List<float> Fetched { get; } = [];

    /// <summary>Seconds for which the umpire is in the picture after each catch.</summary>
    public List<float> Raised { get; } = [];

    private sealed class WatchedScene(WatchedMatches matches) : GroundScene
    {
        public override void Build()
        {
            base.Build();
            new SceneObject("Eyes", Root).Add(new Eyes(matches.Raised));
        }

        protected override GroundPlay MakeGround() => new CarelessGround(matches.Fetched);
    }

    private sealed class CarelessGround(List<float> fetched) : GroundPlay
    {
        private float? missedAt;

        public override ChosenThrow ChooseThrow(int slot, bool toBowlersEnd)
        {
            var usual = base.ChooseThrow(slot, toBowlersEnd);
            if (missedAt is not null || !Running.takingRun)
            {
                return usual with { Shy = Shy.None };
            }
            missedAt = Clock.Now;
            return usual with { Target = (toBowlersEnd ? Throwing.directHitMissed2Spot : Throwing.directHitMissed1Spot).Position, Shy = Shy.Misses };
        }

        protected override void OnNextBall() => missedAt = null;

        public override void OnReported(BallReport ball)
        {
            if (missedAt is { } missed)
            {
                fetched.Add(Clock.Now - missed);
            }
        }
    }

    private sealed class Eyes(List<float> raised) : Component
    {
        private BallReport? ball;
        private float seconds;

        protected override void LateStep()
        {
            var ground = GroundPlay.Live!;
            if (ground.report != ball)
            {
                if (ball is { Wicket: WicketType.Caught })
                {
                    raised.Add(seconds);
                }
                (ball, seconds) = (ground.report, 0);
            }
            else if (Camera.Current?.Owner.Name == "UmpireCamera" && ground.Umpiring.isUmpireInAction)
            {
                seconds += Clock.Step;
            }
        }
    }
}
