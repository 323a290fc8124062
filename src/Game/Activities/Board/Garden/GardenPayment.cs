using Brenvale.Game.Home;
using Brenvale.Game.Player;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>Asks before diamonds are spent on the garden, and offers more when they are short.</summary>
internal static class GardenPayment
{
    public static void Confirm(string question, int price, Action pay) => HomeUi.Ask(question, () =>
    {
        if (PlayerDataManager.Instance.GetGoods(GoodsType.Diamond) >= price) pay();
        else OfferDiamonds(price, () => Confirm(question, price, pay));
    });

    private static void OfferDiamonds(int price, Action onBought) => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        price, buySuccessCallBack: onBought, pushScene: PushScene.Fortune_BuyDiamond, uiGroup: UIGroup.SECOND);
}
