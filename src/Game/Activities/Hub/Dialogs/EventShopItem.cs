/*
 * Fills one shop card from an entry and hands the click to the action that came with it; the card
 * checks what is left of the limit, not whether the player has enough tokens.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>One entry of an event's shop.</summary>
public sealed class EventShopItem : Component
{
    private const int Daily = 1, Weekly = 2;

    private Action buy = () => { };

    public Text Title = null!;
    public RewardPicture Icon = null!;
    public Text Count = null!;
    public Text LimitText = null!;
    public Text Price = null!;
    public Button BuyBtn = null!;

    public void Show(EventShopEntry entry, Action onBuy)
    {
        var goods = (GoodsType)entry.Goods.itemId;
        buy = onBuy;
        Title.Text = GoodItemsManager.Instance.GetIconName(goods);
        Icon.ShowGoods(goods);
        Count.Text = Texts.Times(entry.Goods.itemNum);
        // With 2 left of 5, daily and weekly goods show 2/5 and others just 2; without a limit the
        // text is empty.
        LimitText.Text = entry.Limit <= 0 ? "" : entry.Cycle switch
        {
            Daily => Texts.Get(TextId.StoreLeftToday, $"{entry.Left}/{entry.Limit}"),
            Weekly => Texts.Get(TextId.StoreLeftThisWeek, $"{entry.Left}/{entry.Limit}"),
            _ => Texts.Labelled(TextId.StoreLeft, entry.Left),
        };
        Price.Text = Texts.Number(entry.Price);
        // Goods without a limit can be bought whatever Left says.
        BuyBtn.Interactable = entry.Limit <= 0 || entry.Left > 0;
    }

    private void OnClickBuy() => buy();
}
