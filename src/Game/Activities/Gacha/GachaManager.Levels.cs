using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>How the player gets to its models.</summary>
public sealed partial class GachaManager
{
    private protected override LevelRoute RouteOf(LevelEntry entry) =>
        LevelRoute.To(this, entry.Kit, () => UIManager.Instance.GoTo(GameState.GachaPanel)) with { Name = TextId.LuckyDraw };
}
