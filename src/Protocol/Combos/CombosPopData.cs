namespace Brenvale.Protocol;

/// <summary>How many placements of a run had a grade.</summary>
/// <param name="type">2 great, 3 super, 4 excellent.</param>
public sealed record CombosPopData(int type, int num);
