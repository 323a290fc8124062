using Brenvale.Engine;

namespace Brenvale.Game.Arena;

/// <summary>The way from a result to the tips for winning. After a lost battle it wants attention.</summary>
public sealed class ArenaSuccessTipEnterController : Component
{
    public Button IconBtn = null!;

    public void SetEnabled(bool isEnabled) => IconBtn.Interactable = isEnabled;

    public void SetAnimationState(bool state)
    {
        if (state) Get<Tween>()!.Restart();
        else Get<Tween>()!.Stop();
    }

    private void BtnClickHandler() => UIManager.Instance.ShowUI(GameState.ArenaSuccessTipPanel, UIGroup.SECOND);
}
