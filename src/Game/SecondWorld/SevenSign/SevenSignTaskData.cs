using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>One task of the first seven days: its row, and how far the player is with it.</summary>
public sealed class SevenSignTaskData(NewUserGuide_TaskUserGuide row)
{
    public int Id => row.Id;

    /// <summary>The day on which it opens, from 1.</summary>
    public int TaskDay => row.TaskDay;

    public SevenSignTaskType TaskType => (SevenSignTaskType)row.TaskType;

    /// <summary>The text of its title.</summary>
    public int LanguageId => row.TaskDes;

    public SevenSignCondition Condition { get; private set; } = SevenSignCondition.Parse(row.FinishCond);

    /// <summary>The server's count, and what the game has counted since.</summary>
    public int Count { get; internal set; }

    public SevenSignStatus TaskStatus { get; private set; }

    public List<CBagItem> RewardItemList { get; private set; } = [];

    internal void Adopt(SevenSignTaskMsgData data)
    {
        (Count, TaskStatus, RewardItemList) = (data.scheduleSum, data.status, data.itemList);
        if (data.finishCond is { } condition) Condition = SevenSignCondition.Parse(condition);
    }
}
