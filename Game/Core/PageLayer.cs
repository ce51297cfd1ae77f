namespace Game;

/// <summary>What lies over what: pages of a higher layer are seen and clicked first.</summary>
public static class PageLayer
{
    /// <summary>A click anywhere that no other page wants.</summary>
    public const int Behind = -1;

    // In a match, over its score and controls.
    public const int Note = 1;
    public const int Choice = 2;
    public const int Card = 3;
    public const int Page = 4;
    public const int Top = 5;

    /// <summary>The first panel of the menu; each that opens lies over the last one.</summary>
    public const int Panel = 10;

    /// <summary>A window over the menu's panels.</summary>
    public const int Window = 60;

    /// <summary>Hides a change of the picture, with all pages of the match.</summary>
    public const int Wipe = 90;

    /// <summary>Questions and messages; the last that was asked lies on top.</summary>
    public const int Popup = 95;

    // What covers everything.
    public const int Notice = 97;
    public const int Film = 98;
    public const int Loading = 110;
    public const int Toast = 120;
    public const int Meter = 130;
}
