using Brenvale.Game.Progress;

namespace Brenvale.Game.Arena;

/// <summary>Replays the first visit, and shows what the arena's main screen has no button for.</summary>
public sealed class ArenaDebugOptions : IDebugOptions
{
    public void ReplayFirstVisit() => GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.Arena, false, false);

    public void ShowCollectionBonus() => UIManager.Instance.ShowUI(GameState.ArenaCollectionBufPanel, UIGroup.SECOND);
}
