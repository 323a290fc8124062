/*
 * Leads a purchase from the pack's card to its rewards. Buy asks the server, OnChecked turns the
 * reply into a refusal, a toast or the payment, and OnPack or OnPayFailed hears how it ended.
 * Rewards appear first as one list, then the new models one after another. The purchase under way
 * is kept by the manager, which is told when it fails and when the panel goes.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Sells this period's pack. Some championships offer a smaller and a larger one side by side.</summary>
public sealed class ChampionshipsSaleGiftPanel : Component
{
    /// <summary>The state that shows this panel.</summary>
    public GameState Panel;

    /// <summary>How many packs it has room for.</summary>
    public int Offers = 1;

    public ChampionshipsSaleGift Offer = null!;
    public RewardTip Tip = null!;

    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// Fewer than two packs, none included, open the plain panel; two or more open the new one.
    /// </summary>
    public static void Open() =>
        Ui.ShowUI(Manager.Packs.Count < 2 ? GameState.ChampionshipsSaleGiftPanel : GameState.ChampionshipsNewSaleGiftPanel);

    /// <summary>The server is asked first whether the pack can still be bought.</summary>
    internal void Buy(PayProductEnum pack)
    {
        if (Manager.GetIsBuySaleGift()) HomeUi.Toast(TextId.OwnedAlready);
        else Manager.RequestSaleGiftData(reply => OnChecked(pack, reply));
    }

    protected override void OnStart()
    {
        this.Listen(Manager.PackAnswered, OnPack);
        this.Listen(PlayerDataManager.Instance.PaymentFailed, OnPayFailed);
        // Packs beyond Offers are left out: with room for one and two packs on sale, just the
        // first gets a card.
        Offer.ShowCopies(Manager.Packs.Take(Offers), (card, pack) => card.Show(pack, this));
    }

    protected override void OnDestroyed() => Manager.EndPurchase();

    /// <summary>
    /// Shows one model, and its callback takes the next from the same queue, so the panels come in
    /// turn; an empty queue ends the chain.
    /// </summary>
    private static void ShowModels(Queue<PuzzleName> models)
    {
        if (!models.TryDequeue(out var model)) return;

        var won = new CommonRewardKitDataParam(model, () => ShowModels(models));
        Ui.ShowUIWithInputData(GameState.CommonRewardKitPanel, UIGroup.SECOND, won);
    }

    private static CommonRewardInfoData Describe(ChampionshipsGiftRewardItem item) => item.type == ChampionshipsGiftRewardItem.Level
        ? new(CommonRewardInfoType.Puzzle, item.typeId, item.typeValue, newItemId: item.typeIdToId, newNum: 1)
        : new(CommonRewardInfoType.Goods, item.typeId, item.typeValue);

    private void OnChecked(PayProductEnum pack, NetReply<ChampionshipsSaleGiftData> reply)
    {
        if (this == null) return;

        // Zero stands for no refusal, so codes that are not listed go on to the general check
        // below.
        var refusal = reply.Code switch
        {
            NetWorkErrorCode.CHAMPIONSHIP_PACK_WITHDRAWN => TextId.PackWithdrawn,
            NetWorkErrorCode.CHAMPIONSHIP_PACK_BOUGHT => TextId.PackBought,
            NetWorkErrorCode.CHAMPIONSHIP_PACK_REPLACED => TextId.PackReplaced,
            _ => 0,
        };
        if (refusal > 0) ActivityDialogs.Tell(Texts.Get(refusal), LeaveForNews);
        else if (!ActivityDialogs.Accept(reply)) return;
        else if (reply.Data!.buySaleGiftFlag == 1) HomeUi.Toast(TextId.OwnedAlready);
        else Manager.BuyPack(pack);
    }

    private void LeaveForNews()
    {
        OnCloseBtnClick();
        OverallActivityManager.Instance.RefreshOverallActivity();
    }

    private void OnPack(NetReply<ChampionshipsSaleGiftRewardData> reply)
    {
        if (!ActivityDialogs.Accept(reply) || reply.Data!.champShipRewardList.Count == 0) return;

        OnCloseBtnClick();
        var rewards = reply.Data.champShipRewardList;
        // The query runs only when the list's callback builds the queue, so kits are looked up
        // then. Entries with a typeIdToId other than 0 and models without a kit get no panel of
        // their own.
        var models = rewards.Where(item => item is { type: ChampionshipsGiftRewardItem.Level, typeIdToId: 0 })
            .Select(item => (PuzzleName)item.typeId)
            .Where(model => PlayerDataManager.Instance.GetKitByPuzzleName(model) != Kit.None);
        Ui.ShowUIWithInputData(GameState.CommonRewardInfoPanel, UIGroup.SECOND, new CommonRewardInfoParam
        {
            CommonRewardInfoDatas = rewards.ConvertAll(Describe),
            CommonRewardCallBack = _ => ShowModels(new(models)),
        });
    }

    private void OnPayFailed(string productId, int status, int isClientSuccess)
    {
        if (!Manager.IsBuyingSaleGift(productId)) return;

        Manager.EndPurchase();
        // A cancelled payment with isClientSuccess 0 gets the plain message; with 1, or with a
        // status not listed here, the player also reads that the purchase may still arrive.
        var mayArrive = isClientSuccess == 1 || status is not (PayStatus.Cancelled or PayStatus.Restoring or PayStatus.NoStoreService);
        HomeUi.Tell(Texts.Get(TextId.PurchaseFailed) + (mayArrive ? "\n" + Texts.Get(TextId.PurchaseMayArrive) : ""));
    }

    private void OnCloseBtnClick() => HomeUi.Close(Panel);
}
