namespace Brenvale.Protocol;

/// <summary>The player's whole state in the festival; times are milliseconds. All its replies carry it, refusals too.</summary>
public class FestivalConfigData : IGoodsTotals
{
    public int id;
    public ActivityOpenStateEnum openState;
    public long startTime;
    public long endTime;

    /// <summary>The state of the first tab (daily gifts, gift bags and diamond cards), which closes before the festival.</summary>
    public ActivityOpenStateEnum oneOpenState;
    public long oneEndTime;

    /// <summary>The diamond cards.</summary>
    public List<GiftPackList> giftType = [];

    /// <summary>The cards whose diamonds this reply paid.</summary>
    public List<int> receiveGiftId = [];
    public int totalToken;
    public int diamondCostTotal;
    public List<SpringTaskData> totalLoginTaskList = [];
    public List<SpringTaskData> totalTokenTaskList = [];
    public List<SpringTaskData> totalConsumeTaskList = [];
    public List<SpringCollectTaskData> springTaskList = [];

    /// <summary>The chain of gift bags, in its order.</summary>
    public List<SpringGift> springGifts = [];

    /// <summary>1 when anything waits in the festival.</summary>
    public int redPoint;

    /// <summary>1 when anything waits on the first tab, which stays open for it after its time.</summary>
    public int giftRedPoint;

    /// <summary>The new totals of the goods that changed.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>How often each offer can still be bought.</summary>
    public List<SpringEventGiftData> surplusSumList = [];

    /// <summary>All levels, heads, frames and cards that the player ever won in festivals.</summary>
    public List<SpringRewardItemData> wonRewards = [];
}
