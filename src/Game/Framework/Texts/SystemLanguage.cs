using System.Collections.Immutable;
using System.Globalization;

namespace Brenvale.Game.Framework;

/// <summary>Finds the game's language that fits the computer's.</summary>
internal static class SystemLanguage
{
    private static readonly ImmutableArray<string> names =
        ["en", "es", "zh-Hans", "zh-Hant", "ja", "fr", "de", "it", "nl", "ru", "ar", "ko", "pt", "th", "id"];

    /// <summary>The language's name among all languages, which tells fonts how to write its characters.</summary>
    public static string NameOf(LanguageType language) => language == LanguageType.None ? names[0] : names[(int)language];

    /// <summary>English for every language that the game does not support, and for Chinese that does not say how it is written.</summary>
    public static LanguageType Of(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "ar" => LanguageType.Arabic,
        "fr" => LanguageType.French,
        "de" => LanguageType.German,
        "id" => LanguageType.Indonesian,
        "ja" => LanguageType.Japanese,
        "ko" => LanguageType.Korean,
        "pt" => LanguageType.Portuguese,
        "ru" => LanguageType.Russian,
        "es" => LanguageType.Spanish,
        "zh" => ChineseOf(culture),
        _ => LanguageType.English,
    };

    /// <summary>Regions imply a script: zh-TW stands below zh-Hant.</summary>
    private static LanguageType ChineseOf(CultureInfo culture)
    {
        for (var at = culture; at.Name != ""; at = at.Parent)
        {
            if (at.Name is "zh-Hans" or "zh-CHS") return LanguageType.ChineseSimplified;
            if (at.Name is "zh-Hant" or "zh-CHT") return LanguageType.ChineseTraditional;
        }

        return LanguageType.English;
    }
}
