namespace Brenvale.Protocol;

/// <summary>What the state of every gacha holds. A reply always carries the whole state.</summary>
public abstract class DrawData : IGoodsTotals
{
    public int id;

    /// <summary>The player's tickets. This count and the next two are -1 when not sent.</summary>
    public int itemNum = -1;
    public long diamond = -1;
    public long coin = -1;

    /// <summary>Diamonds for one ticket.</summary>
    public int ticketPrice;
    public int freeTimes;

    /// <summary>Seconds until the free draws come back.</summary>
    public int freeLeftTime;

    /// <summary>The models and pieces that the player owns, of <see cref="totalNum"/>.</summary>
    public int getNum;
    public int totalNum;

    /// <summary>The levels among them, so that a level whose draw was never answered still reaches the game.</summary>
    public List<int> ownedLevels = [];

    /// <summary>The prizes of this draw; empty in other replies.</summary>
    public List<HunchItem> hunchItemList = [];

    /// <summary>The new total of every kind of goods that the request touched.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
}
