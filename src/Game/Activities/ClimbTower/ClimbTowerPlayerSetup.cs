/*
 * Brings a test player's towers to a chosen stage in Advance and opens prize panels directly in
 * TryOpen. Advance silences both towers' notices for every stage, then continues to the stairs
 * only for a veteran. WinStair is shared with ClimbTowerDebugOptions.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>
/// Spares prepared players the announcements and the free ticket, wins a stair of each event for a veteran, and opens the prize with a
/// level.
/// </summary>
public sealed class ClimbTowerPlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
        ReleaseTower[] towers = [ClimbTowerDiversifiedActivityManager.Instance, ClimbTowerFragmentActivityManager.Instance];
        foreach (var tower in towers)
        {
            new DailyFlag(tower.Poster.Key).SetUntil(TimeManager.Now.AddYears(100));
            tower.HadOpenRankRewardAlert();
        }

        towers[0].TakeFreeTicket();
        if (stage != PlayerStage.Veteran) return;

        foreach (var activity in ActivityManagers.All<StairActivity>().Where(activity => activity.IsActivated() && !activity.IsFinished()))
        {
            WinStair(activity);
            // Has to follow WinStair, which sets the battle stair that FreeCellOf reads.
            if (activity is CardTower tower) tower.TurnCard(FreeCellOf(tower));
        }
    }

    internal static void WinStair(StairActivity activity)
    {
        // A negative index means no stair can be played, and nothing is changed.
        if (activity.GetPlayableStairIndex() is not (>= 0 and var stair)) return;
        activity.SetCurrentBattleStair(stair, -1);
        activity.FinishStair(stair);
    }

    /// <summary>
    /// Finds the first cell without a card; IndexOf gives -1 when all are turned.
    /// </summary>
    private static int FreeCellOf(CardTower tower) =>
        tower.GetAllFragmentByStairIndex(tower.GetCurrentBattleStairIndex()).IndexOf(LevelRandomTeam.NoCard);

    public bool TryOpen(GameState state)
    {
        // False leaves any other state to be opened elsewhere.
        if (state is not (GameState.ClimbTowerFramentRewardPanel or GameState.ClimbTowerDiversifiedRewardPanel
            or GameState.ClimbTowerAroundWorldRewardPanel)) return false;
        var kit = (Kit)ClimbTowerDiversifiedActivityManager.Instance.GetLevelKitId();
        // First needs a kit with at least one level, but is evaluated only if the panel opened.
        HomeUi.Open<StairPrize>(state, UIGroup.SECOND).OrNone()?.Show(PlayerDataManager.Instance.LevelsOf(kit).First());
        return true;
    }
}
