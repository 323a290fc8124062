using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Asks before diamonds are spent, and offers more when they are short.</summary>
internal static class DiamondPayment
{
    public static void Confirm(string question, int price, Action pay) => HomeUi.Ask(question, () =>
    {
        if (PlayerDataManager.Instance.CanPay(GoodsType.Diamond, price)) pay();
        else Offer(price, () => Confirm(question, price, pay));
    });

    /// <summary>After a refusal: the player has spent diamonds on another device that are still counted here.</summary>
    public static void TellAndOffer(int price) => ActivityDialogs.Tell(Texts.Get(TextId.GoodsTooFewDiamonds), () => Offer(price));

    public static void Offer(int price, Action? onBought = null) => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        price, buySuccessCallBack: onBought, pushScene: PushScene.Fortune_BuyDiamond, uiGroup: UIGroup.SECOND);
}
