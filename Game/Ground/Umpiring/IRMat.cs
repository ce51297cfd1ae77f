namespace Game;

/// <summary>A material that looks otherwise in a heat picture.</summary>
/// <param name="mat">The material of the ground.</param>
/// <param name="colour">What it shows there in place of its own colour and texture.</param>
public sealed class IRMat(Material mat, Vector3 colour)
{
    private (Vector3 Tint, Texture? Texture) before;
    private bool applied;

    /// <summary>Keeps the present look, which a new innings or a new kit may have changed, and puts the other one on.</summary>
    public void Apply()
    {
        before = applied ? before : (mat.Tint, mat.Texture);
        (mat.Tint, mat.Texture, applied) = (colour, null, true);
    }

    public void Revert()
    {
        if (applied)
        {
            (mat.Tint, mat.Texture, applied) = (before.Tint, before.Texture, false);
        }
    }
}
