namespace Brenvale.Game.Network;

/// <summary>What became of an accepted gift code.</summary>
/// <param name="ExchangeData">What the player got; none when the server named nothing.</param>
/// <param name="Type">What kind of gift it was.</param>
public sealed record ExchangeCallBackData(ExchangeData? ExchangeData, ExchangeType Type);
