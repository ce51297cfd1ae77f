namespace Engine;

public enum Key
{
    A,
    C,
    D,
    S,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Enter,
    Space,
    Tab,
    Shift,
    Escape,
    Backspace,
    Delete,
}
