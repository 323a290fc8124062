using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The debug tab of the activity hub.</summary>
public sealed class ActivityDebugOptions : IDebugOptions
{
    private ActivityOpenStateType started;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>Moves the date of game and server to the first day of an activity's next round, unless one is running.</summary>
    public ActivityOpenStateType StartRound
    {
        get => started;
        set
        {
            var record = OverallActivityManager.Instance.GetActivityOpenStateData(value)
                ?? throw new InvalidOperationException("The server has not told yet when this activity runs.");
            started = value;
            if (record is not { changeTime: > 0, openState: (int)ActivityOpenStateEnum.Ended }) return;
            TimeManager.Skip(Deadline.AtTimestamp(record.changeTime).Left);
            OverallActivityManager.Instance.RequestActivityOpenStateData(true);
        }
    }

    public void UnlockCollection() => Unlock(FunctionIdType.LimitedCollect);

    public void UnlockGarden() => Unlock(FunctionIdType.CivilizationTree);

    public void UnlockCombos() => Unlock(FunctionIdType.Combos);

    public void UnlockInvitations() => Unlock(FunctionIdType.Invite);

    /// <summary>Earns the tokens of every level that the limited collection counts.</summary>
    public void EarnCollectionTokens() => LimitedCollectManager.Instance.SendGetPuzzle(LimitedCollectManager.Instance.GetSyncLevelIds());

    /// <summary>Unlocks the level that the first puzzle item of the workshop's welfare asks for.</summary>
    public void ReachWelfareStep() =>
        Player.SetUnlockState((PuzzleName)LocalModelManager.Instance.WelfareConfig_WelfareWorkShopPuzzle.GetAllBeans()[0].Param, true);

    public void ShowWorkshopWelfare() => UIManager.Instance.ShowUI(GameState.WelfareWorkShopPanel, UIGroup.SECOND);

    /// <summary>Lets all events greet the player as if they were new, with posters, guides and reminders of their end.</summary>
    public void ForgetEvents()
    {
        EventPosters.Forget();
        var hub = OverallActivityManager.Instance;
        foreach (var activity in hub.ActivitiesInOrder())
            new DailyFlag(hub.GetActPopCountdownTimeKey(activity.Kind)).SetUntil(TimeManager.Now.AddDays(-1));
        var guides = GuideHelper.Instance.GetAllGuideDatas().Where(guide => guide.SceneOpenList.Contains(GuideAllScene.ActivityUI));
        foreach (var guide in guides) GuideHelper.Instance.ForceFinishModule(guide.Id, false);
    }

    /// <summary>Finishes as many levels as a function asks for, the free ones of the cities first.</summary>
    internal static void Unlock(FunctionIdType function)
    {
        var missing = GuideHelper.Instance.GetUnlockNeedNum(function) - Player.GetFirstWorldLevelFinishCount();
        var open = Player.LevelDataDic.Values.Where(level => !level.IsFinish && level.PlayMode <= PlayMode.PlayMode_Diamond
            && Player.GetSecondWorldCityById(level.CityIndex) is null);
        foreach (var level in open.OrderBy(level => (level.KitIndex != Kit.None, level.PlayMode)).Take(missing).ToList())
        {
            Player.SetUnlockState(level.PuzzleEnumName, true);
            Player.SetFinishStatus(level.PuzzleEnumName, true);
            Player.AddLevelCompleteCount(1);
        }

        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
    }
}
