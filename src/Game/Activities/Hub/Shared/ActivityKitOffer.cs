using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Sells the whole kit of an activity; afterwards it leads to the kit.</summary>
public sealed class ActivityKitOffer : Component
{
    /// <summary>The activity, which is an <see cref="IKitSeller"/>.</summary>
    public OverallActivityType Kind;

    /// <summary>The state that shows this panel.</summary>
    public GameState State;

    public Text Title = null!;
    public Text InfoText = null!;
    public Text PriceText = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject KitBtn = null!;
    public RewardPicture KitPicture = null!;

    private OverAllActivityBase Activity => OverallActivityManager.Instance.GetActivity(Kind)!;

    private Kit Kit => (Kit)Activity.GetLevelKitId();

    private string Product => ((IKitSeller)Activity).GetCurrentProductId();

    private bool IsBought => PlayerDataManager.Instance.IsAllLevelUnlockedInKit(Kit);

    protected override void OnStart()
    {
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => Show());
        KitPicture.ShowKit(Kit);
        PriceLabel.Show(PriceText, Product);
        Show();
    }

    private void Show()
    {
        Title.Text = IsBought ? LevelNames.Of(Kit) : Texts.Get(TextId.StoreGetItNow);
        InfoText.Text = Texts.Get(IsBought ? TextId.StoreKitOwned : TextId.StoreWholeKit, LevelNames.Of(Kit));
        BuyBtn.SetActive(!IsBought);
        KitBtn.SetActive(IsBought);
    }

    private void OnBuyClick() => PayMgr.Instance.BuyProduct(
        PayMgr.Instance.GetProductIdEnumByProductId(Product), PurchaseEnterType.None, false, true);

    private void OnKitClick()
    {
        HomeUi.Close(State);
        Activity.OpenDetails();
    }

    /// <summary>With the whole kit, the tab may have nothing left but its finished overlay.</summary>
    private void OnCloseClick()
    {
        HomeUi.Close(State);
        if (IsBought) OverallActivityManager.Instance.RefreshOverallActivity();
    }
}
