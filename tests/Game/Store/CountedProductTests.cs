/*
 * Buys each product that has a count and checks that the goods gained are those its payment sheet
 * names.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Store;

public sealed class CountedProductTests : StoreTest
{
    /// <summary>The sheet of every product that has a count names its goods: "Tips and Extra Time ×10".</summary>
    [Fact]
    public void EachGivesTheGoodsThatItsPaymentSheetNames()
    {
        var types = Enum.GetValues<GoodsType>();
        foreach (var product in LocalModelManager.Instance.PlayerHierarchy_Product.GetAllBeans().Where(row => row.GoodsNum > 0))
        {
            // Counted anew for each product, because the goods of earlier purchases stay with the
            // player.
            var before = types.ToDictionary(type => type, Owned);
            OpenSheet((PayProductEnum)product.Id);
            // Read before the purchase is confirmed, while the sheet is still open.
            var told = Game.App.World.FindComponent<PaymentSheet>()!.ProductName.Text;
            Click("PaymentSheet/ConfirmBtn");
            Click(Yes);

            // Groups the goods by how much each has grown: two goods that both gain 10 form one
            // group, joined by "and" before a single ×10, while different gains are separated by
            // commas.
            var gains = types.Where(type => Owned(type) != before[type]).ToLookup(type => Owned(type) - before[type]);
            Assert.Equal(told, string.Join(", ", gains.Select(gain =>
                $"{string.Join(" and ", gain.Select(GoodItemsManager.Instance.GetIconName))} {Texts.Times(gain.Key)}")));
        }
    }
}
