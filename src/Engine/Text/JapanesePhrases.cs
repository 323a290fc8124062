using System.Collections.Immutable;

namespace Brenvale.Engine;

/// <summary>
/// Finds where phrases begin in Japanese, which writes no spaces. Words keep their endings and particles, and numbers what they count.
/// </summary>
internal static class JapanesePhrases
{
    private const string PolitePrefixes = "おご";
    private const string ClosingQuotes = "」』）)";

    /// <summary>Frequent words in hiragana that begin a phrase after other hiragana; all others look like an ending.</summary>
    private static readonly ImmutableArray<string> words =
    [
        "あと", "あなた", "あつま", "あります", "いっしょ", "いつも", "ください", "ここ", "こと", "この", "これ", "さあ", "すぐ", "すべて", "ずっと", "その",
        "それ", "たくさん", "だれ", "ちょっと", "できま", "できる", "とき", "とても", "どう", "どこ", "どの", "どれ", "なります", "のぼ", "ひとつ", "ふたつ",
        "ほか", "まだ", "みんな", "めく", "もう", "もっと", "もら", "やめ", "わか",
    ];

    /// <summary>Words in katakana that others are often joined to: "デイリーガチャチケット" may break before each.</summary>
    private static readonly ImmutableArray<string> parts =
    [
        "アイコン", "カード", "ガチャ", "ギフト", "クラシック", "コンボ", "ショップ", "タスク", "チケット", "チャレンジ", "トークン", "ノート", "パズル", "パック",
        "パレード", "ハント", "フレーム", "ボーナス", "モデル", "ランキング", "ルーレット", "レベル", "ロード",
    ];

    public static bool IsJapanese(ReadOnlySpan<char> text) => text.IndexOfAnyInRange('ぁ', 'ヶ') >= 0;

    /// <summary>Whether a phrase begins with the character at the index, which is not the first.</summary>
    public static bool BeginsAt(ReadOnlySpan<char> text, int index)
    {
        var (before, after) = (text[index - 1], text[index]);
        if (!char.IsLetterOrDigit(before)) return !IsHiragana(after) || !ClosingQuotes.Contains(before);
        if (!char.IsLetterOrDigit(after) || before == 'を') return true;
        if (IsHiragana(after)) return IsPrefix(text[index..]) || (before is not ('っ' or 'ん') && BeginsWith(words, text[index..]));
        if (Letters.IsKatakana(before) && Letters.IsKatakana(after)) return index > 1 && BeginsWith(parts, text[index..]);
        if (IsHiragana(before)) return !PolitePrefixes.Contains(before);

        // "2026年12月18日" stays whole.
        return char.IsAscii(after) && !char.IsAscii(before) && before is not ('年' or '月');
    }

    private static bool IsHiragana(char character) => character is >= 'ぁ' and <= 'ゖ';

    private static bool IsPrefix(ReadOnlySpan<char> text) => text.Length > 1 && PolitePrefixes.Contains(text[0]) && text[1] >= '\u4E00';

    private static bool BeginsWith(ImmutableArray<string> words, ReadOnlySpan<char> text)
    {
        foreach (var word in words)
        {
            if (text.StartsWith(word)) return true;
        }

        return false;
    }
}
