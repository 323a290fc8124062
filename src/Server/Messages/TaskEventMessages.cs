using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Takes the events that tasks count. A refusal would put a dialog over the level, so an unknown task is no error.</summary>
internal sealed class TaskEventMessages : IMessages
{
    public void Map(MessageRoutes routes) => routes.On(NetMessageId.TASKSYSTEM_SEND_TASK_DATA, Report);

    private static Reply<TaskSystemReportMsgData> Report(Player player, TaskSystemReportReqData report) => new TaskSystemReportMsgData();
}
