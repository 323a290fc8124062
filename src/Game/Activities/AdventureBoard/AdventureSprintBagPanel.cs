/*
 * Shows the goods and price of the sprint bag and starts its purchase. Success comes back through
 * PurchaseSucceeded, upon which the panel closes and the goods fly; this is display only, as
 * AdventureManager's product grant books them.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>Sells a large bag of dice in the last two weeks.</summary>
public sealed class AdventureSprintBagPanel : Component
{
    private const int OfferedDays = 14;
    private const PayProductEnum Product = PayProductEnum.AdventureSprintBag;

    public GoodsTile Item = null!;
    public Text PriceText = null!;

    /// <summary>
    /// True from exactly 14 days before the end until the event is over; false when no end is
    /// known.
    /// </summary>
    public static bool IsOffered => AdventureManager.Instance.End is { IsOver: false } end && end.Left <= TimeSpan.FromDays(OfferedDays);

    private static string ProductId => PayMgr.Instance.GetProductIdByProductIdEnum(Product);

    private static List<CBagItem> Goods =>
    [
        .. GoodItemsManager.Instance.ParseGoodsTeamByIdToDic(ProductTable.Find(ProductId)?.RewardID ?? 0)
            .Select(goods => new CBagItem { itemId = (int)goods.Key, itemNum = goods.Value }),
    ];

    protected override void OnStart()
    {
        this.Listen(PayMgr.Instance.PurchaseSucceeded, product =>
        {
            // The signal names whichever product was bought, so others must be passed over.
            if (product == ProductId) OnBought();
        });
        Item.ShowCopies(Goods, (tile, item) => tile.Show((GoodsType)item.itemId, item.itemNum));
        PriceText.Text = PayMgr.Instance.GetPriceByProductID(ProductId);
    }

    private void OnClickBuyClick() => PayMgr.Instance.BuyProduct(Product, PurchaseEnterType.None, false, true);

    private void OnBought()
    {
        Close();
        // Goods is read from the tables, not from the panel, so it can be worked out after
        // closing.
        EventFlights.Fly(Goods);
    }

    private void Close() => HomeUi.Close(GameState.AdventureSprintBagPanel);
}
