using Tools.Levels;

namespace Tests;

/// <summary>Levels of the ladder in the real match scene, by the buttons that a player has; "Tools levels" plays all of them.</summary>
public sealed class LevelPlayTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    [InlineData(17)]
    public void A_level_is_passed_failed_left_and_begun_again(int level) => Assert.Empty(LevelTrial.Play(level, seed: 1));

    [Theory]
    [InlineData(0)]
    [InlineData(16)]
    public void The_next_level_is_the_one_above(int level) => Assert.Empty(LevelTrial.GoUp(level, seed: 1));

    [Fact]
    public void A_wicket_that_a_film_brings_back_leaves_the_innings_as_before_the_ball() => Assert.Empty(LevelTrial.RegainWicket(level: 4, seed: 1));
}
