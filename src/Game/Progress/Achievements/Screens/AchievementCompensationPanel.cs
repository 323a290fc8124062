/*
 * Saves a mark that the compensation was taken, plays the diamond animation and hides the panel
 * when that calls back.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>Records once that a compensation was taken. It changes no goods.</summary>
public sealed class AchievementCompensationPanel : Component
{
    private const string Taken = "Completed";

    public SceneObject DiamondParent = null!;

    public void OnRewardBtnCallBack()
    {
        if (AchievementKeys.Compensation.Value == Taken) return;
        // Saved before the animation starts, so a second tap during it ends at the check above.
        AchievementKeys.Compensation.Value = Taken;
        UIManager.Instance.ShowAnimation([CommonAnimationType.Diamond], [DiamondParent.Position], UIGroup.SECOND, OnCloseBtnCallBack);
    }

    public void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.AchievementCompensationPane);
}
