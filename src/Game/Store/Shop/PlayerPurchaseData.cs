/*
 * Keeps the number of purchases of each product in UserData under the product id, and derives from
 * them what the player has paid and which packs the recurring offers sell. InitData sets up the
 * offers when player data is refreshed, and ReportPurchaseInfo updates them after a purchase. Both
 * end in HandlePurchaseActionByPrice, which picks the diamond pack by the sum paid and then lets
 * HandleDelayTipsLogic choose between the two props packs. That choice also depends on how often
 * the larger pack was shown, which ShowInAppPurchase counts.
 */
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>What the player has bought for money, and which packs the recurring offers sell because of it.</summary>
public sealed class PlayerPurchaseData : InnerSingleton<PlayerPurchaseData>
{
    /// <summary>
    /// The two thresholds differ by a cent: a player who has paid exactly 5.98 gets the larger
    /// props pack but still the smaller diamond pack.
    /// </summary>
    private const float LargerPropsFrom = 5.98f;
    private const float MoreDiamondsFrom = 5.99f;
    private const string SmallProps = ProductOrderID.ChanganPackageId1;
    private const string LargeProps = ProductOrderID.ChanganPackageId2;
    private const string RecentTimeKey = "recentbuytime";
    private const string PaySumKey = "PlayerPurchaseData_PaySumUSDValue";

    private static readonly StoredInt purchases = new("buyGoodsSuccessCountKey");
    private static readonly StoredText propsOffer = new("delayTipsInApps");
    /// <summary>
    /// DelayTipsProps is missing here because its offer is kept in propsOffer and follows other
    /// rules.
    /// </summary>
    private readonly Dictionary<InAppPurchaseType, string> diamondOfferKeys = new()
    {
        [InAppPurchaseType.ClimbingTowerDiamondTicket] = "climbingTowerDiamondTicket",
        [InAppPurchaseType.PuzzleModelBuyDiamond] = "puzzleModelBuyDiamond",
        [InAppPurchaseType.jigsawSkipBuyDiamond] = "jigsawSkipBuyDiamond",
    };

    public void Init() => PlayerDataManager.DataRefreshed.Add(InitData);

    public void InitData()
    {
        // The first choice is made once, while nothing is stored. A running month card, an active
        // subscription or a gift package makes the player a paying one here, whereas the later
        // rule in HandleDelayTipsLogic looks at the sum alone.
        if (propsOffer.Value == "")
        {
            var isPaying = GetPaySumUSDValue() >= LargerPropsFrom || VipDataManager.Instance.IsShowMonthTakeEffect()
                || SubscriptionDataManager.Instance.IsActivated() || PlayerData.IsBuyGiftPackage();
            SetDelayTipsPurchaseKey(isPaying ? LargeProps : SmallProps);
        }

        HandlePurchaseActionByPrice();
    }

    /// <summary>The price in US dollars; 0 for an unknown product.</summary>
    public float GetPayInfo(string productId) => ProductTable.Find(productId) is { Status: 0 } row ? row.Price : 0;

    /// <summary>US dollars from all purchases, summed in decimal so that 4.99 and 0.99 reach a threshold of 5.98.</summary>
    public float GetPaySumUSDValue() =>
        (float)PlayerHierarchyHelper.GetProductList().Sum(product => (decimal)product.Price * CountOf(product.ProductId));

    /// <summary>US dollars, as they were stored last.</summary>
    public float GetPaySumUSDValueByKey() => UserData.GetFloatWithFormat(PaySumKey);

    public void SavePaySumUSDValue() => UserData.SetFloatWithFormat(PaySumKey, GetPaySumUSDValue());

    public int GetBuyGoodsSuccessCount() => purchases.Value;

    public void ReportPurchaseInfo(string productId)
    {
        // The count has to be stored first: the offers and the reported sum below are both
        // calculated from it.
        UserData.SetInt(productId, CountOf(productId) + 1);
        UserData.SetLong(productId + "_time", NowMillis);
        UserData.SetLong(RecentTimeKey, NowMillis);
        // The increment is written back to storage, so the event for a first payment goes out at
        // the change from 0 to 1.
        if (++purchases.Value == 1) OstrelMgr.Instance.SendAfData("af_pay_first", "1");

        // Buying either props pack puts the larger one on offer. The change is forced so that its
        // showings start again from 0 even if it was already on offer.
        if (productId is SmallProps or LargeProps) SetDelayTipsPurchaseKey(LargeProps, isForced: true);
        HandlePurchaseActionByPrice();
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.paySum, PlayerKeys.IsCheating.Value ? 2 : 1, (int)GetPaySumUSDValue());
    }

    /// <summary>The store id of the product that a place offers now.</summary>
    public string GetInAppPurchaseStr(InAppPurchaseType place) =>
        place == InAppPurchaseType.DelayTipsProps ? UserData.GetString(propsOffer.Name, SmallProps)
        : diamondOfferKeys.TryGetValue(place, out var key) ? UserData.GetString(key, ProductOrderID.ProductDiamonds1)
        : "";

    /// <summary>Counts a showing of a product's offer.</summary>
    public void ShowInAppPurchase(string productId)
    {
        Showings(productId).Value++;
        // This showing may have been the last one allowed, so the offer is checked at once and can
        // already be the smaller pack next time.
        if (productId == LargeProps) HandleDelayTipsLogic();
    }

    public void ClearShowInAppPurchase(string productId) => Showings(productId).Value = 0;

    /// <summary>
    /// Putting the larger pack on offer resets its showings. Going to the smaller one leaves them,
    /// which is how HandleDelayTipsLogic knows that the larger pack is used up and does not switch
    /// straight back.
    /// </summary>
    public void SetDelayTipsPurchaseKey(string productId, bool isForced = false)
    {
        if (propsOffer.Value == productId && !isForced) return;
        propsOffer.Value = productId;
        if (productId == LargeProps) ClearShowInAppPurchase(productId);
    }

    public DateTime? GetPurchaseKeyTime(string productId) => TimeOf(productId + "_time");

    internal static int CountOf(string productId) => UserData.GetInt(productId);

    private static StoredInt Showings(string productId) => new("show" + productId);

    /// <summary>
    /// A time that is not above 0 means that no purchase was recorded, and gives null instead of a
    /// date.
    /// </summary>
    private static DateTime? TimeOf(string key) =>
        UserData.GetLong(key) is > 0 and var time ? U2TimeUtils.ConvertLongToDateTime(time) : null;

    private void HandlePurchaseActionByPrice()
    {
        var pack = GetPaySumUSDValue() >= MoreDiamondsFrom ? ProductOrderID.ProductDiamonds5 : ProductOrderID.ProductDiamonds1;
        // The diamond places share one pack, so a purchase in one place changes what the others
        // offer.
        foreach (var key in diamondOfferKeys.Values) UserData.SetString(key, pack);
        HandleDelayTipsLogic();
    }

    /// <summary>The larger pack is shown 20 times to a paying player and 10 times to others, then the smaller one.</summary>
    private void HandleDelayTipsLogic()
    {
        var isPaying = GetPaySumUSDValue() >= LargerPropsFrom;
        // The limit rises once a player pays. Someone who was moved to the smaller pack after 10
        // showings and then reaches 5.98 has 10 of 20 used, so the larger pack returns with its
        // count reset to 0.
        var isUsedUp = Showings(LargeProps).Value >= (isPaying ? 20 : 10);
        if (propsOffer.Value == SmallProps && isPaying && !isUsedUp) SetDelayTipsPurchaseKey(LargeProps);
        else if (propsOffer.Value == LargeProps && isUsedUp) SetDelayTipsPurchaseKey(SmallProps);
    }
}
