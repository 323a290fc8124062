namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What a card of a reward board showed when it was turned.</summary>
/// <param name="Id">A level, or a code of <see cref="LevelRandomTeam"/>.</param>
/// <param name="Count">The coins or pieces that it has paid.</param>
public sealed record TurnedCard(ClimbTowerRewardType Type, int Id, int Count);
