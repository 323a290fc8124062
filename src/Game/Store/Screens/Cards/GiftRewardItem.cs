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

    public int id;
    public Text Title = null!;
    public Text Limit = null!;
    public Text DailyLabel = null!;
    public Text BuyBtnTxt = null!;
    public Button BuyBtn = null!;
    public GoodsTiles FirstReward = null!;
    public GoodsTiles DailyReward = null!;
    public SceneObject shopItem1 = null!;
    public SceneObject redObj = null!;
    public SceneObject newObj = null!;

    public PayProductEnum payProductEnum => (PayProductEnum)(Fund?.Price ?? 0);

    public bool IsClaimWaiting => data.type == Waiting;

    private GiftPackage_fund? Fund => Tables.GiftPackage_fund.GetBeanById(id);

    public void InitItem(GiftTypeData data)
    {
        this.data = data;
        if (Fund is not { } fund) return;
        var isOffer = data.type == NotBought;
        Title.Text = Texts.Get(fund.LangId);
        DailyLabel.Text = Texts.Get(TextId.StoreFundDaily, fund.CycleDays);
        FirstReward.Show(Team(fund.RewardFirstGoodsTeam));
        DailyReward.Show(Team(fund.RewardDailyGoodsTeam));
        shopItem1.SetActive(isOffer);
        redObj.SetActive(IsClaimWaiting);
        Limit.Text = fund.BuyLimit < 0 ? ""
            : isOffer ? $"{Texts.Get(TextId.StorePurchasesLeft)}{data.surplusSum}/{fund.BuyLimit}"
            : Texts.Labelled(TextId.StoreDaysLeft, data.surplusTime);
        BuyBtn.Interactable = IsClaimWaiting || (isOffer && (fund.BuyLimit < 0 || data.surplusSum > 0));
        BuyBtnTxt.Text = isOffer
            ? PayMgr.Instance.GetPrice(payProductEnum)
            : Texts.Get(IsClaimWaiting ? TextId.Claim : TextId.ShopAlreadyClaimed);
    }

    public void UpdateRed() => newObj.SetActive(SecretDataManager.Instance.HasNewSecretRed());

    public void BuySuccessCallBack(GiftTypeData data) => Pay(data, Fund!.RewardDailyGoodsTeam);

    public void BuyProductSuccessCallBack() =>
        Pay(new GiftTypeData { id = id, type = Claimed, surplusTime = Fund!.CycleDays }, Fund.RewardFirstGoodsTeam);

    public void OnBtnClick()
    {
        if (IsClaimWaiting) SecretDataManager.Instance.RequestBuyShopGiftData(id);
        else if (data.type == NotBought) Buy(payProductEnum);
    }

    protected override void OnCreated() => this.Listen(PayMgr.Instance.ProductsReceived, () => InitItem(data));

    private void Pay(GiftTypeData next, int team)
    {
        InitItem(next);
        newObj.SetActive(false);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.package_5day_rewards, next.surplusTime, 1);
        Fly(Team(team));
    }
}
