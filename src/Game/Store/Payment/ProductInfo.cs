using System.Globalization;

namespace Brenvale.Game.Store;

/// <summary>A product as the store lists it.</summary>
public record struct ProductInfo()
{
    public string ProductIdentifier = "";
    public string Type = "";

    /// <summary>For display, with the sign of its currency.</summary>
    public string Price = "";
    public string PriceAmount = "";
    public string PriceAmountMicros = "";
    public string PriceCurrencyCode = "";
    public string Title = "";
    public string Description = "";

    /// <summary>In the smallest unit of the currency.</summary>
    public string RealPrice = "";
    public string ProductName = "";
    public PayProductEnum PayProductEnum;

    /// <summary>0 when the price is no whole number.</summary>
    public readonly long Micros => long.TryParse(PriceAmountMicros, CultureInfo.InvariantCulture, out var micros) ? micros : 0;

    public readonly string Info() => $"productIdentifier:{ProductIdentifier} type:{Type} price:{Price} priceAmount:{PriceAmount} "
        + $"priceAmountMicros:{PriceAmountMicros} priceCurrencyCode:{PriceCurrencyCode} title:{Title} description:{Description} "
        + $"realPrice:{RealPrice} productName:{ProductName} payProductEnum:{PayProductEnum}";
}
