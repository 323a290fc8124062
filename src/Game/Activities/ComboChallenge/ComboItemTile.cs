/*
 * Shows one kind of item as its goods picture and an amount; the pack panel makes a copy of this
 * tile per item it sells.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>So many likes, hearts or stars.</summary>
public sealed class ComboItemTile : Component
{
    public RewardPicture Icon = null!;
    public Text Count = null!;

    public void Show(CombosPopItemData item)
    {
        Icon.ShowGoods(item.popItemType.Goods);
        Count.Text = Texts.Times(item.popItemNum);
    }
}
