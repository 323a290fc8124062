/*
 * Fills a diamond pack's card from its table row and starts the purchase of the product with the
 * same number. The labels are redrawn on creation and whenever the player's goods change.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The card of a diamond pack.</summary>
public sealed class DiamondInfoItem : Component
{
    /// <summary>The pack's row of the diamond table, which is also its product.</summary>
    public int DiamondId;

    public Text Count = null!;
    public Text Price = null!;
    public Text GiveDiamondNumText = null!;
    public SceneObject TipsObj = null!;
    public Text TipsText = null!;

    private PayProductEnum Product => (PayProductEnum)DiamondId;

    public void InitDiamondInfo()
    {
        // An id without a row leaves the labels as they were.
        if (Tables.DiamondBuy_DiamondBuy.GetBeanById(DiamondId) is not { } row) return;
        Count.Text = Texts.Times(row.BasicNum);
        GiveDiamondNumText.Text = row.BonusNum > 0 ? Texts.Get(TextId.StoreBonus, row.BonusNum) : "";
        TipsObj.SetActive(row.Tag > 0);
        // Tag 1 reads as popular and any other tag as best value; with 0 or less the text is set
        // too, but its badge is hidden.
        TipsText.Text = Texts.Get(row.Tag == 1 ? TextId.StorePopular : TextId.StoreBestValue);
        PriceLabel.Show(Price, Product);
    }

    public void OnClickBuyDiamond() => Buy(Product);

    protected override void OnCreated()
    {
        InitDiamondInfo();
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => InitDiamondInfo());
    }
}
