namespace Brenvale.Protocol;

/// <summary>A prize and how much of it the player has. <paramref name="type"/> and the id are those of <see cref="HunchItem"/>.</summary>
/// <param name="totalNum">0 for goods that have no end.</param>
/// <param name="kitId">The kit that a level or a piece belongs to; 0 for other goods.</param>
public sealed record GachaDetailsItemData(int type, int typeId, int getNum, int totalNum, int kitId = 0);
