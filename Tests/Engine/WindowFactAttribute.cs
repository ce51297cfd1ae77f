using SDL;
using static SDL.SDL3;

namespace Tests;

/// <summary>A test that draws. Without a display that takes EGL and a driver for it, which a plain machine may lack.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    private static readonly Lazy<bool> canDraw = new(static () =>
    {
        App.HideWindow();
        var isThere = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO) && SDL_GL_LoadLibrary((string?)null);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        return isThere;
    });

    public WindowFactAttribute()
    {
        if (!canDraw.Value)
        {
            Skip = "This machine cannot draw without a display.";
        }
    }
}
