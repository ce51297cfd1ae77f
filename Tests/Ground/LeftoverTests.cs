using System.Numerics;
using System.Reflection;

namespace Tests;

/// <summary>Whoever adds something to remember to a class that plays the ball has to reset it, unless it is always set before it is read.</summary>
public sealed class LeftoverTests
{
    private const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>A new ground, on which nobody has moved yet, is left as another ball has left its own.</summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    [InlineData(4, 3)]
    public void A_ball_takes_nothing_over_from_the_last_one(int last, int next)
    {
        var left = Play(last, at: 0, []).Left;

        Assert.Equal(Play(next, at: 60, []).Places, Play(next, at: 60, left).Places);
    }

    private static (List<Vector3> Places, object?[] Left) Play(int seed, float at, object?[] left)
    {
        using var match = new HeadlessMatch(seed, playerBats: false);
        var (ground, places) = (match.Ground, new List<Vector3>());
        match.Wait(at);
        foreach (var (value, (owner, field)) in left.Zip(Remembered(ground)))
        {
            field.SetValue(owner, value);
        }
        ground.NewInnings();
        ground.NewOver();
        match.Bowl(swing: 4, eachStep: Note);
        match.PlayUntil(() => ground.report is not null, withinSeconds: 60, Note);
        return (places, [.. Remembered(ground).Select(static each => each.Field.GetValue(each.Owner))]);

        void Note() => places.AddRange([match.Ball, ground.fielderTransform[places.Count / 2 % 10 + 1].Position]);
    }

    /// <summary>Numbers, words, places and marks, each with the class that remembers it.</summary>
    private static IEnumerable<(object Owner, FieldInfo Field)> Remembered(GroundPlay ground) =>
        from topic in typeof(GroundPlay).GetProperties().Where(static part => part.Name == part.PropertyType.Name)
        from field in topic.PropertyType.GetFields(Fields)
        where !field.IsInitOnly && (field.FieldType.IsValueType || field.FieldType == typeof(string))
        select (topic.GetValue(ground)!, field);
}
