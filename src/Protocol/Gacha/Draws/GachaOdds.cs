namespace Brenvale.Protocol;

/// <summary>The chance of one prize. <paramref name="type"/> and the id are those of <see cref="HunchItem"/>.</summary>
public sealed record GachaOdds(int type, int typeId, int typeValue, double percent);
