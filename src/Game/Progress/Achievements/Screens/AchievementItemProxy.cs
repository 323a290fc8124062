using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>A row of cards.</summary>
public sealed class AchievementItemProxy : Component
{
    /// <param name="ids">At most one for each card; the cards beyond them are hidden.</param>
    public void InitData(List<int> ids, AchievementType type)
    {
        foreach (var (index, card) in Owner.Children.Index())
        {
            card.SetActive(index < ids.Count);
            if (index < ids.Count) card.Get<AchievementItem>()!.InitData(ids[index], type);
        }
    }
}
