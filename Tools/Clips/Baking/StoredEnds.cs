using System.Numerics;
using People.Anatomy;
using People.Animation;

namespace Tools.Clips.Baking;

/// <summary>
/// Where a new motion begins or ends as the stored one did, it keeps the stored curves to the last digit: a match depends on
/// where exactly a hand lets the ball go, and shall not go another way because somebody now moves differently before or
/// after. Nothing depends on fingers.
/// </summary>
internal static class StoredEnds
{
    private const float SameMetres = .006f, PicturesPerSecond = 60;

    /// <summary>Returns the stored clip itself if nothing has changed.</summary>
    public static Clip Keep(Clip stored, Clip fresh)
    {
        if (stored.Length != fresh.Length || stored.Loops != fresh.Loops || Vector3.Distance(stored.Travel, fresh.Travel) > SameMetres)
        {
            return fresh;
        }
        var (one, other) = (new Pose(), new Pose());
        var pictures = (int)(fresh.Length * PicturesPerSecond);
        var (first, last) = (0, pictures);
        while (last >= 0 && IsSame(last / PicturesPerSecond))
        {
            last--;
        }
        while (first <= last && IsSame(first / PicturesPerSecond))
        {
            first++;
        }
        if (last < 0 && !stored.Marks.SequenceEqual(fresh.Marks))
        {
            return fresh;
        }
        var (until, from) = ((first - 1) / PicturesPerSecond, (last + 1) / PicturesPerSecond);
        return first == 0 && last == pictures ? fresh : new Clip
        {
            Name = fresh.Name,
            Length = fresh.Length,
            Loops = fresh.Loops,
            Travel = stored.Travel,
            Marks = fresh.Marks,
            Turns = [.. stored.Turns.Zip(fresh.Turns, (old, now) => Keep(old, now, Blend.Turns)).Select((turns, bone) => IsFinger((Bone)bone) ? fresh.Turns[bone] : turns)],
            HipsPlace = Keep(stored.HipsPlace, fresh.HipsPlace, Vector3.Lerp),
            BatPlace = Keep(stored.BatPlace, fresh.BatPlace, Vector3.Lerp),
            Hold = Keep(stored.Hold, fresh.Hold, Vector2.Lerp),
        };

        Track<T> Keep<T>(Track<T> old, Track<T> now, Func<T, T, float, T> blend)
        {
            var ended = last < pictures ? Join(now, old, from, old.At(from, blend)) : now;
            return first > 0 && last >= 0 ? Join(old, ended, until, old.At(until, blend)) : ended;
        }

        bool IsSame(float seconds)
        {
            stored.Sample(seconds, one);
            fresh.Sample(seconds, other);
            return Enum.GetValues<Bone>().All(bone => IsFinger(bone) || Vector3.Distance(one.PlaceOf(bone), other.PlaceOf(bone)) < SameMetres);
        }
    }

    public static bool IsFinger(Bone bone) =>
        bone is >= Bone.LeftFingers1 and <= Bone.LeftThumb or >= Bone.RightFingers1 and <= Bone.RightThumb;

    private static Track<T> Join<T>(Track<T> begin, Track<T> end, float at, T joint)
    {
        var before = begin.Seconds.ToArray().Count(time => time < at);
        var after = end.Seconds.ToArray().Count(time => time <= at);
        return new Track<T>(
            [.. begin.Seconds[..before], at, .. end.Seconds[after..]],
            [.. begin.Values[..before], joint, .. end.Values[after..]]);
    }
}
