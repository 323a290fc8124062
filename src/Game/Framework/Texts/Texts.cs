using System.Collections.Immutable;
using System.Globalization;

namespace Brenvale.Game.Framework;

/// <summary>The game's texts in the player's language, by their <see cref="TextId"/>.</summary>
public static class Texts
{
    private static readonly ImmutableArray<string> wordsForDay = ["-feira", "曜日", "요일", "星期", "周", "週"];

    public static string Get(int id) => LanguageManager.Instance.GetInfoByID(id);

    /// <summary>A text with its placeholders filled in.</summary>
    public static string Get(int id, params ReadOnlySpan<object?> values) => string.Format(GroupedNumbers.Instance, Get(id), values);

    /// <summary>Says that something went wrong, with the code that a player can tell the support.</summary>
    public static string Failure(int code) => Get(TextId.FailedWithCode, $"{code}");

    /// <summary>A caption and its value, with the colon of the player's language. The caption may end with a colon of its own.</summary>
    public static string Labelled(int caption, object value) => Get(TextId.LabelledValue, Get(caption).TrimEnd(' ', ':', '：'), value);

    /// <summary>A price, a score or what the player owns, as a whole number: "50,000", or "50.000" where a comma means fifty.</summary>
    public static string Number(double number) => number.ToString("N0", LanguageManager.Instance.Culture);

    /// <summary>A sum of US cents as the store writes its prices: "$10.00".</summary>
    public static string Dollars(int cents) => string.Create(CultureInfo.InvariantCulture, $"${cents / 100m:0.00}");

    /// <summary>A share as the player's language writes it: "36.4%", or "36,4 %".</summary>
    public static string Percent(double percent, string format = "0.###") =>
        Get(TextId.Percentage, percent.ToString(format, LanguageManager.Instance.Culture));

    /// <summary>How much there is of what is needed: "650/1,000".</summary>
    public static string Progress(long have, long need) => $"{Number(have)}/{Number(need)}";

    /// <summary>A count of goods: "×50,000".</summary>
    public static string Times(long count) => $"×{Number(count)}";

    /// <summary>What something is multiplied by: "×1.15", or "×1,15".</summary>
    public static string Factor(double factor) => $"×{factor.ToString("0.##", LanguageManager.Instance.Culture)}";

    /// <summary>"until tonight", "until Sunday" for a day within the next week, else "until 27 Dec 2026".</summary>
    public static string Until(DateTime day, DateTime today) => (day.Date - today.Date).Days switch
    {
        0 => Get(TextId.UntilToday),
        > 0 and < 7 => Get(TextId.UntilWeekday, Get(TextId.Sunday + (int)day.DayOfWeek)),
        _ => Get(TextId.UntilDay, Date(day)),
    };

    /// <summary>Names one after another: "culture, art".</summary>
    public static string List(IEnumerable<string> names) => string.Join(Get(TextId.ListSeparator), names);

    public static string Date(DateTime day) => day.ToString(Get(TextId.DayFormat), LanguageManager.Instance.Culture);

    /// <summary>The name of a day of the week in a list; 0 is Sunday. There, some languages leave out their word for "day".</summary>
    public static string DayName(int day) => WithoutWordForDay(LanguageManager.Instance.Culture.DateTimeFormat.DayNames[day]);

    /// <summary>The same in short, "Sun", for places with little room.</summary>
    public static string ShortDayName(int day) =>
        WithoutWordForDay(LanguageManager.Instance.Culture.DateTimeFormat.AbbreviatedDayNames[day]);

    /// <summary>The first and the last day of an event: "5 Dec 2026 – 3 Jan 2027".</summary>
    public static string Days(DateTime first, DateTime last) => $"{Date(first)} – {Date(last)}";

    private static string WithoutWordForDay(string name) =>
        wordsForDay.Aggregate(name, (shorter, word) => shorter.Replace(word, "", StringComparison.Ordinal));
}
