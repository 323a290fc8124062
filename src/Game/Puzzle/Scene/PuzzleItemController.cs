using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Hides a placed piece from the facings in which it would block the view into the model.</summary>
public sealed class PuzzleItemController : Component
{
    /// <summary>The facings from which the piece vanishes.</summary>
    public AssemblyDirect AsDirect = new();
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

    private void Refresh() => Owner.SetActive(IsPuzzleFinish && !AsDirect.Has(PuzzleManager.Instance.CurrentDirect));
}
