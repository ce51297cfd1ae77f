namespace Game;

/// <summary>Everything that a ground is made of comes from its path, as if it lay there as a file.</summary>
public static class GroundAssets
{
    /// <summary>What the chosen ground is made of.</summary>
    public static IEnumerable<string> Needs
    {
        get
        {
            var plan = StadiumPlans.All[StadiumPlans.Find(CONTROLLER.selectedGround)];
            return
            [
                "Ground/Textures/Noise", "Ground/Textures/Seats", "Ground/Textures/Outfield/Checked", "Ground/Textures/Pitch/Dusty",
                .. Enumerable.Range(0, 8).Select(strip => $"Ground/Textures/Crowd/{strip}"),
                .. StadiumParts.Needs(plan, day: true, 0, 1),
            ];
        }
    }

    public static void Register()
    {
        Assets.Make("Ground/Textures/Noise", static _ => Noise.Texture());
        Assets.Make("Ground/Textures/Seats", static _ => SeatPaint.Texture());
        Assets.Make("Ground/Textures/Crowd/", static path => CrowdPaint.Texture(PlainNumber.ReadInt(Name(path)) ?? 0));
        StadiumParts.Register();
        Assets.Make("Ground/Textures/Outfield/", static path => TurfPaint.Mow(Name(path)));
        Assets.Make("Ground/Textures/Pitch/", static path => TurfPaint.Roll(Name(path)));
    }

    private static string Name(string path) => path[(path.LastIndexOf('/') + 1)..];
}
