/*
 * Starts a game for each channel and checks that ids, prices, handlers, pushed offers and
 * discounts fit together. Besides a few sample values it compares whole sets, so a product added
 * in one place but not in the others fails here.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Store;

public sealed class ProductTableTests
{
    [Theory]
    [InlineData("hwglobal", "com.brenvale3dcn.60diamondsA", "com.brenvale3dcn.monthcardnew1", "$0.99", 80, 90)]
    [InlineData("huawei", "com.brenvale3dcn.60diamonds", "com.brenvale3dcn.monthcardnew1", "¥6.00", 2, 1)]
    [InlineData("cnArm", "com.brenvale3dcn.60diamonds", "com.brenvale3dcn.monthcardnew", "¥6.00", 2, 1)]
    public void EachChannelPricesEveryProductUnderItsOwnId(
        string channel, string diamonds, string monthCard, string price, int cardDiscount, int superDiscount)
    {
        // The channel is set in the callback, because the ids and prices depend on it from the
        // start.
        using var game = new TestGame(_ => KitSettings.Channel = channel);
        var pay = PayMgr.Instance;
        game.App.RunUntil(pay.GetInitStatus);

        Assert.Equal(PayProductEnum.Diamond_60, pay.GetProductIdEnumByProductId(diamonds));
        Assert.Equal(monthCard, pay.GetProductIdByProductIdEnum(PayProductEnum.MonthCard_Id));
        Assert.Equal(price, pay.GetPriceByProductID(diamonds));

        // Reflection gathers the ids from fields and properties alike. Comparing them with the
        // table's keys finds an id without a row as well as a row without an id.
        var ids = typeof(ProductOrderID).GetFields().Select(field => field.GetValue(null))
            .Concat(typeof(ProductOrderID).GetProperties().Select(property => property.GetValue(null))).Cast<string>().ToHashSet();
        Assert.Equal(ids.Order(), ProductTable.Rows.Keys.Order());
        Assert.All(ids, id => Assert.NotEqual("", pay.GetPriceByProductID(id)));
        Assert.All(ProductTable.Rows.Values, row => Assert.True(Enum.TryParse<ProductHandler>(row.Handler, out _), row.Handler));
        // The lowest enum value is left out. DefaultIfEmpty puts a default item into an empty
        // list, so a scene without offers fails instead of passing unseen.
        Assert.All(Enum.GetValues<PushScene>().Skip(1), scene =>
            Assert.DoesNotContain(PlayerHierarchyHelper.GetPushProducts(scene).DefaultIfEmpty(), offer => offer.Id == 0));

        // The fixed badges on these two say 80 % and 90 %; Chinese counts the tenths that are paid.
        Assert.Equal(cardDiscount, pay.CalculateDiscountRate(ProductOrderID.MonthcCardSourcePricePackageId, monthCard));
        Assert.Equal(superDiscount, pay.CalculateDiscountRate(ProductOrderID.SpecialPackageSource, ProductOrderID.SpecialPackage));
    }
}
