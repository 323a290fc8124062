namespace Brenvale.Protocol;

/// <summary>A buff that the player owns; times are milliseconds.</summary>
/// <param name="buffAddition">In tenths of a percent.</param>
public sealed record CollectBufferData(int itemId, int level, int buffAddition, long endTime, long resTimes);
