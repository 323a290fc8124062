/*
 * Shows the icon and name of some goods and a row for each way to get them. The ways come as an id
 * list from GoodItemsManager, and each row is a TimeTicketHowToGetItem that leads to its store.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Lists the ways to get the goods that it is given, as the goods table names them.</summary>
public sealed class TimeTicketHowToGetDialog : DataPanelBase
{
    public Image ItemImage = null!;
    public Text ItemNameText = null!;
    public TimeTicketHowToGetItem HowToGetItemPrefab = null!;

    public static void Show() =>
        UIManager.Instance.ShowUIWithInputData(GameState.TimeTicketHowToGetDialog, UIGroup.SECOND, GoodsType.DailyGachaTimeTicket);

    public override void Init(object? data)
    {
        // Missing data, or data of another type, falls back to the time ticket.
        var goods = data as GoodsType? ?? GoodsType.DailyGachaTimeTicket;
        ItemImage.Sprite = RewardPicture.IconOf(goods);
        ItemNameText.Text = GoodItemsManager.Instance.GetIconName(goods);
        var ways = IdList.Parse(GoodItemsManager.Instance.GetGoodsGetMannerByGoodType(goods));
        // An id that the row has no case for still gets a row, with an empty name and a disabled
        // button.
        HowToGetItemPrefab.ShowCopies(ways, (row, way) => row.Init((CharacterGetManner)way));
    }

    public override void Reset()
    {
    }

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.TimeTicketHowToGetDialog);
}
