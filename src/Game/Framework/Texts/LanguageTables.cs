/*
 * Looks up one text by language and number, in three parallel switches: game texts, level names
 * and level descriptions. LanguageManager calls them with the current language or one given as a
 * number, and turns a null result into an empty string. Each arm picks the language's table,
 * fetches the row by its number and reads the column that bears the language's name. For example,
 * Text(French, 12) reads row 12 of LanguageSplit_French and returns its French column, or null
 * when there is no such row. The text comes back as stored; replacing written escapes is left to
 * LanguageManager.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Framework;

/// <summary>Which table holds a language; languages without tables of their own read the English ones.</summary>
internal static class LanguageTables
{
    /// <summary>
    /// Fetched at every lookup, so this class holds no state; a static field would keep the first
    /// instance it saw. The default arm of each switch reads English, and it also takes
    /// LanguageType.None and numbers cast to LanguageType that no member has. That fallback is
    /// chosen by language, not by row: a number missing from the Korean table gives null, not the
    /// English text. A new language therefore needs an arm in all three switches, since one left
    /// out shows English there without an error or a warning.
    /// </summary>
    private static LocalModelManager Tables => LocalModelManager.Instance;

    /// <summary>A text of the game.</summary>
    public static string? Text(LanguageType language, int id) => language switch
    {
        LanguageType.Spanish => Tables.LanguageSplit_Spanish.GetBeanById(id)?.Spanish,
        LanguageType.ChineseSimplified => Tables.LanguageSplit_chinesesimplified.GetBeanById(id)?.Chinesesimplified,
        LanguageType.ChineseTraditional => Tables.LanguageSplit_Traditional.GetBeanById(id)?.Traditional,
        LanguageType.Japanese => Tables.LanguageSplit_Japanese.GetBeanById(id)?.Japanese,
        LanguageType.French => Tables.LanguageSplit_French.GetBeanById(id)?.French,
        LanguageType.German => Tables.LanguageSplit_German.GetBeanById(id)?.German,
        LanguageType.Russian => Tables.LanguageSplit_Russian.GetBeanById(id)?.Russian,
        LanguageType.Arabic => Tables.LanguageSplit_Arabic.GetBeanById(id)?.Arabic,
        LanguageType.Korean => Tables.LanguageSplit_Korean.GetBeanById(id)?.Korean,
        LanguageType.Portuguese => Tables.LanguageSplit_Portuguese.GetBeanById(id)?.Portuguese,
        LanguageType.Indonesian => Tables.LanguageSplit_Indonesian.GetBeanById(id)?.Indonesian,
        _ => Tables.LanguageSplit_english.GetBeanById(id)?.English,
    };

    /// <summary>The name of a level.</summary>
    public static string? LevelName(LanguageType language, int id) => language switch
    {
        LanguageType.Spanish => Tables.LGLevelNameSplit_Spanish.GetBeanById(id)?.Spanish,
        LanguageType.ChineseSimplified => Tables.LGLevelNameSplit_chinesesimplified.GetBeanById(id)?.Chinesesimplified,
        LanguageType.ChineseTraditional => Tables.LGLevelNameSplit_Traditional.GetBeanById(id)?.Traditional,
        LanguageType.Japanese => Tables.LGLevelNameSplit_Japanese.GetBeanById(id)?.Japanese,
        LanguageType.French => Tables.LGLevelNameSplit_French.GetBeanById(id)?.French,
        LanguageType.German => Tables.LGLevelNameSplit_German.GetBeanById(id)?.German,
        LanguageType.Russian => Tables.LGLevelNameSplit_Russian.GetBeanById(id)?.Russian,
        LanguageType.Arabic => Tables.LGLevelNameSplit_Arabic.GetBeanById(id)?.Arabic,
        LanguageType.Korean => Tables.LGLevelNameSplit_Korean.GetBeanById(id)?.Korean,
        LanguageType.Portuguese => Tables.LGLevelNameSplit_Portuguese.GetBeanById(id)?.Portuguese,
        LanguageType.Indonesian => Tables.LGLevelNameSplit_Indonesian.GetBeanById(id)?.Indonesian,
        _ => Tables.LGLevelNameSplit_english.GetBeanById(id)?.English,
    };

    /// <summary>The description of a level.</summary>
    public static string? LevelDescription(LanguageType language, int id) => language switch
    {
        LanguageType.Spanish => Tables.LGLevelDesSplit_Spanish.GetBeanById(id)?.Spanish,
        LanguageType.ChineseSimplified => Tables.LGLevelDesSplit_chinesesimplified.GetBeanById(id)?.Chinesesimplified,
        LanguageType.ChineseTraditional => Tables.LGLevelDesSplit_Traditional.GetBeanById(id)?.Traditional,
        LanguageType.Japanese => Tables.LGLevelDesSplit_Japanese.GetBeanById(id)?.Japanese,
        LanguageType.French => Tables.LGLevelDesSplit_French.GetBeanById(id)?.French,
        LanguageType.German => Tables.LGLevelDesSplit_German.GetBeanById(id)?.German,
        LanguageType.Russian => Tables.LGLevelDesSplit_Russian.GetBeanById(id)?.Russian,
        LanguageType.Arabic => Tables.LGLevelDesSplit_Arabic.GetBeanById(id)?.Arabic,
        LanguageType.Korean => Tables.LGLevelDesSplit_Korean.GetBeanById(id)?.Korean,
        LanguageType.Portuguese => Tables.LGLevelDesSplit_Portuguese.GetBeanById(id)?.Portuguese,
        LanguageType.Indonesian => Tables.LGLevelDesSplit_Indonesian.GetBeanById(id)?.Indonesian,
        _ => Tables.LGLevelDesSplit_english.GetBeanById(id)?.English,
    };
}
