using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A player's state of a fund: its purchase pays at once, and each following day can be claimed until all days are paid.</summary>
internal sealed class Fund(Player player, GiftPackage_fund row)
{
    private const int NotBought = 0;
    private const int ClaimedToday = 2;
    private const int ClaimWaiting = 3;

    private readonly List<Receipt> receipts = new Receipts(player).Of(row.Price);

    public GiftPackage_fund Row => row;

    public bool WasBought => receipts.Count > 0;

    public bool CanBuy => DaysLeft == 0 && PurchasesLeft != 0;

    public bool CanClaim => DaysLeft > 0 && StoreCalendar.Today(player) > LastPaidDay;

    public GiftTypeData Data => new()
    {
        id = row.Id,
        type = CanClaim ? ClaimWaiting : CanBuy ? NotBought : ClaimedToday,
        surplusTime = DaysLeft,
        surplusSum = PurchasesLeft,
    };

    private string NoteName => $"fund/{row.Id}";

    private PurchaseCount Claims => player.Note<PurchaseCount>(NoteName);

    private int DaysLeft => Math.Max((receipts.Count * row.CycleDays) - Claims.Count, 0);

    private int PurchasesLeft => row.BuyLimit < 0 ? -1 : Math.Max(row.BuyLimit - receipts.Count, 0);

    private int LastPaidDay => Math.Max(Claims.Period, StoreCalendar.Of(player).DayOf(receipts[^1].Made));

    public static List<Fund> All(Player player) =>
        [.. player.Tables.Rows<GiftPackage_fund>().Where(row => row.IsRemove == 0).Select(row => new Fund(player, row))];

    public List<CBagItem> Claim()
    {
        player.Keep(NoteName, new PurchaseCount { Period = StoreCalendar.Today(player), Count = Claims.Count + 1 });
        return StoreGoods.Add(player, StoreGoods.Team(player, row.RewardDailyGoodsTeam));
    }
}
