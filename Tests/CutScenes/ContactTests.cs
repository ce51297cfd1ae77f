using System.Numerics;
using People.Anatomy;

namespace Tests;

/// <summary>However close people are in a scene, nobody is inside another.</summary>
public sealed class ContactTests : IDisposable
{
    /// <summary>Metres by which chests, arms and cloth give way in a hug.</summary>
    private const float Soft = .13f;

    private static readonly Part[] parts =
    [
        new(Bone.Hips, Bone.Chest, .12f), new(Bone.Chest, Bone.Neck, .08f), new(Bone.Neck, Bone.Head, .07f),
        .. BodySides.Both.SelectMany(static side => new Part[]
        {
            new(Bone.LeftArm.On(side), Bone.LeftForearm.On(side), .04f), new(Bone.LeftForearm.On(side), Bone.LeftHand.On(side), .03f),
            new(Bone.LeftThigh.On(side), Bone.LeftShin.On(side), .065f), new(Bone.LeftShin.On(side), Bone.LeftFoot.On(side), .045f),
        }),
    ];

    private readonly HeadlessMatch match = new();

    public static TheoryData<string> Scenes => [.. Stagings.All.Select(static scene => scene.Name)];

    public void Dispose() => match.Dispose();

    [Theory]
    [MemberData(nameof(Scenes))]
    public void Nobody_is_inside_another(string name)
    {
        match.Step();
        match.Ground.Park();
        var (director, isOver, faults) = (Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!, false, new List<string>());
        director.Stage.Play(Stagings.Of(name), () => isOver = true);
        while (!isOver)
        {
            match.Wait(.1f);
            var people =
                director.Stage.Running?.Cast.Select(static actor => (actor.Who, Bones: parts.Select(part => Ends(actor.Who, part)).ToArray())).ToArray() ?? [];
            foreach (var (index, one) in people.Index())
            {
                foreach (var other in people[..index].Where(other => Vector3.Distance(one.Bones[0].From, other.Bones[0].From) < 2))
                {
                    faults.AddRange(from part in parts.Index()
                                    from touched in parts.Index()
                                    let depth = part.Item.Radius + touched.Item.Radius - Apart(one.Bones[part.Index], other.Bones[touched.Index])
                                    where depth > Soft
                                    select $"{director.Stage.Running!.Name}: {part.Item.To} of {one.Who} is {depth:0.00} m in {touched.Item.To} of {other.Who}");
                }
            }
        }
        Faults.AssertNone(faults);
    }

    private static (Vector3 From, Vector3 To) Ends(string who, Part part)
    {
        var figure = Scene.Current.Find(who)!;
        return (At(part.From), At(part.To));

        Vector3 At(Bone bone) => figure.ToWorld(figure.Get<Motion>()!.Player.PoseOf((int)bone).Place);
    }

    /// <summary>Metres between two bones.</summary>
    private static float Apart((Vector3 From, Vector3 To) one, (Vector3 From, Vector3 To) other)
    {
        var way = other.To - other.From;
        return Enumerable.Range(0, 9).Min(step =>
        {
            var place = Vector3.Lerp(one.From, one.To, step / 8f);
            return Vector3.Distance(place, other.From + way * Math.Clamp(Vector3.Dot(place - other.From, way) / way.LengthSquared(), 0, 1));
        });
    }

    /// <param name="Radius">Metres round the bone.</param>
    private sealed record Part(Bone From, Bone To, float Radius);
}
