/*
 * Fills one row of the reached tasks' list with the task's text, progress and miles, taken from
 * its config row and the diary's data.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>One reached task and its miles.</summary>
public sealed class TravelDiaryTaskRewardItem : Component
{
    public Text DescText = null!;
    public Text MileageNumText = null!;

    public void Show(int task)
    {
        // An unknown task id leaves the texts as they were.
        if (DiaryTask.Find(task) is not { } row) return;

        // Counts as 0 while there is no data or the diary does not list the task.
        var progress = TravelDiaryManager.Instance.Data?.travelDiaries.Find(each => each.taskId == task)?.progress ?? 0;
        DescText.Text = $"{DiaryTask.TextOf(task, row.TaskConditionNum)} ({Texts.Progress(progress, row.TaskConditionNum)})";
        MileageNumText.Text = $"+{row.TaskReward}";
    }
}
