using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The packs for money: one in each period, with its model for coins and some goods.</summary>
internal sealed class ChampionshipPacks(Player player, Championship championship)
{
    private const string PackHandler = "ChampionshipGift";
    private const int Owned = 1;

    private readonly Receipts receipts = new(player);

    /// <summary>Whether this period's pack is paid for.</summary>
    public bool IsBought => receipts.All().Exists(receipt => receipt.Made >= championship.Period.Start && IsPack(player, receipt.Product));

    /// <summary>The first pack that is paid for and was not claimed; 0 for none.</summary>
    public int Unclaimed => receipts.All().Find(receipt => !receipt.IsClaimed && IsPack(player, receipt.Product))?.Product ?? 0;

    public static bool IsSoldOut(Player player, int product)
    {
        if (!IsPack(player, product)) return false;

        var round = Calendar.RoundOf(player, ActivityOpenStateType.Championships);
        return !round.IsRunning || new ChampionshipPacks(player, new Championship(player, round)).IsBought;
    }

    public ChampionshipsSaleGiftData Describe() => new(championship.Period.Number, IsBought ? 1 : 0);

    /// <summary>Gives what was paid for, once for each receipt.</summary>
    public Reply<ChampionshipsSaleGiftRewardData> Claim(ChampionshipsSaleGiftRewardReq request)
    {
        if (!IsPack(player, request.payProductEnum)) return NetWorkErrorCode.INVALID_PARAM;

        List<ChampionshipsGiftRewardItem> rewards = [];
        if (receipts.TryClaim(request.payProductEnum)) rewards = Unpack(request.payProductEnum, request.unlockModeList);
        return new ChampionshipsSaleGiftRewardData(request.payProductEnum, rewards, championship.Bill.Totals);
    }

    private static bool IsPack(Player player, int product) => ReceiptMessages.ProductOf(player, product) is { Handler: PackHandler };

    /// <param name="models">Those of the period in which the pack was bought.</param>
    private List<ChampionshipsGiftRewardItem> Unpack(int product, List<ChampionshipsUnlockModel> models)
    {
        List<ChampionshipsGiftRewardItem> rewards = [];
        var known = models.Find(each => ChampionshipDeal.IsSold(player, each.modelId));
        var model = known?.modelId ?? championship.State.Scores.Keys.LastOrDefault(each => ChampionshipDeal.IsSold(player, each));
        if (model > 0)
        {
            var isNew = Unlocks.GrantLevel(player, model) && known is not { type: Owned };
            var replacement = isNew ? 0 : championship.Rules.ModelReplacement;
            if (replacement > 0) championship.Bill.Give(replacement, 1);
            rewards.Add(new(ChampionshipsGiftRewardItem.Level, model, 1, replacement));
        }

        foreach (var item in StoreGoods.Team(player, ReceiptMessages.ProductOf(player, product)!.RewardID))
        {
            championship.Bill.Give(item.itemId, item.itemNum);
            rewards.Add(new(ChampionshipsGiftRewardItem.Goods, item.itemId, item.itemNum, 0));
        }

        return rewards;
    }
}
