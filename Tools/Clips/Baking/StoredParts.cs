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

    /// <summary>Fewer pictures are alike by chance.</summary>
    private const int Shortest = 3;

    /// <returns>The stored motion itself where nothing has changed.</returns>
    public static Clip Keep(Clip stored, Clip fresh)
    {
        if (stored.Length != fresh.Length || stored.Loops != fresh.Loops || Vector3.Distance(stored.Travel, fresh.Travel) > SameMetres)
        {
            return fresh;
        }
        var (one, other) = (new Pose(), new Pose());
        var pictures = (int)(fresh.Length * PicturesPerSecond);
        var same = Stretches([.. Enumerable.Range(0, pictures + 1).Select(picture => IsSame(picture, withFingers: false))]).ToList();
        var (isWhole, hasSameMarks) = (same.FirstOrDefault() == (0, pictures), stored.Marks.SequenceEqual(fresh.Marks));
        if (isWhole && hasSameMarks && Enumerable.Range(0, pictures + 1).All(picture => IsSame(picture, withFingers: true)))
        {
            return stored;
        }
        return same.Count == 0 || isWhole && !hasSameMarks ? fresh : new Clip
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

        bool IsSame(int picture, bool withFingers)
        {
            stored.Sample(picture / PicturesPerSecond, one);
            fresh.Sample(picture / PicturesPerSecond, other);
            return Enum.GetValues<Bone>().All(bone => IsFinger(bone) && !withFingers || Vector3.Distance(one.PlaceOf(bone), other.PlaceOf(bone)) < SameMetres);
        }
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
