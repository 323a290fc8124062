namespace Brenvale.Engine;

/// <summary>How the letters of a text are drawn.</summary>
[Flags]
public enum FontStyle
{
    Regular = 0,
    Bold = 1,
    Italic = 2,
}
