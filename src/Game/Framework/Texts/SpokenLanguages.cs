using System.Collections.Immutable;

namespace Brenvale.Game.Framework;

/// <summary>The languages that the game has texts in, in the order of the settings' button, each under its own name.</summary>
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

    public static string NameOf(LanguageType language) => all[PlaceOf(language)].Name;

    public static LanguageType After(LanguageType language) => all[(PlaceOf(language) + 1) % all.Length].Language;

    /// <summary>Languages without texts of their own show the English ones.</summary>
    private static int PlaceOf(LanguageType language) => Math.Max(all.IndexOf(all.FirstOrDefault(entry => entry.Language == language)), 0);
}
