using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Hides a placed piece from the facings in which it would block the view into the model.</summary>
public sealed class PuzzleItemController : Component
{
    private bool[]? hideObjStatus;

    /// <summary>The facings from which the piece vanishes.</summary>
    public AssemblyDirect asDirect = new();

    /// <summary>What vanishes with it.</summary>
    public List<SceneObject> hideObjList = [];
    public bool isPuzzleFinish;

    public void SetFinish(bool finish)
    {
        isPuzzleFinish = finish;
        refreshDirection();
    }

    public void ResetData() => SetFinish(false);

    public bool IsSelectEventType(Direction type) => asDirect.Has(type);

    public void refreshDirection()
    {
        hideObjStatus ??= [.. hideObjList.Select(item => item != null && item.ActiveSelf)];
        if (isPuzzleFinish)
        {
            SetVisibleStatus(!IsSelectEventType(PuzzleManager.Instance.currentDirect));
            return;
        }

        Owner.SetActive(false);
        for (var i = 0; i < hideObjList.Count; i++) hideObjList[i].OrNone()?.SetActive(hideObjStatus[i]);
    }

    public void SetVisibleStatus(bool status)
    {
        Owner.SetActive(status);
        hideObjList.SetActive(status);
    }

    // A piece is saved hidden, so this runs when it is first shown: perhaps as a tip, which must stay visible.
    protected override void OnCreated()
    {
        this.Listen(PuzzleManager.Instance.refreshDirection, refreshDirection);
        this.Listen(PuzzleManager.Instance.refreshReplay, ResetData);
    }
}
