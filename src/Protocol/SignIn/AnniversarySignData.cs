namespace Brenvale.Protocol;

/// <summary>The days that were just signed, and what they paid.</summary>
public sealed class AnniversarySignData : AnniversaryGetSignData, IGoodsTotals
{
    /// <summary>The goods team of each signed day.</summary>
    public List<int> rewardIDS = [];

    /// <summary>The new counts of the goods that were paid.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
}
