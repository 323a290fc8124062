namespace Brenvale.Desktop.Scripting;

/// <summary>The buttons of a mouse, by their numbers in X11.</summary>
internal enum MouseKey
{
    Left = 1,
    Middle = 2,
    Right = 3,
}
