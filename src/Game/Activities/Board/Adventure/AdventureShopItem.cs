/*
 * Shows one shop entry and passes a click on its button back to the owner. Show both fills the
 * texts and binds the entry to the click, so calling it again with newer data replaces both.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Board;

/// <summary>One entry of the adventure shop.</summary>
public sealed class AdventureShopItem : Component
{
    private const int Daily = 1, Weekly = 2;

    /// <summary>
    /// Does nothing until Show has bound an entry, so an early click needs no null check.
    /// </summary>
    private Action buy = () => { };

    public Text Title = null!;
    public RewardPicture Icon = null!;
    public Text Count = null!;
    public Text LimitText = null!;
    public Text Price = null!;
    public Button BuyBtn = null!;

    public void Show(AdventureShopItemData item, Action<AdventureShopItemData> onBuy)
    {
        buy = () => onBuy(item);
        Title.Text = GoodItemsManager.Instance.GetIconName((GoodsType)item.goodsId);
        Icon.ShowGoods((GoodsType)item.goodsId);
        Count.Text = $"×{item.rewardNum}";
        // A negative total means no limit, hence no text. With 2 of 5 left, daily and weekly
        // entries show 2/5 and other cycles only the 2.
        LimitText.Text = item.totalSum < 0 ? "" : item.cycleType switch
        {
            Daily => Texts.Get(TextId.StoreLeftToday, $"{item.surplusSum}/{item.totalSum}"),
            Weekly => Texts.Get(TextId.StoreLeftThisWeek, $"{item.surplusSum}/{item.totalSum}"),
            _ => $"{Texts.Get(TextId.StoreLeft)} {item.surplusSum}",
        };
        // An entry without a cost shows an empty price.
        Price.Text = $"{item.costItemList.FirstOrDefault()?.itemNum}";
        BuyBtn.Interactable = item.totalSum < 0 || item.surplusSum > 0;
    }

    private void OnClickBuy() => buy();
}
