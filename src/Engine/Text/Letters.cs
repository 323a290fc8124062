namespace Brenvale.Engine;

/// <summary>The groups of characters that fonts and line breaks treat alike.</summary>
internal static class Letters
{
    /// <summary>Follows a character that is to be shown as an emoji.</summary>
    public const int ColorfulLook = 0xFE0F;

    /// <summary>Chinese characters, kana and their punctuation, which stand in a row of equal boxes.</summary>
    public static bool IsIdeographic(int code) =>
        code is >= 0x2E80 and <= 0x312F or >= 0x3190 and <= 0x4DBF or >= 0x4E00 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF
            or >= 0xFE30 and <= 0xFE4F or >= 0xFF01 and <= 0xFF9F or >= 0xFFE0 and <= 0xFFE6 or >= 0x20000 and <= 0x3FFFF;

    /// <summary>The kana of foreign words, without the dot between them.</summary>
    public static bool IsKatakana(int code) => code is >= 0x30A1 and <= 0x30FA or 0x30FC;

    /// <summary>Belongs to an alphabet whose words should stay whole.</summary>
    public static bool IsSpelled(char character) => character < 0x0900 && char.IsLetterOrDigit(character);

    public static bool IsThai(int code) => code is >= 0x0E01 and <= 0x0E5B;

    public static bool IsEmoji(int code) => code is >= 0x1F000 and <= 0x1FAFF or >= 0x2600 and <= 0x27BF;

    /// <summary>Joins emoji to one picture or chooses their look, and shows nothing itself.</summary>
    public static bool IsJoiner(int code) => code is 0x200C or 0x200D or 0xFE0E or ColorfulLook;

    /// <summary>Punctuation that Latin and Chinese texts share but draw in different widths.</summary>
    public static bool IsSharedMark(int code) => code is >= 0x2014 and <= 0x201D or 0x2026 or 0xB7;

    /// <summary>Breaks lines, except for the no-break spaces.</summary>
    public static bool IsSpace(char character) => character is ' ' or '\u3000' or '\u200B' or >= '\u2000' and <= '\u200A' and not '\u2007';
}
