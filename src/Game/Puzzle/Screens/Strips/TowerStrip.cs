using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Puzzle;

/// <summary>Introduces the auto-finish prop in the player's first level of the tower.</summary>
public sealed class TowerStrip : LevelStrip
{
    private const float FlightSeconds = 0.7f;

    public SceneObject AutoFinishPropFlyObj = null!;

    public override bool Serves(PlayKind kind) => kind is TowerPlay { IsAttributeTower: false };

    public override void OnLevelStart()
    {
        if (PuzzleManager.Instance.ShowsFinish()) return;
        var isNew = TowerDataManager.Instance.GetAutoFinishPropGuide();
        Screen.AutoFinish.Offer(isIntroduced: !isNew);
        if (isNew) UIManager.Instance.ShowUI(GameState.TowerPropOpenPanel, UIGroup.SECOND);
    }

    /// <summary>Called by the panel that presents the prop, when it closes: the prop flies to its button.</summary>
    public void OnFlyAutoFinishAni()
    {
        if (!Serves(PuzzleManager.Instance.Kind)) return;
        AutoFinishPropFlyObj.SetActive(true);
        Animate.Position(AutoFinishPropFlyObj, Screen.AutoFinish.AutoFinishBtnPosObj.Position, FlightSeconds)
            .Ease(Ease.InOutSine).OnDone(ShowTowerPropGuide);
    }

    private void ShowTowerPropGuide()
    {
        var prop = Screen.AutoFinish;
        AutoFinishPropFlyObj.SetActive(false);
        prop.AutoFinishBtnPosObj.SetActive(false);
        prop.AutoFinishBtnObj.SetActive(true);
        TowerDataManager.Instance.SetAutoFinishPropGuideVal(1);

        // The level may have ended behind the guide.
        PropGuide.Show(GuideIdType.Tower_AutoFinish, prop.AutoFinishBtnObj, TextId.TowerPropGuide, () =>
        {
            if (AutoFinishButton.Owned > 0) prop.OrNone()?.AutoFinishBtnClick();
        });
    }
}
