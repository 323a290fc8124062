namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>What the panel of the diary's character shows.</summary>
/// <param name="Reward">The pieces to claim; null to remind of a character who can be brought home.</param>
public sealed record TravelDiaryPlayerData(TravelDiaryModelData? Reward);
