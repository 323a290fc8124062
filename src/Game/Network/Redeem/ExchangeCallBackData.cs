namespace Brenvale.Game.Network;

/// <summary>What became of an accepted gift code.</summary>
/// <param name="exchangeData">What the player got; none when the server named nothing.</param>
/// <param name="type">What kind of gift it was.</param>
public sealed record ExchangeCallBackData(ExchangeData? exchangeData, ExchangeType type);
