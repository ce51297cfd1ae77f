using System.Numerics;
using System.Reflection;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The program round the game: its window, the clipboard and the browser.</summary>
public static class App
{
    /// <summary>The product's name, as the program's project gives it.</summary>
    public static string Name { get; } =
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyProductAttribute>()?.Product ?? "";

    /// <summary>In which size the next window opens; null for one that fits the desktop.</summary>
    public static (int Width, int Height)? FirstSize { get; set; }

    /// <summary>The window's width and height in pixels; 1280 x 720 without a window.</summary>
    public static Vector2 Size { get; internal set; } = new(1280, 720);

    private static string copied = "";

    /// <summary>The text in the clipboard; without a window the one copied last.</summary>
    public static string Clipboard => HasWindow ? SDL_GetClipboardText() ?? "" : copied;

    /// <summary>False where nothing is shown, such as in tests.</summary>
    public static bool HasWindow { get; private set; }

    /// <summary>A graphics card with power to spare draws, and not the processor.</summary>
    public static bool HasCard { get; internal set; }

    /// <summary>False while the player looks at another window.</summary>
    public static bool HasFocus { get; internal set; } = true;

    /// <summary>Pictures that the last second of play has shown; 0 until one is over, and where nobody plays.</summary>
    public static int PicturesASecond { get; internal set; }

    /// <summary>Pictures a second with which play is smooth: 60, or all that the display shows if those are fewer.</summary>
    public static int PicturesDue { get; internal set; } = 60;

    /// <summary>Nothing comes after this step.</summary>
    public static bool Ends { get; private set; }

    /// <summary>Lets the next window draw where nobody sees or hears it, also on a machine without a display.</summary>
    public static void HideWindow()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
    }

    /// <summary>Ends the program after this step, as closing the window does.</summary>
    public static void Quit() => Ends = true;

    public static void Copy(string text)
    {
        copied = text;
        if (HasWindow)
        {
            SDL_SetClipboardText(text);
        }
    }

    /// <summary>Opens a page in the browser. False where that fails: show the address then.</summary>
    public static bool Open(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp)
            && HasWindow && SDL_OpenURL(page.AbsoluteUri);

    /// <summary>Begins a letter in the player's own program. False where that fails: show the address then.</summary>
    public static bool Write(string mailbox, string subject) =>
        mailbox.Length > 0 && HasWindow && SDL_OpenURL($"mailto:{Uri.EscapeDataString(mailbox)}?subject={subject}");

    /// <summary>Tells the player why the program ends; where no window can open, on the console.</summary>
    public static unsafe void Complain(string message)
    {
        if (!SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, Name, message, null))
        {
            Console.Error.WriteLine(message);
        }
    }

    internal static void Reset(bool withWindow)
    {
        HasWindow = withWindow;
        HasCard = false;
        Ends = false;
        copied = "";
        Size = new(1280, 720);
        HasFocus = true;
        PicturesASecond = 0;
    }
}
