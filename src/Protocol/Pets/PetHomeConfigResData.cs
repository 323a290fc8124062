namespace Brenvale.Protocol;

/// <summary>A whole pet home: the own one, or that of a visited player. Every reply about a home carries all of it.</summary>
public sealed partial class PetHomeConfigResData
{
    /// <summary>The count of home tokens.</summary>
    public int homeToken;
    public List<PetPoint> petPointList = [];
    public List<PetUnlockData> petList = [];

    /// <summary>The new counts of the goods that this reply changed.</summary>
    public List<CBagItem> changeItemList = [];

    /// <summary>After a pet has moved: 1 when it was invited, 2 when it was sent away.</summary>
    public int type;

    /// <summary>The pet that has moved.</summary>
    public int petId;
    public int pos;

    /// <summary>How often tokens were collected.</summary>
    public int receiveTimes;
    public int todayGiftTimes;
    public int maxGiftTimes;

    /// <summary>What a pet's event has paid.</summary>
    public CBagItem? rewardItem;
    public int eventId;
}
