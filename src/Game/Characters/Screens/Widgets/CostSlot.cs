using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>One thing that an upgrade costs, with what the player has of it below.</summary>
public sealed class CostSlot : Component
{
    public Image ItemIcon = null!;
    public Text ItemNum = null!;
    public Text OwnedText = null!;
    public Color EnoughColor;
    public Color MissingColor;

    private GoodsType goods;
    private Action<GoodsType>? onTap;

    /// <summary>Fills all slots below an object from a cost list, and hides the rest.</summary>
    /// <param name="tapped">The only goods that take a tap; all do without.</param>
    public static void Fill(
        SceneObject slots, List<CBagItem> costs, CharacterData data, Action<GoodsType>? onTap, GoodsType? tapped = null)
    {
        foreach (var (index, slot) in slots.GetAllBelow<CostSlot>(withInactive: true).Index())
        {
            slot.Owner.SetActive(index < costs.Count);
            if (index < costs.Count) slot.Show(costs[index], data, tapped is null || costs[index].itemId == (int)tapped ? onTap : null);
        }
    }

    public void OnIconClickCallBack() => onTap?.Invoke(goods);

    private void Show(CBagItem cost, CharacterData data, Action<GoodsType>? tapped)
    {
        (goods, onTap) = ((GoodsType)cost.itemId, tapped);
        ItemIcon.Get<Button>()!.Enabled = tapped is not null;
        var isForm = cost.itemId == CharacterStarLevelManager.SpecialFlag;
        ItemNum.Owner.SetActive(!isForm);
        OwnedText.Owner.SetActive(!isForm);
        if (isForm)
        {
            var portrait = CharacterPictures.Card(data, cost.itemNum == 1 ? CharacterForm.Second : CharacterForm.First);
            BrenAssetBundleManager.LoadAssetSprite(portrait, portrait, ItemIcon);
            return;
        }

        ItemIcon.Sprite = CharacterUi.IconOf(goods);
        var owned = CharacterUi.CountOf(goods);
        ItemNum.Text = Texts.Number(cost.itemNum);
        ItemNum.Color = owned < cost.itemNum ? MissingColor : EnoughColor;
        OwnedText.Text = Texts.Get(TextId.CharacterOwned, owned);
    }
}
