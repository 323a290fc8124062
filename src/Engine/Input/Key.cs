namespace Brenvale.Engine;

/// <summary>The keys that the game knows; everything else arrives as typed text.</summary>
public enum Key
{
    Back,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Tab,
    Control,
    Shift,
    A,
    C,
    V,
    X,
    P,
}
