namespace Game;

/// <summary>Moves a camera through takes that have names, round somebody in the middle of the ground.</summary>
public sealed class cameraAnimation : Component
{
    /// <summary>Part of a turn, from below or from far to near.</summary>
    private static readonly Dictionary<string, Take> takes = new()
    {
        ["BtCeleb50_Cam0"] = new(new(240, .9f, 10), new(262, 1.6f, 10)),
        ["BtCeleb100_Cam0"] = new(new(240, .9f, 10), new(262, 1.6f, 10)),
        ["BtCeleb100_Cam1"] = new(new(240, 1.6f, 16), new(262, 1.6f, 10)),
        ["BtCelebPartners_Cam"] = new(new(185, 1.2f, 14), new(177, 1.5f, 10)),
        ["BtCelebPartnersLeft_Cam"] = new(new(175, 1.2f, 14), new(183, 1.5f, 10)),
    };

    /// <summary>So high that his head and the raised bat stand clear of the banner, which covers his legs.</summary>
    private static readonly Vector3 face = new(0, 1.7f, 0);

    /// <summary>The camera that moves.</summary>
    public Camera? anim { get; set; }

    public void _playAnimation(string state, float seconds)
    {
        if (anim?.Owner is not { } eye)
        {
            return;
        }
        eye.StopTweens();
        if (takes.TryGetValue(state, out var take))
        {
            Turn(0);
            eye.Vary(0, 1, seconds, Turn).Ease(Ease.InOutSine);
        }

        void Turn(float part)
        {
            var spot = Vector3.Lerp(take.From, take.To, part);
            eye.Position = GroundPlan.Direction(spot.X) * spot.Z + new Vector3(0, spot.Y, 0);
            eye.LookAt(face);
        }
    }

    /// <param name="From">Bearing in degrees, height and distance.</param>
    private readonly record struct Take(Vector3 From, Vector3 To);
}
