namespace Brenvale.Protocol;

/// <summary>What was in a box of the island, and when the next one comes.</summary>
public sealed class GetPetHomeRadBoxResData : IGoodsTotals
{
    /// <summary>The boxes of a day.</summary>
    public int totalGiftSum;

    /// <summary>The boxes that are left today.</summary>
    public int surplusGiftSum;

    /// <summary>The seconds until the next box.</summary>
    public int surplusTime;

    /// <summary>Above 0 when a box stands on the island.</summary>
    public int randomGiftStatus;
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<CBagItem> awardList = [];
    public List<SmallHouseModeItem> roomModeList = [];
    public List<SmallHouseModeItem> roomGroundList = [];
}
