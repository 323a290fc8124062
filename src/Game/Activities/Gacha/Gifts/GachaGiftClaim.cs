/*
 * Sends the claim for one gift and carries the reply through to a reward screen. On success Send
 * closes the piece chooser, marks the gift as claimed, lets Receive book and show the reward, and
 * then calls onClaimed. Booked prizes go to the single-draw screen; without them, Listed describes
 * the goods for the dialog.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Claims a gift of the track, books it and shows it.</summary>
internal static class GachaGiftClaim
{
    private static GachaManager Gacha => GachaManager.Instance;

    /// <summary>A box opens like a single draw, under states of its own.</summary>
    public static DrawSetup BoxSetup => Gacha.Setup with { KitProgressPanel = GameState.GachaGiftRewardKitPanel };

    /// <param name="choice">Rows of the bag of universal pieces with their counts; empty for other gifts.</param>
    /// <param name="onRefused">The list is out of date.</param>
    public static void Send(GachaGiftLook look, List<CBagItem> choice, Action onClaimed, Action onRefused) =>
        Gacha.Request<GiftRewardData>(NetMessageId.GACHA_GET_GIFT_REWARD, new GiftRewardReqData(look.Gift.id, choice), reward =>
        {
            CloseChoice(true);
            // Set on the caller's own gift object, so that onClaimed can redraw the track without
            // asking for the list again.
            look.Gift.status = GachaGiftStatus.Claimed;
            Receive(look, choice, reward);
            onClaimed();
        }, reply =>
        {
            CloseChoice(false);
            // Other failures only close the chooser and leave the list as it is.
            if (reply.IsRefused) onRefused();
        }, scenes: new(Tips: Gacha.Setup.TipsScene));

    private static void Receive(GachaGiftLook look, List<CBagItem> choice, GiftRewardData reward)
    {
        var prizes = PrizeBooking.Book(BoxSetup, reward.hunchItem is { } content ? [content] : [], reward.changeItemList);
        // The changed items only tell whether tickets were among the goods; the number reported is
        // the gift's own count.
        if (reward.changeItemList.Exists(total => total.itemId == (int)Gacha.Setup.Ticket))
            GachaReports.Tickets(GachaReports.Gift, look.Count);

        var ui = UIManager.Instance;
        if (prizes.Count > 0) ui.ShowUIWithInputData(GameState.GachaGiftSinglePanel, UIGroup.SECOND, new DrawResult(BoxSetup, prizes));
        else ui.ShowUIWithInputData(GameState.GachaGiftGotRewardDialogPanel, UIGroup.SECOND, Listed(look, choice, reward).ToList());
    }

    private static IEnumerable<CommonRewardInfoData> Listed(GachaGiftLook look, List<CBagItem> choice, GiftRewardData reward)
    {
        // A chosen item names a row of the bag table, and the goods id is that row's VarId. A
        // missing row gives id 0.
        if (choice.Count > 0)
            return choice.Select(item =>
                Goods(LocalModelManager.Instance.Goods_RandomBag.GetBeanById(item.itemId)?.VarId ?? 0, item.itemNum));
        return look.Rewards.Select(each => Goods((int)look.GoodsOf(each.Type), each.Count));

        CommonRewardInfoData Goods(int id, int count)
        {
            // Flower data is matched by goods id; goods without it get 0 for both extra values.
            var flowers = reward.giftFlowerDataList.Find(each => each.itemId == id);
            return new(CommonRewardInfoType.Goods, id, count, newItemId: flowers?.oldIdAndNewId ?? 0, newNum: flowers?.flowerSum ?? 0);
        }
    }

    /// <summary>
    /// Does nothing when the chooser is not open, as with gifts that offer no choice.
    /// </summary>
    private static void CloseChoice(bool isSuccess) =>
        HomeUi.Find<CharactorUnivPieceSelfChosePanel>(GameState.CharactorUnivPieceSelfChosePanel)
            .OrNone()?.CloseWithRewardType(1, isSuccess);
}
