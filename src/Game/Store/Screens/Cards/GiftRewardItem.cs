/*
 * Shows a fund as on offer, waiting to be claimed or already claimed, and turns a tap into a
 * purchase or a claim. InitItem draws the state it is given and keeps it for the next tap.
 * OnProductBought handles the purchase and OnBought the daily claim; both go through Pay, which
 * redraws the card, reports and lets the goods fly.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The card of a fund: bought once, it pays at once and then once a day.</summary>
public sealed class GiftRewardItem : Component
{
    private const int NotBought = 0;
    private const int Claimed = 2;
    private const int Waiting = 3;

    private GiftTypeData data = new();

    public int GiftId;
    public Text Title = null!;
    public Text Limit = null!;
    public Text DailyLabel = null!;
    public Text BuyBtnTxt = null!;
    public Button BuyBtn = null!;
    public GoodsTiles FirstReward = null!;
    public GoodsTiles DailyReward = null!;
    public SceneObject ShopItem1 = null!;
    public SceneObject RedObj = null!;
    public SceneObject NewObj = null!;

    /// <summary>
    /// The fund's price column holds a product number; without a row it is 0.
    /// </summary>
    public PayProductEnum PayProductEnum => (PayProductEnum)(Fund?.Price ?? 0);

    public bool IsClaimWaiting => data.type == Waiting;

    private GiftPackage_fund? Fund => Tables.GiftPackage_fund.GetBeanById(GiftId);

    public void InitItem(GiftTypeData data)
    {
        // Kept even when the fund has no row, because taps and IsClaimWaiting go by it.
        this.data = data;
        if (Fund is not { } fund) return;
        var isOffer = data.type == NotBought;
        Title.Text = Texts.Get(fund.LangId);
        DailyLabel.Text = Texts.Get(TextId.StoreFundDaily, fund.CycleDays);
        FirstReward.Show(Team(fund.RewardFirstGoodsTeam));
        DailyReward.Show(Team(fund.RewardDailyGoodsTeam));
        ShopItem1.SetActive(isOffer);
        RedObj.SetActive(IsClaimWaiting);
        // A limit below 0 means none and shows no text. With a limit of 3 and 2 left, an offer
        // shows 2/3; a bought fund shows its remaining days.
        Limit.Text = fund.BuyLimit < 0 ? ""
            : isOffer ? $"{Texts.Get(TextId.StorePurchasesLeft)}{data.surplusSum}/{fund.BuyLimit}"
            : Texts.Labelled(TextId.StoreDaysLeft, data.surplusTime);
        // A claimed fund cannot be tapped, nor can an offer whose purchases are used up.
        BuyBtn.Interactable = IsClaimWaiting || (isOffer && (fund.BuyLimit < 0 || data.surplusSum > 0));
        BuyBtnTxt.Text = isOffer
            ? PayMgr.Instance.GetPrice(PayProductEnum)
            : Texts.Get(IsClaimWaiting ? TextId.Claim : TextId.ShopAlreadyClaimed);
    }

    public void UpdateRed() => NewObj.SetActive(SecretDataManager.Instance.HasNewSecretRed());

    /// <summary>
    /// Pays the daily goods, not the first ones. The fund's row must exist, here and in
    /// OnProductBought.
    /// </summary>
    public void OnBought(GiftTypeData data) => Pay(data, Fund!.RewardDailyGoodsTeam);

    /// <summary>
    /// Builds the new state on the device: the first reward counts as today's claim, and the full
    /// cycle of days is still ahead.
    /// </summary>
    public void OnProductBought() =>
        Pay(new GiftTypeData { id = GiftId, type = Claimed, surplusTime = Fund!.CycleDays }, Fund.RewardFirstGoodsTeam);

    public void OnBtnClick()
    {
        if (IsClaimWaiting) SecretDataManager.Instance.RequestBuyShopGiftData(GiftId);
        else if (data.type == NotBought) Buy(PayProductEnum);
    }

    /// <summary>
    /// Prices come from the payment service, so the card is redrawn with its current state when the
    /// products arrive.
    /// </summary>
    protected override void OnCreated() => this.Listen(PayMgr.Instance.ProductsReceived, () => InitItem(data));

    private void Pay(GiftTypeData next, int team)
    {
        // Drawn first, so the button already shows the new state while the goods fly.
        InitItem(next);
        NewObj.SetActive(false);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.package_5day_rewards, next.surplusTime, 1);
        Fly(Team(team));
    }
}
