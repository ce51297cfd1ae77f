using SkiaSharp;

namespace Game;

/// <summary>Head and shoulders of a player; nothing until his picture has been read.</summary>
public sealed class Bust : Widget
{
    /// <summary>The part of a portrait that is shown.</summary>
    private const float Left = .13f, Top = 0, Part = .62f;

    private PlayerInfo? player;

    public Bust(float size) => (Width, Height) = (size, size);

    public PlayerInfo? Player
    {
        set => player = value;
    }

    public bool IsThere => Portrait is not null;

    private SKImage? Portrait => player is null ? Photo.Of("") : Photo.Of(player);

    protected override void Paint(SKCanvas canvas)
    {
        if (Portrait is not { } portrait)
        {
            return;
        }
        var part = SKRect.Create(portrait.Width * Left, portrait.Height * Top, portrait.Width * Part, portrait.Width * Part);
        using var corners = Outline.Slab(Box, 10);
        canvas.Save();
        canvas.ClipPath(corners, antialias: true);
        canvas.DrawImage(portrait, part, Box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Restore();
    }
}
