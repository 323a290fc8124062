using System.Globalization;

namespace Brenvale.Protocol;

/// <summary>One task of the inviting or of the invited player.</summary>
public sealed class InviteTaskData
{
    public const int Claimed = 0;
    public const int NotReached = 1;
    public const int CanClaim = 2;

    /// <summary>The <see cref="bigType"/> of tasks that need a bound code.</summary>
    public const int BindTask = 2;

    public int id;
    public int isReceive;

    /// <summary>The progress towards <see cref="taskVar1"/>.</summary>
    public int scheduleSum1;
    public int languageId;

    /// <summary>1: bind a code, 2: invite friends, 3: finish levels, 4: friends with <see cref="taskVar2"/> finished levels.</summary>
    public int taskType;
    public int taskVar1;
    public int taskVar2;

    /// <summary>Goods as "type,count" joined by "|".</summary>
    public string taskReward = "";

    /// <summary>A level that the reward unlocks; 0 for none.</summary>
    public int taskRewardModel;
    public int bigType;

    public List<CBagItem> RewardGoods() =>
    [
        .. taskReward.Split('|')
            .Select(entry =>
            Array.ConvertAll(entry.Split(','), part => int.TryParse(part, CultureInfo.InvariantCulture, out var n) ? n : 0))
            .Where(fields => fields is [> 0, > 0, ..])
            .Select(fields => new CBagItem { itemId = fields[0], itemNum = fields[1] }),
    ];
}
