namespace Brenvale.Protocol;

/// <summary>What a spin won, and the wheel after it.</summary>
public class TurntableDataReceive : TurntableState, IGoodsTotals
{
    /// <summary>The slot that was hit.</summary>
    public int turntableId;

    /// <summary>The first entry is what the player won.</summary>
    public List<CBagItem> rewardList = [];

    /// <summary>New totals.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
}
