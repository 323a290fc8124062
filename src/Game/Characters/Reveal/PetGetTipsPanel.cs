using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Characters;

/// <summary>Lies over the pet that has just appeared; a tap anywhere leaves the scene.</summary>
public sealed class PetGetTipsPanel : Component
{
    private void OnBgClickCallBack()
    {
        UIManager.Instance.HideUI(GameState.PetGetTipsPanel);
        GetPetManager.Instance.ExitGetCharactorState();
    }
}
