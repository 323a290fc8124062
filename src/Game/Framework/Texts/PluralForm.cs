using System.Globalization;

namespace Brenvale.Game.Framework;

/// <summary>Chooses among the three forms that a word has after a number in Russian and in Arabic.</summary>
internal static class PluralForm
{
    /// <param name="number">May have separators between its thousands.</param>
    public static int Of(string number, CultureInfo culture)
    {
        _ = int.TryParse(string.Concat(number.Where(char.IsAsciiDigit).TakeLast(3)), CultureInfo.InvariantCulture, out var end);
        return culture.TwoLetterISOLanguageName == "ar" ? Arabic(end) : Russian(end);
    }

    /// <summary>21 модель, 2 to 4 модели, 5 to 20 моделей.</summary>
    private static int Russian(int end)
    {
        if (end % 100 is > 10 and < 15) return 2;

        return (end % 10) switch
        {
            1 => 0,
            > 1 and < 5 => 1,
            _ => 2,
        };
    }

    /// <summary>1 and 100 يوم, 2 to 10 أيام, 11 to 99 يومًا.</summary>
    private static int Arabic(int end) => (end % 100) switch
    {
        < 2 => 0,
        <= 10 => 1,
        _ => 2,
    };
}
