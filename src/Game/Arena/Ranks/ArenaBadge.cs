using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Arena;

/// <summary>A badge that a player of a rank list has won.</summary>
public sealed class ArenaBadge : Component
{
    private string tip = "";

    /// <param name="badge">Number, level and wins, joined by "_". Any other text hides the badge.</param>
    public void Show(string? badge)
    {
        var parts = IdList.Parse(badge ?? "");
        var found = parts.Count > 2 ? AchievementDataManager.Instance.GetSysAchievementById(parts[0]) : null;
        Owner.SetActive(found is not null);
        if (found is null) return;

        var level = (SysAchievementLevel)parts[1];
        tip = AchievementDataManager.Instance.GetUserAchievementDes(found.Id, parts[1], parts[2]);
        Get<Image>()!.Sprite = Resources.Load<Sprite>($"achievements/{found.GetArenaAchievementIconNameBySysAchievementLevel(level)}");
    }

    private void OnClick() => Owner.GetAbove<ArenaRankPage>()!.Tip.Explain(Owner, "", tip);
}
