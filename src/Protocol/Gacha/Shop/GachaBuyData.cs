namespace Brenvale.Protocol;

/// <summary>The player's counts after buying an offer. <paramref name="changeItemList"/> also lists what was paid.</summary>
public sealed record GachaBuyData(int id, long coin, long diamond, int buyTimes, List<CBagItem> changeItemList) : IGoodsTotals;
