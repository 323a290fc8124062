using Brenvale.Engine;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>What the championships sell for money: a pack in each ranking period, and the whole kit.</summary>
public sealed partial class ChampionshipsManager
{
    private readonly AccountLocal<int> buying = new();

    /// <summary>The server has answered to the claim of a paid pack.</summary>
    public Signal<NetReply<ChampionshipsSaleGiftRewardData>> PackAnswered { get; } = new();

    /// <summary>This period's pack was bought.</summary>
    public bool GetIsBuySaleGift() => Data is { buySaleGiftFlag: 1 };

    /// <summary>The store leaves the failure of this purchase to the pack's own screen.</summary>
    public bool IsBuyingSaleGift(string productId) =>
        buying.Value > 0 && PayMgr.Instance.GetProductIdByProductIdEnum((PayProductEnum)buying.Value) == productId;

    /// <summary>Asks whether a pack can be bought now.</summary>
    public void RequestSaleGiftData(Action<NetReply<ChampionshipsSaleGiftData>> onReply) =>
        Send(NetMessageId.CHAMPSHIP_QUERY_SALEGIFT, Plain, offer => ChampionshipKeys.Room.Value = $"{offer.roomId}", onReply);

    public void BuyPack(PayProductEnum pack)
    {
        buying.Value = (int)pack;
        PackOrders.Start((int)pack, Data?.champShipModel.ConvertAll(model => model.modelId) ?? []);
        PayMgr.Instance.BuyProduct(pack, PurchaseEnterType.None, true, true);
        ChampionshipReports.PackStarted(Data?.champShipModel ?? [], ChampionshipKeys.Room.Value);
    }

    public void EndPurchase() => buying.Value = 0;

    /// <summary>A pack was paid for, now or before a kill.</summary>
    public void BuyGiftSuccess(string productId)
    {
        EndPurchase();
        var product = (int)PayMgr.Instance.GetProductIdEnumByProductId(productId);
        PackOrders.MarkPaid(product);
        if (Player.IsInitSuccessData) Claim(product);
    }

    /// <summary>Claims what was paid for before the player's data was there.</summary>
    public void HandleOnCloudDataComplete() => ClaimPaidPack();

    /// <summary>Opens all models of the kit that a product sells, also of an earlier championship.</summary>
    public void BuyKitSuccess(string productId, bool isRestore)
    {
        if (Rows.Find(row => row.ProductEnumId > 0 && ProductOf(row) == productId) is not { } sold) return;

        var won = Player.LevelsOf((Kit)sold.KitId).Where(each => !Player.GetIsUnlocked(each)).ToList();
        won.ForEach(each => Player.SetUnlockState(each, true));
        if (won.Count > 0) LimitedCollectManager.Instance.SendGetPuzzle(won.ConvertAll(each => (int)each));
        Changed.Raise();
    }

    private static ChampionshipsUnlockModel Describe(int model) =>
        new(model, ChampionshipModels.IsOwned((PuzzleName)model) ? 1 : 0);

    /// <summary>An order can be missing on a new device; the server knows the receipt.</summary>
    private void ClaimPaidPack()
    {
        if ((PackOrders.FirstPaid ?? Data?.unclaimedPack) is > 0 and var product) Claim(product);
    }

    /// <summary>The server gives the pack once for each receipt, however often it is claimed.</summary>
    private void Claim(int product) => PaidPacks.Claim<ChampionshipsSaleGiftRewardData>(
        NetMessageId.CHAMPSHIP_SALEGIFT_REWARD,
        () => new ChampionshipsSaleGiftRewardReq(
            ActivityId,
            long.TryParse(ChampionshipKeys.Room.Value, out var room) ? room : 0,
            product,
            [.. ModelsOf(product).Select(Describe)]),
        reply => OnPack(product, reply));

    private IEnumerable<int> ModelsOf(int product) =>
        PackOrders.LevelsOf(product) is { Count: > 0 } levels ? levels : (Data?.champShipModel ?? []).Select(model => model.modelId);

    private void OnPack(int product, NetReply<ChampionshipsSaleGiftRewardData> reply)
    {
        if (reply.IsOk)
        {
            PackOrders.Remove(product);
            Data?.unclaimedPack = 0;
            var models = reply.Data.champShipRewardList.FindAll(each => each.type == ChampionshipsGiftRewardItem.Level)
                .ConvertAll(each => each.typeId);
            models.ForEach(Unlock);
            if (models.Count > 0) LimitedCollectManager.Instance.SendGetPuzzle(models);
            if (reply.Data.champShipRewardList.Count > 0) Data?.buySaleGiftFlag = 1;
            Changed.Raise();
        }

        PackAnswered.Raise(reply);
        if (reply.IsOk) ClaimPaidPack();
    }
}
