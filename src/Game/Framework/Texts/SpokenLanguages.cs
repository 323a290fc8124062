using System.Collections.Immutable;

namespace Brenvale.Game.Framework;

/// <summary>The languages that the game has texts in, in the order of the settings, each under its own name.</summary>
public static class SpokenLanguages
{
    private static readonly ImmutableArray<(LanguageType Language, string Name)> all =
    [
        (LanguageType.English, "English"),
        (LanguageType.ChineseSimplified, "简体中文"),
        (LanguageType.ChineseTraditional, "繁體中文"),
        (LanguageType.Japanese, "日本語"),
        (LanguageType.Korean, "한국어"),
        (LanguageType.Spanish, "Español"),
        (LanguageType.Portuguese, "Português"),
        (LanguageType.French, "Français"),
        (LanguageType.German, "Deutsch"),
        (LanguageType.Russian, "Русский"),
        (LanguageType.Arabic, "العربية"),
        (LanguageType.Indonesian, "Indonesia"),
    ];

    public static IEnumerable<LanguageType> All => all.Select(entry => entry.Language);

    /// <summary>Languages without texts of their own show the English ones.</summary>
    public static string NameOf(LanguageType language) => all.FirstOrDefault(entry => entry.Language == language, all[0]).Name;
}
