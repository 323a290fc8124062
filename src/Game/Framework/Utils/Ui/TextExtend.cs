using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Shortens texts that are too long for their place.</summary>
public static class TextExtend
{
    private const string Ellipsis = "....";
    private const int RoomForEllipsis = 2;

    /// <summary>Shows as much of a text as fits, with dots where it was cut.</summary>
    public static void SetTextWithEllipsis(this Text textComponent, string value)
    {
        var fitting = textComponent.CountFitting(value);
        textComponent.Text = fitting < value.Length ? value[..FindCut(value, fitting - RoomForEllipsis)] + Ellipsis : value;
    }

    /// <summary>Emoji are two characters each, which stay together.</summary>
    private static int FindCut(string value, int wanted)
    {
        if (wanted <= 0) return 0;
        return char.IsLowSurrogate(value[wanted]) ? wanted - 1 : wanted;
    }
}
