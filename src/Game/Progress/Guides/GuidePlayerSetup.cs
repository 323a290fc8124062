/*
 * Force-finishes the open guides of a prepared player, and can still bring up the guide panel
 * itself by showing one sample step on it.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>Prepared players have seen every guide, so that none covers the screen under test.</summary>
public sealed class GuidePlayerSetup : IPlayerSetup
{
    /// <summary>
    /// The stage is not consulted: rows that are not open are left alone at each stage.
    /// </summary>
    public void Advance(PlayerStage stage)
    {
        var guides = GuideHelper.Instance;
        foreach (var row in guides.GetAllGuideDatas().Where(row => row.IsOpen)) guides.ForceFinishModule(row.Id, true);
    }

    public bool TryOpen(GameState state)
    {
        // Templates are compared instead of states, so another state that shares the guide panel's
        // template is opened here too.
        if (PanelTable.Of(state)?.Template != PanelTable.Of(GameState.GuideForcePanel)!.Template) return false;

        var step = new GuideStep(GuideModuleKeys.Tamberlo, 0, null)
        {
            Target = UIManager.Instance.GetObjByGameState(GameState.MyWorld).OrNone()?.FindDeep("mainPageBtn"),
            Message = Texts.Get(TextId.GuideGoBack),
            ShowsHead = true,
        };
        GuideMgr.Instance.Show(state, UIGroup.FIRST, step, isForceAllStep: true);
        return true;
    }
}
