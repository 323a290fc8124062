using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Tower;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The dialog of a gift pack, as a panel of its own or as a page among all gifts.</summary>
public abstract class GiftBaseDialog : Component
{
    public SceneObject Shade = null!;
    public Button CloseBtn = null!;
    public Text Title = null!;
    public Text Price = null!;
    public Text? SourcePrice;
    public Text DiscountRateTxt = null!;
    public SceneObject DiscountTip = null!;
    public SceneObject BuyBtn = null!;
    public GoodsTiles Rewards = null!;

    /// <summary>The id under which the panel of all gifts knows this page.</summary>
    public int ConfigId { get; protected set; }

    public bool IsFromEntrance { get; private set; }

    protected abstract GameState State { get; }

    protected PayProductEnum Product { get; set; }

    /// <summary>Makes the dialog a page.</summary>
    public virtual void InitWithConfigId(int configId)
    {
        (ConfigId, IsFromEntrance) = (configId, true);
        Shade.SetActive(false);
        CloseBtn.Owner.SetActive(false);
    }

    public virtual void OnBuyClick() => Buy(Product);

    public virtual void OnCloseClick() => Close();

    /// <summary>Shows where the gift can be found again: in the open tower, or in my world.</summary>
    protected static void FlyIconToEntrance()
    {
        var entrance = FindOpen<TowerMainPanel>() is { } tower ? tower.SaleGiftEntryObj : FindOpen<FunctionEnterPanel>()?.SaleGiftObj;
        if (entrance is { IsActive: true })
            Panels.ShowAnimation([CommonAnimationType.SaleGiftIcon], [entrance.Rect!.WorldCentre], UIGroup.SECOND, numArr: [1]);
    }

    protected static void ShowTime(Text label, Deadline end) => Countdown.Show(
        label, end, seconds => seconds > 0 ? U2TimeUtils.CommonTimeFormat(seconds) : Texts.Get(TextId.KitActivityEnded));

    /// <summary>Shows the product's price, and its full price with the discount that follows from both.</summary>
    protected void Offer(PayProductEnum product, string fullPriceId = "")
    {
        Product = product;
        PriceLabel.Show(Price, product);
        if (SourcePrice == null) return;
        PriceLabel.Show(SourcePrice, fullPriceId);
        var (paid, full) = (ProductTable.Find(IdOf(product))?.Price ?? 0, ProductTable.Find(fullPriceId)?.Price ?? 0);
        DiscountTip.SetActive(full > paid);
        SourcePrice.Owner.SetActive(full > paid);
        if (full > paid) DiscountRateTxt.Text = Discounts.Badge((int)MathF.Round(paid / full * 100));
    }

    protected void Close()
    {
        if (IsFromEntrance) SaleGiftManager.Instance.DialogClosed.Raise(ConfigId);
        else Panels.HideOwn(State, this);
        RefreshGiftEntrances();
    }

    protected virtual void OnPurchased() => Close();

    protected override void OnCreated()
    {
        PlaySound("gift");
        this.Listen(PayMgr.Instance.PurchaseSucceeded, product =>
        {
            if (Product != 0 && product == IdOf(Product)) OnPurchased();
        });
    }
}
