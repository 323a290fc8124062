namespace Brenvale.Game.Activities.Fortune;

/// <summary>A model of the tower's kit.</summary>
/// <param name="FragList">The fragments that it costs.</param>
public sealed record FortuneModelData(int Id, PuzzleName Level, IReadOnlyList<FortuneItemData> FragList)
{
    public bool IsUnlocked => PlayerDataManager.Instance.GetIsUnlocked(Level);

    public bool IsAllFragsEnough => FortuneManager.Instance.RewardHandler.CheckCost(FragList);
}
