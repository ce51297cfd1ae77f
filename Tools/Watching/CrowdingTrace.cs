using System.Numerics;
using Engine;

namespace Tools.Watching;

/// <summary>Finds who stands inside somebody else in the picture.</summary>
internal sealed class CrowdingTrace(IReadOnlyList<StillTrace> people)
{
    /// <summary>Metres between the middles of two trunks that touch.</summary>
    private const float Touching = .3f;

    /// <summary>Who it was, and for how long.</summary>
    public Dictionary<string, float> Seconds { get; } = [];

    public void Step()
    {
        for (var one = 0; one < people.Count; one++)
        {
            for (var other = one + 1; other < people.Count; other++)
            {
                if (people[one].Trunk is { } place && people[other].Trunk is { } next && Vector3.Distance(place, next) < Touching)
                {
                    var pair = $"{people[one].Doing}, {people[other].Doing}";
                    Seconds[pair] = Seconds.GetValueOrDefault(pair) + Clock.Step;
                }
            }
        }
    }
}
