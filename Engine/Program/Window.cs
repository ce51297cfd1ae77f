using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The game's window with its OpenGL 3.3 context. Hands mouse and keyboard to <see cref="Devices"/>.</summary>
internal sealed unsafe class Window : IDisposable
{
    private const float UsualPicturesASecond = 60;
    private const int LeastWidth = 640, LeastHeight = 360;

    /// <summary>A minute: pages come and go in play, and to ask the system each time could halt a picture.</summary>
    private const int StepsToStayOn = 3600;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private float picturesASecond;
    private long watchedAt;

    /// <summary>SDL takes the mouse for pressed, which it is not, and will leave the next press out.</summary>
    private bool lacksPress;

    public Window((int Width, int Height)? size)
    {
        Heap.Share();
        Require(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO));
        if (SDL_GetCurrentVideoDriver() == "x11" && Environment.Is64BitProcess)
        {
            TrueTimes.Keep();
        }
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var (width, height) = size ?? (SDL_GetCurrentVideoDriver() == "offscreen" ? (1280, 720) : ChooseSize());
        window = SDL_CreateWindow(App.Name, width, height, flags);
        Require(window != null);
        SDL_SetWindowMinimumSize(window, LeastWidth, LeastHeight);
        context = SDL_GL_CreateContext(window);
        Require(context != null);
        SDL_GL_SetSwapInterval(1);
        Measure();
    }

    /// <summary>A sound card has come or gone.</summary>
    public event Action? SoundCardsChanged;

    public bool Closed { get; private set; }

    public bool Minimised { get; private set; }

    /// <summary>The last step has heard of something: a key, the mouse, another size.</summary>
    public bool HasNews { get; private set; }

    /// <summary>What the graphics card offers under a name.</summary>
    public static nint Find(string function) => SDL_GL_GetProcAddress(function);

    /// <summary>Tells the game what has happened before its step was due, some seconds ago, or all that has happened.</summary>
    public void ReadEvents(double secondsAgo, bool all)
    {
        var due = (long)SDL_GetTicksNS() - (long)(secondsAgo * SDL_NS_PER_SECOND);
        SDL_Event next;
        HasNews = false;
        SDL_PumpEvents();
        while (Take(&next, SDL_EventAction.SDL_PEEKEVENT) && (all || (long)next.common.timestamp <= due) && Take(&next, SDL_EventAction.SDL_GETEVENT))
        {
            HasNews = true;
            switch (next.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_TERMINATING: Closed = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Minimised = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                    Minimised = false;
                    FindLostRelease();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: App.HasFocus = false; break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: App.HasFocus = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED
                    or SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                    Measure();
                    break;
                case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED or SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED: SoundCardsChanged?.Invoke(); break;
                case SDL_EventType.SDL_EVENT_MOUSE_MOTION: MoveMouse(next.motion.x, next.motion.y); break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when next.button.Button == SDLButton.SDL_BUTTON_LEFT:
                    MoveMouse(next.button.x, next.button.y);
                    lacksPress = false;
                    Devices.Press();
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when next.button.Button == SDLButton.SDL_BUTTON_LEFT:
                    MoveMouse(next.button.x, next.button.y);
                    if (lacksPress)
                    {
                        lacksPress = false;
                        Devices.Press();
                    }
                    Devices.Release((due - (long)next.common.timestamp) / (double)SDL_NS_PER_SECOND);
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: Devices.Turn(next.wheel.y); break;
                case SDL_EventType.SDL_EVENT_TEXT_INPUT: Devices.Type(next.text.GetText() ?? ""); break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN: PressKey(next.key); break;
                case SDL_EventType.SDL_EVENT_KEY_UP: Keyboard.Release(next.key.scancode); break;
            }
        }

        static bool Take(SDL_Event* next, SDL_EventAction how) =>
            SDL_PeepEvents(next, 1, how, (uint)SDL_EventType.SDL_EVENT_FIRST, (uint)SDL_EventType.SDL_EVENT_LAST) > 0;
    }

    /// <summary>
    /// Only for somebody who writes the system makes letters of keys. Where a letter takes several strokes, as in Korean or
    /// Chinese, it would keep the keys of play to itself; and a tablet shows a keyboard meanwhile.
    /// </summary>
    public void MakeLetters(bool wanted)
    {
        if (wanted != SDL_TextInputActive(window))
        {
            _ = wanted ? SDL_StartTextInput(window) : SDL_StopTextInput(window);
        }
    }

    /// <summary>
    /// Who looks on may touch nothing for long, and the display stays on for him. Before what waits for him it goes dark when the
    /// system wants it to.
    /// </summary>
    public void KeepScreenOn(bool isWatched)
    {
        watchedAt = isWatched && !Minimised ? Clock.Steps : watchedAt;
        var staysOn = Clock.Steps - watchedAt < StepsToStayOn;
        if (staysOn == SDL_ScreenSaverEnabled())
        {
            _ = staysOn ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
        }
    }

    /// <summary>Shows what was drawn. Some drivers wait for the display meanwhile.</summary>
    public void Present() => SDL_GL_SwapWindow(window);

    /// <summary>Milliseconds that a picture has: 60 a second are enough where the display shows two or three times as many.</summary>
    public double Period => 1000 * Math.Max(1, Math.Floor(picturesASecond / (UsualPicturesASecond - 1))) / picturesASecond;

    /// <summary>Leaves the processor to others where no display sets the pace.</summary>
    /// <param name="spent">Seconds that the last picture took.</param>
    public void Rest(double spent)
    {
        // Where the display does set the pace, nothing is left of a picture's time.
        var spare = .95 / picturesASecond - spent;
        if (spare > 0)
        {
            SDL_Delay((uint)Math.Ceiling(spare * 1000));
        }
    }

    /// <summary>A window that was closed goes at once; what is left to do needs no picture.</summary>
    public void Hide() => SDL_HideWindow(window);

    public void Dispose()
    {
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>A desktop that shows everything larger gets a larger window, and one without room for it a smaller one.</summary>
    private static (int Width, int Height) ChooseSize()
    {
        const float width = 1280, height = 720, mostOfTheDesktop = .9f;
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect room;
        // With several screens, a desktop may name an area that lies on another one: then nothing is left of it here.
        var hasRoom = SDL_GetDisplayUsableBounds(display, &room) && room is { w: >= LeastWidth, h: >= LeastHeight };
        var most = hasRoom ? mostOfTheDesktop * Math.Min(room.w / width, room.h / height) : 1;
        var scale = Math.Min(most, Math.Max(1, SDL_GetDisplayContentScale(display)));
        return ((int)(width * scale), (int)(height * scale));
    }

    private static void Require(bool success)
    {
        if (!success)
        {
            throw new NoWindowException(SDL_GetError() ?? "");
        }
    }

    private void PressKey(SDL_KeyboardEvent press)
    {
        var withAlt = (press.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;
        if (press.scancode == SDL_Scancode.SDL_SCANCODE_F11 || (withAlt && press.scancode == SDL_Scancode.SDL_SCANCODE_RETURN))
        {
            if (!press.repeat)
            {
                var full = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
                SDL_SetWindowFullscreen(window, !full);
            }
        }
        else
        {
            Keyboard.Press(press.scancode, press.key, press.repeat);
        }
    }

    private void MoveMouse(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window);
        Devices.Move(x * density, App.Size.Y - y * density);
    }

    /// <summary>X11 tells nobody that the mouse was let go after its window had been minimised. That was no click on anything.</summary>
    private void FindLostRelease()
    {
        const SDL_MouseButtonFlags left = SDL_MouseButtonFlags.SDL_BUTTON_LMASK;
        if (SDL_GetCurrentVideoDriver() == "x11" && (SDL_GetMouseState(null, null) & ~SDL_GetGlobalMouseState(null, null) & left) != 0)
        {
            lacksPress = true;
            Devices.Move(-1, -1);
            Devices.Release();
        }
    }

    private void Measure()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(window, &width, &height))
        {
            App.Size = new(width, height);
        }
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        picturesASecond = mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : UsualPicturesASecond;
        App.PicturesDue = (int)Math.Min(UsualPicturesASecond, picturesASecond);
    }
}
