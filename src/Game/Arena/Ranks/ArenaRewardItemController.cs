using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Arena;

/// <summary>One kind of goods in a reward, with its count.</summary>
public sealed class ArenaRewardItemController : Component
{
    public Image icon = null!;
    public Text count = null!;

    public void Init(GoodsItemData goods) =>
        (icon.Sprite, count.Text) = (IconManager.Instance.GetSpriteByIconId(goods.IconId()), Texts.Times(goods.count));
}
