using System.Globalization;

namespace Brenvale.Game.Framework;

/// <summary>The game's texts in the player's language, by their <see cref="TextId"/>.</summary>
public static class Texts
{
    public static string Get(int id) => LanguageManager.Instance.GetInfoByID(id);

    /// <summary>A text with its placeholders filled in.</summary>
    public static string Get(int id, params ReadOnlySpan<object?> values) => string.Format(CultureInfo.InvariantCulture, Get(id), values);

    /// <summary>A caption and its value, with the colon of the player's language. The caption may end with a colon of its own.</summary>
    public static string Labelled(int caption, object value) => Get(TextId.LabelledValue, Get(caption).TrimEnd(' ', ':', '：'), value);

    /// <summary>A count on the picture of goods: "x50000". Some languages would read "x50,000" as fifty.</summary>
    public static string Times(long count) => string.Create(CultureInfo.InvariantCulture, $"x{count}");

    /// <summary>"until Sunday" for a day within the next week, else "until 27 Dec 2026".</summary>
    public static string Until(DateTime day, DateTime today)
    {
        var isSoon = (day.Date - today.Date).Days is >= 0 and < 7;
        return Get(TextId.UntilDay, isSoon ? Get(TextId.Sunday + (int)day.DayOfWeek) : Date(day));
    }

    public static string Date(DateTime day) => day.ToString(Get(TextId.DayFormat), LanguageManager.Instance.Culture);

    /// <summary>The name of a day of the week as it stands by itself; 0 is Sunday.</summary>
    public static string DayName(int day) => LanguageManager.Instance.Culture.DateTimeFormat.DayNames[day];
}
