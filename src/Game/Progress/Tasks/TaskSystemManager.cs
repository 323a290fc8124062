using Brenvale.Engine;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>Reports single task events to the server: a finished model, used tips, a collected model.</summary>
public sealed class TaskSystemManager : InnerSingleton<TaskSystemManager>
{
    private const string UseTipsKey = "TaskSystemUseTipsNumKey";
    private readonly AccountLocal<TaskSystemReportMsgData?> lastReport = new();

    /// <summary>Raised with the outcome of every report, with its uuid; a listener acts on its own uuid only.</summary>
    public Signal<RemoteCallBackState, TaskSystemReportResData?, string> ReportAnswered { get; } = new();

    /// <summary>The player has closed the alert of a failed report.</summary>
    public Signal FailureAlertClosed { get; } = new();

    /// <param name="requestUuid">The uuid of the first attempt, for a retry; a new one is made when it is missing.</param>
    public void SendTaskData(
        int taskType,
        int taskId,
        string? requestUuid,
        int num,
        int levelId = 0,
        bool isRepeat = false,
        bool isShowLoading = false,
        bool isShowFailedAlert = false,
        List<int>? towerLevelIds = null)
    {
        if (taskType == (int)DailyTaskNewType.Prompt) ReduceUseTipsNum(1);
        var uuid = string.IsNullOrEmpty(requestUuid) ? U2Utils.GetGuid() : requestUuid;
        var isDiaryOpen = TravelDiaryManager.Instance.IsActivated();
        var request = new TaskSystemReportReqData(taskId, taskType, isRepeat ? 1 : 0, num, levelId, isDiaryOpen ? 1 : 0, towerLevelIds);
        NetWorkManager.Instance.Send<TaskSystemReportMsgData>(
            NetMessageId.TASKSYSTEM_SEND_TASK_DATA,
            request,
            reply => OnReply(reply, uuid),
            new()
            {
                Uuid = uuid,
                ShowLoading = isShowLoading,
                AlertOnFailure = isShowFailedAlert,
                OnAlertClosed = () => FailureAlertClosed.Raise(),
            });
    }

    /// <summary>The used tips that no confirmed report has covered yet.</summary>
    public int GetUseTipsNum() => UserDataManager.Instance.GetInt(UseTipsKey, 0, KeyStore.Account);

    public void AddUseTipsNum(int addNum) => SetUseTipsNum(GetUseTipsNum() + Math.Max(addNum, 0));

    public void ReduceUseTipsNum(int reduceNum) => SetUseTipsNum(GetUseTipsNum() - Math.Max(reduceNum, 0));

    public void ResetUseTipsNum() => SetUseTipsNum(0);

    private static void SetUseTipsNum(int count) => UserDataManager.Instance.SetInt(UseTipsKey, Math.Max(count, 0), KeyStore.Account);

    private void OnReply(NetReply<TaskSystemReportMsgData> reply, string uuid)
    {
        if (reply.IsOk)
        {
            lastReport.Value = reply.Data;
            TravelDiaryManager.Instance.HandleTaskSystemReportDataSuccess(reply.Data.finishEventResponse);
        }

        var answer = reply.Code == NetReply.NoCode ? null : new TaskSystemReportResData(reply.Code, reply.Data);
        ReportAnswered.Raise(reply.State, answer, uuid);
    }
}
