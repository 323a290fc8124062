namespace Brenvale.Protocol;

/// <summary>Uncovers cells.</summary>
/// <param name="floorsNum">The floor that the player sees.</param>
/// <param name="brushState">0 for the free cell, otherwise the number of brushes.</param>
public sealed record GraffitiChamberBrushReqData(int activityId, int floorsNum, int brushState);
