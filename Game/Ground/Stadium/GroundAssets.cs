namespace Game;

/// <summary>Everything that a ground is made of comes from its path, as if it lay there as a file.</summary>
public static class GroundAssets
{
    public static IEnumerable<string> Needs =>
        ["Ground/Textures/Noise", "Ground/Textures/Outfield/Checked", "Ground/Textures/Pitch/Dusty"];

    public static void Register()
    {
        Assets.Make("Ground/Textures/Noise", static _ => Noise.Texture());
        Assets.Make("Ground/Textures/Outfield/", static path => TurfPaint.Mow(Name(path)));
        Assets.Make("Ground/Textures/Pitch/", static path => TurfPaint.Roll(Name(path)));
    }

    private static string Name(string path) => path[(path.LastIndexOf('/') + 1)..];
}
