/*
 * Each used tip raises a running count and sends it under a fresh id. The id waits in a set until
 * the shared answer signal brings it back. A failed or offline send stops the level's clocks and
 * asks to retry with the same id; sending again or declining restarts them.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Puzzle;

/// <summary>Tells the server's task system of used tips, and offers to try again when that fails.</summary>
public sealed class TipReport : LevelScreenPart<LevelScreen>
{
    private const int TipTask = 2;

    // The task system's signal is raised for every report, not only this one's.
    private readonly HashSet<string> unanswered = [];

    private static TaskSystemManager Tasks => TaskSystemManager.Instance;

    public void Init()
    {
        this.Listen(Tasks.ReportAnswered, OnReported);
        this.Listen(Tasks.FailureAlertClosed, Resume);
    }

    public void Add()
    {
        Tasks.AddUseTipsNum(1);
        SendTravelDiaryData(U2Utils.GetGuid());
    }

    private void SendTravelDiaryData(string uuid)
    {
        if (!App.Current.Get<Device>().IsOnline)
        {
            ShowConfirmDialog(uuid);
            return;
        }

        unanswered.Add(uuid);
        var task = DailyTaskManager.Instance.GetTaskIdByType(DailyTaskNewType.Prompt);
        // An earlier report's success may have zeroed the count while this one waited for a retry:
        // 2 becomes 0, and 1 is sent.
        Tasks.SendTaskData(TipTask, task, uuid, Math.Max(Tasks.GetUseTipsNum(), 1), 0, false, false, false);
        Resume();
    }

    private void OnReported(RemoteCallBackState state, TaskSystemReportResData? reply, string uuid)
    {
        if (!unanswered.Remove(uuid)) return;
        if (state == RemoteCallBackState.FAILED)
        {
            Tasks.AddUseTipsNum(1);
            ShowConfirmDialog(uuid);
        }
        else if (reply is { code: 0 })
        {
            // Any other reply code keeps the count, so the next report includes it.
            Tasks.ResetUseTipsNum();
        }
    }

    private void ShowConfirmDialog(string uuid)
    {
        Screen.SetClockRunning(false);
        RequestDialogs.AskToRetry(TextId.TaskReportFailed, () => SendTravelDiaryData(uuid), Resume);
    }

    private void Resume()
    {
        // A dialog's callback can run after this component is destroyed.
        if (!IsDestroyed) Screen.SetClockRunning(true);
    }
}
