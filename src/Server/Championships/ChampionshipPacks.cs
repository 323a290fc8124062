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
        if (receipts.Of(request.payProductEnum).Find(receipt => !receipt.IsClaimed) is { } paid)
        {
            receipts.Claim(paid);
            rewards = Unpack(paid, request.unlockModeList);
        }

        return new ChampionshipsSaleGiftRewardData(request.payProductEnum, rewards, championship.Bill.Totals);
    }

    private static bool IsPack(Player player, int product) => ReceiptMessages.ProductOf(player, product) is { Handler: PackHandler };

    /// <summary>The models that were sold in the period in which a pack was bought.</summary>
    private List<int> ModelsOf(Receipt pack)
    {
        var round = Calendar.RoundAt(player, ActivityOpenStateType.Championships, pack.Made);
        var period = ChampionshipPeriod.At(player.Days, round, championship.Rules.Days, pack.Made).Number;
        var models = championship.State.Periods.GetValueOrDefault(period, championship.Current).Scores.Keys;
        return [.. models.Where(model => ChampionshipDeal.IsSold(player, model))];
    }

    /// <param name="named">What the game knows of these models.</param>
    private List<ChampionshipsGiftRewardItem> Unpack(Receipt pack, List<ChampionshipsUnlockModel> named)
    {
        List<ChampionshipsGiftRewardItem> rewards = [];
        var models = ModelsOf(pack);
        var known = named.Find(each => models.Contains(each.modelId));
        var model = known?.modelId ?? models.LastOrDefault();
        if (model > 0)
        {
            var isNew = Unlocks.GrantLevel(player, model) && known is not { type: Owned };
            var replacement = isNew ? 0 : championship.Rules.ModelReplacement;
            if (replacement > 0) championship.Bill.Give(replacement, 1);
            rewards.Add(new(ChampionshipsGiftRewardItem.Level, model, 1, replacement));
        }

        foreach (var item in StoreGoods.Team(player, ReceiptMessages.ProductOf(player, pack.Product)!.RewardID))
        {
            championship.Bill.Give(item.itemId, item.itemNum);
            rewards.Add(new(ChampionshipsGiftRewardItem.Goods, item.itemId, item.itemNum, 0));
        }

        return rewards;
    }
}
