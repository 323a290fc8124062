namespace Brenvale.Protocol;

/// <summary>One of the nine cells of a floor.</summary>
public sealed record GraffitiChamberGridPuzzleData(int gridId, OpenGridState openGridState);
