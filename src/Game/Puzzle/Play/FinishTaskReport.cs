using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Puzzle;

/// <summary>Tells the task system of one finished model. However often it is sent again, the model counts once.</summary>
/// <param name="isForServer">False for levels of events, which the server counts by their results.</param>
internal sealed class FinishTaskReport(PuzzleName level, bool isRepeat, bool isForServer)
{
    private const int ModelTask = 1;
    private readonly string uuid = U2Utils.GetGuid();
    private bool isCounted;

    public void Send() => RequestDialogs.WhenOnline(Report);

    private void Report()
    {
        if (isForServer)
        {
            var taskId = DailyTaskManager.Instance.GetTaskIdByType(DailyTaskNewType.CompleteModels);
            TaskSystemManager.Instance.ReportAnswered.Add(OnReply);
            TaskSystemManager.Instance.SendTaskData(ModelTask, taskId, uuid, 1, (int)level, isRepeat, isShowLoading: true,
                isShowFailedAlert: false);
        }

        if (!isCounted) DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.CompleteModels);
        isCounted = true;
    }

    private void OnReply(RemoteCallBackState state, TaskSystemReportResData? data, string replyUuid)
    {
        if (replyUuid != uuid) return;
        TaskSystemManager.Instance.ReportAnswered.Remove(OnReply);
        if (state == RemoteCallBackState.FAILED) RequestDialogs.AskToRetry(TextId.TaskReportFailed, Send);
    }
}
