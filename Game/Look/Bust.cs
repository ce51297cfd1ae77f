using SkiaSharp;

namespace Game;

/// <summary>Head and shoulders of a player, cut off only by the edge that they stand on; nothing until his picture has been read.</summary>
public sealed class Bust : Widget
{
    /// <summary>The part of a portrait that is shown, from its top.</summary>
    private const float Left = .12f, Wide = .82f, High = .70f;

    private PlayerInfo? player;

    public Bust(float height) => (Width, Height) = (height * Wide / High, height);

    public PlayerInfo? Player
    {
        set => player = value;
    }

    public bool IsThere => Portrait is not null;

    private SKImage? Portrait => player is null ? Photo.Of("") : Photo.Of(player);

    protected override void Paint(SKCanvas canvas)
    {
        if (Portrait is { } portrait)
        {
            var part = SKRect.Create(portrait.Width * Left, 0, portrait.Width * Wide, portrait.Height * High);
            canvas.DrawImage(portrait, part, Box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
    }
}
