using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Assets;

/// <summary>The pictures of goods and levels.</summary>
[Pending("assets")]
public sealed class IconManager : InnerSingleton<IconManager>
{
    public void Init()
    {
    }

    public Sprite? GetSpriteByIconId(int iconId) => LocalModelManager.Instance.IconConfig_CoinInfo.GetBeanById(iconId) is { } row
        ? Resources.Load<Sprite>($"TextureUI/Icon/Icon/{row.IconName}.png")
        : null;
}
