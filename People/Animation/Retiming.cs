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
        var leads = way != default && !clip.Loops;
        return new Clip
        {
            Name = clip.Name,
            Length = last.New - first.New,
            Loops = clip.Loops,
            Travel = way,
            Course = leads ? Retime(clip.HipsPlace, Vector3.Lerp, (_, old) => Course(old)) : null,
            Marks =
            [
                .. clip.Marks.Where(mark => mark.Seconds >= first.Old && mark.Seconds <= last.Old)
                    .Select(mark => mark with { Seconds = NewTime(mark.Seconds) }),
            ],
            Turns = [.. clip.Turns.Select(turns => Retime(turns, Blend.Turns, (turn, _) => turn))],
            HipsPlace = Retime(clip.HipsPlace, Vector3.Lerp, Moved),
            BatPlace = Retime(clip.BatPlace, Vector3.Lerp, Moved),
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

        float Share(float old) => (old - first.Old) / (last.Old - first.Old);

        // How far the hips have come.
        Vector3 Course(float old) =>
            (clip.HipsPlace.At(old, Vector3.Lerp) - clip.HipsPlace.At(first.Old, Vector3.Lerp) + way * Share(old)) with { Y = 0 };

        Vector3 Moved(Vector3 place, float old) => leads ? place + way * Share(old) - Course(old) : place;

        Track<T> Retime<T, TOld>(Track<TOld> track, Func<TOld, TOld, float, TOld> blend, Func<TOld, float, T> change)
        {
            var seconds = track.Seconds.ToArray()
                .Concat(leads ? clip.HipsPlace.Seconds.ToArray() : [])
                .Where(time => time > first.Old && time < last.Old)
                .Concat(moments.Select(moment => moment.Old))
                .Distinct().Order().ToArray();
            return new Track<T>([.. seconds.Select(NewTime)], [.. seconds.Select(time => change(track.At(time, blend), time))]);
        }
    }
}
