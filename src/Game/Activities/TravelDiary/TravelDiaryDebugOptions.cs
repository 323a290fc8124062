/*
 * Opens screens of the travel diary and resets its guide for debugging, acting through the shared
 * managers without any state of its own.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>The debug tab of the travel diary.</summary>
public sealed class TravelDiaryDebugOptions : IDebugOptions
{
    /// <summary>Finishes enough levels first, if it is still locked.</summary>
    public void OpenTravelDiary()
    {
        ActivityDebugOptions.Unlock(FunctionIdType.TravelDiary);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.TravelDiary);
    }

    /// <summary>
    /// The panel gets the ids of the tasks that can be claimed now. Before the first reply there is
    /// no data, and the list is empty.
    /// </summary>
    public void ShowReachedDiaryTasks() => UIManager.Instance.ShowUIWithInputData(
        GameState.TravelDiaryTaskRewardPanel,
        UIGroup.SECOND,
        (TravelDiaryManager.Instance.Data?.travelDiaries ?? [])
            .FindAll(task => task.status == (int)TravelDiaryTaskStatu.CanReceive).ConvertAll(task => task.taskId));

    public void ResetDiaryGuide() => GuideHelper.Instance.ForceFinishModule(GuideIdType.TravelDiary, false);
}
