using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A player's state of a fund: its purchase pays at once, and each following day can be claimed until all days are paid.</summary>
/// <param name="limitStart">From when its purchases count towards its limit.</param>
internal sealed class Fund(Player player, GiftPackage_fund row, DateTimeOffset limitStart = default)
{
    private const int FestivalCard = 4;
    private const int NotBought = 0;
    private const int ClaimedToday = 2;
    private const int ClaimWaiting = 3;

    private readonly List<Receipt> receipts = new Receipts(player).Of(row.Price);

    public GiftPackage_fund Row => row;

    public bool WasBought => receipts.Count > 0;

    /// <summary>Whether a purchase counts towards the limit.</summary>
    public bool WasBoughtLately => CountedPurchases > 0;

    public int DaysLeft => Math.Max((receipts.Count * row.CycleDays) - Claims.Count, 0);

    public bool CanBuy => DaysLeft == 0 && PurchasesLeft != 0;

    public bool CanClaim => DaysLeft > 0 && !IsPaidToday;

    public GiftTypeData Data => new()
    {
        id = row.Id,
        type = CanClaim ? ClaimWaiting : CanBuy ? NotBought : ClaimedToday,
        surplusTime = DaysLeft,
        surplusSum = PurchasesLeft,
    };

    private string NoteName => $"fund/{row.Id}";

    private PaidPeriods Claims => player.Note<PaidPeriods>(NoteName);

    private int CountedPurchases => receipts.Count(receipt => receipt.Made >= limitStart);

    private int PurchasesLeft => row.BuyLimit < 0 ? -1 : Math.Max(row.BuyLimit - CountedPurchases, 0);

    private bool IsPaidToday => Claims.Period == player.Today || player.Days.Of(receipts[^1].Made) >= player.Today;

    /// <summary>The store's funds.</summary>
    public static List<Fund> All(Player player) =>
        [.. Rows(player).Where(row => row.Type != FestivalCard).Select(row => new Fund(player, row))];

    /// <summary>The festival's diamond cards, which each festival sells anew.</summary>
    public static List<Fund> Cards(Player player, Round festival) =>
        [.. Rows(player).Where(row => row.Type == FestivalCard).Select(row => new Fund(player, row, festival.Start))];

    /// <summary>The fund that a product buys.</summary>
    public static GiftPackage_fund? SoldAs(Player player, int product) => Rows(player).FirstOrDefault(row => row.Price == product);

    /// <summary>Uses up a day, and answers the goods that it pays.</summary>
    public List<CBagItem> TakeDay()
    {
        player.Keep(NoteName, new PaidPeriods { Period = player.Today, Count = Claims.Count + 1 });
        return StoreGoods.Team(player, row.RewardDailyGoodsTeam);
    }

    private static IEnumerable<GiftPackage_fund> Rows(Player player) =>
        player.Tables.Rows<GiftPackage_fund>().Where(row => row.IsRemove == 0);
}
