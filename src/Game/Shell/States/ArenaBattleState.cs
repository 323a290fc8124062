/*
 * Lets ArenaManager show the opponent's world behind the loading screen, then swaps the battle
 * panel for the detail panel with the current match result. Leaving undoes this and clears the
 * arena data.
 */
using Brenvale.Game.Arena;

namespace Brenvale.Game.Shell;

/// <summary>A battle of the arena, in the opponent's world.</summary>
public sealed class ArenaBattleState() : SceneState(StateName.ArenaBattleState)
{
    public override void OnEnter()
    {
        AddEventHandler();
        ArenaManager.Instance.ShowArenaBattleWorld();
        ShowLoading(UIGroup.SECOND);
    }

    public override void OnExit()
    {
        RemoveEventHandler();
        ArenaManager.Instance.HideArenaBattleWorld();
        ArenaManager.Instance.ClearArenaData();
    }

    protected override void OnMainSceneCompleteForCCSHandler(string sceneName)
    {
        // Without a previous state, the loading screen and the panels stay as they are.
        if (Last == StateName.None) return;
        HideLoading();
        Ui.HideUI(GameState.ArenaBattlePanel);
        Ui.ShowUIWithInputData(GameState.ArenaBattleDetailPanel, UIGroup.SECOND, ArenaManager.Instance.CurArenaMatchResultData);
    }
}
