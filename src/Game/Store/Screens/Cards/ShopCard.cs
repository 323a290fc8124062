/*
 * Gives shop cards the protected steps that fill their shared views. ShowGoods and ShowKit are
 * alternatives: both go through ShowPicture, which turns on either the kit model or the icon with
 * its count. The other steps set note, marks, price and availability one by one. A card can be
 * filled again with other data, so the steps switch views both on and off.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>The views of a card in the props, mystery and arena shops.</summary>
public abstract class ShopCard : Component
{
    public Text NameTxt = null!;
    public Text DesTxt = null!;
    public Text GetNumText = null!;
    public Text BuyText = null!;
    public Image ShopIcon = null!;
    public Image CostIcon = null!;
    public Image RarityImage = null!;
    public Image BuyBtn = null!;
    public ModelPicture KitIcon = null!;
    public TagController TagNode = null!;

    protected void ShowGoods(string name, Sprite? icon, int count)
    {
        ShowPicture(isKit: false);
        (NameTxt.Text, ShopIcon.Sprite, GetNumText.Text) = (name, icon, Texts.Times(count));
    }

    protected void ShowKit(string name, Kit kit)
    {
        ShowPicture(isKit: true);
        NameTxt.Text = name;
        // A kit has no note, and clearing it also hides one left by earlier goods.
        ShowNote("");
        KitIcon.Show(kit);
    }

    /// <summary>Shows a line below the name, which takes its place when there is none.</summary>
    protected void ShowNote(string text)
    {
        DesTxt.Text = text;
        DesTxt.Owner.SetActive(text != "");
    }

    /// <summary>A rarity below 0 and a tag below 1 are none.</summary>
    protected void ShowMarks(int rarity, int tag)
    {
        RarityImage.Owner.SetActive(rarity >= 0);
        // Rarity 0 is a real level with an icon of its own; -1 only hides the image.
        if (rarity >= 0) RarityImage.Sprite = RarityManager.Instance.GetKitRarityIconSpriteByRarityLevel((RarityLevel)rarity);
        TagNode.Owner.SetActive(tag > 0);
        if (tag > 0) TagNode.SetData(tag);
    }

    protected void ShowPrice(string text, GoodsType currency = 0)
    {
        BuyText.Text = text;
        CostIcon.Owner.SetActive(currency != 0);
        if (currency != 0) CostIcon.Sprite = IconOf(currency);
    }

    protected void ShowAvailable(bool isAvailable)
    {
        // Only the look changes here; refusing the click is up to the subclass, as ShopItem does
        // in OnClickBuy.
        SetGray(BuyBtn, !isAvailable);
        SetGray(CostIcon, !isAvailable);
    }

    private void ShowPicture(bool isKit)
    {
        KitIcon.Owner.SetActive(isKit);
        ShopIcon.Owner.SetActive(!isKit);
        GetNumText.Owner.SetActive(!isKit);
    }
}
