using System.Globalization;

namespace Brenvale.Game.Store;

/// <summary>Chinese states a discount as the tenths still paid, other languages as the percent that is saved.</summary>
public static class Discounts
{
    /// <summary>The words of a discount badge, such as "20% off".</summary>
    public static string Badge(int percentPaid) => Texts.Get(TextId.VipPercentOff, Figure(percentPaid, StoreServices.IsChinese));

    public static string Figure(int percentPaid, bool isChinese) =>
        isChinese ? (percentPaid / 10m).ToString("0.#", CultureInfo.InvariantCulture) : $"{100 - percentPaid}";
}
