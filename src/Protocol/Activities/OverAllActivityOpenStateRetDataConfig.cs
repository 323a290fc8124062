namespace Brenvale.Protocol;

/// <summary>The state of one activity; times are milliseconds. An activity adds its own fields in a part of its own.</summary>
public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    public int activityType;
    public int activityId;
    public int kitId;
    public int openState;
    public int isFinish;
    public long resTimes;
    public long startTime;
    public long endTime;
    public int redPoint;
    public List<int> kitIds = [];
    public List<int> chars = [];

    /// <summary>Above 0: the client version from which the activity is hidden.</summary>
    public int version;

    /// <summary>New counts of goods, which the game takes over before the activity reads its record.</summary>
    public List<CBagItem> changeItemList = [];

    /// <summary>What the player got because a round had ended, with the round as the id. It is told until the game knows it.</summary>
    public List<SpringRewardItemData> payout = [];

    /// <summary>The number of the running round, or of the last one during a pause; 0 for a closed activity.</summary>
    public int round;

    /// <summary>When the open state changes next; 0 for never.</summary>
    public long changeTime;
}
