using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Arena;

/// <summary>One kind of goods in a reward, with its count.</summary>
public sealed class ArenaRewardItemController : Component
{
    public Image Icon = null!;
    public Text Count = null!;

    public void Init(GoodsItemData goods) =>
        (Icon.Sprite, Count.Text) = (IconManager.Instance.GetSpriteByIconId(goods.IconId()), Texts.Times(goods.Count));
}
