using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Arena;
using Brenvale.Game.Kits;
using Brenvale.Game.Pets;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>What the tasks need to know of the activities that they count.</summary>
internal static class TaskActivities
{
    private static readonly (DailyTaskNewType Type, int ActivityId)[] activityIds =
    [
        (DailyTaskNewType.JoinGraffitiChamber, 67),
        (DailyTaskNewType.JoinCombos, 25),
        (DailyTaskNewType.JoinCivilizationTree, 1),
        (DailyTaskNewType.JoinGacha, 64),
        (DailyTaskNewType.JoinDailyGacha, 1),
        (DailyTaskNewType.JoinHunt, 24),
        (DailyTaskNewType.JoinTower, 7),
        (DailyTaskNewType.JoinAdventure, 3),
    ];

    private static int Levels => PlayerDataManager.Instance.GetIsFinishLevelCount();

    public static List<DailyTaskActivityOpenStateReqDataConfig> ActivityList(bool isWeekly) => [.. activityIds
        .Where(entry => !isWeekly || entry.Type is not (DailyTaskNewType.JoinHunt or DailyTaskNewType.JoinAdventure))
        .Select(entry => new DailyTaskActivityOpenStateReqDataConfig(entry.ActivityId, (int)entry.Type))];

    /// <summary>The hub activity behind a type of task; none for other types, and while no climb tower is released.</summary>
    public static (OverallActivityType Tab, bool IsRunning, bool IsFinished, bool IsEnded)? HubActivityOf(DailyTaskNewType type)
    {
        var (fortune, shop) = (FortuneManager.Instance, WorkShopManager.Instance);
        var (fragment, mixed) = (ClimbTowerFragmentActivityManager.Instance, ClimbTowerDiversifiedActivityManager.Instance);
        return type switch
        {
            DailyTaskNewType.JoinFortune => (OverallActivityType.Fortune, fortune.IsActived(), fortune.IsFinished(), fortune.IsEnd()),
            DailyTaskNewType.JoinWorkshop => (OverallActivityType.WorkShop, shop.IsActived(), shop.IsFinished(), shop.IsEnd()),
            DailyTaskNewType.JoinClimbTower when fragment.IsMustRealeseClimber() =>
                (OverallActivityType.ClimbTowerFragment, fragment.IsActived(), fragment.IsFinished(), fragment.IsEnd()),
            DailyTaskNewType.JoinClimbTower when mixed.IsMustRealeseClimber() =>
                (OverallActivityType.ClimbTowerDiversified, mixed.IsActived(), mixed.IsFinished(), mixed.IsEnd()),
            _ => null,
        };
    }

    /// <summary>
    /// The first task of each type that the player cannot do any more. Ad tasks that this channel hides are among them, or they
    /// would light a red dot that nothing clears.
    /// </summary>
    public static List<int> GetFinishedActivityList(Func<DailyTaskNewType, bool> isStarted) =>
        [.. Enum.GetValues<DailyTaskNewType>().Where(type => IsExhausted(type, isStarted(type))).Select(type => (int)type * 100 + 1)];

    /// <summary>
    /// A task is hidden while its activity cannot be played, mostly unless its reward is waiting, and until my world shows the way to it.
    /// </summary>
    public static bool IsShown(DailyTaskData task)
    {
        var (isWaiting, isStarted) = (task.TaskStatus == DailyTaskStatus.CanReceive, task.OpenStatus == ActivityOpenStateEnum.Started);
        var isLive = isWaiting || isStarted;
        return task.TaskType switch
        {
            DailyTaskNewType.JoinAreanTimes or DailyTaskNewType.ArenaWinTimes or DailyTaskNewType.ArenaMaxTier =>
                isWaiting || (isStarted && ArenaManager.Instance.IsOpen() == ArenaOpenState.OPEN),
            DailyTaskNewType.JoinFortune or DailyTaskNewType.JoinClimbTower or DailyTaskNewType.JoinWorkshop =>
                isWaiting || HubActivityOf(task.TaskType) is { IsRunning: true },
            DailyTaskNewType.JoinGraffitiChamber => isLive && Levels >= OverallActivityEntrance.Models,
            DailyTaskNewType.JoinCivilizationTree => isLive && IsUnlocked(FunctionIdType.CivilizationTree),
            DailyTaskNewType.JoinCombos => isLive && Levels >= OverallActivityEntrance.Models,
            DailyTaskNewType.JoinGacha => isLive && Levels >= GachaEntrance.Models,
            DailyTaskNewType.JoinDailyGacha => isLive,
            DailyTaskNewType.JoinStoreWatchAd or DailyTaskNewType.WatchVideoAd => !CNChannelTools.Instance.IsHardCodeChannel(),
            DailyTaskNewType.JoinExpMystery or DailyTaskNewType.JoinStarMystery or DailyTaskNewType.JoinMystery =>
                MysteryManager.Instance.IsActived(),
            DailyTaskNewType.JoinHunt => isWaiting || (isStarted && IsUnlocked(FunctionIdType.TreasureHunt)),
            DailyTaskNewType.SendPetGift => PetDataManager.Instance.GetAllUnlockPetDatas().Count > 0 && IsUnlocked(FunctionIdType.PetHome),
            DailyTaskNewType.JoinTower => isWaiting || TowerDataManager.Instance.IsActived(),
            DailyTaskNewType.JoinAdventure => isWaiting || (isStarted && IsUnlocked(FunctionIdType.Adventure)),
            _ => true,
        };
    }

    private static bool IsUnlocked(FunctionIdType function) => GuideHelper.Instance.GetIsFunctionUnlock(function);

    private static bool IsExhausted(DailyTaskNewType type, bool isStarted) => type switch
    {
        DailyTaskNewType.JoinGraffitiChamber =>
            (isStarted || GraffitiChamberManager.Instance.IsActived()) && GraffitiChamberManager.Instance.IsUnlockedAllKit(),
        DailyTaskNewType.JoinCombos => (isStarted || CombosPopManager.Instance.IsActived()) && CombosPopManager.Instance.IsUnlockedAllKit(),
        DailyTaskNewType.JoinHunt => TreasureHuntManager.Instance.IsActived() && TreasureHuntManager.Instance.IsFinished(),
        DailyTaskNewType.JoinAdventure => AdventureManager.Instance.IsActived() && AdventureManager.Instance.IsFinished(),
        DailyTaskNewType.JoinStoreWatchAd or DailyTaskNewType.WatchVideoAd => CNChannelTools.Instance.IsHardCodeChannel(),
        _ => HubActivityOf(type) is { IsRunning: true, IsFinished: true },
    };
}
