using SDL;

namespace Engine;

/// <summary>Which key of the game each key of the keyboard is.</summary>
internal static class Keyboard
{
    public static Key? Find(SDL_Scancode code) => code switch
    {
        SDL_Scancode.SDL_SCANCODE_KP_ENTER => Key.Enter,
        SDL_Scancode.SDL_SCANCODE_RETURN => Key.Enter,
        SDL_Scancode.SDL_SCANCODE_AC_BACK => Key.Escape,
        SDL_Scancode.SDL_SCANCODE_LSHIFT or SDL_Scancode.SDL_SCANCODE_RSHIFT => Key.Shift,
        SDL_Scancode.SDL_SCANCODE_LCTRL or SDL_Scancode.SDL_SCANCODE_RCTRL or SDL_Scancode.SDL_SCANCODE_LGUI or SDL_Scancode.SDL_SCANCODE_RGUI => Key.Control,
        >= SDL_Scancode.SDL_SCANCODE_1 and <= SDL_Scancode.SDL_SCANCODE_8 => Key.One + (code - SDL_Scancode.SDL_SCANCODE_1),
        // Their names are numbers, which stand for other keys.
        SDL_Scancode.SDL_SCANCODE_9 or SDL_Scancode.SDL_SCANCODE_0 => null,
        _ => Enum.TryParse<Key>(code.ToString()["SDL_SCANCODE_".Length..], ignoreCase: true, out var key) ? key : null,
    };
}
