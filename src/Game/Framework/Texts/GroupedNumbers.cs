using System.Globalization;

namespace Brenvale.Game.Framework;

/// <summary>Fills whole numbers into texts with a separator between thousands, unless the placeholder has a format of its own.</summary>
internal sealed class GroupedNumbers : IFormatProvider, ICustomFormatter
{
    public static readonly GroupedNumbers Instance = new();

    public object? GetFormat(Type? formatType) =>
        formatType == typeof(ICustomFormatter) ? this : CultureInfo.InvariantCulture.GetFormat(formatType);

    public string Format(string? format, object? arg, IFormatProvider? formatProvider) => arg switch
    {
        int or long when string.IsNullOrEmpty(format) => Texts.Number(Convert.ToInt64(arg, CultureInfo.InvariantCulture)),
        IFormattable formattable => formattable.ToString(format, LanguageManager.Instance.Culture),
        _ => $"{arg}",
    };
}
