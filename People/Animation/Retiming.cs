using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>Plays a clip to another beat, or turned another way.</summary>
public static class Retiming
{
    /// <summary>The same motion of a figure that faces elsewhere: so many degrees to its left.</summary>
    public static Clip Turned(this Clip clip, float degrees)
    {
        var turn = Turn.About(Vector3.UnitY, degrees);
        return new Clip
        {
            Name = clip.Name,
            Length = clip.Length,
            Loops = clip.Loops,
            Travel = Vector3.Transform(clip.Travel, turn),
            Marks = clip.Marks,
            Turns = clip.Turns.SetItem((int)Bone.Hips, Turns(Bone.Hips)).SetItem((int)Bone.Bat, Turns(Bone.Bat)),
            HipsPlace = Places(clip.HipsPlace),
            BatPlace = Places(clip.BatPlace),
            Hold = clip.Hold,
        };

        Track<Quaternion> Turns(Bone bone) => Change(clip.Turns[(int)bone], value => turn * value);

        Track<Vector3> Places(Track<Vector3> track) => Change(track, place => Vector3.Transform(place, turn));

        static Track<T> Change<T>(Track<T> track, Func<T, T> change) => new([.. track.Seconds], [.. track.Values.ToArray().Select(change)]);
    }

    /// <summary>The same motion with its moments at other times and another way over the ground.</summary>
    /// <param name="moments">Seconds in the clip and in the new one, in their order; the first and last are its ends.</param>
    public static Clip Retimed(this Clip clip, IReadOnlyList<(float Old, float New)> moments, Vector3 way)
    {
        var (first, last) = (moments[0], moments[^1]);
        var length = last.New - first.New;
        return new Clip
        {
            Name = clip.Name,
            Length = length,
            Loops = clip.Loops,
            Travel = way,
            Marks = [.. clip.Marks.Where(mark => mark.Seconds >= first.Old && mark.Seconds <= last.Old).Select(mark => mark with { Seconds = NewTime(mark.Seconds) })],
            Turns = [.. clip.Turns.Select(turns => Retime(turns, Blend.Turns, (turn, _) => turn))],
            HipsPlace = Retime(clip.HipsPlace, Vector3.Lerp, MoveAlong),
            BatPlace = Retime(clip.BatPlace, Vector3.Lerp, MoveAlong),
            Hold = Retime(clip.Hold, Vector2.Lerp, (hold, _) => hold),
        };

        float NewTime(float old)
        {
            var next = 1;
            while (next < moments.Count - 1 && moments[next].Old < old)
            {
                next++;
            }
            var (from, to) = (moments[next - 1], moments[next]);
            return to.Old > from.Old ? from.New + (to.New - from.New) * (old - from.Old) / (to.Old - from.Old) - first.New : from.New - first.New;
        }

        // Places leave out an even way: what was even to the old beat no longer is.
        Vector3 MoveAlong(Vector3 place, float old) =>
            place + way * ((old - first.Old) / (last.Old - first.Old) - NewTime(old) / length);

        Track<T> Retime<T>(Track<T> track, Func<T, T, float, T> blend, Func<T, float, T> change)
        {
            if (track.Values.Length == 1 && way == default)
            {
                return track;
            }
            var seconds = track.Seconds.ToArray()
                .Where(time => time > first.Old && time < last.Old)
                .Concat(moments.Select(moment => moment.Old))
                .Distinct().Order().ToArray();
            return new Track<T>([.. seconds.Select(NewTime)], [.. seconds.Select(time => change(track.At(time, blend), time))]);
        }
    }
}
