namespace Brenvale.Protocol;

/// <summary>The daily or the weekly tasks, as every task message answers. Goods are new totals.</summary>
public sealed class TaskListData : IGoodsTotals
{
    /// <summary>The task or gift box that was claimed.</summary>
    public int currentId;

    /// <summary>The exchange that was made.</summary>
    public int id;

    public bool redDot;
    public int dailyRedDotNum;
    public int weeklyRedDotNum;

    /// <summary>Milliseconds until the list starts afresh.</summary>
    public long refreshTimeLeft;

    public int finishTaskCount;

    /// <summary>The weekly tasks in the reply to a weekly message.</summary>
    public List<DailyTaskMsgData> dayTasks = [];

    /// <summary>Only in the reply to a progress report.</summary>
    public List<DailyTaskMsgData>? weekTasks;

    public List<int> finishTaskRewardGiftIds = [];
    public List<CBagItem> exchangeItem = [];
    public List<CBagItem> exchangeNeed = [];
    public List<CBagItem> bagItemList = [];

    List<CBagItem> IGoodsTotals.changeItemList => [.. bagItemList, .. changeItemList];

    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>How many exchanges a week allows.</summary>
    public int exchangeNum;

    public List<TaskTokenMsgData> tokenDatas = [];
}
