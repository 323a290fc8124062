namespace Brenvale.Protocol;

/// <summary>The hearts, tasks and rewards of the pass, which every reply about it carries.</summary>
public class HomeBattleState : IGoodsTotals
{
    public int heartToken;

    /// <summary>1 when something can be taken.</summary>
    public int redPoint;

    /// <summary>1 when the paid row is open.</summary>
    public int vipRight;
    public List<HomeBattleTaskData> taskList = [];

    /// <summary>The levels of the track.</summary>
    public List<HomeBattleTokenRewardData> bonusList = [];

    /// <summary>The new counts of the goods that the request changed.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
}
