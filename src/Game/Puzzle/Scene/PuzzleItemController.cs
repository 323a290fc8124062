using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Hides a placed piece from the facings in which it would block the view into the model.</summary>
public sealed class PuzzleItemController : Component
{
    private bool[]? wereShown;

    /// <summary>The facings from which the piece vanishes.</summary>
    public AssemblyDirect AsDirect = new();

    /// <summary>What vanishes with it. Before the piece is placed, each of them is shown or hidden as the scene has it.</summary>
    public List<SceneObject> HideObjList = [];
    public bool IsPuzzleFinish;

    public void SetFinish(bool finish)
    {
        IsPuzzleFinish = finish;
        Refresh();
    }

    // A piece is saved hidden, so this runs when it is first shown: perhaps as a tip, which must stay visible.
    protected override void OnCreated()
    {
        this.Listen(PuzzleManager.Instance.SlotsChanged, Refresh);
        this.Listen(PuzzleManager.Instance.ReplayCovered, () => SetFinish(false));
    }

    private void Refresh()
    {
        wereShown ??= [.. HideObjList.Select(item => item != null && item.ActiveSelf)];
        var isShown = IsPuzzleFinish && !AsDirect.Has(PuzzleManager.Instance.CurrentDirect);
        Owner.SetActive(isShown);
        for (var i = 0; i < HideObjList.Count; i++) HideObjList[i].OrNone()?.SetActive(IsPuzzleFinish ? isShown : wereShown[i]);
    }
}
