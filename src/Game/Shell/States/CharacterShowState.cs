/*
 * Puts the open panels aside, loads the character scene and clears its world on leaving.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Shell;

/// <summary>The player looks at characters, one after another.</summary>
public sealed class CharacterShowState() : SceneState(StateName.CharactorShowState)
{
    public override void OnEnter()
    {
        PutPanelsAside(CharacterShowManager.Instance);
        ShowLoading(UIGroup.SECOND);
        LoadScene("LevelCharactorShow");
    }

    public override void OnExit()
    {
        CharacterShowManager.Instance.ClearWorld();
        // Covers the change of scene; this class doesn't hide it again.
        ShowLoading();
    }

    protected override void OnMainSceneCompleteForCCSHandler(string sceneName)
    {
        // After any other state, the loading screen is left for other code to hide.
        if (Last == StateName.SelectLevelState) HideLoading();
    }
}
