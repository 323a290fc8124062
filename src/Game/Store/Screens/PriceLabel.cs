/*
 * Ties a text to a product's price and writes it again when the product data arrives.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Shows the price of a product in its text, again whenever the catalogue arrives.</summary>
public sealed class PriceLabel : Component
{
    public PayProductEnum Product;

    private string productId = "";

    public static void Show(Text label, PayProductEnum product) => Show(label, ProductTable.IdOf((int)product));

    public static void Show(Text label, string productId)
    {
        // A text keeps a single PriceLabel, so showing another product on it replaces the id
        // instead of adding a second listener.
        var price = label.Owner.GetOrAdd<PriceLabel>();
        price.productId = productId;
        price.Refresh();
    }

    public void Refresh() => Get<Text>()!.Text = PayMgr.Instance.GetPriceByProductID(productId);

    protected override void OnCreated()
    {
        this.Listen(PayMgr.Instance.ProductsReceived, Refresh);
        if (Product != 0) Show(Get<Text>()!, Product);
    }
}
