using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>One kind of fragment that a model costs: how many the player has, and how many it takes.</summary>
public sealed class WorkShopFragItem : Component
{
    public Image Icon = null!;
    public Text Count = null!;
    public SceneObject Enough = null!;

    public int Kind { get; private set; }

    public void Show(CBagItem part, bool isPaid)
    {
        Kind = part.itemId;
        var owned = DrawGoods.CountOf((GoodsType)part.itemId);
        Icon.Sprite = RewardPicture.IconOf((GoodsType)part.itemId);
        Count.Text = isPaid ? $"{part.itemNum}" : $"{owned}/{part.itemNum}";
        Enough.SetActive(isPaid || owned >= part.itemNum);
    }
}
