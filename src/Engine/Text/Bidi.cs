/*
 * Gives each UTF-16 unit a Kind and narrows the kinds in passes until only Left, Right, Digit and
 * ArabicDigit remain, which LevelOf turns into levels. The order of the passes in Resolve matters:
 * digits need Arabic letters still told apart, signs need to know their digits, and neutrals come
 * last because they look at settled neighbours.
 */
using System.Globalization;
using System.Text;

namespace Brenvale.Engine;

/// <summary>
/// Finds out which way each character of a paragraph runs: even levels to the right, odd ones to the left. These are the
/// rules of Unicode's bidirectional algorithm for text without directional control characters, but that "+5%" and "×5" stay whole.
/// </summary>
internal static class Bidi
{
    private enum Kind : byte
    {
        Left,
        Right,
        ArabicLetter,
        Digit,
        ArabicDigit,
        Sign,
        Unit,
        Separator,
        Mark,
        Neutral,
    }

    public static bool HasRightToLeft(ReadOnlySpan<char> text) => text.IndexOfAnyInRange('\u0590', '\u08FF') >= 0
        || text.IndexOfAnyInRange('\uFB1D', '\uFDFF') >= 0 || text.IndexOfAnyInRange('\uFE70', '\uFEFC') >= 0;

    /// <summary>Writes the levels of a paragraph.</summary>
    public static void Resolve(ReadOnlySpan<char> text, bool prefersRight, Span<byte> levels)
    {
        // Each level comes from the kind at the same index, so levels must not be longer than the
        // text. Without right-to-left characters the zeros stay, even if prefersRight is true.
        levels.Clear();
        if (!HasRightToLeft(text)) return;

        var kinds = text.Length <= 512 ? stackalloc Kind[text.Length] : new Kind[text.Length];
        ReadKinds(text, kinds);
        var level = (byte)(prefersRight || IsMostlyRight(kinds) ? 1 : 0);
        var around = level == 1 ? Kind.Right : Kind.Left;
        ResolveMarksAndDigits(kinds, around);
        ResolveSigns(kinds);
        ResolveDigitsAfterLetters(kinds, around);
        ResolveNeutrals(kinds, around);
        for (var i = 0; i < levels.Length; i++) levels[i] = LevelOf(kinds[i], level);
    }

    /// <summary>
    /// Left-to-right text needs an even level above the paragraph's own: 1 * 2 = 2 in a right
    /// paragraph, 0 in a left one. Digits that are still digits here get 2 in both.
    /// </summary>
    private static byte LevelOf(Kind kind, byte around) => kind switch
    {
        Kind.Right => 1,
        Kind.Left => (byte)(around * 2),
        _ => 2,
    };

    private static void ReadKinds(ReadOnlySpan<char> text, Span<Kind> kinds)
    {
        for (var i = 0; i < text.Length;)
        {
            Rune.DecodeFromUtf16(text[i..], out var rune, out var length);
            // Both halves of a surrogate pair get the same kind. A broken half counts as one unit,
            // which keeps the loop moving.
            kinds.Slice(i, length).Fill(KindOf(rune));
            i += length;
        }
    }

    private static Kind KindOf(Rune rune)
    {
        var category = Rune.GetUnicodeCategory(rune);
        // Must come before the ranges below, which contain marks as well and would make letters of
        // them.
        if (category is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark) return Kind.Mark;
        switch (rune.Value)
        {
            case >= '0' and <= '9' or >= 0x06F0 and <= 0x06F9 or >= 0xFF10 and <= 0xFF19:
                return Kind.Digit;
            case >= 0x0660 and <= 0x0669 or 0x066B or 0x066C:
                return Kind.ArabicDigit;
            case '+' or '-' or '×' or 0x2212:
                return Kind.Sign;
            case ',' or '.' or '/' or ':' or 0xA0 or 0x060C:
                return Kind.Separator;
            case '#' or '%' or 0xB0 or 0x066A or 0x2030:
                return Kind.Unit;
            // Digits and punctuation picked out above lie inside these ranges, and 0x0600 to
            // 0x07BF lies inside the next case, so the order decides.
            case >= 0x0600 and <= 0x07BF or >= 0x0860 and <= 0x08FF or >= 0xFB50 and <= 0xFDFF or >= 0xFE70 and <= 0xFEFC:
                return Kind.ArabicLetter;
            case >= 0x0590 and <= 0x085F or >= 0xFB1D and <= 0xFB4F:
                return Kind.Right;
        }

        if (category == UnicodeCategory.CurrencySymbol) return Kind.Unit;
        return Rune.IsLetterOrDigit(rune) || category == UnicodeCategory.SpacingCombiningMark ? Kind.Left : Kind.Neutral;
    }

    /// <summary>
    /// A tie counts as right, and so does text without letters, such as Arabic digits alone (0
    /// &gt;= 0).
    /// </summary>
    private static bool IsMostlyRight(ReadOnlySpan<Kind> kinds)
    {
        var right = kinds.Count(Kind.Right) + kinds.Count(Kind.ArabicLetter);
        return right >= kinds.Count(Kind.Left);
    }

    private static void ResolveMarksAndDigits(Span<Kind> kinds, Kind around)
    {
        var before = around;
        var letter = around;
        foreach (ref var kind in kinds)
        {
            // Marks in a row all get the kind of the character that carries them; at the start
            // they take the paragraph's direction.
            if (kind == Kind.Mark) kind = before;
            if (kind is Kind.Left or Kind.Right or Kind.ArabicLetter) letter = kind;
            if (kind == Kind.Digit && letter == Kind.ArabicLetter) kind = Kind.ArabicDigit;
            before = kind;
        }

        // Waits until the loop is done, which has to tell Arabic letters from other right-to-left
        // ones.
        kinds.Replace(Kind.ArabicLetter, Kind.Right);
    }

    // "1,234" and "-5%" stay whole numbers.
    private static void ResolveSigns(Span<Kind> kinds)
    {
        // A single separator between digits of one kind joins them: "1,234" becomes five digits,
        // but in "1, 2" the comma has a space behind it and stays.
        for (var i = 1; i < kinds.Length - 1; i++)
        {
            var (before, after) = (kinds[i - 1], kinds[i + 1]);
            if (before != after || !IsDigit(before)) continue;
            if (kinds[i] == Kind.Separator || (kinds[i] == Kind.Sign && before == Kind.Digit)) kinds[i] = before;
        }

        for (var i = 1; i < kinds.Length; i++)
        {
            if (kinds[i] == Kind.Unit && IsDigit(kinds[i - 1])) kinds[i] = kinds[i - 1];
        }

        // Going backwards lets a row of units before a number take its kind one after another, as
        // the loop above does behind it.
        for (var i = kinds.Length - 2; i >= 0; i--)
        {
            if (kinds[i] == Kind.Unit && IsDigit(kinds[i + 1])) kinds[i] = kinds[i + 1];
        }

        // Runs after the units, so that in "-$5" the "$" already counts as a digit. A sign right
        // behind a letter, as in "a-5", is not joined.
        for (var i = 0; i < kinds.Length - 1; i++)
        {
            var isFirst = i == 0 || kinds[i - 1] == Kind.Neutral;
            if (isFirst && kinds[i] == Kind.Sign && IsDigit(kinds[i + 1])) kinds[i] = kinds[i + 1];
        }

        foreach (ref var kind in kinds)
        {
            if (kind is Kind.Sign or Kind.Unit or Kind.Separator) kind = Kind.Neutral;
        }
    }

    private static bool IsDigit(Kind kind) => kind is Kind.Digit or Kind.ArabicDigit;

    private static void ResolveDigitsAfterLetters(Span<Kind> kinds, Kind around)
    {
        var letter = around;
        foreach (ref var kind in kinds)
        {
            if (kind is Kind.Left or Kind.Right) letter = kind;
            // In a left paragraph "abc 12" thus gets level 0 throughout, while 12 behind a Hebrew
            // word stays a Digit and gets 2.
            if (kind == Kind.Digit && letter == Kind.Left) kind = Kind.Left;
        }
    }

    private static void ResolveNeutrals(Span<Kind> kinds, Kind around)
    {
        for (var i = 0; i < kinds.Length;)
        {
            if (kinds[i] != Kind.Neutral)
            {
                i++;
                continue;
            }

            var start = i;
            while (i < kinds.Length && kinds[i] == Kind.Neutral) i++;
            var before = start == 0 ? around : WayOf(kinds[start - 1]);
            var after = i == kinds.Length ? around : WayOf(kinds[i]);
            // A space between two Hebrew words runs right to left in either paragraph; one between
            // a Hebrew and a Latin word follows the paragraph.
            kinds[start..i].Fill(before == after ? before : around);
        }
    }

    /// <summary>
    /// Numbers count as right-to-left neighbours; those that belong to left-to-right text were made
    /// Left before.
    /// </summary>
    private static Kind WayOf(Kind kind) => kind == Kind.Left ? Kind.Left : Kind.Right;
}
