using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Keeps a chip's icon and number in step with what the player owns of some goods.</summary>
public sealed class GoodsCounter : Component
{
    public GoodsType Goods;
    public Image Icon = null!;
    public Text Count = null!;

    protected override void OnStart()
    {
        Icon.Sprite = RewardPicture.IconOf(Goods);
        Refresh();
        this.ListenToEvent(LocalMessageName.CC_Goods_Count_Change, _ => Refresh());
    }

    private void Refresh() => Count.Text = $"{PlayerDataManager.Instance.GetGoods(Goods)}";
}
