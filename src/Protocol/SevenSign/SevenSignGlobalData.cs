namespace Brenvale.Protocol;

/// <summary>The tasks and boxes of a player's first days, and what a claim gave.</summary>
public class SevenSignGlobalData : IGoodsTotals
{
    public List<SevenSignTaskInfo> sevenTaskInfo = [];
    public List<SevenSignBoxInfo> sevenTaskBox = [];

    /// <summary>New totals.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>What the claim gave. A model that was owned already stands here by its level, with the coins for it.</summary>
    public List<CBagItem> itemList = [];

    /// <summary>The models of a claimed box.</summary>
    public List<SevenSignModelData> sevenTaskBoxMode = [];

    /// <summary>The milliseconds that are left.</summary>
    public long lastTime;

    /// <summary>The days on which the player has logged in.</summary>
    public int loginDay;

    /// <summary>1 while a reward waits.</summary>
    public int redPoint;
}
