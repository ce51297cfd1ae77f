namespace Engine;

public enum Key
{
    A,
    C,
    D,
    P,
    S,
    T,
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

    /// <summary>The digits of the upper row, in their order.</summary>
    One,
    Two,
    Three,
    Four,
    Five,
    Six,
    Seven,
    Eight,
}
