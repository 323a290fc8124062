using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The kits that the player unlocked or played last.</summary>
public sealed class RecentPlayPanel : Component
{
    public SearchKitDataShowController Scroll = null!;

    public void OnClickCloseBt() => UIManager.Instance.HideUI(GameState.RecentPlayPanel);

    protected override void OnStart() =>
        Scroll.SetData(SearchKitPanel.GetLevelDataListByQuickSearchType(SearchKitPanel.SearchType.RecentPlay));
}
