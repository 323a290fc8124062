using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>The views of a card in the props, mystery and arena shops.</summary>
public abstract class ShopCard : Component
{
    public Text nameTxt = null!;
    public Text desTxt = null!;
    public Text getNumText = null!;
    public Text buyText = null!;
    public Image shopIcon = null!;
    public Image costIcon = null!;
    public Image rarityImage = null!;
    public Image BuyBtn = null!;
    public ModelPicture kitIcon = null!;
    public TagController tagNode = null!;

    protected void ShowGoods(string name, Sprite? icon, int count)
    {
        ShowPicture(isKit: false);
        (nameTxt.Text, shopIcon.Sprite, getNumText.Text) = (name, icon, Texts.Times(count));
    }

    protected void ShowKit(string name, Kit kit)
    {
        ShowPicture(isKit: true);
        nameTxt.Text = name;
        ShowNote("");
        kitIcon.Show(kit);
    }

    /// <summary>Shows a line below the name, which takes its place when there is none.</summary>
    protected void ShowNote(string text)
    {
        desTxt.Text = text;
        desTxt.Owner.SetActive(text != "");
    }

    /// <summary>A rarity below 0 and a tag below 1 are none.</summary>
    protected void ShowMarks(int rarity, int tag)
    {
        rarityImage.Owner.SetActive(rarity >= 0);
        if (rarity >= 0) rarityImage.Sprite = RarityManager.Instance.GetKitRarityIconSpriteByRarityLevel((RarityLevel)rarity);
        tagNode.Owner.SetActive(tag > 0);
        if (tag > 0) tagNode.SetData(tag);
    }

    protected void ShowPrice(string text, GoodsType currency = 0)
    {
        buyText.Text = text;
        costIcon.Owner.SetActive(currency != 0);
        if (currency != 0) costIcon.Sprite = IconOf(currency);
    }

    protected void ShowAvailable(bool isAvailable)
    {
        SetGray(BuyBtn, !isAvailable);
        SetGray(costIcon, !isAvailable);
    }

    private void ShowPicture(bool isKit)
    {
        kitIcon.Owner.SetActive(isKit);
        shopIcon.Owner.SetActive(!isKit);
        getNumText.Owner.SetActive(!isKit);
    }
}
