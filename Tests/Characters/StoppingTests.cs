/*
 * Drives a Carriage step by step along a straight run and measures how far its Brake lowers the
 * hips. Each case runs sixty steps at full speed, loses its speed over 45 more and notes the
 * deepest sinking. Sixty steps at rest must then bring the hips back to within 5 mm of standing
 * height.
 */
using System.Numerics;
using People.Anatomy;
using People.Animation;

namespace Tests;

public sealed class StoppingTests
{
    /// <summary>Metres a second, and steps in which he loses them all.</summary>
    private const float Running = 7, Steps = 45;

    [Theory]
    [InlineData("stops", 0, false, .05f, .1f)]
    [InlineData("turns back", 9, false, 0, .005f)]
    [InlineData("gets to the ball", 0, true, 0, .005f)]
    public void Only_who_runs_and_stops_sits_down_into_it(string _, float degreesInStep, bool ballComes, float least, float most)
    {
        var carriage = new Carriage { IsFree = true, Stoops = ballComes };
        var (place, facing, lowest) = (0f, 0f, 0f);
        for (var step = -60; step < Steps; step++)
        {
            // Capped at 1 before step 0, the factor then falls evenly: .8 at step 9, or 5.6 m/s,
            // and 1/45 at the last step.
            place += Running * Math.Min(1, 1 - step / Steps) * Clock.Step;
            facing += step < 0 ? 0 : degreesInStep;
            carriage.Advance(Clock.Step, Matrix4x4.CreateRotationY(float.DegreesToRadians(facing)) * Matrix4x4.CreateTranslation(0, 0, place));
            lowest = Math.Max(lowest, Sunk(carriage));
        }
        Assert.InRange(lowest, least, most);

        for (var step = 0; step < 60; step++)
        {
            carriage.Advance(Clock.Step, Matrix4x4.CreateTranslation(0, 0, place));
        }
        Assert.InRange(Sunk(carriage), 0, .005f);
    }

    /// <summary>
    /// The pose is made anew each time, so what is measured is this one call of Brake and not a sum
    /// of earlier ones.
    /// </summary>
    private static float Sunk(Carriage carriage)
    {
        var pose = new Pose();
        var standing = Skeleton.Standard[Bone.Hips];
        pose.Put(Bone.Hips, Quaternion.Identity, standing);
        pose.Follow();
        carriage.Brake(pose);
        return standing.Y - pose.PlaceOf(Bone.Hips).Y;
    }
}
