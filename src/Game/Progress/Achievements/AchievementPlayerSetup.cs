/*
 * Prepares the achievements of a player that was set up rather than played. Advance replays
 * finished levels into the city achievements and waits for their reports, and TryOpen readies each
 * achievement dialog. The dialogs use the first city or system entry, so those lists must not be
 * empty.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>Gives prepared players the pins of their finished cities, unclaimed, and opens the dialogs on the first achievement.</summary>
public sealed class AchievementPlayerSetup : IPlayerSetup
{
    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    public void Advance(PlayerStage stage)
    {
        var levels = Manager.Cities.SelectMany(city => city.LevelIdList).Select(id => (PuzzleName)id);
        foreach (var level in levels.Where(level => PlayerDataManager.Instance.GetFinishStatus(level)))
            Manager.AddCityAchievementLevel(level);
        // The reports must be through before the pop-ups are cleared, so that those added
        // meanwhile go too.
        App.Current.RunUntil(() => Manager.GetUnSendAchieveDatas().Count == 0);
        Manager.PopUps.Clear();
    }

    public bool TryOpen(GameState state)
    {
        switch (state)
        {
            case GameState.AchievementPanel:
                UIManager.Instance.ShowAchievementByEnterType();
                return true;
            case GameState.AchievementAniPanel:
                // The entry waits only for the length of the offer. Removing it afterwards leaves
                // Offered set, which the pop-up reads.
                Manager.PopUps.Add(Manager.Cities[0]);
                Manager.PopUps.OfferAtHome(isSecond: false);
                Manager.PopUps.Remove(Manager.Cities[0].Id);
                return true;
            case GameState.AchievementPopPanel or GameState.AchievementRewardPanel:
                Manager.SetCurAchieveType(AchievementType.City, Manager.Cities[0].Id);
                return false;
            case GameState.SysAchievementPopPanel or GameState.SysAchievementRewardPanel:
                Manager.SetCurAchieveType(AchievementType.System, Manager.Systems[0].Id);
                return false;
            default:
                return false;
        }
    }
}
