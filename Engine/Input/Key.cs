namespace Engine;

public enum Key
{
    A,
    C,
    D,
    S,
    V,
    X,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    Enter,
    Space,
    Tab,
    Shift,
    Control,
    Escape,
    Backspace,
    Delete,
}
