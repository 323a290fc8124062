/*
 * Stands between a tap and a paid draw. Confirm draws at once if the card is free, asks if the
 * player still wants to be asked, and otherwise compares the diamonds with the price.
 * OfferDiamonds opens the purchase dialog and, after a purchase, lets diamonds fly to the strip on
 * top if there is one.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>Asks before diamonds are spent on cards, and offers more when they are short.</summary>
internal static class LotteryPayment
{
    public static void Confirm(LotteryDrawType type, int price, Action draw)
    {
        // Single cards and the whole board remember the tick separately, so silencing one question
        // leaves the other.
        var noMoreTip = type.IsAll ? LotteryKeys.AllOpenNoMoreTip : LotteryKeys.SingleNoMoreTip;
        // The question comes without a look at the diamonds; if they are short, the reply to the
        // draw tells, and the panel then makes the offer.
        if (type == LotteryDrawType.OneFree) draw();
        else if (!noMoreTip.Value) Ask(Texts.Get(type.IsAll ? TextId.LotteryTurnAll : TextId.LotteryTurnOne, price), noMoreTip, draw);
        else if (DrawGoods.CountOf(GoodsType.Diamond) < price) OfferDiamonds(price);
        else draw();
    }

    public static void OfferDiamonds(int price) => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        price,
        buySuccessCallBack: () => CharacterLotteryManager.Instance.TopInfo.OrNone()?.Fly(GoodsType.Diamond, price),
        pushScene: PushScene.Fortune_BuyDiamond,
        uiGroup: UIGroup.SECOND);

    private static void Ask(string question, StoredBool noMoreTip, Action draw)
    {
        var isTicked = false;
        UIManager.Instance.ShowCommonTwoConfirmDialog(
            question, Texts.Get(TextId.LotteryDontAskAgain), sureAction: OnSure, tipsClickAction: ticked => isTicked = ticked);

        void OnSure()
        {
            // The tick is stored only if the player agrees, so a cancelled dialog changes nothing.
            if (isTicked) noMoreTip.Value = true;
            draw();
        }
    }
}
