using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>A row of two cards.</summary>
public sealed class AchievementItemProxy : Component
{
    public AchievementItem item1 = null!;
    public AchievementItem item2 = null!;

    /// <param name="rightId">0 for none.</param>
    public void InitData(int leftId, int rightId, AchievementType type)
    {
        item1.initData(leftId, type);
        item2.Owner.SetActive(rightId > 0);
        if (rightId > 0) item2.initData(rightId, type);
    }
}
