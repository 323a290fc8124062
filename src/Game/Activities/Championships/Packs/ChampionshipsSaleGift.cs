/*
 * Fills one card of a sale panel from a product id: badge, price, and a tile for each model and
 * each goods entry. Show has to run first, because it stores the pack and the panel. A tap on buy
 * only hands the pack to that panel, which talks to the server.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A pack that is on offer: a model and goods, its discount and its price.</summary>
public sealed class ChampionshipsSaleGift : Component
{
    private const int PercentPaid = 20;

    private PayProductEnum pack;
    private ChampionshipsSaleGiftPanel? panel;

    public Text PriceText = null!;
    public Text DisCountText = null!;
    public ChampionshipsSaleGiftItem Model = null!;
    public ChampionshipsSaleGiftItem Item = null!;

    public void Show(PayProductEnum shown, ChampionshipsSaleGiftPanel owner)
    {
        (pack, panel) = (shown, owner);
        DisCountText.Text = Discounts.Badge(PercentPaid);
        PriceLabel.Show(PriceText, pack);
        // The product id is also the key of the config row; without a row the card lists no goods.
        var row = ConfigTables.LocalModelManager.Instance.PlayerHierarchy_Product.GetBeanById((int)pack);
        var goods = row is null ? [] : GoodItemsManager.Instance.ParseGoodsTeamByIdToList(row.RewardID);
        var models = (ChampionshipsManager.Instance.Data?.champShipModel ?? []).Select(model => (PuzzleName)model.modelId);
        Model.ShowCopies(models.Where(ChampionshipModels.IsInPack), (tile, model) => tile.Show(model, default, 1, owner.Tip));
        Item.ShowCopies(goods, (tile, item) => tile.Show(PuzzleName.None, item.Type, item.Count, owner.Tip));
    }

    private void OnBuyBtnClick() => panel.OrNone()?.Buy(pack);
}
