namespace Tests;

public sealed class MissedThrowTests
{
    /// <summary>Whoever throws at the stumps misses them: somebody else fetches the ball, and it is over soon.</summary>
    [Fact]
    public void A_throw_that_misses_the_stumps_is_fetched_and_ends()
    {
        var waits = new List<float>();
        for (var seed = 1; seed <= 4; seed++)
        {
            var match = SoakMatch.Play(seed, overs: 1, replays: false, scene: () => new CarelessScene(waits));
            Assert.True(match.Fault is null, match.Fault);
        }

        Assert.True(waits.Count > 5);
        // A few roll on to the far rope.
        Assert.All(waits, seconds => Assert.InRange(seconds, 0, 16));
        Assert.InRange(waits.Count(seconds => seconds > 11.5f), 0, waits.Count / 50);
    }

    private sealed class CarelessScene(List<float> waits) : GroundScene
    {
        protected override GroundPlay MakeGround() => new CarelessGround(waits);
    }

    /// <summary>Keeps the seconds from each missed throw to the end of the ball.</summary>
    private sealed class CarelessGround(List<float> waits) : GroundPlay
    {
        private float? missedAt;

        protected override ChosenThrow ChooseThrow(int slot, bool toBowlersEnd)
        {
            var usual = base.ChooseThrow(slot, toBowlersEnd);
            if (missedAt is not null || !takingRun)
            {
                return usual with { Shy = Shy.None };
            }
            missedAt = Clock.Now;
            return usual with { Target = (toBowlersEnd ? directHitMissed2Spot : directHitMissed1Spot).Position, Shy = Shy.Misses };
        }

        protected override void OnNextBall() => missedAt = null;

        protected override void OnReported(BallReport ball)
        {
            if (missedAt is { } missed)
            {
                waits.Add(Clock.Now - missed);
            }
        }
    }
}
