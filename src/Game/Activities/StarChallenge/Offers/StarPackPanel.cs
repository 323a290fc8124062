using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>Sells a pack of seconds, tips or cards. What is in it flies to the tab when the server has booked it.</summary>
public sealed class StarPackPanel : Component
{
    private const int SalePercent = 40;

    private StarPack? pack;

    /// <summary>The state that shows this panel.</summary>
    public GameState Panel;

    /// <summary>Whose offers it shows; none for the cards.</summary>
    public PushScene Scene;

    public StarPackTile Tile = null!;
    public Text PriceText = null!;
    public Button BuyBtn = null!;
    public SceneObject Sale = null!;
    public Text SaleText = null!;
    public Text LeftText = null!;

    protected override void OnStart()
    {
        pack = Scene == PushScene.None ? StarPack.Cards : StarPack.Choose(Scene);
        this.Listen(PayMgr.Instance.PurchaseSucceeded, product =>
        {
            if (pack?.IsBought(product) == true) OnCloseClick();
        });
        ShowSale(pack is { Product: PayProductEnum.LimitedChallengeLightUp0 });
        BuyBtn.Interactable = pack is not null;
        if (pack is null) return;

        Tile.ShowCopies(pack.Goods, (tile, goods) => tile.Show(goods));
        PriceLabel.Show(PriceText, pack.Product);
    }

    private void ShowSale(bool isShown)
    {
        Sale.SetActive(isShown);
        LeftText.Owner.SetActive(isShown);
        SaleText.Text = Discounts.Badge(SalePercent);
        LeftText.Text = Texts.Get(TextId.ShopCountLeft, ChallengeStarManager.Instance.State?.cardSaleResTimes ?? 0);
    }

    private void OnBuyClick() => pack?.Buy();

    private void OnCloseClick() => HomeUi.Close(Panel);
}
