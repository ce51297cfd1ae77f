using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// The beat of a stroke: the bat comes down from behind the shoulder ever faster, is fastest as it meets the ball, and runs
/// out round the body. The poses are the clip's own.
/// </summary>
public static class Swing
{
    /// <summary>Pictures of the clip that are looked at in a second.</summary>
    private const int Pictures = 120;

    private const float Picture = 1f / Pictures;

    /// <summary>Seconds in which the bat comes down, and seconds of the clip in which it runs out.</summary>
    private const float ComesDown = .25f, RunsOut = .45f;

    /// <summary>Its speed grows with so high a power of time, and falls with another one.</summary>
    private const float Growing = 1.3f, Falling = 1.6f;

    /// <summary>Seconds before the ball in which the clip shows how fast the stroke is.</summary>
    private const float BeforeTheBall = .12f;

    /// <summary>The body moves at most so much faster than in the clip, and after the ball so much slower.</summary>
    private const float Fastest = 2.4f, Slowest = .35f;

    /// <summary>When each moment of a stroke comes.</summary>
    /// <param name="from">Seconds of the clip that are left out.</param>
    /// <param name="contact">When bat and ball meet in the clip.</param>
    /// <param name="meets">When they shall meet.</param>
    /// <param name="end">When it shall be over.</param>
    public static IReadOnlyList<(float Old, float New)> Beat(Clip clip, float from, float contact, float meets, float end)
    {
        var speeds = SpeedsOfTheBlade(clip);
        var fastest = speeds[(int)((contact - BeforeTheBall) * Pictures)..(int)(contact * Pictures)].Max();
        var moments = new List<(float Old, float New)>();
        var (old, now) = (contact, meets);
        while (now > meets - ComesDown && old > from)
        {
            moments.Insert(0, (old, now));
            // Before the bat gets going, he strides to the ball evenly.
            var evenly = (old - from) / now;
            var down = 1 - (meets - now) / ComesDown;
            old -= Picture * Math.Max(evenly, Math.Min(Fastest * down, Pace(old - Picture / 2, MathF.Pow(down, Growing))));
            now -= Picture;
        }
        moments.Insert(0, (from, 0));

        var runsOut = (Falling + 1) * speeds[(int)(contact * Pictures)..(int)(MathF.Min(contact + RunsOut, clip.Length) * Pictures)].Sum() * Picture / fastest;
        (old, now) = (contact, meets);
        while (now < meets + runsOut)
        {
            old += Picture * Math.Clamp(Pace(old + Picture / 2, MathF.Pow(1 - (now - meets) / runsOut, Falling)), Slowest, Fastest);
            now += Picture;
            if (old >= clip.Length || now >= end)
            {
                break;
            }
            moments.Add((old, now));
        }
        moments.Add((clip.Length, end));
        return moments;

        // At which the clip shows a share of the bat's highest speed.
        float Pace(float seconds, float share) => fastest * share / speeds[Math.Clamp((int)(seconds * Pictures), 0, speeds.Length - 1)];
    }

    /// <summary>Metres a second by which the middle of the blade goes round the body, picture by picture.</summary>
    private static float[] SpeedsOfTheBlade(Clip clip)
    {
        const float Still = .1f;
        var pose = new Pose();
        var speeds = new float[(int)(clip.Length * Pictures) + 1];
        var last = PlaceAt(0);
        for (var picture = 0; picture < speeds.Length; picture++)
        {
            var next = PlaceAt(picture + 1);
            speeds[picture] = MathF.Max(Still, Vector3.Distance(next, last) * Pictures);
            last = next;
        }
        return speeds;

        Vector3 PlaceAt(int picture)
        {
            clip.Sample(picture * Picture, pose);
            return MetStroke.MiddleOf(pose) - pose.PlaceOf(Bone.Hips);
        }
    }
}
