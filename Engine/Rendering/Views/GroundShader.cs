namespace Engine;

/// <summary>The programs that draw one part of the ground.</summary>
/// <param name="Far">From places where single blades are too small to be seen.</param>
/// <param name="Near">From near.</param>
/// <param name="Standing">From near, with grass that stands: only a graphics card has time for it.</param>
public sealed record GroundShader(Shader Far, Shader Near, Shader Standing)
{
    /// <summary>The programs that pictures of a quality may need.</summary>
    internal Shader[] AllFor(Quality quality) => [Far, NearFor(quality)];

    internal Shader For(Painter painter) => painter.IsNearGround ? NearFor(painter.Quality) : Far;

    private Shader NearFor(Quality quality) => quality.HasStandingGrass ? Standing : Near;
}
