using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>How the player gets to its models.</summary>
public sealed partial class GachaManager
{
    private protected override LevelRoute RouteOf(LevelEntry entry) =>
        LevelRoute.To(this, entry.Kit, OpenFromKit) with { Name = TextId.LuckyDraw };

    private void OpenFromKit()
    {
        Origin.SetFromKitAndUI(PlayerDataManager.Instance.currentKit, GameState.KitInfoPanel);
        UIManager.Instance.ShowUI(GameState.GachaPanel);
        HomeUi.Close(GameState.KitInfoPanel);
    }
}
