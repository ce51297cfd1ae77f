using SkiaSharp;

namespace Game;

/// <summary>The colours of a club, by its place in the league's list; the last entry is the player's own eleven.</summary>
public sealed record ClubColours(SKColor Main, SKColor Second)
{
    public static readonly ClubColours[] All =
    [
        new(new(0xFF0C8C8E), new(0xFFFF8A66)),
        new(new(0xFFF2661B), new(0xFF23272F)),
        new(new(0xFF6C3BD9), new(0xFFFFB938)),
        new(new(0xFF1F5BE0), new(0xFFF4F6FA)),
        new(new(0xFFFFB800), new(0xFF0E7A3E)),
        new(new(0xFFCB1738), new(0xFFF3E3C4)),
        new(new(0xFF128A4A), new(0xFF10161C)),
        new(new(0xFFC9E4F4), new(0xFF1B2F5E)),
        new(new(0xFF23272F), new(0xFFE6F01E)),
    ];

    /// <summary>Below letters: where those are white, just dark enough for small ones.</summary>
    public SKColor Panel { get; } = Main.On() == SKColors.White ? Main.Deep(.16f) : Main;

    public static ClubColours Of(int club) => All[Math.Clamp(club, 0, All.Length - 1)];
}
