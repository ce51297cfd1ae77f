using System.Numerics;

namespace Tests;

public sealed class RepeatTests
{
    [Fact]
    public void The_same_seed_bowls_the_same_balls_to_the_last_digit()
    {
        Assert.Equal(Play(seed: 3), Play(seed: 3));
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
                places.Add(match.Ground.fielderTransform[step % 10 + 1].Position);
            }
            return places;
        }
    }
}
