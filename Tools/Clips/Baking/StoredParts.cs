using System.Numerics;
using People.Anatomy;
using People.Animation;

namespace Tools.Clips.Baking;

/// <summary>
/// Wherever a new motion goes as the stored one did, it keeps the stored curves to the last digit: a match depends on
/// where exactly a hand lets the ball go, and shall not go another way because somebody now moves differently before or
/// after. Nothing depends on fingers.
/// </summary>
internal static class StoredParts
{
    private const float SameMetres = .006f, PicturesPerSecond = 60;

    /// <summary>Unchanged motions are up to 11 mm beside their text: parts of earlier ones were kept, and processors round differently.</summary>
    private const float ChangedMetres = .012f;

    /// <summary>Cosine of half of 10 degrees: heads of unchanged motions look up to 8 beside their text.</summary>
    private const float SameGaze = .9962f;

    /// <summary>Fewer pictures are alike by chance.</summary>
    private const int Shortest = 3;

    /// <summary>The text still gives the stored motion.</summary>
    public static bool IsUpToDate(Clip stored, Clip fresh) =>
        HasSameCourse(stored, fresh) && HasSameMarks(stored, fresh)
        && AreSame(stored, fresh, ChangedMetres, withFingers: true).All(isSame => isSame);

    public static Clip Keep(Clip stored, Clip fresh)
    {
        if (!HasSameCourse(stored, fresh))
        {
            return fresh;
        }
        var isSame = AreSame(stored, fresh, SameMetres, withFingers: false);
        var (pictures, same) = (isSame.Length - 1, Stretches(isSame).ToList());
        if (same.Count == 0 || same[0] == (0, pictures) && !HasSameMarks(stored, fresh))
        {
            return fresh;
        }
        var mixed = new Clip
        {
            Name = fresh.Name,
            Length = fresh.Length,
            Loops = fresh.Loops,
            Travel = stored.Travel,
            Marks = fresh.Marks,
            Turns =
            [
                .. stored.Turns.Zip(fresh.Turns, (old, now) => Keep(old, now, Blend.Turns))
                    .Select((turns, bone) => IsFinger((Bone)bone) ? fresh.Turns[bone] : turns),
            ],
            HipsPlace = Keep(stored.HipsPlace, fresh.HipsPlace, Vector3.Lerp),
            BatPlace = Keep(stored.BatPlace, fresh.BatPlace, Vector3.Lerp),
            Hold = Keep(stored.Hold, fresh.Hold, Vector2.Lerp),
        };
        return IsUpToDate(mixed, fresh) ? mixed : fresh;

        Track<T> Keep<T>(Track<T> old, Track<T> now, Func<T, T, float, T> blend)
        {
            var kept = now;
            foreach (var (first, last) in same)
            {
                var (from, until) = (first / PicturesPerSecond, last / PicturesPerSecond);
                kept = first > 0 ? Join(kept, old, from, old.At(from, blend)) : old;
                kept = last < pictures ? Join(kept, now, until, old.At(until, blend)) : kept;
            }
            return kept;
        }
    }

    private static bool HasSameCourse(Clip stored, Clip fresh) =>
        (stored.Length, stored.Loops) == (fresh.Length, fresh.Loops) && Vector3.Distance(stored.Travel, fresh.Travel) <= SameMetres;

    private static bool HasSameMarks(Clip stored, Clip fresh) =>
        stored.Marks.Count == fresh.Marks.Count
        && stored.Marks.Zip(fresh.Marks).All(pair => pair.First.Name == pair.Second.Name && MathF.Abs(pair.First.Seconds - pair.Second.Seconds) < .001f);

    /// <summary>For each picture whether all bones are in the same places. A head that turns moves none of them.</summary>
    private static bool[] AreSame(Clip stored, Clip fresh, float within, bool withFingers)
    {
        var (one, other) = (new Pose(), new Pose());
        var bones = Enum.GetValues<Bone>().Where(bone => withFingers || !IsFinger(bone)).ToArray();
        return [.. Enumerable.Range(0, (int)(fresh.Length * PicturesPerSecond) + 1).Select(picture =>
        {
            stored.Sample(picture / PicturesPerSecond, one);
            fresh.Sample(picture / PicturesPerSecond, other);
            return bones.All(bone => Vector3.Distance(one.PlaceOf(bone), other.PlaceOf(bone)) < within)
                && MathF.Abs(Quaternion.Dot(one.TurnOf(Bone.Head), other.TurnOf(Bone.Head))) > SameGaze;
        })];
    }

    public static bool IsFinger(Bone bone) =>
        bone is >= Bone.LeftFingers1 and <= Bone.LeftThumb or >= Bone.RightFingers1 and <= Bone.RightThumb;

    private static IEnumerable<(int First, int Last)> Stretches(bool[] isSame)
    {
        for (var first = Array.IndexOf(isSame, true); first >= 0;)
        {
            var end = Array.IndexOf(isSame, false, first) is >= 0 and var other ? other : isSame.Length;
            if (end - first >= Shortest)
            {
                yield return (first, end - 1);
            }
            first = Array.IndexOf(isSame, true, end);
        }
    }

    private static Track<T> Join<T>(Track<T> begin, Track<T> end, float at, T joint)
    {
        var before = begin.Seconds.ToArray().Count(time => time < at);
        var after = end.Seconds.ToArray().Count(time => time <= at);
        return new Track<T>(
            [.. begin.Seconds[..before], at, .. end.Seconds[after..]],
            [.. begin.Values[..before], joint, .. end.Values[after..]]);
    }
}
