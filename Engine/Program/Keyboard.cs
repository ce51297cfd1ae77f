using SDL;

namespace Engine;

/// <summary>Which key of the game each key of the keyboard is.</summary>
internal static class Keyboard
{
    /// <summary>What is down, by its place: by the time it is let go another sign may stand there.</summary>
    private static readonly Dictionary<SDL_Scancode, Key> held = [];

    public static void Press(SDL_Scancode code, SDL_Keycode sign, bool again = false)
    {
        if (Find(code, sign) is { } key)
        {
            if (!again)
            {
                held[code] = key;
            }
            Devices.Press(key, again);
        }
    }

    public static void Release(SDL_Scancode code)
    {
        if (held.Remove(code, out var key))
        {
            Devices.Release(key);
        }
    }

    /// <param name="code">Its place on an English keyboard.</param>
    /// <param name="sign">What stands on it: French and English keyboards have their letters in other places.</param>
    public static Key? Find(SDL_Scancode code, SDL_Keycode sign) => code switch
    {
        _ when sign is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Named($"{(char)sign}"),
        SDL_Scancode.SDL_SCANCODE_KP_ENTER => Key.Enter,
        // Unless somebody writes digits, also with Num Lock on.
        SDL_Scancode.SDL_SCANCODE_KP_4 when !Overlay.IsWriting => Key.Left,
        SDL_Scancode.SDL_SCANCODE_KP_6 when !Overlay.IsWriting => Key.Right,
        SDL_Scancode.SDL_SCANCODE_KP_8 when !Overlay.IsWriting => Key.Up,
        SDL_Scancode.SDL_SCANCODE_KP_2 when !Overlay.IsWriting => Key.Down,
        SDL_Scancode.SDL_SCANCODE_RETURN => Key.Enter,
        SDL_Scancode.SDL_SCANCODE_AC_BACK => Key.Escape,
        SDL_Scancode.SDL_SCANCODE_LSHIFT or SDL_Scancode.SDL_SCANCODE_RSHIFT => Key.Shift,
        SDL_Scancode.SDL_SCANCODE_LCTRL or SDL_Scancode.SDL_SCANCODE_RCTRL or SDL_Scancode.SDL_SCANCODE_LGUI or SDL_Scancode.SDL_SCANCODE_RGUI => Key.Control,
        >= SDL_Scancode.SDL_SCANCODE_1 and <= SDL_Scancode.SDL_SCANCODE_8 => Key.One + (code - SDL_Scancode.SDL_SCANCODE_1),
        // The names of these two are numbers, which stand for other keys.
        SDL_Scancode.SDL_SCANCODE_9 or SDL_Scancode.SDL_SCANCODE_0 => null,
        _ => Named(code.ToString()["SDL_SCANCODE_".Length..]),
    };

    private static Key? Named(string name) => Enum.TryParse<Key>(name, ignoreCase: true, out var key) ? key : null;
}
