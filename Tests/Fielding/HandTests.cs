namespace Tests;

public sealed class HandTests
{
    /// <summary>Wherever the last ball has ended.</summary>
    [Fact]
    public void A_bowler_runs_in_with_the_ball_in_his_hand()
    {
        using var match = new HeadlessMatch();
        var (ground, seen, steps, loosest) = (match.Ground, Scene.Current.Find("Ball/Seen")!, 0, 0f);
        match.Bowl(eachStep: () =>
        {
            if (ground.Ball.Hand is { } hand)
            {
                steps++;
                Assert.InRange(System.Numerics.Vector3.Distance(hand.Position, seen.Position), 0, .4f);
                loosest = Math.Max(loosest, steps > 15 ? FromFingers(hand.Parent!.Name == FigurePlayer.FreeLeftHand ? "Left" : "Right") : 0);
            }
        });
        Assert.True(steps > 20);
        Assert.InRange(loosest, .03f, .07f);

        // From the middle of the ball to the middle of the fingers that lie round it.
        float FromFingers(string side) =>
            System.Numerics.Vector3.Distance(seen.Position, ground.fielder10Transform.Get<Motion>()!.Bone(side + "Fingers2").Position);
    }

    [Fact]
    public void A_ball_that_is_put_into_a_hand_does_not_fly_there()
    {
        var (hands, hand) = (new BallInHands(), System.Numerics.Vector3.UnitY);
        hands.Step(hand + 2 * System.Numerics.Vector3.UnitX, palm: null, isHeld: false);

        hands.Forget();

        Assert.Equal(hand, hands.Step(hand, hand, isHeld: true));
    }

    [Fact]
    public void A_ball_does_not_leap_to_hands_that_come_near_it_late()
    {
        var (hands, aside, most) = (new BallInHands(), 0f, 0f);
        for (var steps = 30; steps > 0; steps--)
        {
            var seen = hands.Step(new(.35f * steps, 1, 0), new System.Numerics.Vector3(0, 1, steps > 5 ? 1 : .4f), isHeld: false);
            (aside, most) = (seen.Z, Math.Max(most, seen.Z - aside));
        }
        Assert.InRange(aside, .2f, .4f);
        Assert.InRange(most, 0, .15f);
    }

    /// <summary>Play has it in a hand a step or two before the eye would; then it must be there, with keeper, bowler and fielder alike.</summary>
    [Fact]
    public void A_taken_ball_lies_between_the_palms()
    {
        using var match = new HeadlessMatch(seed: 3);
        var (ground, seen, held, takes) = (match.Ground, Scene.Current.Find("Ball/Seen")!, 0, 0);
        for (var ball = 0; ball < 12; ball++)
        {
            CONTROLLER.BowlerType = ball % 3;
            match.Bowl(pace: 1 + ball % 10);
            if (ball % 2 == 0)
            {
                match.PlayUntil(() => ground.ballTransform.Position.Z > .4f);
                ground.ShotSelected(false, 6, 210 + 10 * ball);
            }
            match.PlayUntil(() => Follow() && ground.report is not null, withinSeconds: 60);
        }
        Assert.InRange(takes, 8, 100);

        bool Follow()
        {
            held = ground.Ball.Hand is null ? 0 : held + 1;
            if (held == 4)
            {
                takes++;
                var (hand, body) = (ground.Ball.Hand!.Parent!, ground.Ball.Hand.Parent!.Parent!);
                var palm = body.ToWorld(((FigurePlayer)body.Get<Motion>()!.Player).PalmAt(body.ToLocal(seen.Position)));
                Assert.InRange(System.Numerics.Vector3.Distance(palm, seen.Position), 0, .03f);
            }
            return true;
        }
    }
}
