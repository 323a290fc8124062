namespace Brenvale.Server;

/// <summary>The stored state of a player's lottery. A dealt board outlasts the round.</summary>
internal sealed class LotteryState
{
    /// <summary>Each round's wishes, by character.</summary>
    public ByPeriod<Dictionary<int, int>> Wishes { get; set; } = [];

    /// <summary>Whose board is dealt; 0 for none.</summary>
    public int Character { get; set; }

    public List<int> Turned { get; set; } = [];
}
