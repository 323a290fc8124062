using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>An opened treasure box.</summary>
/// <param name="Count">The boxes since the last golden one, this one included.</param>
/// <param name="OnClosed">Runs when the player has seen it.</param>
public sealed record TreasureBoxReward(TreasureBoxType Type, List<CBagItem> Goods, int Count, Action? OnClosed);
