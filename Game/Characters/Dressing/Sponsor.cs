using SkiaSharp;

namespace Game;

/// <summary>A firm on the boards. All of them are invented.</summary>
public sealed record Sponsor(string Name, SKColor Ground, SKColor Letters)
{
    public static readonly Sponsor[] Men =
    [
        new("NORTHBAY COFFEE", new(0xFF0F3D5C), SKColors.White), new("SUNLINE AIR", new(0xFFE8502A), SKColors.White),
        new("KESTREL TYRES", new(0xFF16181D), new(0xFFFFD23A)), new("MEADOWFRESH", new(0xFF1F7A43), SKColors.White),
        new("QUILL BANK", new(0xFF1B3A8C), new(0xFFF4F4F0)), new("PEAK RADIO 101", new(0xFF5B2A86), SKColors.White),
        new("ORCHARD & CO", new(0xFFF6C431), new(0xFF2B2113)), new("BLUEFIN TOOLS", new(0xFF1166C4), SKColors.White),
        new("FERNHILL HOMES", new(0xFF2E5E4E), new(0xFFF2E6C8)), new("COPPERLINE RAIL", new(0xFF9C4A22), SKColors.White),
        new("LANTERN FILMS", new(0xFF23232B), new(0xFFFF8C5A)), new("PINECONE TENTS", new(0xFF4A3324), new(0xFFE9E4D4)),
    ];

    public static readonly Sponsor[] Women =
    [
        new("HOLLY & THREAD", new(0xFF8C1F4E), SKColors.White), new("TIDEWATER SWIM", new(0xFF0A7F8F), SKColors.White),
        new("LUMEN LAMPS", new(0xFF1D1830), new(0xFFFFC75A)), new("QUILL BANK", new(0xFF1B3A8C), new(0xFFF4F4F0)),
        new("GOLDLEAF TEA", new(0xFF2F5B34), new(0xFFF7E3A1)), new("SWIFT & SONS", new(0xFFF05A3C), SKColors.White),
        new("PEAK RADIO 101", new(0xFF5B2A86), SKColors.White), new("MEADOWFRESH", new(0xFF1F7A43), SKColors.White),
    ];

    /// <summary>Pays for the umpires of both leagues.</summary>
    public static readonly Sponsor Umpires = Men[4];

    /// <summary>Pays for what is shown again, in both leagues.</summary>
    public static readonly Sponsor Replays = Men[10];

    /// <summary>The challenge of the buckets has a sponsor of its own.</summary>
    public static readonly Sponsor[] Crisp =
    [
        new("CRISP", new(0xFFD92B2B), new(0xFFFFE14A)), new("CATCH THE CRUNCH", new(0xFFFFC928), new(0xFFB01717)),
        new("CRISP", new(0xFFFFE14A), new(0xFFD92B2B)), new("SIX IN THE BUCKET", new(0xFFB01717), SKColors.White),
    ];
}
