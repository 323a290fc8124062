using Brenvale.Engine;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>One reached task and its miles.</summary>
public sealed class TravelDiaryTaskRewardItem : Component
{
    public Text descText = null!;
    public Text mileageNumText = null!;

    public void Show(int task)
    {
        if (DiaryTask.Find(task) is not { } row) return;

        var progress = TravelDiaryManager.Instance.Data?.travelDiaries.Find(each => each.taskId == task)?.progress ?? 0;
        descText.Text = $"{DiaryTask.TextOf(task, row.TaskConditionNum)} ({Texts.Progress(progress, row.TaskConditionNum)})";
        mileageNumText.Text = $"+{row.TaskReward}";
    }
}
