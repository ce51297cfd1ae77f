using System.Numerics;

namespace Tests;

/// <summary>Play measures from the marks on the ground. A mark outside these limits breaks something far away from it.</summary>
public sealed class LayoutTests
{
    private static readonly Dictionary<string, Vector3> marks =
        GroundLayout.Marks.ToDictionary(mark => mark.Name, mark => new Vector3(mark.X, mark.Y, mark.Z));

    public static TheoryData<string, string, bool> Limits => new()
    {
        { "a stroke begins before its clip would have to run backwards", "ShotActivationMaxLimit", Z("ShotActivationMaxLimit") is >= 5.8f and < 6.3f },
        { "strokes begun at once play at their own pace", "ShotActivationMinLimit", Z("ShotActivationMinLimit") is > -8.8f and <= -8 },
        { "the keeper takes spin behind the stumps and reaches them", "WicketKeeperInitPos4RHBSpin",
            Z("WicketKeeperInitPos4RHBSpin") is >= 11.1f and <= 11.15f },
        { "the keeper reaches edges of fast balls", "WicketKeeperInitPos4RHBFast", Z("WicketKeeperInitPos4RHBFast") is >= 18.46f and <= 20 },
        { "half of the computer's balls pitch near the full end", "RHBatsmanMaxBowlLimit", Z("RHBatsmanMaxBowlLimit") is > 6.9f and <= 7.1f },
        { "the other end allows bouncers", "RHBatsmanMinBowlLimit", Z("RHBatsmanMinBowlLimit") <= .7f },
        { "a longer ball has no computed height", "UserBowlingMinLimit", Z("UserBowlingMinLimit") <= 8.3f },
        { "men who stop a metre short of it are in", "RunnerStickerRunningSpot", Z("RunnerStickerRunningSpot") <= -10.1f },
        { "and at the other end", "RunnerNonStickerRunningSpot", Z("RunnerNonStickerRunningSpot") >= 10.1f },
        { "a fair ball passes inside it", "RHBMinWideLimit", marks["RHBMinWideLimit"].X - .2f is >= -1.2f and < -.7f },
        { "the wicket that a ball breaks stands there", "Stump1", StumpsRule.AreHit(marks["Stump1"]) },
    };

    [Theory]
    [MemberData(nameof(Limits))]
    public void Marks_stand_where_play_can_use_them(string reason, string mark, bool holds) => Assert.True(holds, $"{mark} at {marks[mark]}: {reason}.");

    /// <summary>Men turn to these points, and distances to them are measured in three dimensions.</summary>
    [Fact]
    public void Points_that_men_face_lie_on_the_ground()
    {
        var high = marks.Where(mark => (mark.Key.EndsWith("Spot", StringComparison.Ordinal) || mark.Key.StartsWith("FielderChase", StringComparison.Ordinal)
            || mark.Key == "BallTimingOrigin") && mark.Key != "BowlingSpot" && mark.Value.Y != 0);
        Assert.Empty(high);
    }

    private static float Z(string mark) => marks[mark].Z;
}
