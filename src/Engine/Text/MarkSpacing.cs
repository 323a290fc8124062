namespace Brenvale.Engine;

/// <summary>
/// Chinese and Japanese marks are as wide as a character, half of it blank. Where two of them meet, printers leave out the
/// blank half between them.
/// </summary>
internal static class MarkSpacing
{
    private const float Half = 0.5f;
    private const string Openers = "“‘（《「『【〈〔［｛";
    private const string Closers = "”’）》」』】〉〕］｝";
    private const string Stops = "，。、；：！？";

    /// <summary>The space at the index has no width of its own after such a mark: the mark's blank half stands for it.</summary>
    public static bool HidesSpace(string text, int index) => index > 0 && Stops.Contains(text[index - 1]);

    /// <summary>The blank parts before and after a wide character that are left out, as parts of its size.</summary>
    public static (float Before, float After) Find(string text, int index)
    {
        var mark = text[index];
        if (index > 0 && Openers.Contains(mark) && IsMark(text[index - 1])) return (Half, 0);
        return index + 1 < text.Length && Closers.Contains(mark) && IsClosing(text[index + 1]) ? (0, Half) : default;
    }

    private static bool IsMark(char character) => Openers.Contains(character) || IsClosing(character);

    private static bool IsClosing(char character) => Closers.Contains(character) || Stops.Contains(character);
}
