using System.Numerics;
using Engine;
using Game;
using People;

namespace Tools.Views.Demo;

/// <summary>Players on a ground, of whom one shows at a time.</summary>
/// <param name="who">0 to 87 are the men of all clubs, from 100 on the women.</param>
/// <param name="part">The bone in the middle of the picture; null shows whole bodies.</param>
internal sealed class PeopleScene(int[] who, Headwear headwear, Expression mood, string[] clips, string? part) : Scene
{
    private const float Yaw = 215, Lens = 12;

    private static readonly Vector3 place = new(-3, 0, 14);

    private readonly List<SceneObject> people = [];
    private SceneObject? eye;

    /// <summary>How much further away than near the camera stands.</summary>
    public float Far { get; init; } = 1;

    /// <summary>Degrees by which all turn from where they usually look.</summary>
    public float Turn { get; init; }

    public bool HasFineHeads { get; init; } = true;

    /// <summary>How many metres the picture shows from below to above.</summary>
    public required float Tall { get; init; }

    /// <summary>For one after the other in place of their own.</summary>
    public HairStyle[] Hair { get; init; } = [];

    /// <summary>How many hundredths of each clip are left out.</summary>
    public int[] At { get; init; } = [0];

    static PeopleScene() => GroundAssets.Register();

    public override IEnumerable<string> Needs => GroundAssets.Needs;

    public override void Build()
    {
        GroundLayout.Place(this);
        GroundDressing.Place(this);
        eye = new SceneObject("Camera", Root);
        eye.Add(new Camera { FieldOfView = Lens });
        JSONReader.LoadAllBios();
        foreach (var (look, height) in who.Select(Look))
        {
            var figure =
                new SceneObject($"Figure{people.Count}", Root) { Position = place, Angles = new Vector3(0, Yaw + Turn, 0), LocalScale = new Vector3(height) };
            var motion = figure.Add(new Motion(new DemoClips()));
            // In play a face is painted calm, and its mood moves it.
            var model = Body.Of(Figure.Create(look with { Face = look.Face with { Expression = Expression.Calm } }), HasFineHeads);
            model.Mood = FaceMood.Usual(look.Face, look.Sex);
            figure.Add(new FigureView(motion) { Model = model });
            motion.Play(clips[people.Count % clips.Length], from: At[people.Count % At.Length] / 100f);
            people.Add(figure);
        }
    }

    /// <param name="side">Degrees beside straight ahead.</param>
    public void LookAt(int person, float side)
    {
        for (var i = 0; i < people.Count; i++)
        {
            people[i].Get<FigureView>()!.Enabled = i == person;
        }
        var motion = people[person].Get<Motion>()!;
        var middle =
            part is null ? motion.Bone("Hips").Position with { Y = 1 } : motion.Bone(part).Position + (part == "Head" ? new Vector3(0, .055f, 0) : default);
        var (x, z) = MathF.SinCos(float.DegreesToRadians(Yaw + Turn + side));
        var away = Far * Tall / 2 / MathF.Tan(Lens * (MathF.PI / 360));
        eye!.Position = middle + new Vector3(x, .05f, z) * away;
        eye.LookAt(middle);
    }

    private (FigureLook Look, float Height) Look(int number)
    {
        var (club, isWoman) = (number % 100 / 11, number >= 100);
        CONTROLLER.genderState = isWoman ? CONTROLLER.GenderState.Women : CONTROLLER.GenderState.Men;
        JSONReader.GetShippedSide(slot: 0, club);
        var player = CONTROLLER.PlayingTeamList[0].PlayerList[number % 100 % 11];
        var look = PlayerLook.Of(player, headwear == Headwear.Helmet ? Role.Batsman : Role.Fielder, ClubKit.Of(club), isWoman);
        var hair = Hair.Length == 0 ? look.Face.HairStyle : Hair[people.Count % Hair.Length];
        return (look with { Headwear = headwear, Face = look.Face with { Expression = mood, HairStyle = hair } }, PlayerLook.HeightOf(player, isWoman));
    }
}
