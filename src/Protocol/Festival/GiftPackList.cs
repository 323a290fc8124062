namespace Brenvale.Protocol;

/// <summary>A diamond card: it pays at once, and then once a day.</summary>
public sealed class GiftPackList
{
    public const int NotBought = 0;
    public const int ReceivedToday = 2;
    public const int Claimable = 3;
    public const int AllReceived = 4;

    public int id;

    /// <summary>One of the constants above.</summary>
    public int type;

    /// <summary>In days.</summary>
    public int surplusTime;
    public int firstDiamond;
    public int dailyDiamond;
    public int totalDiamond;

    /// <summary>What the player has received of the card.</summary>
    public int accumulativeDiamond;
}
