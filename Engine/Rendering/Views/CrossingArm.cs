using System.Numerics;

namespace Engine;

/// <summary>Clips know joints, not flesh. An arm that reaches across the body takes its shoulder forwards and goes round the chest; its hand stays.</summary>
internal static class CrossingArm
{
    /// <summary>The collarbone, two for the upper arm, two for the forearm, and the hand.</summary>
    public const int Bones = 6;

    /// <summary>Radians by which the collarbone turns forwards at most.</summary>
    private const float Reach = .42f;

    /// <summary>How far beside the chest's joint and ahead of it an elbow lies that touches the ribs.</summary>
    private const float BesideRibs = .22f, BeforeRibs = .19f;

    private const int Tries = 3;

    /// <param name="side">Where the arm lies as the chest sees it: -1 or 1.</param>
    public static void GoRound(Stance chest, float side, Span<Stance> arm)
    {
        var (outwards, ahead) = (Vector3.Transform(Vector3.UnitX * side, chest.Turn), Vector3.Transform(Vector3.UnitZ, chest.Turn));
        var (shoulder, elbow, wrist) = (arm[1].Place, arm[3].Place, arm[5].Place);
        var (upper, lower) = (Vector3.Distance(shoulder, elbow), Vector3.Distance(elbow, wrist));
        var way = (elbow - shoulder) / upper;
        var share = Ramp(.15f, 1, .45f * Vector3.Dot(way, ahead) - Vector3.Dot(way, outwards)) * Ramp(-.35f, -.05f, Vector3.Dot(way, ahead));
        if (!(share > 0))
        {
            return;
        }
        var forwards = Quaternion.CreateFromAxisAngle(Vector3.Cross(outwards, ahead), Reach * share);
        arm[0] = arm[0] with { Turn = forwards * arm[0].Turn };
        var start = arm[0].Place + Vector3.Transform(shoulder - arm[0].Place, forwards);

        // The elbow can be anywhere on a ring round the line from shoulder to wrist: it slides along that, out of the ribs.
        var (line, span) = (Vector3.Normalize(wrist - start), Vector3.Distance(start, wrist));
        var along = (upper * upper - lower * lower + span * span) / (2 * span);
        var (middle, radius) = (start + line * along, MathF.Sqrt(MathF.Max(upper * upper - along * along, 0)));
        var bend = elbow + (start - shoulder) / 2;
        for (var i = 0; i < Tries; i++)
        {
            var off = bend - middle - line * Vector3.Dot(bend - middle, line);
            bend = middle + off * (radius / MathF.Max(off.Length(), MathF.Max(radius / 2, .01f)));
            var aside = Vector3.Dot(bend - chest.Place, outwards) / (BesideRibs * chest.Size);
            var sunk = BeforeRibs * chest.Size * (1 - aside * aside * aside * aside) - Vector3.Dot(bend - chest.Place, ahead);
            bend += ahead * (MathF.Max(sunk, 0) * share * (i < Tries - 1 ? 1 : .5f));
        }
        bend = Vector3.Lerp(elbow, bend, MathF.Min(4 * share, 1));
        Aim(arm[1..3], elbow, start, bend);
        Aim(arm[3..5], wrist, bend, wrist);
    }

    /// <summary>Lays two bones in a row, which ended at some place, between two others.</summary>
    private static void Aim(Span<Stance> pair, Vector3 ended, Vector3 from, Vector3 to)
    {
        var (was, wanted) = (ended - pair[0].Place, to - from);
        var turn = Quaternion.Normalize(new Quaternion(Vector3.Cross(was, wanted), was.Length() * wanted.Length() + Vector3.Dot(was, wanted)));
        var second = Vector3.Distance(pair[0].Place, pair[1].Place) / was.Length();
        pair[0] = pair[0] with { Place = from, Turn = turn * pair[0].Turn };
        pair[1] = pair[1] with { Place = from + wanted * second, Turn = turn * pair[1].Turn };
    }

    private static float Ramp(float from, float to, float at) => Math.Clamp((at - from) / (to - from), 0, 1);
}
