namespace Brenvale.Protocol;

/// <summary>What every answer of the adventure board to a roll or a visit tells, with its wheel.</summary>
public abstract class AdventureReply : TurntableState, IGoodsTotals
{
    public int redPoint;

    /// <summary>New totals.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>The free rolls that are left today.</summary>
    public int freeDice;
    public List<AdventureGift> allGiftList = [];

    /// <summary>The cells of the floor whose events are used up, counted from 0.</summary>
    public List<int> allFinishEventList = [];

    /// <summary>The drawn move that the next roll makes; below 0 it leads back.</summary>
    public int backToId;

    /// <summary>1 when the last floor is done.</summary>
    public int rollFinished;
}
