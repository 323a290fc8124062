using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What one floor without a bomb gives, and how likely.</summary>
public sealed class FortuneChanceRow : Component
{
    public Text FloorNum = null!;
    public FortuneItemView Item = null!;

    /// <summary>Shows a copy for each of these floors below the top.</summary>
    internal void ShowSafeFloors()
    {
        var floors = Enumerable.Range(0, FortuneTowerData.TopFloor).Where(FortuneTowerData.IsSafe);
        this.ShowCopies(floors, (row, floor) => row.Show(floor));
    }

    private void Show(int floorId)
    {
        FloorNum.Text = FortuneTexts.Floor(floorId);
        Item.ShowCopies(FortuneManager.Instance.GetSafetyItemDatas(floorId), (view, item) => view.ShowChance(item));
    }
}
