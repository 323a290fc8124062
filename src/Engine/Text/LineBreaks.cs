using System.Buffers;
using System.Globalization;
using System.Text;

namespace Brenvale.Engine;

/// <summary>
/// Where lines may break: at spaces, between Chinese characters (but no line starts with their closing marks), where Japanese phrases
/// begin, and in Thai, which writes no spaces between words, where a syllable surely begins or ends.
/// </summary>
internal static class LineBreaks
{
    private const string Closers = "!%),-./:;?]}’”…‥·・、。〉》」』】〕〗〟゛゜ゝゞ々ー！％），．：；？］｝～｠｡｣､･ー"
        + "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ℃¢°";

    private const string Openers = "([{‘“〈《「『【〔〖〝（［｛｟｢$£¥￥＄￡№#＃";

    /// <summary>These never begin a line, even after a space: French writes one before them.</summary>
    private const string SpacedClosers = "!%:;?»·";

    private static readonly SearchValues<char> NeverFirst = SearchValues.Create(Closers);
    private static readonly SearchValues<char> NeverLast = SearchValues.Create(Openers);

    /// <summary>Says for each character of a paragraph whether a line may begin with it.</summary>
    public static void Find(ReadOnlySpan<char> text, Span<LineBreak> breaks)
    {
        breaks.Clear();
        var isJapanese = JapanesePhrases.IsJapanese(text);
        Rune before = default;
        for (var i = 0; i < text.Length;)
        {
            Rune.DecodeFromUtf16(text[i..], out var after, out _);
            if (i > 0) breaks[i] = i > 1 && text[i - 2] == '«' && IsSpace(before) ? LineBreak.Never : Between(before, after);
            if (isJapanese && breaks[i] == LineBreak.Allowed && !JapanesePhrases.BeginsAt(text, i)) breaks[i] = LineBreak.IfNeeded;
            var length = StringInfo.GetNextTextElementLength(text[i..]);
            Rune.DecodeLastFromUtf16(text.Slice(i, length), out before, out _);
            i += length;
        }

        AvoidOrphan(text, breaks);
    }

    /// <summary>A paragraph's last Chinese character takes the one before it along, so that it never stands alone on a line.</summary>
    private static void AvoidOrphan(ReadOnlySpan<char> text, Span<LineBreak> breaks)
    {
        var last = text.LastIndexOfAnyExcept(NeverFirst);
        if (last < 2 || breaks[last] != LineBreak.Allowed) return;
        if (Letters.IsIdeographic(text[last]) && Letters.IsIdeographic(text[last - 1])) breaks[last] = LineBreak.IfNeeded;
    }

    private static LineBreak Between(Rune before, Rune after)
    {
        if (IsSpace(after)) return LineBreak.Never;
        if (IsSpace(before)) return after.IsBmp && SpacedClosers.Contains((char)after.Value) ? LineBreak.Never : LineBreak.Allowed;
        if (IsNoBreak(before) || IsNoBreak(after)) return LineBreak.Never;
        if (IsIn(NeverFirst, after) || IsIn(NeverLast, before)) return LineBreak.Never;
        if (IsFree(before) || IsFree(after)) return Rune.IsDigit(before) ? LineBreak.IfNeeded : LineBreak.Allowed;
        if (before.Value is '-' or '/' or 0x2013 or 0x2014) return Rune.IsLetter(after) ? LineBreak.Allowed : LineBreak.IfNeeded;
        return Letters.IsThai(before.Value) && Letters.IsThai(after.Value) ? BetweenThai(before.Value, after.Value) : LineBreak.IfNeeded;
    }

    private static bool IsFree(Rune rune) => Letters.IsIdeographic(rune.Value) || Letters.IsEmoji(rune.Value);

    private static LineBreak BetweenThai(int before, int after)
    {
        const int firstLeadingVowel = 0x0E40;
        const int lastLeadingVowel = 0x0E44;
        if (before is >= firstLeadingVowel and <= lastLeadingVowel) return LineBreak.Never;
        // These vowels and signs belong to the letter before them.
        if (after is 0x0E30 or 0x0E32 or 0x0E33 or 0x0E45 or 0x0E46 or 0x0E2F) return LineBreak.Never;
        if (after is >= firstLeadingVowel and <= lastLeadingVowel) return LineBreak.Allowed;
        // And these end a syllable.
        return before is 0x0E30 or 0x0E33 or 0x0E46 or 0x0E2F ? LineBreak.Allowed : LineBreak.IfNeeded;
    }

    private static bool IsSpace(Rune rune) => rune.IsBmp && Letters.IsSpace((char)rune.Value);

    private static bool IsNoBreak(Rune rune) => rune.Value is 0xA0 or 0x202F or 0x2007 or 0x2060 or 0xFEFF;

    private static bool IsIn(SearchValues<char> set, Rune rune) => rune.IsBmp && set.Contains((char)rune.Value);
}
