using SkiaSharp;

namespace Game;

/// <summary>Head and shoulders of a player; nothing until his portrait has been taken.</summary>
public sealed class Bust : Widget
{
    /// <summary>The part of a portrait that is shown.</summary>
    private const float Left = .29f, Top = .05f, Part = .42f;

    private PortraitStudio? studio;
    private PlayerInfo? player;
    private float seen;

    public Bust(float size) => (Width, Height) = (size, size);

    public PlayerInfo? Player
    {
        set => (player, seen) = (value, 0);
    }

    /// <summary>His place in the sides of the match.</summary>
    public int Side { private get; set; }

    protected override void Paint(SKCanvas canvas)
    {
        studio ??= Scene.Current.Find("PortraitStudio")?.Get<PortraitStudio>();
        if (player is null || studio?.PortraitOf(player, LoadCharacterAssets.KitOf(Side)) is not { } portrait)
        {
            return;
        }
        var part = SKRect.Create(portrait.Width * Left, portrait.Height * Top, portrait.Width * Part, portrait.Width * Part);
        seen = Math.Min(1, seen + .12f);
        using var corners = Outline.Slab(Box, 10);
        using var paint = new SKPaint { Color = SKColors.White.Fade(seen) };
        canvas.Save();
        canvas.ClipPath(corners, antialias: true);
        canvas.DrawImage(portrait, part, Box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        canvas.Restore();
    }
}
