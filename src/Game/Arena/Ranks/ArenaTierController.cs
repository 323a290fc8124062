using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Arena;

/// <summary>The badge of an arena rank with its stars.</summary>
public sealed class ArenaTierController : Component
{
    public Image? TierIcon;
    public Image? TierStar;

    /// <summary>Hides the view for a rank that the table lacks.</summary>
    public void SetData(int tierId)
    {
        var tier = ArenaManager.Instance.GetArenaPlayerTierById(tierId);
        Owner.LocalScale = tier is null ? Vector3.Zero : Vector3.One;
        if (tier is null) return;

        Show(TierIcon, ArenaManager.Instance.GetSpriteByTierId(tierId));
        Show(TierStar, tier.StartLevel > 0 ? ArenaManager.Instance.GetTierSpriteByStar(tier.StartLevel) : null);
    }

    private static void Show(Image? image, Sprite? sprite)
    {
        if (image == null) return;
        (image.Sprite, image.Enabled) = (sprite, sprite != null);
    }
}
