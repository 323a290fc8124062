namespace Brenvale.Protocol;

/// <summary>The new status of a cell.</summary>
public sealed record TreasureHuntCaseUpdateData(int pos, TreasureHuntGridStatus state);
