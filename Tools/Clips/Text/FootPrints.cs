using People.Anatomy;
using Tools.Clips.Channels;

namespace Tools.Clips.Text;

/// <summary>Where each foot stands at each key of some steps; in between it swings from one place to the next.</summary>
internal sealed class FootPrints
{
    private const float LowestSwing = .035f;

    private readonly Dictionary<BodySide, List<float?>> places = new() { [BodySide.Left] = [], [BodySide.Right] = [] };

    public void Add(BodySide side, float? place, float? other)
    {
        places[side].Add(place);
        places[side.Other()].Add(other);
    }

    /// <summary>The last step ends beside the foot that stands already; returns its place.</summary>
    public float Halt(BodySide standing, int keys)
    {
        var place = places[standing][^(keys + 1)]!.Value;
        for (var key = 1; key <= keys; key++)
        {
            places[standing][^key] = place;
        }
        places[standing.Other()][^1] = place;
        return place;
    }

    public void Set(IReadOnlyList<ScriptKey> keys)
    {
        foreach (var side in BodySides.Both)
        {
            Set(places[side], [.. keys.Select(key => (key.Seconds, key.Channels[Channel.FootL.On(side)].Numbers))]);
        }
    }

    /// <summary>What is missing where a foot leaves and where it lands is spread over its way.</summary>
    private static void Set(List<float?> places, (float Seconds, float[] Foot)[] keys)
    {
        var missing = keys.Select((key, index) => places[index] is { } place ? place - key.Foot[2] : 0).ToArray();
        for (var index = 0; index < keys.Length; index++)
        {
            var (seconds, foot) = keys[index];
            if (places[index] is not null)
            {
                (foot[1], foot[2]) = (0, foot[2] + missing[index]);
                continue;
            }
            var (left, lands) = (Math.Max(0, places.FindLastIndex(index, place => place is not null)), places.FindIndex(index, place => place is not null));
            lands = lands < 0 ? keys.Length - 1 : lands;
            var share = lands > left ? (seconds - keys[left].Seconds) / (keys[lands].Seconds - keys[left].Seconds) : 0;
            foot[1] = MathF.Max(foot[1], LowestSwing * MathF.Sqrt(MathF.Max(0, MathF.Sin(share * MathF.PI))));
            foot[2] += float.Lerp(missing[left], missing[lands], share);
        }
    }
}
