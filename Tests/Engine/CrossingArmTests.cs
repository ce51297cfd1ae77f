/*
 * Swings an arm degree by degree from the side to across the chest and checks what
 * CrossingArm.GoRound makes of it. Arm builds the six joints of the clip's pose, and the side
 * mirrors them.
 */
using System.Numerics;

namespace Tests;

public sealed class CrossingArmTests
{
    private static readonly Stance chest = new(default, Quaternion.Identity, 1);

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void An_arm_that_swings_across_the_body_goes_smoothly_round_the_chest_and_leaves_its_hand_in_place(float side)
    {
        Vector3? last = null;
        for (var degrees = 0; degrees <= 160; degrees++)
        {
            // Built twice, because GoRound changes the array it is given.
            var (clip, arm) = (Arm(side, degrees), Arm(side, degrees));
            CrossingArm.GoRound(chest, side, arm);

            var elbow = arm[3].Place;
            Assert.Equal(clip[5], arm[5]);
            // The swing alone moves the elbow by .3 * π / 180 = .005 a degree, so .02 leaves room
            // for the detour but not for a leap.
            Assert.InRange(Vector3.Distance(elbow, last ?? elbow), 0, .02f);
            Assert.Equal(.3f, Vector3.Distance(arm[1].Place, elbow), .025f);
            // At 160 degrees the clip's elbow is at about X = -.10 and Z = .13 for side 1, inside
            // these bounds, so it has to be moved.
            Assert.True(MathF.Abs(elbow.X) > .12f || elbow.Z > .15f, $"{elbow} at {degrees} degrees");
            Assert.True(degrees > 60 || clip.SequenceEqual(arm), $"moved at {degrees} degrees");
            last = elbow;
        }
    }

    /// <summary>Level and bent, so many degrees from straight out to the side.</summary>
    private static Stance[] Arm(float side, float degrees)
    {
        Vector3 Way(float turned) => new(side * MathF.Cos(float.DegreesToRadians(turned)), 0, MathF.Sin(float.DegreesToRadians(turned)));
        var shoulder = new Vector3(.18f * side, .14f, .03f);
        var elbow = shoulder + .3f * Way(degrees);
        var wrist = elbow + .26f * Vector3.Normalize(Way(degrees - 20) + Vector3.UnitY);
        Vector3[] joints = [new(.025f * side, .15f, .02f), shoulder, (shoulder + elbow) / 2, elbow, (elbow + wrist) / 2, wrist];
        return Array.ConvertAll(joints, joint => chest with { Place = joint });
    }
}
