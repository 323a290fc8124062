using System.Globalization;

namespace Brenvale.Game.Store;

/// <summary>A product as the store lists it.</summary>
public record struct productInfo()
{
    public string productIdentifier = "";
    public string type = "";

    /// <summary>For display, with the sign of its currency.</summary>
    public string price = "";
    public string priceAmount = "";
    public string priceAmountMicros = "";
    public string priceCurrencyCode = "";
    public string title = "";
    public string description = "";

    /// <summary>In the smallest unit of the currency.</summary>
    public string realPrice = "";
    public string productName = "";
    public PayProductEnum payProductEnum;

    /// <summary>0 when the price is no whole number.</summary>
    public readonly long Micros => long.TryParse(priceAmountMicros, CultureInfo.InvariantCulture, out var micros) ? micros : 0;

    public readonly string Info() => $"productIdentifier:{productIdentifier} type:{type} price:{price} priceAmount:{priceAmount} "
        + $"priceAmountMicros:{priceAmountMicros} priceCurrencyCode:{priceCurrencyCode} title:{title} description:{description} "
        + $"realPrice:{realPrice} productName:{productName} payProductEnum:{payProductEnum}";
}
