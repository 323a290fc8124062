using System.Globalization;

namespace Brenvale.Game.Framework;

/// <summary>
/// Fills whole numbers into texts with a separator between thousands, unless the placeholder has a format of its own.
/// "{0:model|models}" is the word that goes with the number, and "{0:d'|de }{0}" elides the French word before a name.
/// Languages with more plurals write three: "{0:модель|модели|моделей}". A # in such a word is the number: "{0:once|# times}".
/// </summary>
internal sealed class GroupedNumbers : IFormatProvider, ICustomFormatter
{
    private const string Vowels = "aeiouâàéèêëîïôœùû";
    public static readonly GroupedNumbers Instance = new();

    public object? GetFormat(Type? formatType) =>
        formatType == typeof(ICustomFormatter) ? this : CultureInfo.InvariantCulture.GetFormat(formatType);

    public string Format(string? format, object? arg, IFormatProvider? formatProvider) => arg switch
    {
        _ when format?.Split('|') is [var one, var several] => WithNumber(TakesFirst(arg) ? one : several, arg),
        _ when format?.Split('|') is { Length: 3 } forms =>
            WithNumber(forms[PluralForm.Of($"{arg}", LanguageManager.Instance.Culture)], arg),
        int or long when string.IsNullOrEmpty(format) => Texts.Number(Convert.ToInt64(arg, CultureInfo.InvariantCulture)),
        IFormattable formattable => formattable.ToString(format, LanguageManager.Instance.Culture),
        _ => $"{arg}",
    };

    private string WithNumber(string word, object? number) =>
        word.Contains('#', StringComparison.Ordinal) ? word.Replace("#", Format("", number, this), StringComparison.Ordinal) : word;

    /// <summary>
    /// True for one, which may be written out already, and for a name that begins with a vowel. French and Portuguese count none like one.
    /// </summary>
    private static bool TakesFirst(object? value) => $"{value}" switch
    {
        "1" => true,
        [var first, ..] when Vowels.Contains(first, StringComparison.OrdinalIgnoreCase) => true,
        "0" => LanguageManager.Instance.Culture.TwoLetterISOLanguageName is "fr" or "pt",
        _ => false,
    };
}
