using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Profile;

/// <summary>The viewed player's badges: the won ones first, then by group and id.</summary>
public sealed class BadgeList : Component
{
    public AchieveImageItem Badge = null!;
    public SceneObject NoBadges = null!;

    /// <summary>Takes "id_level_wins"; what can't be read or is unknown is left out.</summary>
    public void Show(IEnumerable<string> badges)
    {
        var known =
            from text in badges
            let parts = Array.ConvertAll((text ?? "").Split('_'), Number)
            where parts.Length >= 3 && Enum.IsDefined((SysAchievementLevel)parts[1])
            let achievement = AchievementDataManager.Instance.GetSysAchievementById(parts[0])
            where achievement is not null
            orderby parts[1] == 0, achievement.GroupId, parts[0]
            select (Achievement: achievement, Level: parts[1], Wins: parts[2]);
        NoBadges.SetActive(Badge.ShowCopies(known, (item, badge) => item.Init(badge.Achievement, badge.Level, badge.Wins)).Count == 0);
    }

    private static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
