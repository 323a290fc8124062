using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>Gives subscribers their own camera and an opening door in the automatic show.</summary>
public sealed class SceneVipEffectController : Component
{
    public SceneObject? vipDoorObj;
    public SceneObject? normalCameraObj;
    public SceneObject? vipCameraObj;

    internal static bool IsVip => VipDataManager.Instance.IsShowMonthTakeEffect() || SubscriptionDataManager.Instance.IsTakeEffect();

    public void SetDoorAniActive(bool isActive)
    {
        if (vipDoorObj.OrNone()?.Get<Animator>() is { } door) door.Enabled = isActive;
    }

    public void SetCameraActive()
    {
        var isVip = IsVip;
        SetDoorAniActive(isVip);
        normalCameraObj.OrNone()?.SetActive(!isVip);
        vipCameraObj.OrNone()?.SetActive(isVip);
    }

    protected override void OnCreated()
    {
        this.Listen<FinishPanelModleState>(
            h => PuzzleManager.Instance.refreshBigSuiteState += h, h => PuzzleManager.Instance.refreshBigSuiteState -= h,
            refreshBigSuiteState);
        SetDoorAniActive(false);
    }

    private void refreshBigSuiteState(FinishPanelModleState state)
    {
        if (state == FinishPanelModleState.AutoShow) SetCameraActive();
    }
}
