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

    public static string Date(DateTime day) => day.ToString(Get(TextId.DayFormat), CultureInfo.InvariantCulture);
}
