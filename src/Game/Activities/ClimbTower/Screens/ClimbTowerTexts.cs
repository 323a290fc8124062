using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Texts that several screens of the climb towers share.</summary>
internal static class ClimbTowerTexts
{
    /// <summary>What the stairs are good for, in two sentences.</summary>
    public static string Hint(CardTower tower)
    {
        var prize = tower is ClimbTowerAroundWorldActivityManager ? Texts.Get(TextId.TourPrize) : LevelNames.Of((Kit)tower.GetLevelKitId());
        return $"{Texts.Get(TextId.StairHint, 3, 1)}\n{Texts.Get(TextId.ClimbHint, tower.stairDatas.Count, prize)}";
    }

    public static string[] TowerRules(string kit) => Rules(Texts.Get(TextId.StairRuleTop, kit));

    public static string[] TourRules(string kit) =>
        Rules(Texts.Get(TextId.TourRuleTop, kit, ClimbTowerAroundWorldActivityManager.Instance.CharacterName));

    /// <summary>"Time left: 2 d 5 h".</summary>
    public static string TimeLeft(StairActivity activity)
    {
        var left = activity.LeftTime();
        return $"{Texts.Get(TextId.TimeLeft)}{left.Days}{Texts.Get(TextId.Days)}{left.Hours}{Texts.Get(TextId.Hours)}";
    }

    private static string[] Rules(string top) =>
    [
        Texts.Get(TextId.StairRuleCards, 3, 1), Texts.Get(TextId.StairRuleKeys), top,
        Texts.Get(TextId.StairRuleTime), Texts.Get(TextId.StairRuleMoreKeys), Texts.Get(TextId.StairRuleTickets),
    ];
}
