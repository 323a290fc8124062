/*
 * Turns numbers, flags, enums, dates and vectors into text and back. The getters and setters go
 * through GetString and SetString, which choose between the device and the cloud save. Unreadable
 * text throws nothing: it gives the caller's default, or 0 for whole numbers. A value should be
 * read with the store it was written with, because SetString pushes only Synced values to the
 * cloud save.
 */
using System.Globalization;
using System.Numerics;

namespace Brenvale.Game.Framework;

/// <summary>The text format of stored values; existing saves depend on it.</summary>
public sealed partial class UserDataManager
{
    /// <summary>
    /// Keeps the text independent of the device's language: 1.5 is written with a point everywhere,
    /// so a save can move between devices.
    /// </summary>
    private static readonly CultureInfo Format = CultureInfo.InvariantCulture;

    /// <summary>Text that is no whole number reads as 0, not as the default.</summary>
    public int GetInt(string key, int defaultValue = 0, KeyStore store = KeyStore.Synced)
    {
        var text = GetString(key, "", store);
        // A missing key and a stored empty text look the same here, and both give the default.
        if (text == "") return defaultValue;
        // A number out of range fails to parse as well: "3000000000" gives 0 here, while GetLong
        // reads it.
        return int.TryParse(text, NumberStyles.Integer, Format, out var value) ? value : 0;
    }

    public void SetInt(string key, int value, KeyStore store = KeyStore.Synced) => SetString(key, value.ToString(Format), store);

    /// <summary>Text that is no whole number reads as 0, not as the default.</summary>
    public long GetLong(string key, long defaultValue = 0, KeyStore store = KeyStore.Synced)
    {
        var text = GetString(key, "", store);
        if (text == "") return defaultValue;
        return long.TryParse(text, NumberStyles.Integer, Format, out var value) ? value : 0;
    }

    public void SetLong(string key, long value, KeyStore store = KeyStore.Synced) => SetString(key, value.ToString(Format), store);

    /// <summary>
    /// Unlike GetInt, this gives the default for unreadable text, because ReadFloat returns null
    /// instead of 0.
    /// </summary>
    public float GetFloat(string key, float defaultValue = 0, KeyStore store = KeyStore.Synced) =>
        ReadFloat(GetString(key, "", store)) ?? defaultValue;

    public float GetFloatWithFormat(string key, float defaultValue = 0, KeyStore store = KeyStore.Synced) =>
        GetFloat(key, defaultValue, store);

    public void SetFloat(string key, float value, KeyStore store = KeyStore.Synced) => SetString(key, value.ToString(Format), store);

    public void SetFloatWithFormat(string key, float value, KeyStore store = KeyStore.Synced) => SetFloat(key, value, store);

    /// <summary>
    /// Accepts "True" and "False" in any case; "1" or "0" gives the default.
    /// </summary>
    public bool GetBoolean(string key, bool defaultValue = false, KeyStore store = KeyStore.Synced) =>
        bool.TryParse(GetString(key, "", store), out var value) ? value : defaultValue;

    public void SetBoolean(string key, bool value, KeyStore store = KeyStore.Synced) => SetString(key, value.ToString(), store);

    /// <summary>The member of exactly that name.</summary>
    public T GetEnum<T>(string key, T fallback, KeyStore store = KeyStore.Synced)
        where T : struct, Enum
    {
        var text = GetString(key, "", store);
        // Enum.TryParse alone would also accept numbers such as "7" and lists such as "A,B";
        // IsName turns these away first.
        return IsName(text) && Enum.TryParse<T>(text, out var value) ? value : fallback;
    }

    /// <summary>A value without a name is stored as no value, and reads as the default.</summary>
    public void SetEnum<T>(string key, T value, KeyStore store = KeyStore.Synced)
        where T : struct, Enum => SetString(key, Enum.GetName(value), store);

    /// <summary>Whole seconds of no particular time zone; a date that does not exist reads as the default.</summary>
    public DateTime? GetDataTime(string key, DateTime? defaultValue, KeyStore store = KeyStore.Synced)
    {
        var parts = GetDataTime(key, store).Split(',');
        var numbers = new int[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            // Text that was no date arrives as "", which splits into one empty part and fails
            // here, so the six indexes below exist.
            if (!int.TryParse(parts[i], NumberStyles.Integer, Format, out numbers[i])) return defaultValue;
        }

        try
        {
            // Six numbers can still be no date: month 2 with day 30 throws, and the default is
            // returned.
            return new DateTime(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5]);
        }
        catch (ArgumentOutOfRangeException)
        {
            return defaultValue;
        }
    }

    /// <summary>The stored text of a date; empty when it is not a date.</summary>
    public string GetDataTime(string key, KeyStore store)
    {
        var text = GetString(key, "", store);
        return text.Split(',').Length == 6 ? text : "";
    }

    public void SetDataTime(string key, DateTime dateTime, KeyStore store = KeyStore.Synced) => SetString(
        key,
        string.Join(',', dateTime.Year, dateTime.Month, dateTime.Day, dateTime.Hour, dateTime.Minute, dateTime.Second),
        store);

    public Vector4 GetVector(string key, Vector4 defaultValue, KeyStore store = KeyStore.Synced)
    {
        var parts = GetString(key, "", store).Split(',').Take(4).Select(ReadFloat).ToArray();
        // All four parts must be readable: "1,2,3" gives the default, while "1,2,3,4,5" gives 1,
        // 2, 3, 4, as further parts are cut off.
        return parts is [{ } x, { } y, { } z, { } w] ? new Vector4(x, y, z, w) : defaultValue;
    }

    /// <summary>
    /// The comma separates the parts, so a culture with decimal commas would break the text: 0.5
    /// would become two parts.
    /// </summary>
    public void SetVector(string key, Vector4 value, KeyStore store = KeyStore.Synced) =>
        SetString(key, string.Create(Format, $"{value.X},{value.Y},{value.Z},{value.W}"), store);

    private static float? ReadFloat(string text) =>
        float.TryParse(text, NumberStyles.Float, Format, out var value) ? value : null;

    private static bool IsName(string text) =>
        text != "" && !char.IsDigit(text[0]) && text.All(letter => char.IsLetterOrDigit(letter) || letter == '_');
}
