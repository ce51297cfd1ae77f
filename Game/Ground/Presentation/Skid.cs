using People.Anatomy;

namespace Game;

/// <summary>Whoever slides over the grass throws up blades of it and leaves a streak of flattened ones.</summary>
public sealed class Skid(SceneObject effect)
{
    /// <summary>Metres above the ground up to which hips lie on it.</summary>
    private const float Lying = .27f;

    private SceneObject? slider;

    /// <summary>Blades, and some water out of them.</summary>
    public static ParticleLook Blades { get; } = new()
    {
        Burst = 60,
        PerMetre = 45,
        Duration = 0,
        Life = .7f,
        Speed = 3,
        Spread = 75,
        Around = .35f,
        Gravity = 7,
        Drag = 1,
        Size = .034f,
        EndSize = .022f,
        Stretch = .02f,
        Colour = new Vector4(.52f, .68f, .32f, .95f),
        EndColour = new Vector4(.40f, .56f, .24f, .3f),
    };

    /// <summary>Flattened grass is lighter.</summary>
    public static ParticleLook Streak { get; } = new()
    {
        PerMetre = 9,
        Duration = 0,
        Life = 9,
        Speed = 0,
        Gravity = 0,
        Size = .62f,
        EndSize = .62f,
        Lies = true,
        Colour = new Vector4(.55f, .70f, .36f, .6f),
        EndColour = new Vector4(.55f, .70f, .36f, 0),
    };

    public void Step(IEnumerable<SceneObject> people)
    {
        // To look where their hips are, everybody has to be posed.
        if (!App.HasWindow)
        {
            return;
        }
        var lying = people.FirstOrDefault(IsDown);
        if (lying is not null)
        {
            effect.Position = HipsOf(lying) with { Y = .02f };
            effect.On = effect.On && lying == slider;
            effect.On = true;
        }
        slider = lying;
    }

    private static bool IsDown(SceneObject person) => person.Visible && HipsOf(person).Y < Lying;

    private static Vector3 HipsOf(SceneObject person) => person.ToWorld(person.Get<Motion>()!.Player.PoseOf((int)Bone.Hips).Place);
}
