/*
 * Shows the prizes of the free pack and claims it on a click. The request goes through
 * GiftManager, and its answer arrives in OnReply by the ReturnGiftAnswered event. Success or an
 * earlier claim closes the panel with a message; any other code is told and leaves it open.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Gives the free pack to a player who has come back.</summary>
public sealed class ReturnGiftPanel : Component
{
    private const ReturnGiftType Pack = ReturnGiftType.ReturnGiftPackage;

    public GoodsTiles Rewards = null!;

    private static GiftManager Gifts => GiftManager.Instance;

    public void OnReceiveBtnCallBack()
    {
        if (IsOnline) Gifts.RequestReturnGiftResData();
        else Tell(Texts.Get(TextId.NoNetwork));
    }

    public void OnCloseBtnCallBack() => Panels.HideUI(GameState.ReturnGiftPackagePanel);

    protected override void OnCreated()
    {
        Rewards.Show(Pack);
        // Set on opening, whether or not the player then claims the pack.
        Gifts.SetIsShowReturnGiftPackage(true);
        PlaySound("gift");
        this.Listen(Gifts.ReturnGiftAnswered, OnReply);
    }

    private void OnReply(RemoteCallBackState state, GiftManagerReturnGiftResData? reply)
    {
        // Without a reply there is no code to judge, so the panel stays as it is.
        if (reply is null) return;
        if (reply.code == NetWorkErrorCode.COMBOS_QIRIGIFT_ERROR) Finish(Texts.Get(TextId.ShopAlreadyClaimed));
        else if (reply.code != NetWorkErrorCode.OK) TellCode(reply.code);
        else
        {
            OstrelMgr.Instance.SendAfData("game_return_freepack", "1");
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.game_return_freepack, 1);
            Finish(Texts.Get(TextId.CharacterGiftReceived), FlyPrizes);
        }
    }

    /// <summary>
    /// Prizes without a goods type, which the tiles may still show, cannot fly and are left out.
    /// </summary>
    private static void FlyPrizes() => Fly(
    [
        .. Gifts.GetGiftByType(Pack)!.Where(prize => prize.IsItemEnable && prize.Goods != 0)
            .Select(prize => new GoodsItemData(prize.Goods, prize.ItemNum)),
    ]);

    private void Finish(string message, Action? onRead = null)
    {
        OnCloseBtnCallBack();
        Tell(message, onRead);
    }
}
