namespace Engine;

/// <summary>The programs that draw one part of the ground.</summary>
/// <param name="Far">From places where single blades are too small to be seen.</param>
/// <param name="Near">From near.</param>
/// <param name="Standing">And with grass that stands: only a graphics card has time for it.</param>
public sealed record GroundShader(Shader Far, Shader Near, Shader Standing)
{
    /// <summary>Those that pictures of the present quality may need, and of the next one: a card may turn out too slow in the middle of play.</summary>
    internal Shader[] Ready => Quality.Current.HasStandingGrass ? [Far, Near, Standing] : [Far, Near];

    private Shader NearNow => Quality.Current.HasStandingGrass ? Standing : Near;

    internal Shader For(Lens lens) => lens.IsNearGround ? NearNow : Far;
}
