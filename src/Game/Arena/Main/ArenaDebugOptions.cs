using Brenvale.Game.Progress;

namespace Brenvale.Game.Arena;

/// <summary>Replays the first visit, and shows what the arena's main screen has no button for.</summary>
public sealed class ArenaDebugOptions : IDebugOptions
{
    /// <summary>The battles that the player has fought. From the tenth on they can be skipped.</summary>
    public int Battles
    {
        get => ArenaManager.Instance.GetBattleNumber();
        set => ArenaKeys.Battles.Value = value;
    }

    public void ReplayFirstVisit() => GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.Arena, false, false);

    public void ShowCollectionBonus() => UIManager.Instance.ShowUI(GameState.ArenaCollectionBufPanel, UIGroup.SECOND);
}
