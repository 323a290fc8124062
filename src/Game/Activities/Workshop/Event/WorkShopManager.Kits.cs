/*
 * Answers questions about kits, prices and purchases from the season's table row and the
 * activity's state, and books what purchases and mails bring. CurKit is the pivot: any other kit
 * counts as ended with no time left, and its finish is read from the player's levels instead of
 * the workshop's models. Buying the kit unlocks its missing levels directly. Mails pass through
 * GoodsOfMail, whose goods AddData adds and CoverData treats as the totals to reach.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>What the catalogue, the store, mails and the welfare ask of the workshop.</summary>
public sealed partial class WorkShopManager
{
    /// <summary>
    /// RequestConsumeTickets passes this scene when the ticket is paid with coins, and 0 for the
    /// other ticket types.
    /// </summary>
    private const int CoinsForTickets = (int)ThinkingCoinsConsumeScene.Coins_WorkShopTicket;
    private const int CoinPackage = 32000;
    private const int RoundsOfBoughtKit = 100;

    private Kit CurKit => (Kit)GetLevelKitId();

    /// <summary>The kit of the table before the server has told it.</summary>
    public override int GetLevelKitId() => base.GetLevelKitId() is > 0 and var kit ? kit : Season?.KitId ?? 0;

    public bool IsFirstParticipation() => WorkShopKeys.VisitCount.Value == 0;

    public void AddParticipationCount() => WorkShopKeys.VisitCount.Value++;

    /// <summary>The server's state comes with the first visit.</summary>
    public void ResetDataFromServer()
    {
    }

    /// <summary>
    /// Looks through the rows of all seasons, so the kits of earlier seasons still count as
    /// workshop kits.
    /// </summary>
    public bool IsWorkShopKit(Kit kit) =>
        LocalModelManager.Instance.WorkShopConfig_WorkShopActivityItem.GetAllBeans().Exists(season => season.KitId == (int)kit);

    public bool IsKitActivated(Kit kit) => kit == CurKit && IsActivated();

    /// <summary>
    /// A kit that was never the workshop's also reads as ended, which is why RunOf asks
    /// IsWorkShopKit first.
    /// </summary>
    public bool IsKitEnded(Kit kit) => kit != CurKit || IsEnd();

    /// <summary>
    /// The current kit is finished with its models. Another season's kit is finished when no level
    /// is found for it, and a kit from outside the workshop counts as finished at once.
    /// </summary>
    public bool IsKitFinished(Kit kit) =>
        kit == CurKit ? IsFinished() : !IsWorkShopKit(kit) || Player.GetFirstUnlockLevelByKit(kit) == PuzzleName.None;

    public TimeSpan LeftTimeOfKit(Kit kit) => kit == CurKit ? TimeSpan.FromMilliseconds(GetLeftTime()) : TimeSpan.Zero;

    public string GetCurrentProductId() => PayMgr.Instance.GetProductIdByProductIdEnum((PayProductEnum)(Season?.ProductEnumId ?? 0));

    public int GetLevelKitBuyType() => Season?.BuyType ?? 0;

    public int GetLevelKitBuyGoodsId() => Season?.BuyValueId ?? 0;

    public int GetLevelKitBuyValue() => DiamondConfigManager.Instance.GetDiamondCostNumById(GetLevelKitBuyGoodsId());

    public void BuyWorkShopKitSuccess(string? productId, bool isRestore)
    {
        PrizeBooking.UnlockMissing(Player.GetKitLevelList(CurKit));
        // The count is overwritten, not raised: after 7 rounds a purchase leaves 100, not 107, and
        // GetParticipationTimes reports that. A restore keeps the stored count.
        if (!isRestore) WorkShopKeys.RoundCount.Value = RoundsOfBoughtKit;
    }

    /// <summary>The server gives what is in the speed-up pack with its next reply.</summary>
    public void ReceiveSpeedUpPackage() => Refresh();

    public void ReceiveCoinPackage() =>
        Player.AddGoods(GoodsType.Coin, CoinPackage, scene: (int)ThinkingCoinsProductScene.Coins_WorkShopCoinGiftScene);

    /// <summary>The word for the season in reports.</summary>
    public string GetReportKeyWords() => Season?.KeyWords ?? "";

    public string GetReportUnlockKeyWords() => GetReportKeyWords();

    /// <summary>
    /// Chosen by kit id, so a new season's kit reports the common scene until it has a case here.
    /// </summary>
    public InterstitialScene GetInterstitialScene() => GetLevelKitId() switch
    {
        28 => InterstitialScene.WorkshopGameFinished,
        33 => InterstitialScene.WorkshopGameFinished_Prague,
        40 => InterstitialScene.WorkshopGameFinished_Lion,
        _ => InterstitialScene.WorkshopGameFinished_Common,
    };

    public int GetParticipationTimes() => WorkShopKeys.RoundCount.Value;

    public string GetLastTime() => U2TimeUtils.TimeLeft(LeftTimeOfKit(CurKit));

    public string GetWelfareDataKey() => WorkShopKeys.OfSeason(WorkShopKeys.Welfare);

    public bool IsActFinished() => IsFinished();

    public string GetIconName(int itemId) => GoodItemsManager.Instance.GetIconName((GoodsType)itemId);

    /// <summary>Reward mails give tickets and fragments by the stored keys of earlier versions.</summary>
    public void AddData(string key, string value)
    {
        foreach (var (goods, count) in GoodsOfMail(key, value)) Player.AddGoods(goods, count);
    }

    /// <summary>Repair mails set them.</summary>
    public void CoverData(string key, string value)
    {
        foreach (var (goods, count) in GoodsOfMail(key, value))
        {
            // The mail names the total to end with: with 5 held, a value of 8 adds 3 and a value
            // of 2 takes 3. A negative value counts as 0, so it takes all that is held.
            var change = Math.Max(count, 0) - Player.GetGoods(goods);
            if (change > 0) Player.AddGoods(goods, change);
            else Player.CostGoods(goods, -change);
        }
    }

    /// <summary>
    /// A ticket mail holds a bare number, so the goods id is put in front to give the parser the
    /// same kind of text as a storage mail. Both keys carry the current season's number; a mail
    /// with any other key hands the parser an empty text.
    /// </summary>
    private static OrderedDictionary<GoodsType, int> GoodsOfMail(string key, string value) => WelfareRewards.Parse(
        key == WorkShopKeys.OfSeason("WorkShopTodayFreeTicketCountKey") ? $"{(int)GoodsType.WorkShopTicket}_{value}"
            : key == WorkShopKeys.OfSeason("WorkShopRewardStorage") ? value : "");
}
