using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Hides a placed piece from the facings in which it would block the view into the model.</summary>
public sealed class PuzzleItemController : Component
{
    private bool[]? hideObjStatus;

    /// <summary>The facings from which the piece vanishes.</summary>
    public AssemblyDirect AsDirect = new();

    /// <summary>What vanishes with it.</summary>
    public List<SceneObject> HideObjList = [];
    public bool IsPuzzleFinish;

    public void SetFinish(bool finish)
    {
        IsPuzzleFinish = finish;
        Refresh();
    }

    public void ResetData() => SetFinish(false);

    public bool IsHiddenFrom(Direction type) => AsDirect.Has(type);

    public void Refresh()
    {
        hideObjStatus ??= [.. HideObjList.Select(item => item != null && item.ActiveSelf)];
        if (IsPuzzleFinish)
        {
            SetVisibleStatus(!IsHiddenFrom(PuzzleManager.Instance.CurrentDirect));
            return;
        }

        Owner.SetActive(false);
        for (var i = 0; i < HideObjList.Count; i++) HideObjList[i].OrNone()?.SetActive(hideObjStatus[i]);
    }

    public void SetVisibleStatus(bool status)
    {
        Owner.SetActive(status);
        HideObjList.SetActive(status);
    }

    // A piece is saved hidden, so this runs when it is first shown: perhaps as a tip, which must stay visible.
    protected override void OnCreated()
    {
        this.Listen(PuzzleManager.Instance.SlotsChanged, Refresh);
        this.Listen(PuzzleManager.Instance.ReplayCovered, ResetData);
    }
}
