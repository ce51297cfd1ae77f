using System.Numerics;
using People.Anatomy;
using People.Animation;

namespace Tools.Clips.Baking;

/// <summary>
/// Where a new motion ends as the stored one did, it keeps the stored curves to the last digit: a match depends on where
/// exactly a hand lets the ball go, and shall not go another way because somebody now walks differently before. Nothing
/// depends on fingers.
/// </summary>
internal static class StoredEnd
{
    private const float SameMetres = .009f, PicturesPerSecond = 60;

    /// <summary>Returns the stored clip itself if nothing has changed.</summary>
    public static Clip Keep(Clip stored, Clip fresh)
    {
        if (stored.Length != fresh.Length || stored.Loops != fresh.Loops || Vector3.Distance(stored.Travel, fresh.Travel) > SameMetres)
        {
            return fresh;
        }
        var (one, other) = (new Pose(), new Pose());
        var pictures = (int)(fresh.Length * PicturesPerSecond);
        var changed = pictures;
        while (changed >= 0 && IsSame(changed / PicturesPerSecond))
        {
            changed--;
        }
        if (changed < 0 && !stored.Marks.SequenceEqual(fresh.Marks))
        {
            return fresh;
        }
        var from = (changed + 1) / PicturesPerSecond;
        return changed == pictures ? fresh : new Clip
        {
            Name = fresh.Name,
            Length = fresh.Length,
            Loops = fresh.Loops,
            Travel = stored.Travel,
            Marks = fresh.Marks,
            Turns = [.. stored.Turns.Zip(fresh.Turns, (old, now) => Join(now, old, from, Blend.Turns)).Select((turns, bone) => IsFinger((Bone)bone) ? fresh.Turns[bone] : turns)],
            HipsPlace = Join(fresh.HipsPlace, stored.HipsPlace, from, Vector3.Lerp),
            BatPlace = Join(fresh.BatPlace, stored.BatPlace, from, Vector3.Lerp),
            Hold = Join(fresh.Hold, stored.Hold, from, Vector2.Lerp),
        };

        bool IsSame(float seconds)
        {
            stored.Sample(seconds, one);
            fresh.Sample(seconds, other);
            return Enum.GetValues<Bone>().All(bone => IsFinger(bone) || Vector3.Distance(one.PlaceOf(bone), other.PlaceOf(bone)) < SameMetres);
        }
    }

    public static bool IsFinger(Bone bone) =>
        bone is >= Bone.LeftFingers1 and <= Bone.LeftThumb or >= Bone.RightFingers1 and <= Bone.RightThumb;

    private static Track<T> Join<T>(Track<T> begin, Track<T> end, float at, Func<T, T, float, T> blend)
    {
        var before = begin.Seconds.ToArray().Count(time => time < at);
        var after = end.Seconds.ToArray().Count(time => time <= at);
        return new Track<T>(
            [.. begin.Seconds[..before], at, .. end.Seconds[after..]],
            [.. begin.Values[..before], end.At(at, blend), .. end.Values[after..]]);
    }
}
