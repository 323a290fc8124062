using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The kits that the player unlocked or played last.</summary>
public sealed class RecentPlayPanel : Component
{
    public SearchKitDataShowController m_scroll = null!;

    public void OnClickCloseBt() => UIManager.Instance.HideUI(GameState.RecentPlayPanel);

    protected override void OnStart() =>
        m_scroll.SetData(SearchKitPanel.GetLevelDataListByQuickSearchType(SearchKitPanel.SearchType.RecentPlay));
}
