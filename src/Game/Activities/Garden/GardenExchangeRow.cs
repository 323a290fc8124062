/*
 * Fills one line of the flower exchange from two bag items, the old one and the one it became.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>So many flowers of one kind, and the kind that they became.</summary>
public sealed class GardenExchangeRow : Component
{
    public Image OldItem = null!;
    public Text OldItemCount = null!;
    public FlowerConvertAni NewItem = null!;
    public Text NewItemCount = null!;

    public void Show(CBagItem old, CBagItem converted)
    {
        (OldItem.Sprite, OldItemCount.Text) = (RewardPicture.IconOf((GoodsType)old.itemId), Texts.Times(old.itemNum));
        // Item ids are cast straight to GoodsType, so both must be numbers of that enum. NewItem
        // needs the old kind as well as the new.
        NewItem.Init((GoodsType)old.itemId, (GoodsType)converted.itemId);
        NewItemCount.Text = Texts.Times(converted.itemNum);
    }
}
