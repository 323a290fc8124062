using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Framework;

/// <summary>Provides every text that the game shows, in the player's language.</summary>
public sealed class LanguageManager : InnerSingleton<LanguageManager>, ITextSource
{
    private const string ChosenLanguage = "ChosenLanguage";
    private const string StoredLanguage = "LanguageType";
    private const char NoBreakSpace = '\u00A0';
    private static readonly AppLocal<Signal> languageChanged = new(() => new());

    // The Arabic texts write European digits, which go with a decimal point and commas.
    private static readonly CultureInfo arabic = CultureInfo.ReadOnly(new("ar") { NumberFormat = NumberFormatInfo.InvariantInfo });

    // The usual space between French thousands is too narrow to be seen in the game's round letters.
    private static readonly CultureInfo french = CultureInfo.ReadOnly(new("fr") { NumberFormat = { NumberGroupSeparator = "\u00A0" } });

    // Texts come from tables that can't hold these signs themselves; the first kind that a text has is the only one replaced.
    private static readonly (string Written, string Meant)[] escapes =
    [
        ("\\u3000", "\u3000"), ("u3000", "\u3000"), ("\\u0020", " "), ("\\n", "\n"),
    ];

    /// <summary>Raised when the language has changed.</summary>
    public static Signal LanguageChanged => languageChanged.Value;

    public LanguageType CurrentLanguageType { get; private set; } = LanguageType.English;

    /// <summary>Names months and days of the week and writes numbers as the player's language does.</summary>
    public CultureInfo Culture => CurrentLanguageType switch
    {
        LanguageType.Arabic => arabic,
        LanguageType.French => french,
        _ => CultureInfo.GetCultureInfo(SystemLanguage.NameOf(CurrentLanguageType)),
    };

    public bool IsChinese => CurrentLanguageType is LanguageType.ChineseSimplified or LanguageType.ChineseTraditional;

    /// <summary>The highest number of a text.</summary>
    public int LanguageItemCount { get; private set; }

    private static LocalModelManager Tables => LocalModelManager.Instance;

    /// <summary>Counts the texts and takes the system's language; only the overseas edition speaks others than Chinese.</summary>
    public void InitLanguage()
    {
        LanguageItemCount =
            Math.Max(Tables.LanguageSplit_chinesesimplified.GetAllBeans().Count, Tables.LanguageSplit_english.GetAllBeans().Count);

        CurrentLanguageType = SystemLanguage.Of(App.Current.Get<Device>().Language);
        App.Current.Get<Settings>().Set(StoredLanguage, (int)CurrentLanguageType);
        if (!ReleaseChannel.IsOverseas) CurrentLanguageType = LanguageType.ChineseSimplified;

        var chosen = (LanguageType)App.Current.Get<Settings>().GetInt(ChosenLanguage, (int)LanguageType.None);
        if (chosen != LanguageType.None && Enum.IsDefined(chosen)) CurrentLanguageType = chosen;
        ShowLanguage();
    }

    /// <summary>A text in the player's language; empty when there is none of that number.</summary>
    public string GetInfoByID(int id)
    {
        if (id >= 1 && id <= LanguageItemCount)
        {
            var text = GetInfoByID((int)CurrentLanguageType, id);
            if (text == "") Log.Warning($"There is no text {id}.");
            return Unescape(text);
        }

        Log.Warning($"<color=red>警告###，多语言id为：{id}, 已经超出表总长度：{LanguageItemCount}</color>");
        return "";
    }

    /// <summary>A text of one language as it stands in its table.</summary>
    public string GetInfoByID(int languageType, int id) => LanguageTables.Text((LanguageType)languageType, id) ?? "";

    /// <summary>Empty for a number that no level has.</summary>
    public string GetInfoByLevelNameID(int id) => GetInfoByLevelNameID((int)CurrentLanguageType, id);

    public string GetInfoByLevelNameID(int languageType, int id) => LanguageTables.LevelName((LanguageType)languageType, id) ?? "";

    /// <summary>Empty for a number that no level has.</summary>
    public string GetInfoByLevelDesID(int id) => GetInfoByLevelDesID((int)CurrentLanguageType, id);

    /// <summary>In languages written without spaces, spaces become no-break spaces.</summary>
    public string GetInfoByLevelDesID(int languageType, int id)
    {
        var text = LanguageTables.LevelDescription((LanguageType)languageType, id) ?? "";
        return (LanguageType)languageType is LanguageType.ChineseSimplified or LanguageType.ChineseTraditional or LanguageType.Japanese
            ? text.Replace(' ', NoBreakSpace)
            : text;
    }

    public LanguageType GetCurrentLanguage() => CurrentLanguageType;

    /// <summary>Changes the language until the game ends.</summary>
    public void SetLanguageType(LanguageType type)
    {
        CurrentLanguageType = type;
        App.Current.Get<Settings>().Set(StoredLanguage, (int)type);
        RefreshLanguage();
    }

    /// <summary>The player's own choice, which later starts prefer to the system's language.</summary>
    public void ChooseLanguage(LanguageType type)
    {
        App.Current.Get<Settings>().Set(ChosenLanguage, (int)type);
        SetLanguageType(type);
    }

    public void RefreshLanguage()
    {
        ShowLanguage();
        languageChanged.Value.Raise();
    }

    string? ITextSource.Find(int id) => id >= 1 && id <= LanguageItemCount ? GetInfoByID(id) : null;

    /// <summary>The consent question needs texts before the start-up comes to them.</summary>
    protected override void InitSingleton() => InitLanguage();

    internal static string WithLines(string text) => text.Replace("\\n", "\n");

    private void ShowLanguage()
    {
        App.Current.Get<FontBook>().Language = SystemLanguage.NameOf(CurrentLanguageType);
        App.Current.Get<Translations>().Refresh();
    }

    private static string Unescape(string text)
    {
        foreach (var (written, meant) in escapes)
        {
            if (text.Contains(written, StringComparison.Ordinal)) return text.Replace(written, meant);
        }

        return text;
    }
}
