/*
 * Plays the same thing twice with one circumstance changed and compares the outcomes without any
 * tolerance, so that a match depends on its seed and not on what happened around it. Each test has
 * a local function that builds a match, disposes it and returns plain values: places of ball and
 * fielders, the place of a hand in a clip, or reports of balls. Since the runs follow each other
 * in one process, anything left over from the first would show in the second.
 */
using System.Numerics;

namespace Tests;

public sealed class RepeatTests
{
    [Fact]
    public void The_same_seed_bowls_the_same_balls_to_the_last_digit()
    {
        Assert.Equal(Play(seed: 3), Play(seed: 3));
        // Without this a match that ignored its seed would pass the line above.
        Assert.NotEqual(Play(seed: 3), Play(seed: 4));

        static List<Vector3> Play(int seed)
        {
            using var match = new HeadlessMatch(seed);
            var places = new List<Vector3>();
            match.Ground.GameModelScript.BowlNextBall();
            for (var step = 0; step < 1200; step++)
            {
                match.Wait(Clock.Step);
                places.Add(match.Ball);
                // The index goes from 1 to 10 and round again, so each step samples another
                // fielder: step 0 takes number 1, step 9 number 10, step 10 number 1.
                places.Add(match.Ground.fielderTransform[step % 10 + 1].Position);
            }
            return places;
        }
    }

    /// <summary>There are two ways to dive in turn, and play follows the hands.</summary>
    [Fact]
    public void Nobody_dives_otherwise_because_somebody_did_before_the_match()
    {
        // One earlier dive is enough: with two ways in turn, a count shared with the match would
        // make the other one due.
        Assert.Equal(Dive(before: 0), Dive(before: 1));

        static Vector3 Dive(int before)
        {
            const string dive = "RopeDive 3";
            using var match = new HeadlessMatch(choose: () =>
            {
                for (var dives = 0; dives < before; dives++)
                {
                    new FigurePlayer().Start(CricketClips.Fielders.For(dive), 0, 0, mirrored: false, turned: null);
                }
            });
            var motion = match.Ground.fielderTransform[3].Get<Motion>()!;
            motion.Play(dive);
            match.Wait(.5f);
            // The hand tells the clips apart, as the fielder's own position need not differ
            // between them.
            return motion.Bone(FigurePlayer.FreeRightHand).Position;
        }
    }

    /// <summary>Also to gather a ball on the run there are two ways.</summary>
    [Fact]
    public void Nobody_gathers_a_ball_otherwise_because_he_was_seen_to_polish_it_before()
    {
        Assert.Equal(Gather(after: "Idle1"), Gather(after: "BallShining1"));

        static Vector3 Gather(string after)
        {
            using var match = new HeadlessMatch();
            var motion = match.Ground.fielderTransform[3].Get<Motion>()!;
            motion.Play(after);
            match.Wait(Clock.Step);
            motion.Play("Collect Gather on the run");
            match.Wait(.3f);
            return motion.Bone(FigurePlayer.FreeRightHand).Position;
        }
    }

    /// <summary>Clips, remarks and sounds draw for themselves.</summary>
    [Fact]
    public void No_ball_depends_on_how_much_is_heard_and_seen_of_it()
    {
        Assert.Equal(Play(isHeard: false), Play(isHeard: true));

        static List<(BallReport?, Vector3)> Play(bool isHeard)
        {
            // Declared before the match, hence disposed after it.
            using var recorder = new Recorder();
            using var match = new HeadlessMatch(seed: 5, playerBats: false);
            if (isHeard)
            {
                new SceneObject("Sound").Add(new SoundController());
            }
            var balls = new List<(BallReport?, Vector3)>();
            for (var ball = 0; ball < 20; ball++)
            {
                match.Bowl(eachStep: Draw);
                match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60, Draw);
                balls.Add((match.Ground.report, match.Ground.ballSpotAtStump.Position));
            }
            return balls;

            void Draw()
            {
                if (isHeard)
                {
                    // An extra draw at each step shifts the sequence of the dice for show; if a
                    // ball drew from the same sequence, the two lists would part.
                    Dice.ForShow.Below(0, 2);
                }
            }
        }
    }
}
